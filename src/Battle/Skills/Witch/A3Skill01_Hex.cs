/*
 * On a cast, picks an opponent, rolls a percentage chance and, on success, adds a timed transform
 * effect before swapping the target's figure for a pooled pig. Readiness and casting search
 * differently: hasTarget also counts units that cannot be turned into the pig, while onCast takes
 * only those that can, so a cast may end without any result.
 */
namespace Varrow.Battle;

/// <summary>Turns an enemy into a pig, if it works.</summary>
public sealed class A3Skill01_Hex : BaseSkillBehavior
{
    private const float SecondsOfHit = 0.5f;
    private const int OrderAboveTarget = 100;

    protected override string getSkillAnimation() => "skill1";
    public override bool hasTarget() => findTarget(mCharacter.getOpponentArmy(), true) != null;

    /// <summary>The last of the enemies whom she reaches and who is not a pig yet.</summary>
    public GameCharacterController? findTarget() => findTarget(mCharacter.getOpponentArmy(), false);

    public GameCharacterController? findTarget(List<GameCharacterController> pList, bool pIgnoreTransformCheck)
    {
        var pig = mCharacter.getGameManager().getPoolsManager().getDummyPigPrefab();
        // Walks backwards, so the last match in the list wins; A1Rabbit units are passed over in
        // either mode. With the transform check on, a missing prefab means that nobody matches.
        for (var i = pList.Count - 1; i >= 0; i--)
            if (pList[i] is not A1Rabbit && mCharacter.CanBewitch(pList[i]) && (pIgnoreTransformCheck || (pig != null && pList[i].canTransformTo(pig)))) return pList[i];
        return null;
    }

    protected override void onCast()
    {
        if (findTarget() is not { } target) return;
        if (!MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_HEX_CHANCE), 100))
        {
            target.showDamageText(Localization.Get(Localization.ID.MISS), target.calcDmgTextPosition());
            return;
        }
        var seconds = getSkillDuration();
        if (target.addEffect(this, ID.EFFECT_TRANSFORM, seconds, 1) == null) return;       // it ends the spell, so there is none without it
        var pig = mCharacter.getGameManager().getPoolsManager().spawnDummyPig();
        pig.Object.SetParent(target.Object, false);
        UIHelper.resetTransform(pig.Object);
        target.transformTo(pig, target.getData());
        // Reached only once the transformation has been made, and given the same seconds, so a
        // missed or refused hex deals no second effect.
        mCharacter.getSkillController()!.getSkill<A3Skill07_Vulnerability>()?.dealEffect(target, seconds);
        InGameFxManager.getInstance()?.obtainFx<FxA3HexHit>()?.startFx(target.getFigurePosition(), target.getCurrentZOrder() + OrderAboveTarget, SecondsOfHit);
    }
}
