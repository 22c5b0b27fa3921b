/*
 * Switches a unit's glow on and off and sorts its layers around the unit. At a cast the skill
 * controller calls appear and then hideAfter, and its own update drives the countdown that ends in
 * disappear.
 */
namespace Varrow.Battle;

/// <summary>The glow around a unit while a skill works on it. Views carry one where it is drawn.</summary>
public sealed partial class SkillAura : Component
{
    public const string SKIN_ATK = "atk", SKIN_DEF = "def", SKIN_ULT = "ult";
    public const string ANIM_APPEAR = "appear", ANIM_IDLE = "idle", ANIM_DISAPPEAR = "disappear", ANIM_PASSIVE = "passiveAuraActive";

    private bool mShowing;
    private float mDelaySecondsToHide;

    public Skeleton skeleton { get; set; } = null!;

    /// <summary>Two layers behind the unit and one before it.</summary>
    public IRenderer? auraLayer { get; set; }
    public IRenderer? botHalo { get; set; }
    public IRenderer? upHalo { get; set; }

    public void appear()
    {
        // A cast during the glow leaves the idle animation running instead of restarting it.
        if (mShowing) return;
        mShowing = true;
        Object.SetActive(true);
        skeleton.Tracks.Set(0, ANIM_IDLE, true);
    }

    public void disappear()
    {
        if (!mShowing) return;
        mShowing = false;
        Object.SetActive(false);
    }

    /// <summary>
    /// Replaces the time left instead of adding to it. With zero or less the glow stays until
    /// disappear is called.
    /// </summary>
    public void hideAfter(float pSeconds) => mDelaySecondsToHide = pSeconds;

    public void onManagedUpdate(float pSecondsElapsed)
    {
        if (!mShowing || mDelaySecondsToHide <= 0) return;
        mDelaySecondsToHide -= pSecondsElapsed;
        if (mDelaySecondsToHide <= 0) disappear();
    }

    public void sortZOrder(int pOrder)
    {
        // An order of 10 gives 8, 9 and 11; layers that are null are skipped.
        if (auraLayer != null) auraLayer.Order = pOrder - 2;
        if (botHalo != null) botHalo.Order = pOrder - 1;
        if (upHalo != null) upHalo.Order = pOrder + 1;
    }
}
