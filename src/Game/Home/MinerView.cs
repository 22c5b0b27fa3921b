/*
 * Shows one worker of the mine, with his currency, a bar for his load and the time left, and lets
 * the player take that load. MineView creates the views and hands each its mine and type through
 * setData, which must come before anything that reads the mine. Refresh leads to ShowData, which
 * reads the state anew from the mine; Collect changes that state and refreshes afterwards.
 * ShowGain is called every second while the mine is active and lets a number rise.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>What a worker of the mine digs, how full his load is, and the load itself for whoever taps it.</summary>
public sealed class MinerView : DataView
{
    private const float EmptySeconds = 0.75f, RiseSeconds = 1.5f, Rise = 70, GainX = 120;

    private static readonly Template<Label> GainTemplate = new("Gain", static (_, text) => (text.Size, text.Tint, text.Outline) = (30, KitColors.LightGain, 0.1f));

    /// <summary>
    /// Labels are switched off after their rise and kept here for further use by Obtain.
    /// </summary>
    private readonly List<Label> mTxtFloatingNumbers = [];

    private ExtButton mBtnMiner = null!;
    private SceneObject work = null!, disc = null!, ring = null!;
    private Image mImgCurrency = null!;
    private Hop hop = null!;
    private ProgressView bar = null!;
    private Label timeLeft = null!;
    private BuildingMineData? mine;
    private int type;
    /// <summary>
    /// While this runs it owns the bar's value, and ShowData keeps its hands off.
    /// </summary>
    private Tween? emptying;

    /// <summary>
    /// False without a mine and during building work, whatever has been dug.
    /// </summary>
    public bool CanCollect => mine is { isUpgrading: false } && mine.CanCollect(type);

    protected override bool HasData => mine != null;

    public void setData(BuildingMineData pMine, int pType)
    {
        (mine, type) = (pMine, pType);
        Refresh();
    }

    public void Collect()
    {
        // MineView.CollectAll asks every worker, also those with nothing to give; their time left
        // jumps instead.
        if (!CanCollect)
        {
            KitMotion.Jump(timeLeft.Object);
            return;
        }
        var amount = mine!.CollectMinedResource(type);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_BUILDING_COLLECT_REWARDS, false);
        UIFXManager.instance?.PlayCurrencyFX(type, new BigNumberAlpha(amount), disc, null, false);
        // Must start before Refresh below: ShowData would otherwise set the bar to the new
        // progress at once, and nobody would see it empty.
        emptying = World.Tweens.Value(1, 0, EmptySeconds, value => bar.Value = value, Object).Unscaled();
        KitMotion.Jump(bar.Object);
        Refresh();
    }

    /// <summary>What a second brings rises from a worker who digs.</summary>
    public void ShowGain()
    {
        if (!work.IsActive || CanCollect) return;
        // The cast keeps the fraction: a rate of 1 in 250 seconds gives 0.004, which three
        // decimals show and two would round to 0.
        var perSecond = (float)mine!.GetMiningRate(type) / mine.GetMiningTime(type);
        var number = mTxtFloatingNumbers.Obtain(GainTemplate, work);
        // In a young mine two decimals would say that nothing comes.
        number.Text = "+" + NumberText.Of(MathF.Round(perSecond, perSecond < 0.01f ? 3 : 2));
        number.SetActive(true);
        // The shift keeps numbers that follow each other from rising on the same line.
        var x = GainX + World.Random.Int(-15, 15);
        World.Tweens.Value(0, 1, RiseSeconds, t =>
        {
            number.Rect.AnchoredPosition = new Vector2(x, Rise * t);
            // Fully visible until t is 0.75, then fading: 0.4 at t = 0.9, and 0 at the end.
            number.Alpha = Math.Min(1, 4 * (1 - t));
        }, number.Object).OnComplete(() => number.SetActive(false));
    }

    protected override void Build()
    {
        work = Kit.Area(Object, Spot.Fill(), "Work").Object;
        work.Add<TouchArea>();
        mBtnMiner = work.Add<ExtButton>();
        mBtnMiner.Clicked += Collect;
        var sign = Kit.Area(work, new Spot(0, 30, 116, 116), "Sign").Object;
        hop = sign.Add<Hop>();
        // Made before the disc so that it lies behind it; being larger by 16 on each side, it
        // shows as a rim when there is a load to take.
        ring = Kit.Icon(sign, Spot.Fill(-16), "disc_plain").Object;
        ring.Get<Image>()!.Tint = KitColors.Ink;
        Kit.Icon(ring, Spot.Fill(6), "disc_plain").Tint = KitColors.Ring;
        disc = Kit.Icon(sign, Spot.Fill(), "disc").Object;
        mImgCurrency = Kit.Icon(disc, new Spot(0, 0, 76, 76), null);
        bar = Kit.Progress(work, new Spot(0, -48, 200, 48));
        timeLeft = Kit.Text(work, new Spot(0, 112, 200, 40), "", 30);
    }

    protected override void ShowData()
    {
        // A worker not yet hired, or a mine under construction, shows nothing, and the rest is not
        // worked out.
        var works = mine!.IsMinerUnlocked(type) && !mine.isUpgrading;
        work.SetActive(works);
        if (!works) return;
        var progress = mine.GetMiningProgress(type);
        mImgCurrency.SetIcon(GeneralSetting.instance.GetCurrencyIcon(type, true));
        mBtnMiner.Interactable = bar.IsReady = CanCollect;
        ring.SetActive(CanCollect);
        hop.Enabled = CanCollect;
        var (dug, all) = mine.GetLoad(type);
        bar.Text.Text = $"{NumberText.Of(dug)}/{NumberText.Of(all)}";
        timeLeft.Text = CanCollect ? "" : Captions.Time(mine.GetSecondsLeft(type));
        // True when no emptying was ever started or the last one is over.
        if (emptying is not { IsOver: false }) bar.Value = progress;
    }
}
