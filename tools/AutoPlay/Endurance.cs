/*
 * Steps a playthrough frame by frame; after each frame the player acts, a finished dungeon is
 * left, each whim gets its chance, and Watch looks for broken battles and endless waves. The store
 * and the clock outlive each playthrough, so a restart goes on with the same ones. Wave events
 * reset the time that Watch measures. Some whims run frames of their own, in which neither the
 * player nor Watch takes part.
 */
namespace Varrow.AutoPlay;

/// <summary>
/// Plays for hours as no player would: taps without aim, changes kings and heroes in mid-fight, runs from bosses, ends runs,
/// visits the dungeon, closes the window at any moment. Whatever the battle cannot bear comes out as an exception.
/// </summary>
public sealed class Endurance : IDisposable
{
    private const float Step = 1 / 20f;

    /// <summary>No fight lasts longer, however badly it is fought.</summary>
    private const float LongestWave = 900;

    private readonly ContentPack content;
    private readonly Random random;
    private readonly IKeyValueStore store = new MemoryStore();
    private readonly ManualTime time = new();
    /// <summary>
    /// Minutes is the mean time between tries. Do returns false when there was no occasion, and the
    /// try is not counted.
    /// </summary>
    private readonly (string Name, float Minutes, Func<bool> Do)[] whims;
    private Playthrough game;
    private Player player;
    private float sinceWave;

    public Endurance(ContentPack content, int seed)
    {
        this.content = content;
        // Start draws the seed of each playthrough from it, so it must be set before Start is
        // called.
        random = new Random(seed);
        whims =
        [
            ("changes of heroes", 2, ChangeHero),
            ("changes of kings", 10, ChangeKing),
            ("skills learnt or forgotten", 1, ChangeSkill),
            ("boss fights begun or left", 2, PressBossButton),
            ("visits home", 10, GoHomeAndBack),
            ("window minimised", 8, Minimise),
            ("window closed", 30, CloseAndStart),
            ("dungeon runs", 25, VisitDungeon),
            ("prestiges", 40, Prestige),
        ];
        Counts = new int[whims.Length];
        (game, player) = Start();
    }

    /// <summary>
    /// In the order of whims: one index serves both.
    /// </summary>
    public int[] Counts { get; }
    public Playthrough Game => game;
    public int HighestStage { get; private set; }
    public int Waves { get; private set; }

    public string Summary() => string.Join(", ", whims.Select((whim, i) => $"{Counts[i]} {whim.Name}"));

    public void Run(float seconds)
    {
        // A part of a step counts as a whole frame: 0.12 seconds are 2.4 steps, which makes three
        // frames. Whims may add more time to the game.
        for (var frames = seconds / Step; frames > 0; frames--)
        {
            game.Frame(Step);
            player.Play(Step);
            ComeBackFromDungeon();
            // For a whim of 2 minutes the chance is 0.05 / 60 / 2, or 1 in 2400 frames, and 2400
            // frames are 2 minutes. Several whims may come in the same frame.
            for (var i = 0; i < whims.Length; i++)
                if (random.NextDouble() < Step / 60 / whims[i].Minutes && whims[i].Do()) Counts[i]++;
            Watch();
        }
    }

    public void Dispose() => game.Dispose();

    private (Playthrough, Player) Start()
    {
        var started = new Playthrough(content, random.Next(), store, time).Begin();
        TGame.addListener<WaveChangeEvent>(OnWave);
        return (started, new Player(started) { TapsPerSecond = 2 });
    }

    private void Watch()
    {
        // Kept here because the mode and the playthrough change; this number never falls.
        HighestStage = Math.Max(HighestStage, game.Mode.highestStage);
        if (game.Battle is { } battle && (HasStranger(battle.getAliveEnemies()) || HasStranger(battle.getAliveTroops())))
            throw new InvalidOperationException($"Somebody fights who is pooled, or twice: {Describe()}");
        // Only the frames of Run count, not those that a whim plays nor the time spent minimised
        // or closed. The limit is thus 18,000 watched frames without a wave change, with or
        // without a battle.
        sinceWave += Step;
        if (sinceWave > LongestWave)
            throw new TimeoutException($"Wave {game.Mode.CurrentStageData.CurrentWave} of stage {game.Mode.currentStage} does not end: {Describe()}");
    }

    private static bool HasStranger(List<GameCharacterController> units)
    {
        // IndexOf finds the first place of a unit, so in A, B, A the last one gives 0 instead of 2
        // and is known as a double. Inactive objects count as pooled.
        for (var i = 0; i < units.Count; i++)
            if (!units[i].Object.IsActive || units.IndexOf(units[i]) != i) return true;
        return false;
    }

    private void OnWave(WaveChangeEvent e)
    {
        Waves++;
        sinceWave = 0;
    }

    /// <summary>
    /// Must also work without a battle, since the time limit can run out then too.
    /// </summary>
    private string Describe() => game.Battle is not { } battle ? "there is no battle" : $"state {battle.getGameState()}; " + string.Join("; ",
        battle.getAliveEnemies().Concat(battle.getAliveTroops()).Select(unit => $"{unit.Object.Name} at {unit.Object.Position} in state {unit.getCharacterState().getCurrentState()}"));

