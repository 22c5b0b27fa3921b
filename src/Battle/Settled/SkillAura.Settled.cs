namespace Varrow.Battle;

public sealed partial class SkillAura
{
    /// <summary>A short sign that something good has reached the unit.</summary>
    public void onPassiveBuff(string pSkinName)
    {
        if (mShowing) return;
        Object.SetActive(true);
        skeleton.SetSkin(pSkinName);
        skeleton.Tracks.Set(0, ANIM_PASSIVE, false);
    }
}
