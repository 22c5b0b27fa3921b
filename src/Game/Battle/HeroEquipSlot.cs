/*
 * Shows one place of the team in battle and lets the player cast the hero's ultimate. Build
 * creates the widgets, OnStart connects the clicks, and setData chooses between the portrait and
 * the button of an empty place. Each Update first retries a waiting cast through CallHero, then
 * hands the respawn or skill cooldown to Show, which ends in SetReady. A press stores the hero in
 * called; CallHero tries at once and again on later updates until the cast succeeds, time runs
 * out, the character changes or the wave does.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>One hero in battle: a press casts the ultimate. An empty place leads to the choice of a hero.</summary>
public sealed class HeroEquipSlot : Component, IUpdate
{
    /// <summary>The ultimate among the hero's skills.</summary>
    private const int mEquipSkillIndex = 0;

    /// <summary>Of battle time. So long a click waits for a hero who casts something else or is stunned.</summary>
    private const float Patience = 1.5f;

    private const float Side = 118, Rise = 6, TextSize = 46, FallenTextSize = 34, PulseSeconds = 0.3f, HoverLight = 0.15f;

    private static readonly Color Fallen = Color.Rgb(0xFF9A8A);

    /// <summary>An empty place calls for the hero who could fill it.</summary>
    private static readonly AnimatorData Calling = new(new AnimatorState("call", 1)
    {
        Loops = true,
        Tracks = [new ClipTrack("", ClipChannel.Scale, new(0, 1), new(0.5f, 1.12f, Easing.InOutSine), new(1, 1, Easing.InOutSine))],
    });

    public static readonly Template<HeroEquipSlot> Template = new("HeroSlot", (item, slot) => slot.Build()) { Size = new Vector2(Side) };

    private AlliesEquipSlot? mSlotData;
    /// <summary>
    /// Starts at -1, which no countdown shows, so that the first call of Show writes the label even
    /// for 0.
    /// </summary>
    private int shownSeconds = -1;

    /// <summary>Who is to cast as soon as he can.</summary>
    private GameCharacterController? called;
    /// <summary>
    /// Counts down in battle time: at speed 2 the 1.5 seconds pass in 0.75 real ones, and during a
    /// pause they stand still.
    /// </summary>
    private float secondsToWait;

    private TileView skillHub = null!;
    private ExtButton btnEquip = null!;
    private Image iconSkill = null!, progress = null!;
    private SceneObject deadState = null!;
    private Label tCooldown = null!;

    /// <summary>There while the place is free.</summary>
    public ExtButton BtnEquip => btnEquip;

    public bool isEquipped() => mSlotData?.getData() != null;

    public void setData(AlliesEquipSlot? pData)
    {
        mSlotData = pData;
        var hero = pData?.getData();
        skillHub.SetActive(hero != null);
        btnEquip.SetActive(hero == null);
        if (hero == null) return;
        // The hero has to be known to heroesGroup, because the record is used without a null
        // check.
        var record = GameData.getInstance().heroesGroup.getHero(hero.getId())!;
        skillHub.Icon.SetIcon(record.GetIcon());
        skillHub.Rarity = record.rarity;
        iconSkill.SetIcon(record.GetSkills()?[mEquipSkillIndex].GetIcon());
    }

    public void Update(float delta)
    {
        if (mSlotData?.getData() == null) return;
        CallHero();
        // Progress runs up to 1, but the veil shows what is left: 0.75 gives a fill of 0.25. If
        // the hero is back but has no character or skill controller yet, the slot keeps its last
        // look.
        var respawn = mSlotData.getCooldownProgress();
        if (respawn < 1) Show(1 - respawn, mSlotData.getCooldownSeconds(), isDead: true, isLearnt: false);
        else if (mSlotData.getCharacter()?.getSkillController() is { } skills)
        {
            var skill = skills.getSkillByIndex(mEquipSkillIndex);
            // Without a skill there is no countdown and the slot isn't ready.
            Show(skill?.getFillPercentage() ?? 1, skill?.getCooldownSeconds() ?? 0, isDead: false, skill?.isEnable() == true);
        }
    }

    protected override void OnStart()
    {
        btnEquip.enabledFX = skillHub.Button.enabledFX = false;
        btnEquip.Clicked += onBtnEquipClick;
        skillHub.Button.Clicked += onBtnSkillClick;
        // A press made in one wave must not set off a cast in the next.
        TGame.addListener<WaveChangeEvent>(_ => called = null);
    }

    private void Show(float fill, float seconds, bool isDead, bool isLearnt)
    {
        var isWaiting = seconds > 0;
        progress.FillAmount = fill;
        progress.SetActive(isWaiting);
        tCooldown.SetActive(isWaiting);
        // Cuts off the fraction, so the last second reads 0 while the label is still visible. The
        // text is rewritten only when the whole number changes.
        var whole = (int)seconds;
        if (whole != shownSeconds) tCooldown.Text = NumberText.Of(whole);
        shownSeconds = whole;
        if (deadState.IsActive != isDead)
        {
            deadState.SetActive(isDead);
            (tCooldown.Tint, tCooldown.Size) = isDead ? (Fallen, FallenTextSize) : (Color.White, TextSize);
            // Makes room for the death mark, which sits at 18 on the same face.
            tCooldown.Rect.AnchoredPosition = new Vector2(0, isDead ? -28 : 0);
        }
        SetReady(isLearnt && !isWaiting);
    }

    private void SetReady(bool value)
    {
        skillHub.Button.Interactable = value;
        // IsChosen serves as the memory of the last state, so the light plays once on becoming
        // ready and not on each update.
        if (skillHub.IsChosen == value) return;
        skillHub.IsChosen = value;
        iconSkill.SetActive(value);
        if (value) LeanFX.instance.BubbleLight(skillHub.Object, PulseSeconds);
    }

    private static void onBtnEquipClick() => MainPanel.instance?.ShowSelectCharacterPanel(false);

    private void onBtnSkillClick()
    {
        (called, secondsToWait) = (mSlotData?.getCharacter(), Patience);
        CallHero();
    }

    private void CallHero()
    {
        if (called == null) return;
        // Checked before the cast, so an expired call or one for a replaced character is dropped
        // without another try.
        if (secondsToWait <= 0 || called != mSlotData?.getCharacter()) called = null;
        else if (called.doSkillManual(mEquipSkillIndex))
        {
            // The aura starts only after doSkillManual has accepted the cast; a refused try leaves
            // called set for the next update.
            if (called.getSkillController()?.getSkillByIndex(mEquipSkillIndex) is { } skill)
                InGameFxManager.getInstance()?.obtainFx<FxSkillAura>()?.startFx(called, skill);
            called = null;
        }
        secondsToWait -= GameProperties.getInstance().getGameTimeDelta();
    }

    private void Build()
    {
        btnEquip = Kit.PictureButton(Object, new Spot(0, 0, Side, Side), "slot_free", 7);
        btnEquip.Object.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Calling, true));
        // The place is dark: the usual shine would not be seen.
        btnEquip.StateChanged += () => btnEquip.img!.FillPhase = btnEquip.Shines ? HoverLight : 0;
        Kit.Badge(btnEquip.Object, 48, 48);
        skillHub = Kit.Portrait(Object, 0, 0, Side, 0, "");
        skillHub.Get<Lift>()!.Height = Rise;
        var face = skillHub.Face.Object;
        // The margin comes to -118 * 6 / 116, about -6.1, and scales with Side.
        progress = Kit.Icon(face, Spot.Fill(-Side * 6 / 116), "portraitBack");
        (progress.Mode, progress.FillDirection, progress.Tint) = (ImageMode.Filled, FillDirection.CounterClockwise, KitColors.Ink.WithAlpha(0.68f));
        // Takes the index of the tile's front, which places the veil among the parts of the
        // portrait.
        progress.Object.SiblingIndex = skillHub.Front!.Object.SiblingIndex;
        tCooldown = Kit.Text(face, new Spot(0, 0, Side, 56), "", TextSize);
        deadState = Kit.Icon(face, new Spot(0, 18, 48, 48), "boss_mark").Object;
        deadState.SetActive(false);
        iconSkill = Kit.Icon(face, new Spot(46, 45, 50, 50), "");
        iconSkill.SetActive(false);
    }
}
