/*
 * Carries out the prince's attacks: it drops shards on single enemies and sends waves across the
 * field. A shard's target is stored when it starts to fall and taken out again when it lands, and
 * only then is damage dealt. A wave gets its damage and the number of its followers here, then
 * runs by itself and calls spawnUltimate for the next one when it ends. Shards, hits and waves
 * come from pools that init must have built before the first attack.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The prince's shards of ice, and his wave.</summary>
public sealed class Tap3Controller : TapMechanicController
{
    private const float ShardSecondsPerFrame = 0.025f, HitSecondsPerFrame = 0.05f;
    private const float FallSeconds = 0.15f, FallFrom = 10, FallTo = 2.5f;
    private const float GustSeconds = 1.6f;

    private static readonly Vector2 WaveStart = new(-5, -0.5f);     // x from the prince, y on the field

    /// <summary>
    /// Enemies with a shard on the way. Each falling shard adds one entry and each landing takes
    /// one, so the two must stay paired.
    /// </summary>
    private readonly TapTargets mNormalTargets = new();
    private Pool<AnimatedSprite> mTap3FxPool = null!, mTap3FxHitPool = null!;
    private Pool<Tap3UltimateController> mTap3UltiFxPool = null!;
    /// <summary>
    /// Clock time before which no further gust is played.
    /// </summary>
    private double mNextGust;

    public Template tap3Fx { get; set; } = null!;
    public Template tap3FxHit { get; set; } = null!;
    public Template<Tap3UltimateController> tap3UltiFx { get; set; } = null!;

    protected override void init()
    {
        mTap3FxPool = PoolOf(tap3Fx, ShardSecondsPerFrame, null);
        mTap3FxHitPool = PoolOf(tap3FxHit, HitSecondsPerFrame, tap3FxHitFrameChange);
        mTap3UltiFxPool = PoolOf(tap3UltiFx, static (wave, pool) => wave.tapUltiFxPool = pool);
        mTapMechanic = new Tap3Mechanic(this);
    }

    /// <summary>False when a shard finds nobody. The wave needs no target.</summary>
    public bool dealAttack(GameCharacterController? pEnemy, Vector2 pPointer, bool pSpecial)
    {
        playAttackAnimation();
        if (pSpecial)
        {
            SoundManager.instance.PlaySFX(SoundIDs.SOUND_PRINCE_TSUNAMI, true);
            // The value counts the waves after the first: 2 gives three waves, started with 2, 1
            // and 0 remaining.
            spawnUltimate(mTapMechanic!.GetAttributeValue(IDs.ATT_KING_SPECIAL_NUMBER_OF_ATTACK));
            return true;
        }
        // Covers a missing enemy as well as one that can't be targeted. The hit is then shown at
        // the pointer, and no target is stored.
        if (pEnemy?.canBeTarget(GameCharacterType.ALLIES) != true)
        {
            ShowHit(pPointer);
            return false;
        }
        mNormalTargets.add(pEnemy);
        DropShard(pEnemy.getFigureCenter());
        return true;
    }

    /// <param name="pRemaining">Waves that follow this one.</param>
    public void spawnUltimate(float pRemaining)
    {
        if (King is not { } king) return;
        var wave = mTap3UltiFxPool.obtain();
        wave.Object.LocalPosition = new Vector3(king.Object.LocalPosition.X + WaveStart.X, WaveStart.Y, 0);
        // Worked out anew for each wave, so a later one follows the values of its own start.
        wave.damage = mTapMechanic!.calcUltimateDamage();
        wave.startFx(this, mTapMechanic, pRemaining);
    }

    private void DropShard(Vector2 to)
    {
        var shard = mTap3FxPool.obtain();
        shard.Object.LocalPosition = new Vector3(to.X, to.Y + FallFrom, 0);
        // The shard aims at where the enemy stood when it was dropped. With his centre at height 1
        // it falls from 11 to 3.5 in 0.15 seconds.
        World.Tweens.MoveLocal(shard.Object, to with { Y = to.Y + FallTo }, FallSeconds).OnComplete(() =>
        {
            Land();
            mTap3FxPool.free(shard);
        });
    }

    private void Land()
    {
        if (mNormalTargets.popTarget() is not { } enemy) return;
        var at = enemy.getFigureCenter();
        ShowHit(at);
        PlayGust(at);
        // The enemy may have died or the king may be gone since the shard was dropped. The hit and
        // the gust are shown all the same, but no damage is dealt.
        if (King != null && enemy.canBeTarget(GameCharacterType.ALLIES)) mTapMechanic!.dealDamage(enemy, mTapMechanic.calcNormalDamage(), IDs.ATT_KING_NORMAL_SLOW_CHANCE);
    }

    /// <summary>The wind lasts longer than one shard; it does not begin anew with each.</summary>
    private void PlayGust(Vector2 at)
    {
        if (World.Clock.Time < mNextGust) return;
        // A gust at second 10 keeps those of later shards silent until 11.6.
        mNextGust = World.Clock.Time + GustSeconds;
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_PRINCE_BLIZZARD, true, false, at);
    }

    private void ShowHit(Vector2 place) => mTap3FxHitPool.obtain().Object.LocalPosition = new Vector3(place, 0);

    private void tap3FxHitFrameChange(AnimatedSprite pSprite, int pFrame, int pFrames)
    {
        // Frames count from zero, so of 8 frames number 7 is the last. The sprite goes back to its
        // pool here, as ShowHit keeps no hold on it.
        if (pFrame == pFrames - 1) mTap3FxHitPool.free(pSprite);
    }
}
