/*
 * Draws one place of a hero's skill tree, the disc with its level pill and the bridge that starts
 * there, and answers a tap on it. UpgradeSkillView creates the buttons once and then hands each a
 * skill, or null for an empty place, through setData, which repaints it. A tap levels the skill up
 * at once while InstantUpgrade is on; otherwise it opens the detail panel, which reads the skill
 * back through getData.
 */
namespace Varrow.Game;

/// <summary>One skill in the tree.</summary>
public sealed class UpgradeSkillButton : Component
{
    private const int LastPosition = 10;

    private SkillDisc disc = null!;
    private Label txtUpgradeStatus = null!;
    private SkillSlotBridge slotBridge = null!;
    private SkillData? mData;
    private int mIndex;

    public ExtButton btnUpgrade => disc.Button;

    /// <param name="pIndex">The skill's place in its hero's list; the first is the ultimate.</param>
    /// <param name="pBridge">Leads to the skill that this one needs.</param>
    public static UpgradeSkillButton Create(SceneObject parent, float x, float y, int pIndex, SkillSlotBridge pBridge)
    {
        var disc = SkillDisc.Create(parent, x, y, pIndex == 0);
        return disc.Object.Add<UpgradeSkillButton>(button =>
        {
            (button.disc, button.slotBridge, button.mIndex) = (disc, pBridge, pIndex);
            button.txtUpgradeStatus = Kit.Pill(disc.Object, 0, -disc.Object.Rect!.Size.Y / 2 + 2, "");
            disc.Button.Clicked += button.onBtnUpgradeClick;
        });
    }

    public static void WriteLevel(Label pill, SkillData skill)
    {
        pill.Text = skill.IsMaxLevel() ? Localization.Get(Localization.ID.MAX) : $"{NumberText.Of(skill.getLevel())}/{NumberText.Of(skill.getMaxLevel())}";
        Kit.PaintPill(pill, skill.IsMaxLevel() ? "gold" : "");
    }

    public SkillData? getData() => mData;

    public void setData(SkillData? pData)
    {
        mData = pData;
        refreshUI();
    }

    public void refreshUI()
    {
        Object.SetActive(mData != null);
        // A bridge shows only for an unlocked skill, and not at place 10: that one would lead to
        // itself and have no length.
        slotBridge.Object.SetActive(mData?.IsUnlock() == true && mIndex != LastPosition);
        if (mData == null) return;
        btnUpgrade.Costs = InstantUpgrade.Instance.IsOn && mData.CanUpgrade();
        var isLearnable = mData.IsUnlockInGame();
        var isLearnt = mData.getLevel() > 0;
        slotBridge.setDash(!isLearnable);
        disc.Show(mData);
        // A skill that may be learnt but is still at level 0 stays grey like a locked one; only
        // its pill, say 0/5, tells them apart.
        disc.Icon.Material = isLearnable && isLearnt ? null : GeneralSetting.instance.greyMat;
        disc.HasRing = mIndex == 0 && isLearnt;
        txtUpgradeStatus.ShowPlate(isLearnable);
        WriteLevel(txtUpgradeStatus, mData);
    }

    private void onBtnUpgradeClick()
    {
        if (mData == null) return;
        // With the switch off, levelUp is not even called. With it on, a refused level-up opens
        // the panel too, where the player can read what is missing.
        if (!InstantUpgrade.Instance.IsOn || !mData.levelUp())
        {
            MainPanel.instance?.showUpgradeSkillDetailPanel(this);
            return;
        }
        ShowLevelUp();
    }

    /// <summary>The skill has just risen by a level.</summary>
    public void ShowLevelUp()
    {
        KitMotion.Jump(disc.Object);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_LEVEL_UP, false);
    }
}
