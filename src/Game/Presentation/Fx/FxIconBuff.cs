/*
 * Plays the sign for a buff or debuff: its appear animation, then its loop queued behind. The
 * BUFF_ and DEBUFF_ constants are indexes into the animation table, so both must keep the same
 * order.
 */
namespace Varrow.Game;

/// <summary>A small sign over a unit: what got stronger or weaker.</summary>
public class FxIconBuff : SkeletalFx
{
    public const int BUFF_ARMOR = 0, BUFF_DMG = 1, BUFF_HP = 2, DEBUFF_ARMOR = 3, DEBUFF_DMG = 4, DEBUFF_HP = 5, DEBUFF_SPEED = 6;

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

    public virtual FxIconBuff showFx(int pId)
    {
        // An id outside 0 to 6 switches the skeleton off; the next valid one switches it on again.
        skeletonAnimation.Enabled = pId >= 0 && pId < fxAnimations.Length;
        if (!skeletonAnimation.Enabled) return this;
        play(fxAnimations[pId].Appear);
        skeletonAnimation.Tracks.Queue(0, fxAnimations[pId].Loop, true);
        return this;
    }
}

/// <summary>The mark of the damage power-up.</summary>
public sealed class FxPowerUpBuffDmg : FxIconBuff
{
    /// <summary>
    /// The id passed in is ignored.
    /// </summary>
    public override FxIconBuff showFx(int pId) => base.showFx(BUFF_DMG);
}
