/*
 * Runs the casino screen, where one press of the roll button turns the open drums and pays out
 * once they have stopped. Build lays out the drums, OnStart gives them their prizes, and ShowData
 * opens as many as the day allows. A press draws the rewards first and then sends each drum to its
 * own; the drums report back through OnRollStopped, and the last one starts Collect. From the
 * press until Collect has waited out its rest, mIsRolling keeps the close and roll buttons
 * disabled and holds ShowData back from the drums.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>The lucky wheels. Each roll of a day turns one more of them, and costs more.</summary>
public sealed class CasinoPanel : MyVarrowBasePanel
{
    private const int Drums = 4;
    private const float RestSeconds = 0.5f;
    private const string Waiting = "textIdle", Running = "textRun";

    private static readonly Color Violet = Color.Rgb(0x4A3A85), LightViolet = Color.Rgb(0x5D479E);

    public static readonly PanelTemplate<CasinoPanel> Template = new("CasinoPanel");

    private CurrencyShow mGemShow = null!;
    private SkeletonGraphic mMegaBanner = null!;
    private RouletteController[] mRoulleteAttachers = null!;
    private BuyButtonTMP mBtnRoll = null!;
    private ExtButton mBtnDetail = null!;
    private bool mIsRolling;

    public CasinoPanel() => onlyButtonsClose = true;

    private static CasinoGroup Casino => GameData.getInstance().casinoGroup;
    private static CurrencyGroup Wallet => GameData.getInstance().currencyGroup;

    protected override void Build()
    {
        window = Kit.Window(Object);
        var root = window.Object;
        window.Title.ShowPlate(false);
        DrawBooth(root);
        mGemShow = CurrencyShow.Create(root, window.Chip());
        // The centres come out at -546, -182, 182 and 546, even about the middle of the window.
        mRoulleteAttachers = [.. Enumerable.Range(0, Drums).Select(i => Kit.Part<RouletteController>(root, new Spot(-546 + 364 * i, 24, 356, 568)))];
        DrawBanner(root);
        mBtnRoll = Captions.PriceButton(root, new Spot(0, -379, 520, 118), Localization.ID.ROLL, "iconSmallGem");
        mBtnRoll.color = ButtonColor.Gold;
        mBtnRoll.Clicked += OnBtnRoll_Pressed;
        mBtnRoll.StateChanged += () => { foreach (var drum in mRoulleteAttachers) drum.Beckons = mBtnRoll.Shines; };
        mBtnDetail = Kit.InfoButton(root, 344, -379, 88);
        mBtnDetail.Clicked += OnBtnDetail_Pressed;
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == IDs.CURRENCY_GEM) Refresh(); });
        Watch<StartNewDayEvent>();
    }

    protected override void ShowData()
    {
        mGemShow.Init(IDs.CURRENCY_GEM);
        // Both buttons are set before the early return, so they are disabled during a roll too.
        // The rest must wait: the press has already stored the next number of roulettes, and
        // DisplayRewards would open another drum while the others still turn.
        window!.Close!.enabledExt = !mIsRolling;
        mBtnRoll.enabledExt = !mIsRolling;
        if (mIsRolling) return;
        var cost = Casino.GetRollingCost();
        mBtnRoll.SetPrice(NumberText.Of(cost), Wallet.canPayGem(cost));
        foreach (var (i, drum) in mRoulleteAttachers.Index()) drum.DisplayRewards(i < Casino.NumberOfRoulettes);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Drums count from 0 but reward ranks from 1, so drum 0 holds the rewards of rank 1.
        foreach (var (i, drum) in mRoulleteAttachers.Index()) drum.Init(i, Casino.GetRewards(i + 1));
    }

    protected override void OnEnable()
    {
        // Each drum clears isRolling in its own OnEnable and so sends no stop callback for the
        // interrupted roll. Collect is started from here instead, or mIsRolling would stay set and
        // the buttons disabled.
        base.OnEnable();
        // Something switched the screen off while the drums turned.
        if (mIsRolling) StartRoutine(Collect());
    }

    /// <summary>
    /// Null from Casino.Roll ends the press with nothing changed on screen. Otherwise the count for
    /// the next roll is stored at once: one reward drawn makes it 2, and four drawn leave it at 4.
    /// </summary>
    private void OnBtnRoll_Pressed()
    {
        if (mIsRolling || Casino.Roll() is not { } drawn) return;
        // The day may end while they turn: it begins with one again.
        Casino.SetNumberOfRoulette(Math.Min(drawn.Count + 1, Drums));
        // Has to be set before the Refresh below, which then only disables the buttons.
        mIsRolling = true;
        Lock(true);
        mMegaBanner.Tracks.Set(0, Running, true);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_CASINO_SPIN, false);
        // The place in the list picks the drum, so drawn may hold no more rewards than there are
        // drums.
        foreach (var (i, reward) in drawn.Index()) mRoulleteAttachers[i].Roll(reward, drawn.Count, OnRollStopped);
        Refresh();
    }

    private void OnRollStopped()
    {
        // A drum clears isRolling before it calls back, so while others still turn this does
        // nothing, and just the last to stop starts Collect.
        if (!mRoulleteAttachers.Any(drum => drum.isRolling)) StartRoutine(Collect());
    }

    private IEnumerator Collect()
    {
        yield return Wait.RealSeconds(RestSeconds);
        mMegaBanner.Tracks.Set(0, Waiting, true);
        // Cleared before the Refresh below, so that ShowData writes the new cost and enables the
        // buttons again.
        mIsRolling = false;
        Lock(false);
        MainPanel.instance!.ShowRewardsPopup(Casino.CollectWon());
        var price = mBtnRoll.txtPrice!;
        // The old price is read back from the label before Refresh overwrites it, which gives the
        // count a number to start from.
        var before = new BigNumberAlpha(price.Text);
        Refresh();
        KitMotion.Count(price, before, Casino.GetRollingCost());
    }

    private void OnBtnDetail_Pressed() => MainPanel.instance!.PushPanelToTop(CasinoRatioDetailPopup.Template);

    /// <summary>Violet where other windows have parchment.</summary>
    private void DrawBooth(SceneObject root)
    {
        var inside = window!.Spot.Inset(new Margins(27, 32, 27, 36));
        var booth = Kit.Area(root, inside, "Booth").Object;
        booth.SiblingIndex = 1;
        booth.Add<ClipArea>();
        var rays = Kit.Area(booth, new Spot(0, 60, 1700, 1000), "Rays").Object.Add<Rays>();
        (rays.Tint, rays.Light, rays.CatchesTouches) = (Violet, LightViolet, false);
        var counter = Kit.Area(booth, new Spot(0, -inside.Height / 2 + 76, inside.Width, 152), "Counter").Object.Add<Image>();
        (counter.Tint, counter.CatchesTouches) = (KitColors.Plum, false);
        // One stud for each corner. The radius is half the side, which makes discs: 32 with 16
        // outside, and 22 with 11 once 5 is taken off each edge.
        foreach (var x in (ReadOnlySpan<float>)[-1, 1])
            foreach (var y in (ReadOnlySpan<float>)[-1, 1])
                Kit.Round(Kit.Round(booth, new Spot(x * (inside.Width / 2 - 2), y * (inside.Height / 2 - 1), 32, 32), KitColors.Ink, 16).Object, Spot.Fill(5), KitColors.Yellow, 11);
    }

    private void DrawBanner(SceneObject root)
    {
        mMegaBanner = Kit.Figure(root, 0, 380, "casino_banner", animation: Waiting);
        var title = Kit.Area(root, new Spot(0, 0, 560, 80), "Title").Object;
        // The title hangs on a bone of the banner and moves with its animation, so the banner must
        // be made first.
        title.Add<BoneFollower>(f => (f.Skeleton, f.Bone, f.FollowsScale, f.FollowsRotation) = (mMegaBanner, "title", true, true));
        var text = Kit.Text(title, Spot.Fill(), "", 60).Says(Localization.ID.LUCKY_WHEELS);
        text.Tint = Color.Rgb(0xFFE27A);
    }
}
