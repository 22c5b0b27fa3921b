/*
 * Builds the battle screen's controls in code and hands them to the components that drive them.
 * Build makes one canvas, adds the BattleNews and then lets each helper lay out one group and
 * return its controller, which it stores in the GamePanel. The helpers set only places, looks and
 * references. What the labels, bars and signs show at any moment is left to the controllers.
 */
namespace Varrow.Game;

/// <summary>Stage bar, hit points of the wave, countdown and boss button, along the upper edge.</summary>
public static class BattlePanel
{
    private const int MostWaves = 10;
    /// <summary>
    /// The bar is 520 wide and ends 260 from the middle, so discs at 266 cover its ends; with half
    /// their side, 40, they reach 306, just past the plate's edge at 300.
    /// </summary>
    private const float DiscSide = 80, DiscReach = 266;

    public static GamePanel Build(SceneObject parent) => new Template<GamePanel>("GamePanel", (item, panel) =>
    {
        var canvas = Kit.Screen("Canvas", 0, item);
        BattleNews.Build(canvas);
        panel.mStageProgressHub = StageBar(canvas);
        panel.mWaveHPHub = WaveBar(canvas);
        panel.mGameTimer = Countdown(canvas);
        panel.mBtnFightBoss = BossButton(canvas);
        panel.mSkillsHub = HeroBar(canvas);
        panel.mPowerUpTimerHub = Kit.Line(canvas, new Spot(-637, 406, 590, 60, Align.TopLeft), 12).Add<PowerUpCooldownHub>();
    }).Create(parent);

    private static WaveHub StageBar(SceneObject canvas)
    {
        var root = Kit.Area(canvas, new Spot(0, 495, 600, 62, Align.Top), "StageBar").Object;
        Kit.PlumPlate(root, Spot.Fill());
        var bar = Kit.Progress(root, new Spot(0, 0, 520, 34));
        bar.Text.SetActive(false);
        var waves = Kit.Area(bar.Object, new Spot(0, 0, 513, 27), "Waves");
        // Ten waves need nine lines between them, hence the start at 1. They share one spot here;
        // the hub gets their parent as waveLines.
        for (var i = 1; i < MostWaves; i++)
            Kit.Area(waves.Object, new Spot(0, 0, 3, waves.Height), "Line").Object.Add<Image>(line => (line.Tint, line.CatchesTouches) = (KitColors.Ink, false));
        return root.Add<WaveHub>(hub =>
        {
            hub.waveProgress = bar;
            hub.waveLines = waves.Object;
            hub.lastWaveFlag = Kit.Icon(root, new Spot(200, 0, 62, 56), "boss_mark").Object;
            // Shares the place of the next stage's disc, eight units higher.
            hub.finishFlag = Kit.Icon(root, new Spot(DiscReach, 8, 70, 70), "finish_flag").Object;
            hub.txtCurrentStage = StageDisc(root, -DiscReach, KitColors.Yellow);
            hub.txtNextStage = StageDisc(root, DiscReach, Color.Rgb(0x8F6BE8));
            hub.milestoneFlag = Kit.Icon(root, new Spot(365, -6, 90, 96), "milestone_flag").Object;
            hub.txtMilestoneStage = Kit.Text(hub.milestoneFlag, new Spot(0, 17, 42, 36), "", 28);
        });
    }

    private static Label StageDisc(SceneObject parent, float x, Color tint)
    {
        var disc = Kit.Icon(parent, new Spot(x, 0, DiscSide, DiscSide), "disc");
        disc.Tint = tint;
        return Kit.Text(disc.Object, new Spot(0, 1, DiscSide - 16, 44), "", 36);
    }

    private static WaveHpController WaveBar(SceneObject canvas)
    {
        var bar = Kit.Progress(canvas, new Spot(0, 431, 440, 34, Align.Top), "enemy");
        // The bar's own text serves as the header here, while StageBar switches it off.
        return bar.Object.Add<WaveHpController>(hp => (hp.hpProgress, hp.waveHeader) = (bar, bar.Text));
    }

    private static GameTimerController Countdown(SceneObject canvas)
    {
        var bar = Kit.Progress(canvas, new Spot(-10, 392, 340, 26, Align.Top), "energy");
        Kit.Icon(bar.Object, new Spot(-170, 0, 50, 50), "clock_mark");
        return bar.Object.Add<GameTimerController>(timer => timer.timerProgress = bar);
    }

    /// <summary>A plate that grows out of the lower edge, with the heroes and the king's energy.</summary>
    private static EquipHeroHub HeroBar(SceneObject canvas)
    {
        var plate = Kit.PlumPlate(canvas, new Spot(0, -480, 788, 190, Align.Bottom)).Object;
        // Stays empty here: EquipHeroHub creates its slots below this row, and the layout spaces
        // them.
        var row = Kit.Area(plate, new Spot(0, 55, 710, 118), "Heroes").Object;
        row.Add<RowLayout>(r => (r.Spacing, r.Align) = (30, Align.Center));
        Energy(plate);
        return plate.Add<EquipHeroHub>(hub => hub.Row = row);
    }

    private static void Energy(SceneObject plate)
    {
        var place = new Spot(10, -33, 640, 26);
        // The negative inset makes the glow stand out nine units around the bar, whose spot it
        // shares.
        var glow = Kit.Round(plate, place.Inset(-9, -9), KitColors.Ring, 22);
        var bar = Kit.Progress(plate, place, "energy");
        Kit.Icon(bar.Object, new Spot(-328, 0, 62, 62), "energy_mark");
        bar.Object.Add<TapEnergyHub>(hub => (hub.tapEnergyProgress, hub.glow) = (bar, glow));
    }

    private static ButtonBossFightController BossButton(SceneObject canvas)
    {
        var button = Kit.BareButton<ExtButton>(canvas, new Spot(513, 480, 190, 88, Align.Top), ButtonColor.Red, out var face);
        // The controller sits on the button's own object, and its OnStart subscribes to
        // btnFightOrLeave.Clicked, so that reference must be set by then. The sign and caption
        // start empty because setCurrentState fills them for FIGHT or LEAVE.
        return button.Object.Add<ButtonBossFightController>(boss =>
        {
            boss.btnFightOrLeave = button;
            boss.hop = button.Object.Add<Hop>();
            boss.btnFightOrLeaveImage = button.Get<ButtonSkin>()!;
            boss.sign = Kit.Icon(face, new Spot(-50, 4, 66, 60), "");
            boss.btnFightOrLeaveCaptain = Kit.Text(face, new Spot(34, 5, 100, 70), "", 28);
        });
    }
}
