/*
 * Hands out potions up to a maximum per cast, alternating between opponents and the caster's own
 * side from a random start. onCast chooses each target through takeNext, then sends a bullet whose
 * landing calls hit, which applies buff or debuff and shows a splash. The effects therefore
 * usually begin after onCast has returned.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Surprise potions, by turns for friend and foe. All friends get the same in one cast, and all foes.</summary>
public sealed class A3Skill03_PotionBrew : BaseSkillBehavior
{
    /// <summary>
    /// These must stay 0 and 1, because onCast changes sides with 1 - side.
    /// </summary>
    private const int Friends = 0, Foes = 1;
    /// <summary>
    /// The highest case numbers in buff and debuff; a case added there is drawn at random only if
    /// these grow too.
    /// </summary>
    private const int LastBuff = 5, LastDebuff = 6;
    private const int ShieldPerDamage = 5;
    private const float SecondsOfHit = 0.5f;

    /// <summary>
    /// Whoever has been given a potion in the present cast. The lists outlive a cast, so onCast
    /// must clear them first, or units served earlier would be left out.
    /// </summary>
    private readonly List<GameCharacterController> mCastedHeroes = [];
    private readonly List<GameCharacterController> mCastedEnemies = [];

    /// <summary>One potion on its way.</summary>
    private readonly record struct Potion(int finalSide, GameCharacterController finalTarget, float finalDuration, int finalBuff);

    protected override string getSkillAnimation() => "skill3";
    public override bool hasTarget() => mCharacter.IsFighting();

    protected override void onCast()
    {
        mCastedHeroes.Clear();
        mCastedEnemies.Clear();
        var potions = GetAttributeValue(IDs.ATT_SKILL_MAXIMUM_TARGET);
        var seconds = GetAttributeValue(IDs.ATT_COMMON_BUFF_DURATION, typeof(A3Skill03_PotionBrew), typeof(A3Skill09_PotentMixture));
        var side = MathUtils.randomBoolean() ? Foes : Friends;
        // Drawn once, ahead of the loop: passing a kind below 0 to buff or debuff would roll anew
        // for each unit.
        var (buffKind, debuffKind) = (MathUtils.random(0, LastBuff), MathUtils.random(0, LastDebuff));
        // When one side runs out, the other takes its turn. With four potions, foes first, one foe
        // and two friends, the order is foe, friend, friend; the fourth finds nobody and ends the
        // cast.
        for (var i = 0; i < potions; i++, side = 1 - side)
        {
            var target = takeNext(side);
            if (target == null)
            {
                side = 1 - side;
                target = takeNext(side);
            }
            if (target == null) return;
            // The loop changes side before a bullet lands, so the callback needs its own copy of
            // the values.
            var potion = new Potion(side, target, seconds, side == Foes ? debuffKind : buffKind);
            // Without a bullet to carry it the potion works at once; only the fall is lost.
            if (InGameFxManager.getInstance()?.obtainFx<A3PotionBrewBullet>() is { } bullet) bullet.startFx(target, () => hit(potion));
            else hit(potion);
        }
    }

    /// <param name="pKind">Below 0 for any.</param>
    public void buff(GameCharacterController pTarget, float pSeconds, int pKind)
    {
        switch (pKind < 0 ? MathUtils.random(0, LastBuff) : pKind)
        {
            case 0: pTarget.addEffect(this, ID.EFFECT_BUFF_DAMAGE, pSeconds, 20); break;
            case 1: pTarget.addEffect(this, ID.EFFECT_ARMOR, pSeconds, 5); break;
            case 2: pTarget.addEffect(this, ID.EFFECT_RESISTANCE, pSeconds, 5); break;
            // The sign runs contrary to the armor cases: -20 helps here, and debuff passes 20 to
            // hamper.
            case 3: pTarget.addEffect(this, ID.EFFECT_ATTACK_SPEED, pSeconds, -20); break;
            case 4: pTarget.addEffect(this, ID.EFFECT_HP_REGEN_PERCENTAGE, pSeconds, 1); break;
            case 5:
                // Added with amount 0 and then filled through the shield's own method: a main
                // damage of 40 gives 200.
                if (pTarget.addEffect(this, ID.EFFECT_SHIELD_QUANTITY, pSeconds, 0) is EffectShieldQuantity shield) shield.addEffect(mCharacter.getMainDamage() * ShieldPerDamage);
                break;
        }
    }

    /// <param name="pKind">Below 0 for any.</param>
    public void debuff(GameCharacterController pTarget, float pSeconds, int pKind)
    {
        switch (pKind < 0 ? MathUtils.random(0, LastDebuff) : pKind)
        {
            case 0: pTarget.addEffect(this, ID.EFFECT_BLIND, pSeconds, 25); break;
            case 1: pTarget.addEffect(this, ID.EFFECT_ARMOR, pSeconds, -5); break;
            case 2: mCharacter.Drain(pTarget, this, ID.EFFECT_HP_POISON_QUANTITY, pSeconds, mCharacter.getMainDamage()); break;
            case 3: pTarget.addEffect(this, ID.EFFECT_STUN, pSeconds, 1); break;
            case 4:
                pTarget.addEffect(this, ID.EFFECT_MOVE_SPEED, pSeconds, -20);
                pTarget.addEffect(this, ID.EFFECT_ATTACK_SPEED, pSeconds, 20);
                break;
            case 5:
                pTarget.addEffect(this, ID.EFFECT_STUN, pSeconds, 1);
                pTarget.addEffect(this, ID.EFFECT_ARMOR, pSeconds, -10);
                break;
            case 6:
                mCharacter.Drain(pTarget, this, ID.EFFECT_HP_BURN_QUANTITY, pSeconds, mCharacter.getMainDamage());
                pTarget.addEffect(this, ID.EFFECT_ARMOR, pSeconds, -3);
                break;
        }
    }

    /// <summary>The first of a side who has none yet; enemies out of sight or charmed get none.</summary>
    private GameCharacterController? takeNext(int side)
    {
        var army = side == Foes ? mCharacter.getOpponentArmy() : mCharacter.getMySideArmy();
        var served = side == Foes ? mCastedEnemies : mCastedHeroes;
        foreach (var unit in army)
        {
            if (served.Contains(unit) || (side == Foes ? !mCharacter.CanHit(unit) : !unit.getCharacterState().isAlive())) continue;
            // Marked when chosen, not when hit, so a potion still falling already counts.
            served.Add(unit);
            return unit;
        }
        return null;
    }

    private void hit(Potion potion)
    {
        var (side, target, seconds, kind) = potion;
        var effects = InGameFxManager.getInstance();
        InGameFx? splash;
        if (side == Foes)
        {
            debuff(target, seconds, kind);
            splash = effects?.obtainFx<FxA3PotionBrewHitDeBuff>();
        }
        else
        {
            buff(target, seconds, kind);
            splash = effects?.obtainFx<FxA3PotionBrewHitBuff>();
        }
        // Place and order are read at the landing, so the splash appears where the target is by
        // then.
        splash?.startFx(new Vector3(target.getFigureCenter(), 0), target.getCurrentZOrder(), SecondsOfHit);
    }
}
