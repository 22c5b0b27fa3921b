using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// An effect on the battlefield: taken from a pool, placed or hung on a unit, and back in its pool after a while. Its class
/// is the key of its pool.
/// </summary>
public partial class InGameFx : Component, IFollower
{
    private InGameFxPosition? fxPosition;
    private GameCharacterController? mFollowTarget;
    private FxPosition? mFollowDeviation;
    private int mZIndexDeviation;
    private int[]? mBaseSortingOrder;

    // Plans count for the life in which they were made, also while all of the battle is hidden.
    private int mPlannedLife;
    private bool mFollows;
    private double mFreeTime = double.PositiveInfinity;

    /// <summary>The pool that made this copy.</summary>
    public Pool<object>? pool { get; set; }

    /// <summary>What is sorted with the effect; the orders of the template are offsets.</summary>
    public IRenderer[]? renderers { get; set; }

    /// <summary>It goes along with a unit that lives.</summary>
    public bool isWorn => mPlannedLife == Object.Life && mFollows && mFollowTarget.Exists() && mFollowTarget.getCharacterState().isAlive();

    /// <summary>Back to the pool at once.</summary>
    public virtual void deactivate() => freeNow();

    public virtual void updateZOrder(int pZIndex)
    {
        if (renderers == null) return;
        mBaseSortingOrder ??= Array.ConvertAll(renderers, static renderer => renderer.Order);
        for (var i = 0; i < renderers.Length; i++) renderers[i].Order = pZIndex + mBaseSortingOrder[i];
    }

    /// <summary>One above the given order.</summary>
    /// <param name="pDuration">Scaled seconds until it goes; 0 or less: at once.</param>
    public virtual void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        free(pDuration);
        Object.Position = pPosition;
        updateZOrder(pZOrder + 1);
    }

    /// <summary>At exactly the given order; when it follows, at the unit's order plus the deviation.</summary>
    /// <param name="pDuration">Below 0 it stays until its owner deactivates it.</param>
    public virtual InGameFx startFxAtTargetPosition(GameCharacterController pTarget, int pZOrder, float pDuration, bool pFollow, int pZIndexDeviation)
    {
        if (pDuration >= 0) free(pDuration);
        fxPosition ??= Get<InGameFxPosition>();
        var entry = fxPosition?.getPosition(pTarget);
        if (entry != null) updateFxPosition(pTarget, entry);
        else
        {
            Object.Position = pTarget.getFigurePosition();
            Object.LocalScale = Vector2.One;
        }
        if (pFollow)
        {
            setFollowTarget(pTarget, entry, pZIndexDeviation);
            plan();
            mFollows = true;
        }
        updateZOrder(pZOrder);
        return this;
    }

    public void free(float pDuration)
    {
        if (pDuration <= 0)
        {
            freeNow();
            return;
        }
        plan();
        mFreeTime = World.Clock.Time + pDuration;
    }

    public void freeNow()
    {
        if (!Object.Exists()) return;
        Object.SetActive(false);
        pool?.free(this);
    }

    public void setFollowTarget(GameCharacterController? pTarget, FxPosition? pDeviation, int pZIndexDeviation) =>
        (mFollowTarget, mFollowDeviation, mZIndexDeviation) = (pTarget, pDeviation, pZIndexDeviation);

    /// <summary>Mirrored with the unit. Without an entry it stands at the unit's feet.</summary>
    public void updateFxPosition(GameCharacterController pTarget, FxPosition? pEntry)
    {
        var side = pTarget.isFaceToLeft() ? 1 : -1;
        var offset = pEntry?.position ?? Vector2.Zero;
        var scale = pEntry?.scale ?? Vector2.One;
        Object.Position = pTarget.getFigurePosition() + new Vector3(offset.X * -side, offset.Y, 0);
        Object.LocalScale = scale with { X = scale.X * side };
    }

    public virtual void Follow()
    {
        if (mPlannedLife != Object.Life) return;
        if (World.Clock.Time >= mFreeTime)
        {
            freeNow();
            return;
        }
        if (!mFollows) return;
        if (!mFollowTarget.Exists())
        {
            mFollows = false;
            return;
        }
        updateFxPosition(mFollowTarget, mFollowDeviation);
        updateZOrder(mFollowTarget.getCurrentZOrder() + mZIndexDeviation);
    }

    /// <summary>Every life begins with the first frame of its pictures.</summary>
    protected override void OnEnable()
    {
        foreach (var renderer in renderers ?? [])
            if (renderer is Skeleton { StartingAnimation: not "" } skeleton) skeleton.Initialize();
    }

    private void plan()
    {
        if (mPlannedLife == Object.Life) return;
        (mPlannedLife, mFollows, mFreeTime) = (Object.Life, false, double.PositiveInfinity);
    }
}
