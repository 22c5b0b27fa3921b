using System.Numerics;

namespace Varrow.Battle;

/// <summary>What a unit looks like, with the controllers that work on this look. Its template sets the fields.</summary>
public sealed class GameCharacterInfo : Component
{
    private AnimationController? mAnimationController;
    private AttackController mAttackController = null!;
    private SkillController? mSkillController;
    private int mTotalMeleeAtkName;
    private int mTotalRangeAtkName;
    private List<IFades>? mPictures;
    private float mAlpha = 1;

    public HpProgress? hpProgress { get; set; }
    public Skeleton? characterView { get; set; }
    public GameCharacterRenderController? renderersManager { get; set; }

    /// <summary>For reach and hits. All three are relative to the unit's feet, for a unit that looks to the right.</summary>
    public Bounds collisionRect { get; set; }

    /// <summary>What the player can tap; numbers start at its top, coins at its centre.</summary>
    public Bounds touchRect { get; set; }

    /// <summary>What has to be in sight for the unit to take part.</summary>
    public Bounds visibleRect { get; set; }

    public bool blinkRedOnGetHit { get; set; } = true;

    /// <summary>Death drops no bounty: the unit does so itself.</summary>
    public bool manualCollectBounty { get; set; }
    public bool canReceiveDamageOnSkill { get; set; }
    public SkillAura? mSkillAura { get; set; }

    /// <summary>Follows who leaps; switched on with its object.</summary>
    public Trail? ghostTrail { get; set; }

    /// <summary>Gives the view its controllers, the first time.</summary>
    public void init(GameManager pGameManager)
    {
        if (mAnimationController != null) return;
        mAnimationController = Object.Add<AnimationController>();
        mAttackController = Get<AttackController>() ?? Object.Add<BaseAttackController>();
        mSkillController = Get<SkillController>();
        mSkillController?.init(pGameManager, mAnimationController);
        mSkillController?.setSkillAura(mSkillAura);
        mAnimationController.init(characterView);
        mAttackController.init(pGameManager, mAnimationController);
    }

    public AnimationController getAnimationController() => mAnimationController!;
    public AttackController getAttackController() => mAttackController;
    public SkillController? getSkillController() => mSkillController;

    /// <summary>From the unit's feet to the middle of its body.</summary>
    public Vector2 getCollisionDeviation() => collisionRect.Center;
    public SkillAura? getSkillAura() => mSkillAura;
    public SkillAura? activeSkillAura(GameCharacterType pChacterType) => mSkillAura;

    public void setZOrder(int pZOrder)
    {
        hpProgress?.setZOrder(pZOrder);
        if (renderersManager != null) renderersManager.setZOrder(pZOrder);
        else if (characterView != null) characterView.Order = pZOrder;
    }

    /// <summary>Of all that is drawn of the unit: 0 is unseen, 1 is full.</summary>
    public void setAlpha(float pAlpha)
    {
        if (mAlpha == pAlpha) return;
        mAlpha = pAlpha;
        if (mPictures == null) Object.GetAllBelow(mPictures = [], includeInactive: true);
        foreach (var picture in mPictures) picture.Alpha = pAlpha;
    }

    /// <summary>How many attack animations there are.</summary>
    public void setAnimationInfo(int pTotalMelee, int pTotalRange)
    {
        mTotalMeleeAtkName = pTotalMelee;
        mTotalRangeAtkName = pTotalRange;
    }

    public int getTotalMeleeAtkName() => mTotalMeleeAtkName;
    public int getTotalRangeAtkName() => mTotalRangeAtkName;
}
