using System.Numerics;

namespace Varrow.Battle;

// Whom the king strikes, and how hard
public abstract partial class TapMechanic
{
    private const float SLOW_POWER = -10;

    private readonly List<GameCharacterController> mEnemies = [];
    private readonly List<GameCharacterController> mStruck = [];

    /// <summary>Of the king on the field; 0 without one.</summary>
    public float GetAttributeValue(int pId) => King?.getData().GetAttributeValue(pId) ?? 0;

    /// <summary>To what the player sees.</summary>
    public GameCharacterController? getNearestEnemy(Vector2 pPoint) =>
        getTargets().MinBy(enemy => Vector2.DistanceSquared(enemy.getFigurePosition().AsVector2(), pPoint));

    public GameCharacterController? getRandomEnemy() => getRandomEnemyExcludes(null);

    public GameCharacterController? getRandomEnemyExcludes(List<GameCharacterController>? pExcluded)
    {
        mEnemies.Clear();
        foreach (var enemy in mGameManager.getAliveEnemies())
            if (enemy.canBeTarget(GameCharacterType.ALLIES) && pExcluded?.Contains(enemy) != true) mEnemies.Add(enemy);
        return mEnemies.Count == 0 ? null : MathUtils.random(mEnemies);
    }

    /// <summary>Those who may be struck now, in a list of their own: whoever dies under the strike leaves the battle's. Good until the next call.</summary>
    public List<GameCharacterController> getTargets()
    {
        mStruck.Clear();
        foreach (var enemy in mGameManager.getAliveEnemies())
            if (enemy.canBeTarget(GameCharacterType.ALLIES)) mStruck.Add(enemy);
        return mStruck;
    }

    /// <summary>With the king's critical roll, which no number tells: he strikes in no other way.</summary>
    public BigNumberAlpha calcNormalDamage() => LogicGeneral.calcBuffValue(releaseDamage(true), GetAttributeValue(IDs.ATT_KING_NORMAL_ATTACK_PERCENTAGE));

    /// <summary>With a critical roll of its own, which no number tells.</summary>
    public BigNumberAlpha calcUltimateDamage()
    {
        var damage = releaseDamage(false) * mSpecialDamageMultiplier;
        return MathUtils.randomChance(GetAttributeValue(IDs.ATT_KING_SPECIAL_CRIT_CHANCE), 100)
            ? LogicGeneral.calcBuffValue(damage, GetAttributeValue(IDs.ATT_KING_SPECIAL_CRIT_DAMAGE)) : damage;
    }

    /// <param name="pAttributes">What the strike may do besides: a chance to stun, burn or slow.</param>
    public void dealDamage(GameCharacterController pTarget, BigNumberAlpha pDamage, params ReadOnlySpan<int> pAttributes)
    {
        var king = King;
        var seconds = GetAttributeValue(IDs.ATT_COMMON_BUFF_DURATION);
        var hit = new AttackInfo { killer = king, damage = pDamage }
            .SetAttribuleValue(ID.ATK_ATT_ARMOR_BREAK, GetAttributeValue(IDs.ATT_KING_ARMOR_REDUCTION))
            .SetAttribuleValue(ID.ATK_ATT_RESISTANCE, GetAttributeValue(IDs.ATT_KING_RESIST_REDUCTION));
        if (pAttributes.Contains(IDs.ATT_KING_SPECIAL_STUN_CHANCE)) hit.AddStun(GetAttributeValue(IDs.ATT_KING_SPECIAL_STUN_CHANCE), seconds);
        pTarget.getHit(hit, false);
        if (seconds <= 0 || !pTarget.getCharacterState().isAlive()) return;

        foreach (var id in pAttributes)
        {
            var chance = GetAttributeValue(id);
            switch (id)
            {
                // Whatever the chance says, the fire always takes hold.
                case IDs.ATT_KING_SPECIAL_BURN_CHANCE when MathUtils.randomChance(chance + 100, 100):
                    if (pTarget.addEffect(this, ID.EFFECT_HP_BURN_QUANTITY, seconds, -1) is EffectHpQuantity burn && king != null) burn.addEffect(king, king.getMainDamage());
                    break;
                case IDs.ATT_KING_NORMAL_SLOW_CHANCE or IDs.ATT_KING_SPECIAL_SLOW_CHANCE when MathUtils.randomChance(chance, 100):
                    pTarget.addEffect(this, ID.EFFECT_MOVE_SPEED, seconds, SLOW_POWER);
                    break;
            }
        }
    }

    /// <summary>Of one blow of the king, before anything of the strike counts.</summary>
    private BigNumberAlpha releaseDamage(bool canBeCritical) =>
        King?.getAttackController() is { } attack && attack.getMainAttackData() is { } weapon ? attack.calcReleaseDamage(weapon, canBeCritical, false).damage : BigNumberAlpha.Zero;
}
