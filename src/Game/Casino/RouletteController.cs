namespace Varrow.Game;

/// <summary>
/// A drum with eight prizes. It runs, slows down slot by slot, and stops on the prize that was drawn: the animation tells each
/// slot that comes to the pointers, and so many of them are let by.
/// </summary>
public sealed class RouletteController : DataView
{
    private const int ROLLER_RUNE_CIRCLE_LENGTH = 8, FewestTurns = 2, MostTurns = 4;
    private const string ROLLER_RUN = "rollerRun";

    /// <summary>1 turns the drum once a second.</summary>
    private const float mStartSpeed = 1.25f, SpeedStep = 0.1f, SlowestSpeed = 0.1f;

    /// <summary>The part of the way on which it slows down.</summary>
    private const float Braking = 0.25f;

    private SkeletonGraphic mSkeletonAnimation = null!;
    private RouletteBoneFollower[] mRoulleteItems = null!;
    private CasinoLight lights = null!;
    private Image shade = null!, frame = null!;
    private List<CasinoRewardDefinition> mRewards = [];
    private Action? mOnStop;
    private int mIndex, mTotalLength, mTotalLengthTemp;
    private int mCurrentRewardIndex = 1;
    private float mCurrentSpeed;
    private bool isOpen;

    public bool isRolling { get; private set; }

    /// <summary>Its lamps run faster.</summary>
    public bool Beckons { set => lights.IsFast = value || isRolling; }

    protected override bool HasData => mRewards.Count > 0;

    /// <param name="pIndex">Its place among the drums, from 0.</param>
    public void Init(int pIndex, List<CasinoRewardDefinition> pRewards)
    {
        (mIndex, mRewards) = (pIndex, pRewards);
        Refresh();
    }

    /// <summary>Locked drums show no prizes.</summary>
    public void DisplayRewards(bool pValue)
    {
        isOpen = pValue;
        Refresh();
    }

    /// <param name="pReward">Where it will stop.</param>
    /// <param name="pRolling">How many drums turn in this roll.</param>
    public void Roll(CasinoRewardDefinition pReward, int pRolling, Action pOnStop)
    {
        if (isRolling) return;
        isRolling = true;
        mOnStop = pOnStop;
        lights.IsFast = true;
        var turns = Math.Clamp(mIndex + Math.Clamp(5 - pRolling, 1, 3), FewestTurns, MostTurns);
        mTotalLengthTemp = ROLLER_RUNE_CIRCLE_LENGTH - mCurrentRewardIndex + ROLLER_RUNE_CIRCLE_LENGTH * turns + mRewards.IndexOf(pReward) + 1;
        mTotalLength = mTotalLengthTemp;
        SetSpeed(mStartSpeed + SpeedStep * (pRolling - mIndex));
    }

    protected override void Build()
    {
        mSkeletonAnimation = Kit.Area(Object, new Spot(0, 0, 0, 0), "Drum").Object.Add<SkeletonGraphic>(s =>
        {
            s.Data = World.Services.Content.FindFigure("roulette");
            s.StartingAnimation = ROLLER_RUN;
        });
        var window = new Spot(0, 0, 284, 516);
        var view = Kit.Area(Object, window, "Window").Object;
        view.Add<ClipArea>();
        mRoulleteItems = [.. Enumerable.Range(1, ROLLER_RUNE_CIRCLE_LENGTH).Select(slot => RouletteBoneFollower.Make(view, mSkeletonAnimation, slot))];
        shade = Kit.Icon(Object, window, "casino_shade");
        frame = Kit.Icon(Object, new Spot(0, 0, 356, 568), "casino_frame");
        lights = Object.Add<CasinoLight>();
    }

    protected override void ShowData()
    {
        for (var i = 0; i < mRoulleteItems.Length; i++) mRoulleteItems[i].Init(isOpen ? mRewards[i] : null);
        mSkeletonAnimation.SetSkin(isOpen ? "common" : "off");
        shade.SetIcon(Kit.FindSprite(isOpen ? "casino_shade" : "casino_shade_off"));
        frame.SetIcon(Kit.FindSprite(isOpen ? "casino_frame" : "casino_frame_off"));
        lights.IsOn = isOpen;
    }

    /// <summary>The drum stands at its first slot again, whatever it was doing.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        isRolling = false;
        mCurrentRewardIndex = 1;
        mSkeletonAnimation.Tracks.Set(0, ROLLER_RUN, true).Signalled += OnAnimationEvent;
        SetSpeed(0);
    }

    private void OnAnimationEvent(TrackEntry entry, string slot)
    {
        if (!isRolling || !NumberText.TryInt(slot.AsSpan(1), out mCurrentRewardIndex)) return;
        mTotalLength--;
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_CASINO_PEG, false);
        ReduceSpeed();
    }

    private void ReduceSpeed()
    {
        var quarter = Braking * mTotalLengthTemp;
        if (mTotalLength >= quarter) return;
        SetSpeed(mTotalLength == 0 ? 0 : Math.Max(mCurrentSpeed - mStartSpeed / quarter, SlowestSpeed));
        if (mTotalLength == 0) Stop();
    }

    private void SetSpeed(float speed) => mSkeletonAnimation.TimeScale = mCurrentSpeed = speed;

    private void Stop()
    {
        isRolling = false;
        lights.IsFast = false;
        lights.Flash();
        KitMotion.Jump(mRoulleteItems[mCurrentRewardIndex - 1].Tile.Object);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_CASINO_STOP, false);
        mOnStop.Raise();
    }
}
