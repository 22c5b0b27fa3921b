using System.Globalization;
using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>
/// Plays with the mouse only: chooses the king, fills the places, levels up, casts, fights a lost boss again, goes home and sets
/// out anew. Whatever cannot be clicked for long is a dead end, and ends the play.
/// </summary>
public sealed class MousePlayer
{
    private const float SecondsBetweenLooks = 0.3f, Hesitation = 20, Patience = 60, SecondsBetweenVisits = 30;

    /// <summary>Levels to buy before a boss that won is tried again.</summary>
    private const int LevelsForBoss = 4;

    /// <summary>Seconds that he waits for the next thing that a lesson shows.</summary>
    private const float SecondsAlone = 3;

    private readonly Playthrough game;
    private readonly Mouse mouse;
    private Pupil? pupil;
    private Button? wanted;
    private float wantedFor, seconds, untilStrike, shoneAt;
    private float upgradedAt = -SecondsBetweenVisits, lookedHomeAt = -SecondsBetweenVisits;
    private int levelsSinceLoss, toldStage;
    private bool wasLost;

    public MousePlayer(Playthrough game) => (this.game, mouse) = (game, new Mouse(game));

    /// <summary>Clicks on the field.</summary>
    public float StrikesPerSecond { get; init; }

    /// <summary>Before he clicks what a lesson shows. He strikes on meanwhile: the hand came into the middle of a fight.</summary>
    public float SecondsToRead { get; init; }

    /// <summary>He goes home as soon as he may, but not before this stage.</summary>
    public int HomeFromStage { get; init; } = 20;

    /// <summary>What he would rather click than fight on, if there is anything.</summary>
    public Func<Button?>? Errand { get; init; }

    /// <summary>He has looked at what a lesson shows, and is about to click it.</summary>
    public Action? LessonRead { get; init; }

    /// <summary>Told what happens, with the time.</summary>
    public Action<string>? Story { get; init; }

    /// <summary>Since the start.</summary>
    public float Seconds => seconds;
    public int KingsChosen { get; private set; }
    public int BossesLost { get; private set; }
    public int BossesTriedAgain { get; private set; }
    public int TimesHome => game.Data.playTrackingGroup.PrestigateCount;
    public IReadOnlyDictionary<int, double> Lessons => pupil?.SecondsTaken ?? new Dictionary<int, double>();
    public int Stage => game.Mode.CurrentStageData.CurrentStage;

    /// <summary>Who comes home from the dungeon has no battle until he sets out again.</summary>
    private bool HasBegun => MainPanel.instance is { Initialized: true } main && (main.InHome || game.Battle != null);
    private static MainPanel Main => MainPanel.instance!;
    private static UIControlHUD Bar => UIControlHUD.instance!;

    public void PlayUntil(Func<MousePlayer, bool> isDone, float mostSeconds)
    {
        var end = seconds + mostSeconds;
        while (!HasBegun || !isDone(this))
        {
            if (seconds > end) throw new TimeoutException($"After {mostSeconds / 60:0} minutes it has not come to that: stage {Stage}, {KingsChosen} kings, {BossesLost} bosses lost, {TimesHome} times home, last at {(HasBegun ? Main.GetHighestPanel().GetType().Name : "the start")}.");
            Look();
        }
    }

    /// <summary>Looks at the screen, does one thing, and lets some time pass.</summary>
    public void Look()
    {
        Run(SecondsBetweenLooks);
        if (!HasBegun) return;
        Tell(Stage);
        NoteLoss();
        pupil ??= new Pupil(game) { Story = Tell };
        if (Pupil.FindShining(game.World) != null)
        {
            for (var end = seconds + SecondsToRead; seconds < end; Run(SecondsBetweenLooks)) Strike();
            shoneAt = seconds;
            LessonRead?.Invoke();
            if (Pupil.FindShining(game.World) is { } place) mouse.Click(place);
            return;
        }
        if (pupil.IsTaught && seconds - shoneAt < SecondsAlone) return;
        var choice = Errand?.Invoke() ?? Choose();
        if (choice == null) StrikeEnemies();
        else if (mouse.CanClick(choice)) Press(choice);
        else if (choice == wanted && (wantedFor += SecondsBetweenLooks) > Hesitation)
        {
            if (wantedFor > Patience) throw new InvalidOperationException($"There is no way on: {mouse.Describe(choice)}");
            mouse.Click(mouse.PlaceOf(choice));     // what lies over it may go away
        }
        if (choice == wanted) return;
        (wanted, wantedFor) = (choice, 0);
    }

    private Button? Choose()
    {
        if (Main.IsActive) return Answer(Main.GetHighestPanel());
        if (Main.InHome) return Bar.BtnBattle;
        if (!game.Battle!.isGameRunning() || !Bar.displayControls) return null;
        if (game.World.Find<EquipHeroHub>()?.GetFreeSlot() is { } free) return FirstOn(free.Object);
        if (Bar.upgradeNotification.canUpgrade && seconds - upgradedAt > SecondsBetweenVisits / 3) return Bar.BtnUpgrade;
        if (Bar.BtnPrestige.Object.IsActive && Stage >= HomeFromStage && seconds - lookedHomeAt > SecondsBetweenVisits) return Bar.BtnPrestige;
        if (!game.Mode.CurrentStageData.isBossWave() && levelsSinceLoss >= LevelsForBoss && game.World.Find<ButtonBossFightController>() is { } boss) return boss.btnFightOrLeave;
        return game.World.Find<EquipHeroHub>()?.Object.FindComponentsInChildren<TileView>().Find(tile => tile.Object.IsActiveInScene && tile.IsChosen)?.Button;
    }

