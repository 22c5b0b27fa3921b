/*
 * Shows the princess's attacks and starts her whirlwind; the cuts themselves are found and dealt
 * by Tap4Mechanic, which calls showHit for each. A whirlwind is taken from the pool, given its
 * values and then left to run until it returns itself.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The princess's blade under the finger, and her whirlwind.</summary>
public sealed class Tap4Controller : TapTrailController
{
    private const float HitSeconds = 0.4f;

    private Pool<Tap4UltimateController> mTapUltiFxPool = null!;

    public Template<Tap4UltimateController> tapUltiFx { get; set; } = null!;

    protected override void init()
    {
        base.init();
        mTapUltiFxPool = PoolOf(tapUltiFx, static (whirl, pool) => whirl.pool = pool);
        mTapMechanic = new Tap4Mechanic(this);
    }

    public bool dealAttack(Vector2 pPointer, bool pSpecial)
    {
        playAttackAnimation();
        if (!pSpecial) return true;
        var place = ToGround(pPointer);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_PRINCESS_TORNADO, true, false, place);
        var whirl = mTapUltiFxPool.obtain();
        whirl.Object.LocalPosition = new Vector3(place, 0);
        whirl.gameManager = mGameManager;
        // Fixed at the start: later changes to the princess's values do not alter the damage of a
        // whirlwind already running.
        whirl.damage = mTapMechanic!.calcUltimateDamage();
        // A whirlwind from the pool has used up its last duration, so it needs a new one each
        // time.
        whirl.duration = mTapMechanic.GetAttributeValue(IDs.ATT_KING_EFFECT_LIVE_TIME);
        whirl.startFx(mTapMechanic, ZOrderController.calcZOrder(place.Y - 0.2f));
        return true;
    }

    public void showHit(Vector2 pPosition)
    {
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_PRINCESS_SLASH, true, false, pPosition);
        InGameFxManager.getInstance()?.obtainFx<FxA1BulletHit>()?.startFx(new Vector3(pPosition, 0), EffectOrder, HitSeconds);
    }
}
