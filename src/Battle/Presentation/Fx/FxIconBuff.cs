/*
 * Shows a badge for a buff or debuff and keeps it in the row of badges over its unit. showFx
 * chooses the kind and has to come before startFxAtTargetPosition, because the row compares Icon
 * as soon as the badge is added. OnDisable takes the badge out of the row again.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A badge over a unit's hit points: what got stronger or weaker. Its picture is a child, so that badges can stand in a row.</summary>
public class FxIconBuff : SkeletalFx
{
    public const int BUFF_ARMOR = 0, BUFF_DMG = 1, BUFF_HP = 2, DEBUFF_ARMOR = 3, DEBUFF_DMG = 4, DEBUFF_HP = 5, DEBUFF_SPEED = 6;

    /// <summary>
    /// Indexed by the ids above, so both have to keep the same order: 3, DEBUFF_ARMOR, gives
    /// "fxdebuffArmorAppear".
    /// </summary>
    private static readonly (string Appear, string Loop)[] fxAnimations =
    [
        ("fxBuffArmor", "fxBuffArmor"),
        ("fxBuffDMGAppear", "fxBuffDMGLoop"),
        ("fxBuffHPAppear", "fxBuffHPLoop"),
        ("fxdebuffArmorAppear", "fxdebuffArmorLoop"),
        ("fxdebuffDMGAppear", "fxdebuffDMGLoop"),
        ("fxdebuffHPAppear", "fxdebuffHPLoop"),
        ("fxdebuffSpeedAppear", "fxdebuffSpeedLoop"),
    ];

    private FxIconRow? mRow;

    public int Icon { get; private set; }

    public virtual FxIconBuff showFx(int pId)
    {
        Icon = pId;
        skeletonAnimation.Enabled = pId >= 0 && pId < fxAnimations.Length;
        if (!skeletonAnimation.Enabled) return this;
        play(fxAnimations[pId].Appear);
        skeletonAnimation.Tracks.Queue(0, fxAnimations[pId].Loop, true);
        return this;
    }

    public override InGameFx startFxAtTargetPosition(GameCharacterController pTarget, int pZOrder, float pDuration, bool pFollow, int pZIndexDeviation)
    {
        // The first badge on a unit creates the row, and later ones join it.
        mRow = pTarget.Get<FxIconRow>() ?? pTarget.Object.Add<FxIconRow>();
        mRow.Add(this);
        return base.startFxAtTargetPosition(pTarget, pZOrder, pDuration, pFollow, pZIndexDeviation);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (Object.IsActive || mRow == null) return;
        mRow.Remove(this);
        mRow = null;
        // The row may have hidden or shifted the picture, so both are undone before the badge is
        // used again.
        skeletonAnimation.Object.SetActive(true);
        skeletonAnimation.Object.LocalPosition = Vector3.Zero;
    }
}

/// <summary>The mark of the damage power-up.</summary>
public sealed class FxPowerUpBuffDmg : FxIconBuff
{
    /// <summary>
    /// The id passed in is ignored. The row counts this as the same kind as an ordinary damage
    /// badge.
    /// </summary>
    public override FxIconBuff showFx(int pId) => base.showFx(BUFF_DMG);
}