    /// <summary>What one clicks on a screen; null while there is nothing to do but wait.</summary>
    internal static Button? Answer(PanelController panel) => panel switch
    {
        _ when panel.IsTransiting => null,
        SelectCharacterPanel picker => picker.BtnSelect.enabledExt ? picker.BtnSelect : picker.btnBack,
        UpgradeSkillPanel upgrade => upgrade.Object.FindComponentsInChildren<UpgradeHeroItem>()
            .Where(row => row.btnUpgrade is { enabledExt: true, IsUsable: true }).MinBy(row => row.Data!.getHeroData()!.getLevel())?.btnUpgrade ?? panel.btnBack,
        GoHomePanel home => home.btnGoHome.enabledExt ? home.btnGoHome : home.btnBack,
        OfflinePopup offline => offline.BtnOk,
        ChestOpenPopup chest => chest.mBtnOpen,
        MilestonePopup milestone => milestone.mBtnClaim,
        BuildingPanel => Bar.BtnBattle,
        BattleResultPopup result => result.mBtnBackHome,
        WatchAdPopup offer => offer.mbtnNo,
        IntermissionPanel show => show.BtnSkip,
        RerollArtifactPopup reroll => Decide(reroll),
        MessagesPopup message => message.BtnYes,
        _ => panel.btnBack,
    };

    /// <summary>More stars are not always better: he reads what the two artifacts do.</summary>
    private static Button Decide(RerollArtifactPopup popup)
    {
        if (GameData.getInstance().artifactGroup.GetNormalArtifacts(false).Find(static slot => slot.openRoll != null) is not { openRoll: { } found } rolled) return popup.BtnKeep;
        var isBetter = Laboratory.Worth(rolled, found.newAttributes, found.newQP) > Laboratory.Worth(rolled, rolled.getAttributes(), rolled.qualityPower);
        return isBetter ? popup.BtnTake : popup.BtnKeep;
    }

    private void Press(Button button)
    {
        var panel = Main.IsActive ? Main.GetHighestPanel() : null;
        var stage = Stage;
        mouse.Click(mouse.PlaceOf(button));
        seconds += 2 * Mouse.Step;
        switch (panel)
        {
            case SelectCharacterPanel { IsLock: false } when game.Mode.getTotalEquippedHeroes() == 0:
                KingsChosen++;
                Tell($"king {game.Data.leadersGroup.GetLeader(game.Mode.getEquippedKingId())?.getName()} sets out");
                break;
            case UpgradeSkillPanel when button != panel.btnBack:
                levelsSinceLoss++;
                break;
            case GoHomePanel home when button == home.btnGoHome:
                Tell($"home from stage {stage} with {game.Data.currencyGroup.GetDisplay(IDs.CURRENCY_HOLYDROP)} holy drops");
                break;
            case null when button == Bar.BtnUpgrade:
                upgradedAt = seconds;
                break;
            case null when button == Bar.BtnPrestige:
                lookedHomeAt = seconds;
                break;
            case null when button.Get<ButtonBossFightController>() != null:
                BossesTriedAgain++;
                levelsSinceLoss = 0;
                Tell($"the boss of stage {stage} again");
                break;
        }
    }

    private void NoteLoss()
    {
        var isLost = game.Battle?.isGameState(GAME_STATE.LOST) == true;
        if (isLost && !wasLost && game.Mode.CurrentStageData.isBossWave())
        {
            BossesLost++;
            levelsSinceLoss = 0;
            Tell($"beaten by the boss of stage {Stage}");
        }
        wasLost = isLost;
    }

    private void StrikeEnemies()
    {
        if (!Main.IsActive && !Main.InHome) Strike();
    }

    private void Strike()
    {
        untilStrike -= SecondsBetweenLooks;
        if (StrikesPerSecond <= 0) return;
        for (; untilStrike <= 0; untilStrike += 1 / StrikesPerSecond)
        {
            mouse.Click(game.World.Input.ScreenSize * new Vector2(0.6f, 0.45f));
            seconds += 2 * Mouse.Step;
        }
    }

    private void Run(float time)
    {
        game.Run(time, Mouse.Step);
        seconds += time;
    }

    private void Tell(int stage)
    {
        if (stage == toldStage) return;
        toldStage = stage;
        Tell($"stage {stage}");
    }

    private void Tell(string what) => Story?.Invoke(string.Create(CultureInfo.InvariantCulture, $"{(int)seconds / 60,3}:{(int)seconds % 60:00}  {what}"));

    private static Button? FirstOn(SceneObject item) => item.FindComponentsInChildren<Button>().Find(button => button.Object.IsActiveInScene);
}
