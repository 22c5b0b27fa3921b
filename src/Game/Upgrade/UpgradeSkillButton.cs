namespace Varrow.Game;

/// <summary>One skill in the tree.</summary>
public sealed class UpgradeSkillButton : Component
{
    public const float Side = 116, UltimateSide = 156;

    private const float RingWidth = 12, RimWidth = 5;
    private const int LastPosition = 10;

    private static readonly Color Locked = Color.Mix(KitColors.Tan, KitColors.Parchment, 0.15f);

    private Image circle = null!, iconSkill = null!, lockImage = null!;
    private SceneObject face = null!, ring = null!;
    private Label txtUpgradeStatus = null!;
    private SkillSlotBridge slotBridge = null!;
    private SkillData? mData;
    private int mIndex;

    public ExtButton btnUpgrade { get; private set; } = null!;

    /// <param name="pIndex">The skill's place in its hero's list; the first is the ultimate.</param>
    /// <param name="pBridge">Leads to the skill that this one needs.</param>
    public static UpgradeSkillButton Create(SceneObject parent, float x, float y, int pIndex, SkillSlotBridge pBridge)
    {
        var side = pIndex == 0 ? UltimateSide : Side;
        var disc = Kit.Disc(parent, x, y, side, Color.White, "");
        return disc.Object.Add<UpgradeSkillButton>(button =>
        {
            button.btnUpgrade = disc;
            button.circle = disc.img!;
            button.face = disc.Object;
            button.slotBridge = pBridge;
            button.mIndex = pIndex;
            var rim = Kit.Icon(disc.Object, Spot.Fill(-RingWidth - RimWidth), "disc_rim");
            (button.ring, rim.Tint) = (rim.Object, KitColors.Ink);
            Kit.Icon(rim.Object, Spot.Fill(RimWidth), "disc_rim").Tint = KitColors.Yellow;
            button.iconSkill = Kit.Icon(disc.Object, Spot.Fill(), "");
            button.lockImage = Kit.Icon(disc.Object, new Spot(0, 0, side * 0.8f, side * 0.8f), "icon_lock");
            button.txtUpgradeStatus = Kit.Pill(disc.Object, 0, -side / 2 + 2, "");
            disc.Clicked += button.onBtnUpgradeClick;
        });
    }

    public static void WriteLevel(Label pill, SkillData skill)
    {
        pill.Text = skill.IsMaxLevel() ? "MAX" : $"{NumberText.Of(skill.getLevel())}/{NumberText.Of(skill.getMaxLevel())}";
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
        slotBridge.Object.SetActive(mData?.IsUnlock() == true && mIndex != LastPosition);
        if (mData == null) return;
        var isLearnable = mData.IsUnlockInGame();
        var isLearnt = mData.getLevel() > 0;
        slotBridge.setDash(!isLearnable);
        lockImage.SetActive(!mData.IsUnlock());
        iconSkill.Object.SetActive(mData.IsUnlock());
        iconSkill.SetIcon(mData.GetIcon());
        iconSkill.Material = isLearnable && isLearnt ? null : GeneralSetting.instance.greyMat;
        (circle.Sprite, circle.Tint) = mData.IsUnlock() ? (Kit.FindSprite("disc"), Color.White) : (Kit.FindSprite("disc_plain"), Locked);
        ring.SetActive(mIndex == 0 && isLearnt);
        txtUpgradeStatus.ShowPlate(isLearnable);
        WriteLevel(txtUpgradeStatus, mData);
    }

    private void onBtnUpgradeClick()
    {
        if (mData == null) return;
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
        KitMotion.Jump(face);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_LEVEL_UP, false);
        TGame.raiseEvent(new CharacterSkillUpgrade(mData!));
    }
}
