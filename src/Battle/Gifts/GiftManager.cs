using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// What the battlefield gives away: pieces of rewards lie on the ground until the player sweeps them up, or until they come by
/// themselves. Nothing that fell is ever lost.
/// </summary>
public sealed class GiftManager : Component, IFixedUpdate
{
    private const float Reach = 0.75f;
    private const float GroundBelowCenter = 2, GroundSpread = 0.75f;

    /// <summary>Of the view, for what falls from the sky: the lowest part lies under the heroes' buttons.</summary>
    private const float SideMargin = 4, LowerMargin = 2;

    private readonly List<ThrowedOutGift> mGiftsPool = [];
    private readonly List<ThrowedOutGift> justThrown = [];

    /// <summary>Comes only to the field of a loaded battle.</summary>
    public CourierController? Courier { get; private set; }

    public static GiftManager instance => World.Current.FindSingleton<GiftManager>() ?? World.Current.Create(nameof(GiftManager)).Add<GiftManager>();

    /// <summary>Whether there is a field to throw something on.</summary>
    private static bool HasField => IShell.Current is { InBattle: true } && GameManager.instance != null;

    private static CameraFollower Camera => GameManager.instance!.cameraFollower;

    /// <summary>Bursts out of a place and lands around it.</summary>
    public void ThrowUp(RewardInfo pReward, Vector3 pSpawnPosition, int pNumberOfDropout)
    {
        var ground = HasField ? Camera.getCameraCenter().Y - GroundBelowCenter : 0;
        foreach (var piece in Split(pReward, pNumberOfDropout))
        {
            piece.Object.Position = pSpawnPosition;
            piece.ThrowUp(pSpawnPosition.Y - ground + MathUtils.random(-GroundSpread, GroundSpread));
        }
    }

    /// <summary>Falls from the sky, all over the field.</summary>
    public void Drop(RewardInfo pReward, int pNumberOfDropout) => Scatter(Split(pReward, pNumberOfDropout));

    /// <summary>The same for what the player already has: its pieces are worth nothing.</summary>
    public void DropPaid(RewardInfo pReward, int pNumberOfDropout)
    {
        if (!HasField) return;
        var pieces = Split(pReward, pNumberOfDropout);
        foreach (var piece in pieces) piece.isPaid = true;
        Scatter(pieces);
    }

    /// <summary>Collects what lies there when a run ends. Only currencies that outlast it wait for the next one.</summary>
    public void Prestige()
    {
        GameManager.instance?.getPoolsManager().payOwedBounties();
        for (var i = 0; i < mGiftsPool.Count; i++)
            if (mGiftsPool[i] is { Object.IsActive: true, Reward: { } reward } piece && !StaysOnField(reward)) piece.PickUp(false, false);
        Courier?.CourierMoveout();
    }

    /// <summary>At once, without the flight to the purse.</summary>
    public void CollectAll()
    {
        GameManager.instance?.getPoolsManager().payOwedBounties();
        for (var i = 0; i < mGiftsPool.Count; i++)
            if (mGiftsPool[i].Object.IsActive) mGiftsPool[i].PickUp(false, true);
    }

    public void FixedUpdate(float step)
    {
        if (GameManager.instance is { } battle && battle.tapController.tapPanel?.getFirstTouch() is { } pixel)
            SweepUp(battle.cameraFollower.viewCamera.ScreenToWorld(pixel));
        for (var i = 0; i < mGiftsPool.Count; i++)
            if (mGiftsPool[i] is { Object.IsActive: true, collected: false } piece && piece.CanPickUp()) piece.PickUp(false, false);
    }

    protected override void OnCreate()
    {
        if (!World.ClaimSingleton(this)) return;
        World.Life.Noticed += OnNotice;
        TGame.addListener<GameModeChangedEvent>(OnGameModeChanged);
        TGame.addListener<TriggerTutorialEvent>(OnTriggerTutorial);
        if (IShell.Current is { } main) main.onUIModeChanged += OnUIModeChanged;
    }