    private bool ChangeHero()
    {
        if (game.Battle is not { } battle || game.Mode.isNeedEquippKing()) return false;
        var heroes = game.Data.heroesGroup.mHeroesList;
        var hero = heroes[random.Next(heroes.Count)];
        if (!hero.isUnlocked()) hero.unlock();
        var place = random.Next(game.Mode.getTotalHeroCanEquip());
        var before = game.Mode.getIndexOfHeroInEquippedList(hero.getId());
        // The old slot is emptied with -1 first, so that the hero is not in two at once. From slot
        // 2 with 0 drawn he moves to 0; with 2 drawn he is only taken out.
        if (before >= 0) game.Mode.equipHero(before, -1);
        if (before != place) game.Mode.equipHero(place, hero.getId());
        battle.refreshEquip(false);
        return true;
    }

    private bool ChangeKing()
    {
        if (game.Battle is not { } battle || !battle.isGameRunning() || game.Mode is not NormalGameMode) return false;
        var king = random.Next(game.Data.leadersGroup.GetLeaders().Count);
        game.Data.leadersGroup.UnlockLeader(king);
        game.Mode.equipKing(king);
        // Begins the battle again in the same mode, straight after the new king is equipped.
        battle.startGame(game.Mode);
        return true;
    }

    /// <summary>Also those for which no hero has the rank yet.</summary>
    private bool ChangeSkill()
    {
        var skills = game.Data.skillTreeGroup.GetSkills(random.Next(game.Data.heroesGroup.mHeroesList.Count))!;
        var skill = skills[random.Next(skills.Count)];
        // Next leaves out its upper bound, so the 1 lets the highest level be drawn too; 0 means
        // forgotten. The event follows the change, so that listeners find the new level.
        skill.setLevel(random.Next(skill.getMaxLevel() + 1));
        TGame.raiseEvent(new CharacterSkillUpgrade(skill));
        return true;
    }

    private bool PressBossButton()
    {
        if (game.Battle is not { } battle || !battle.isGameRunning()) return false;
        // Outside a boss wave a fight begins only if the boss is not passed or was left; otherwise
        // nothing is pressed or counted.
        if (game.Mode.CurrentStageData.isBossWave()) battle.leaveBossFight();
        else if (game.Mode.isBossNotPassed() || game.Mode.isBossLeave()) battle.startFightBossNow();
        else return false;
        return true;
    }

    private bool GoHomeAndBack()
    {
        if (!game.HasBattle || game.Mode is not NormalGameMode) return false;
        GameBattleInit.instance!.backToHomeScene();
        game.Run(random.Next(1, 120), Step);
        GameBattleInit.instance!.startGame(game.Mode);
        return true;
    }

    private bool Minimise()
    {
        game.World.Life.ReportPause(true);
        // The clock jumps up to 2999 seconds between the two reports, and no frame runs meanwhile.
        time.Advance(random.Next(1, 3000));
        game.World.Life.ReportPause(false);
        return true;
    }

    private bool CloseAndStart()
    {
        // The old playthrough is disposed before Start hands the same store to a new one. Run
        // reads both fields anew in each frame, so it goes on with the new pair.
        game.Dispose();
        time.Advance(random.Next(1, 20_000));
        (game, player) = Start();
        return true;
    }

    private bool VisitDungeon()
    {
        var modes = game.Data.gamePlayGroup.GameModeManager;
        if (!game.HasBattle || modes.CurrentGameMode is not NormalGameMode) return false;
        var dungeon = modes.getGame<DungeonGameMode>()!;
        var levels = game.Data.arenaGroup.GetDungeonLevels();
        dungeon.DungeonData = levels[random.Next(levels.Count)];
        GameBattleInit.instance!.startGame(dungeon);
        // Run then plays this fight, and ComeBackFromDungeon leads back from it.
        if (random.Next(2) == 0) return true;         // fights on until the time is up
        game.Run(random.Next(1, 200), Step);
        // The dungeon may have ended during those seconds, so it is left only if it is still the
        // current mode.
        if (modes.CurrentGameMode == dungeon) GameBattleInit.instance!.backToHomeScene();
        game.Run(random.Next(1, 5), Step);
        GameBattleInit.instance!.startGame(modes.NormalGame);
        return true;
    }

    private void ComeBackFromDungeon()
    {
        if (MainPanel.instance is not { } main) return;
        // Takes two steps in different frames: the button is clicked once the popup has stopped
        // moving, and the battle starts when home is open and no battle is left.
        if (main.BattleResultPopup is { IsShowing: true, IsTransiting: false } result) result.mBtnBackHome.Click();
        else if (main.InHome && game.Battle == null) GameBattleInit.instance!.startGame(game.Mode);
    }

    private bool Prestige()
    {
        if (game.Battle is not { } battle || !battle.isGameRunning() || !game.Mode.isPrestigeEnable()) return false;
        battle.prestige();
        // Waits at most 60 seconds, or 1200 frames, until a king is equipped, and starts the game
        // whenever home is open. The prestige counts even if the wait runs out.
        for (var frames = 0; game.Mode.isNeedEquippKing() && frames < 60 / Step; frames++)
        {
            game.Frame(Step);
            if (MainPanel.instance!.InHome) GameBattleInit.instance!.startGame(game.Mode);
        }
        return true;
    }
}
