/*
 * Hits the opponents whose collision box overlaps the rectangle from getEffectRange, which
 * therefore decides both the area shown to callers and the area struck.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A thrust that goes through everyone in a line to the right.</summary>
public sealed class A4Skill03_PiercingStrike : KnightBlow
{
    private readonly List<GameCharacterController> mTargetList = [];

    protected override string getSkillAnimation() => "skill3";

    protected override void onCast()
    {
        mCharacter.TakeOpponents(mTargetList);
        if (mTargetList.Count == 0) return;
        // One amount for the whole thrust, so all victims take the same blow.
        var damage = calcBlow();
        var strike = getEffectRange();
        foreach (var target in mTargetList)
            if (mCharacter.CanHit(target) && target.getCollisionRect().Overlaps(strike)) mCharacter.HitWithSkill(target, damage);
    }

    public override Bounds getEffectRange()
    {
        var length = GetAttributeValue(IDs.ATT_COMMON_RECT_ATTACK_LENGTH, typeof(A4Skill03_PiercingStrike), typeof(A4Skill09_PowerfullLunge));
        var halfWidth = GetAttributeValue(IDs.ATT_COMMON_RECT_ATTACK_WIDTH) / 2;
        // Opposite corners: from place (10, 2) with length 6 and width 2 they are (10, 1) and (16,
        // 3).
        return new Bounds(place - new Vector2(0, halfWidth), place + new Vector2(length, halfWidth));
    }
}