    protected override void OnStart()
    {
        if (GameManager.instance == null) return;
        Courier = World.Create(nameof(Courier), Object).Add<CourierController>();
        Courier.Active(GameData.getInstance().CurrentGameMode().getGameId() == IDs.MODE_NORMAL);
    }

    protected override void OnDestroy()
    {
        if (World.FindSingleton<GiftManager>() != this) return;
        CollectAll();
        World.SetSingleton<GiftManager>(null);
        World.Life.Noticed -= OnNotice;
        TGame.removeListener<GameModeChangedEvent>(OnGameModeChanged);
        TGame.removeListener<TriggerTutorialEvent>(OnTriggerTutorial);
        if (IShell.Current is { } main) main.onUIModeChanged -= OnUIModeChanged;
    }

    /// <summary>A lesson needs a quiet sky. One that is over is asked for with every card.</summary>
    private void OnTriggerTutorial(TriggerTutorialEvent e)
    {
        if (!GameData.getInstance().tutFlowsGroup.IsFinished(e.tutorial)) Courier?.CourierMoveout();
    }

    private void OnGameModeChanged(GameModeChangedEvent e)
    {
        CollectAll();
        Courier?.Active(e.mode == IDs.MODE_NORMAL);
    }

    private void OnUIModeChanged(int mode)
    {
        if (IShell.Current is { InBattle: false }) CollectAll();
    }

    private void OnNotice(AppNotice notice)
    {
        if (notice == AppNotice.Closing) CollectAll();
    }

    private void SweepUp(Vector2 point)
    {
        for (var i = 0; i < mGiftsPool.Count; i++)
        {
            if (mGiftsPool[i] is not { Object.IsActive: true, collected: false, canBePickedUp: true } piece) continue;
            var at = piece.Object.Position;
            if (MathF.Abs(at.X - point.X) < Reach && MathF.Abs(at.Y - point.Y) < Reach) piece.PickUp(true, false);
        }
    }

    private static bool StaysOnField(RewardInfo reward) =>
        reward.type == IDs.REWARD_TYPE_CURRENCY && reward.id is not (IDs.CURRENCY_GOLD or IDs.CURRENCY_DUNGEON_GOLD);

    private static void Scatter(List<ThrowedOutGift> pieces)
    {
        foreach (var piece in pieces)
        {
            var (center, half) = (Camera.getCameraCenter(), Camera.getSize() / 2);
            piece.DropToGround(new Vector2(
                MathUtils.random(center.X - half.X + SideMargin, center.X + half.X - SideMargin),
                MathUtils.random(center.Y - half.Y + LowerMargin, center.Y + 0.5f)));
        }
    }

    /// <summary>Makes the pieces, which together are worth the reward. Without a field it is given at once, and there are none.</summary>
    private List<ThrowedOutGift> Split(RewardInfo reward, int count)
    {
        justThrown.Clear();
        if (!HasField)
        {
            var given = LogicGeneral.CollectReward(reward);
            // Gear shows itself; a currency has no place from which it could fly.
            if (given?.type != IDs.REWARD_TYPE_CURRENCY) IPurse.Current?.ShowRewardFX(given, null);
            return justThrown;
        }
        count = Math.Max(1, count);
        if (reward.bigAmount is { } big)
        {
            if (!big.HasValue()) return justThrown;
            if (big <= count) count = Math.Max(1, big.ToInt());
            for (var i = 0; i < count; i++) Add(new RewardInfo(reward.type, reward.id, big / count, 0), i);
        }
        else if (reward.amount > 0)
        {
            count = Math.Min(count, reward.amount);
            var rest = reward.amount % count;
            for (var i = 0; i < count; i++) Add(new RewardInfo(reward.type, reward.id, reward.amount / count, reward.rarity), i);
            if (rest > 0) Add(new RewardInfo(reward.type, reward.id, rest, reward.rarity), count + 1);
        }
        return justThrown;

        void Add(RewardInfo share, int index)
        {
            var piece = mGiftsPool.Obtain(ThrowedOutGift.Template, Object, $"Gift_{mGiftsPool.Count + 1}");
            piece.SetActive(true);
            piece.Init(share, index);
            justThrown.Add(piece);
        }
    }
}
