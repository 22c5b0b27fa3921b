using System.Numerics;

namespace Varrow.Battle;

/// <summary>A wave that sweeps the field, hits everybody once and pushes back who still stands.</summary>
public sealed class Tap3UltimateController : Component, IUpdate
{
    private const float Speed = 40, Push = 2.5f, PushSeconds = 0.15f;

    /// <summary>One step beyond the prince's sight his heroes still reach. If quick waves pushed their enemies further, they would never get to fight.</summary>
    private const float BeyondSight = 1;

    private static readonly Bounds Box = new(new Vector2(-0.25f, -3.45f), new Vector2(0.25f, 1.05f));

    private readonly List<GameCharacterController> mTargetList = [];
    private Tap3Controller mTapController = null!;
    private TapMechanic mTapMechanic = null!;
    private bool mRunning;
    private float mMoveSecondsElapsed;
    private float mAddition;

    public BigNumberAlpha damage { get; set; }
    public Pool<Tap3UltimateController>? tapUltiFxPool { get; set; }
    public float mTotalMoveDuration { get; } = 1.6f;

    /// <param name="pRemaining">Waves that follow this one.</param>
    public void startFx(Tap3Controller pController, TapMechanic pMechanic, float pRemaining)
    {
        (mTapController, mTapMechanic, mAddition) = (pController, pMechanic, pRemaining);
        mTargetList.Clear();
        mMoveSecondsElapsed = 0;
        mRunning = true;
    }

    public void endFx() => mRunning = false;

    public void Update(float delta)
    {
        if (!mRunning || mTapController.King == null) return;
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        var way = Speed * seconds;
        Strike(way);
        mMoveSecondsElapsed += seconds;
        if (mMoveSecondsElapsed < mTotalMoveDuration)
        {
            Object.LocalPosition += new Vector3(way, 0, 0);
            return;
        }
        endFx();
        tapUltiFxPool?.free(this);
        if (mAddition > 0) mTapController.spawnUltimate(mAddition - 1);
    }

    /// <param name="way">To the place of the next frame: nobody stands between the two.</param>
    private void Strike(float way)
    {
        var at = Object.LocalPosition.AsVector2();
        var box = new Bounds(at + Box.Min, at + Box.Max + new Vector2(way, 0));
        var prince = mTapController.King!;
        var furthest = prince.Object.Position.X + prince.getData().getLookingSight() + BeyondSight;
        foreach (var enemy in mTapMechanic.getTargets())
        {
            if (mTargetList.Contains(enemy) || !box.Overlaps(enemy.getCollisionRect())) continue;
            mTapMechanic.dealDamage(enemy, damage, IDs.ATT_KING_SPECIAL_STUN_CHANCE);
            if (!enemy.getCharacterState().isAlive()) continue;
            mTargetList.Add(enemy);
            var x = enemy.Object.Position.X;
            if (x < furthest) World.Tweens.Value(x, Math.Min(x + Push, furthest), PushSeconds, enemy.Object.SetX, enemy.Object);
        }
    }
}
