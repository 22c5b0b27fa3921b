/*
 * Puts enemies to sleep in one of two ways, chosen by getStunArea: at 0 only the current enemy is
 * tried, otherwise each enemy who can be hit within that reach. Both ways end in dealEffect, which
 * rolls for its target alone. After a success the target also goes to A1Skill07_FaerieFire for the
 * same seconds.
 */
namespace Varrow.Battle;

/// <summary>Dust that may send an enemy to sleep; where it spreads, all who stand around.</summary>
public sealed class A1Skill03_FairyDust : BaseSkillBehavior
{
    private const float SecondsOfDust = 3.1f;
    private const int OrderAboveTarget = 1000;

    protected override string getSkillAnimation() => "skill3";

    /// <summary>How far the dust reaches around the dryad; 0 while it is for one enemy alone.</summary>
    public float getStunArea() => GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS, typeof(A1Skill05_DustSpreading));

    public override bool hasTarget()
    {
        var reach = getStunArea();
        // Dust for one enemy reaches as far as the main attack; without data for that attack the
        // reach is 0.
        if (reach <= 0) reach = mCharacter.getAttackController().getMainAttackData()?.getMaxAttackRange() ?? 0;
        return mCharacter.CanHitEnemyWithin(reach);
    }

    protected override void onCast()
    {
        var chance = GetAttributeValue(IDs.ATT_SKILL_SLEEP_CHANCE);
        var seconds = getSkillDuration();
        var reach = getStunArea();
        if (reach <= 0)
        {
            // hasTarget asks for an enemy in range, whereas the dust goes to the current one, so
            // he is checked here again.
            if (mCharacter.getAttackController().getCurrentEnemy() is { } enemy && mCharacter.CanHit(enemy)) dealEffect(enemy, chance, seconds, true);
            return;
        }
        var isFirst = true;
        foreach (var enemy in mCharacter.getOpponentArmy())
        {
            if (!mCharacter.CanHit(enemy) || !enemy.IsWithin(place, reach)) continue;
            dealEffect(enemy, chance, seconds, isFirst);
            // Cleared whether or not the roll succeeded, so one cast shows the dust once at most.
            isFirst = false;
        }
    }

    /// <param name="pChance">In percent.</param>
    public void dealEffect(GameCharacterController pTarget, float pChance, float pSeconds, bool pShowFx)
    {
        // Everything below hangs on this roll: if it fails there is no sleep, no loss of armour
        // and no dust.
        if (!MathUtils.randomChance(pChance, 100)) return;
        pTarget.addEffect(this, ID.EFFECT_SLEEP, pSeconds, 1);
        mCharacter.getSkillController()!.getSkill<A1Skill07_FaerieFire>()?.dealEffect(pTarget, pSeconds);
        if (pShowFx)
            InGameFxManager.getInstance()?.obtainFx<FxA1FairyDust>()?.startFxAtTargetPosition(pTarget, pTarget.getCurrentZOrder() + OrderAboveTarget, SecondsOfDust, false, 0);
    }
}
