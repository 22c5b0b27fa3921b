/*
 * Puts a strip of developer buttons at the side of the battle, and a window in which heroes and
 * enemies can be exchanged. The buttons and switches of the strip act at once. The window works on
 * drafts: Open loads both tabs from the game, Confirm applies them, and CANCEL just hides the
 * window. The window is made at the first Open in a battle and is then kept and reused.
 */
namespace Varrow.Game;

/// <summary>For developers: another company, other enemies, and no waiting. Only a switch of the command line brings it.</summary>
public sealed class CheatPanel : DataView
{
    public const int Order = 10000;

    private const int FarStages = 10;
    private const float AutoTapRatio = 0.5f;

    public static readonly Template<CheatPanel> Template = new("CheatPanel", static (_, panel) => panel.Build());

    /// <summary>Built when it is first opened: the panel is there before the heroes are.</summary>
    private SceneObject? content;
    private CheatHeroTab heroes = null!;
    private CheatEnemyTab enemies = null!;

    private static GameManager? Battle => GameManager.instance;

    /// <summary>Opens the window with what is fought with now.</summary>
    public void Open()
    {
        if (Battle == null) return;
        content ??= BuildContent();
        // Both tabs load at each opening, so changes left behind by CANCEL are thrown away here.
        heroes.Load();
        enemies.Load();
        ShowContent(true);
    }

    public void Confirm()
    {
        // Heroes go first, then enemies, and the window closes when both are written.
        heroes.Apply();
        enemies.Apply();
        ShowContent(false);
    }

    protected override void Build()
    {
        Object.MakeRect().Stretch();
        var strip = Kit.PlumPlate(Object, new Spot(-850, 60, 200, 510, Align.Left)).Object;
        // Seven rows of 60, one of 36 and seven gaps of 4 make 484 of these 486 units. Another row
        // needs a taller strip.
        var places = new Column(new Spot(0, 0, 180, 486), 4);
        Button("CHEAT", ButtonColor.Green, Open);
        Button("COURIER", ButtonColor.Violet, static () => GiftManager.instance.Courier?.ActiveCourier(true, null));
        // Zero stages: the enemies are cleared away, and the stage stays where it is.
        Button("SKIP WAVE", ButtonColor.Violet, static () => Skip(0));
        Button("SKIP STAGE", ButtonColor.Violet, static () => Skip(1));
        Button($"SKIP {FarStages}", ButtonColor.Violet, static () => Skip(FarStages));
        // Switching off also puts the ratio back to 1, so that the 0.5 does not outlive the cheat.
        Switch("TAP", static isOn => GameProperties.getInstance().setAutoTap(isOn).setAutoTapRatio(isOn ? AutoTapRatio : 1));
        Switch("x2", isOn => World.Clock.TimeScale = isOn ? 2 : 1);

        strip.Add<UILogHUD>(log => log.displayFPS = Kit.Text(strip, places.Next(36), "", 24).Object.Add<DisplayFPS>(fps => (fps.showFps, fps.txtFps) = (true, fps.Get<Label>())));

        void Button(string text, ButtonColor color, Action click) => Kit.Button(strip, places.Next(60), text, color, 24).Clicked += click;

        void Switch(string text, Action<bool> change)
        {
            var place = places.Next(60);
            var toggle = Kit.Switch(strip, place.X, place.Y, text, text);
            // The start value is set before the handler is attached, so building the strip does
            // not touch auto tap or the clock.
            toggle.SetValue(false, true);
            toggle.onValueChanged += change;
        }
    }

    private SceneObject BuildContent()
    {
        var content = Kit.Area(Object, new Spot(100, 0, 1500, 820), "Content").Object;
        Kit.PlumPlate(content, Spot.Fill()).Object.Get<Image>()!.CatchesTouches = true;
        var places = new Column(new Spot(0, 0, 1440, 770), 12);
        var below = new Row(places.Last(80), 16);
        Kit.Button(content, below.Last(240), "CANCEL", ButtonColor.Red).Clicked += () => ShowContent(false);
        Kit.Button(content, below.Last(240), "CONFIRM", ButtonColor.Green).Clicked += Confirm;
        // Cut off now because places are dealt from the top, but filled after the heroes.
        var above = places.Next(120);
        heroes = Kit.Part<CheatHeroTab>(content, places.Next(530));
        enemies = Kit.Part<CheatEnemyTab>(content, above);      // its lists unfold over the heroes
        return content;
    }

    private void ShowContent(bool isShown)
    {
        content!.SetActive(isShown);
        // The controls of the battle give way while the window is open and come back with either
        // CANCEL or CONFIRM.
        if (UIControlHUD.instance is { } bar) bar.displayControls = !isShown;
    }

    private static void Skip(int stages)
    {
        // Clears the field before the jump, so that enemies of the old stage do not stand in the
        // new one. Without a battle this step falls away.
        Battle?.poolsManager.freeAllEnemies();
        if (stages > 0) GameData.getInstance().CurrentGameMode().CurrentStageData.jumpStage(stages);
    }
}
