/*
 * Shows one battle slot as either a hero tile or a button for an empty place. setData binds the
 * slot and loads the pictures, and from then on Update reads the slot in each frame and passes
 * what it finds to Show. Show compares with the last state, so that the light effect plays only
 * when the ultimate becomes ready. A press on the tile asks the unit to cast, and the aura and the
 * event follow only if it does.
 */
using System.Globalization;
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>One hero in battle: a press casts the ultimate. An empty place leads to the choice of a hero.</summary>
public sealed class HeroEquipSlot : Component, IUpdate
{
    /// <summary>The ultimate among the hero's skills.</summary>
    private const int mEquipSkillIndex = 0;

    private const float Side = 118, Rise = 6;

    private static readonly Color Fallen = Color.Rgb(0xFF9A8A);

    public static readonly Template<HeroEquipSlot> Template = new("HeroSlot", (item, slot) => slot.Build()) { Size = new Vector2(Side) };

    private AlliesEquipSlot? mSlotData;
    private CharacterData? shownHero;
    /// <summary>
    /// Starts at -1, which no countdown shows, so that the first value is written even when it is
    /// 0.
    /// </summary>
    private int shownSeconds = -1;
    private bool isReady;

    private TileView skillHub = null!;
    private ExtButton btnEquip = null!;
    private Image iconSkill = null!, progress = null!;
    private SceneObject deadState = null!;
    private Label tCooldown = null!;

    public bool isEquipped() => mSlotData?.getData() != null;

    public void setData(AlliesEquipSlot? pData)
    {
        mSlotData = pData;
        var hero = pData?.getData();
        skillHub.SetActive(hero != null);
        btnEquip.SetActive(hero == null);
        // The pictures are loaded only for another hero. shownHero is kept when the place is
        // emptied, so the same hero can return without loading them again.
        if (hero == null || hero == shownHero) return;
        shownHero = hero;
        var data = GameData.getInstance();
        // The hero must be known to heroesGroup, as the record is used without a check.
        var record = data.heroesGroup.getHero(hero.getId())!;
        skillHub.Icon.Sprite = record.GetIcon();
        skillHub.Icon.Enabled = skillHub.Icon.Sprite != null;
        skillHub.Rarity = record.rarity;
        // Without a skill list the sprite is null, and Show then leaves the icon hidden.
        iconSkill.Sprite = data.skillTreeGroup.GetSkills(hero.getId())?[mEquipSkillIndex].GetIcon();
    }

    public void Update(float delta)
    {
        if (mSlotData?.getData() == null) return;
        // Respawning comes first: progress below 1 means the hero is down, and his skill is not
        // asked. Otherwise the skill's cooldown is shown, and a missing skill counts as 0 seconds
        // left, which is ready. With no skill controller only the mark of death is taken away.
        var respawn = mSlotData.getCooldownProgress();
        if (respawn < 1) Show(1 - respawn, mSlotData.getCooldownSeconds(), true);
        else if (mSlotData.getCharacter()?.getSkillController() is { } skills)
        {
            var skill = skills.getSkillByIndex(mEquipSkillIndex);
            Show(skill?.getFillPercentage() ?? 1, skill?.getCooldownSeconds() ?? 0, false);
        }
        else deadState.SetActive(false);
    }

    protected override void OnStart()
    {
        btnEquip.enabledFX = skillHub.Button.enabledFX = false;
        btnEquip.Clicked += onBtnEquipClick;
        skillHub.Button.Clicked += onBtnSkillClick;
    }

    private void Show(float fill, float seconds, bool isDead)
    {
        deadState.SetActive(isDead);
        // For a dead hero the shade stays full whatever fill says; only the number counts down.
        progress.FillAmount = isDead ? 1 : fill;
        updateRemainTime(seconds, isDead);
        var wasReady = isReady;
        isReady = seconds <= 0 && !isDead;
        // The lines below belong to the change itself. Without this return the effect would start
        // anew in each frame.
        if (isReady == wasReady) return;
        skillHub.IsChosen = isReady;
        iconSkill.SetActive(isReady && iconSkill.Sprite != null);
        if (isReady) LeanFX.instance.BubbleLight(skillHub.Object, 0.3f);
    }

    private void updateRemainTime(float pRemainSeconds, bool isDead)
    {
        progress.SetActive(pRemainSeconds > 0);
        tCooldown.SetActive(pRemainSeconds > 0);
        // The fraction is cut off: 3.7 shows 3, and 0.4 shows 0 while the skill is still not
        // ready. The text is made anew only when the whole number changes.
        var whole = (int)pRemainSeconds;
        if (whole == shownSeconds) return;
        shownSeconds = whole;
        tCooldown.Text = whole.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// With false the panel equips the first company but does not start a game.
    /// </summary>
    private static void onBtnEquipClick() => MainPanel.instance?.ShowSelectCharacterPanel(false);

    private void onBtnSkillClick()
    {
        // doSkillManual does the cast and tells whether it took place; a refusal ends here without
        // effect or event.
        if (mSlotData?.getCharacter() is not { } unit || !unit.doSkillManual(mEquipSkillIndex)) return;
        if (unit.getSkillController()?.getSkillByIndex(mEquipSkillIndex) is { } skill)
            InGameFxManager.getInstance()?.obtainFx<FxSkillAura>()?.startFx(unit, skill.GetAttributeValue(IDs.ATT_SKILL_TYPE), skill.getCastingSeconds());
        TGame.raiseEvent(new CharacterUseSkillEvent());
    }

    private void Build()
    {
        btnEquip = Kit.PictureButton(Object, new Spot(0, 0, Side, Side), "slot_free", 7);
        skillHub = Kit.Portrait(Object, 0, 0, Side, 0, "");
        skillHub.Get<Lift>()!.Height = Rise;
        var face = skillHub.Face.Object;
        // The inset is negative, about -6.1, so the shade reaches a little past the face.
        progress = Kit.Icon(face, Spot.Fill(-Side * 6 / 116), "portraitBack");
        (progress.Mode, progress.FillDirection, progress.Tint) = (ImageMode.Filled, FillDirection.CounterClockwise, KitColors.Ink.WithAlpha(0.68f));
        // Takes the place of Front among the siblings, so that the shade is drawn below it. The
        // parts made afterwards lie above the shade.
        progress.Object.SiblingIndex = skillHub.Front!.Object.SiblingIndex;
        tCooldown = Kit.Text(face, new Spot(0, 0, Side, 56), "", 46);
        deadState = Kit.Icon(face, new Spot(0, 18, 48, 48), "boss_mark").Object;
        iconSkill = Kit.Icon(face, new Spot(46, 45, 50, 50), "");
    }
}
