using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>What a unit looks like, with the controllers that work on this look. Its template sets the fields.</summary>
public sealed class GameCharacterInfo : Component
{
    public HpProgress? hpProgress { get; set; }
    public Skeleton? characterView { get; set; }
    public GameCharacterRenderController? renderersManager { get; set; }

    /// <summary>These are relative to the unit's feet, for a unit that looks to the right.</summary>
    public Bounds collisionRect { get; set; }
    public Bounds touchRect { get; set; }
    public Bounds visibleRect { get; set; }

    public bool blinkRedOnGetHit { get; set; } = true;

    /// <summary>Death drops no bounty: the unit does so itself.</summary>
    public bool manualCollectBounty { get; set; }
    public bool canReceiveDamageOnSkill { get; set; }
    public SkillAura? mSkillAura { get; set; }

    public void init(GameManager pGameManager) => throw new NotImplementedException();

    public AnimationController getAnimationController() => throw new NotImplementedException();
    public AttackController getAttackController() => throw new NotImplementedException();
    public SkillController? getSkillController() => throw new NotImplementedException();

    /// <summary>From the unit's feet to the middle of its body.</summary>
    public Vector2 getCollisionDeviation() => collisionRect.Center;
    public SkillAura? getSkillAura() => mSkillAura;
    public SkillAura? activeSkillAura(GameCharacterType pChacterType) => mSkillAura;
    public void setZOrder(int pZOrder) => throw new NotImplementedException();

    /// <summary>How many attack animations there are.</summary>
    public void setAnimationInfo(int pTotalMelee, int pTotalRange) => throw new NotImplementedException();
    public int getTotalMeleeAtkName() => throw new NotImplementedException();
    public int getTotalRangeAtkName() => throw new NotImplementedException();
}
