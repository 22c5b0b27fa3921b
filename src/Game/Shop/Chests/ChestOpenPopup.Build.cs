/*
 * Builds the full-screen scene in which a chest is opened, and holds its motion and effects. Build
 * lays down the dark click area, the turning rays, the flash, the chest and the row for rewards.
 * IE_ShowFX and IE_HideFX both go through Move, which fades the panel and, on entry, drops the
 * chest. Celebrate is called by TakeOut for each reward that flies out.
 */
using System.Collections;
using System.Numerics;

namespace Varrow.Game;

// How it looks.
public sealed partial class ChestOpenPopup
{
    public static readonly PanelTemplate<ChestOpenPopup> Template = new("ChestOpenPopup");

    private const float ChestScale = 2.1f, ChestFloor = -510, DropHeight = 700, DropSeconds = 0.45f, LeaveSeconds = 0.15f;
    private const float FlashSeconds = 0.35f, RowY = 395, RowStep = 176;

    private static readonly Vector2 ChestMouth = new(0, -190), ShownPlace = new(0, 118);

    /// <summary>
    /// The turn is linear and ends at 360 degrees, which looks like 0, so the loop joins without a
    /// jump or a change of speed.
    /// </summary>
    private static readonly AnimatorData Turning = new(new AnimatorState("turn", 60)
    {
        Loops = true,
        Tracks = [new ClipTrack("", ClipChannel.Rotation, new(0, 0), new(60, 360, Easing.Linear))],
    });

    private static readonly Template<UIFXParticle> Stars = UIFXParticle.Scatter("ChestStars", "star_gold", 12, 44), ManyStars = UIFXParticle.Scatter("ManyChestStars", "star_gold", 40, 56);

    /// <summary>All of the screen.</summary>
    public Button mBtnOpen { get; private set; } = null!;

    private ChestAnimationUI mChestModel = null!;
    private HorizontalAlignmentUI mRewardAlignment = null!;
    private Image flash = null!;

    protected override void Build()
    {
        enableSFX = false;      // the chest has a sound of its own
        var dark = Kit.Area(Object, Spot.Fill(-200), "Dark").Object;
        dark.Add<Image>(i => i.Tint = Color.Rgb(0x150C28).WithAlpha(0.86f));
        mBtnOpen = dark.Add<Button>();
        mBtnOpen.Clicked += OnBtnOpen_Pressed;
        var shine = Kit.Icon(Object, new Spot(0, -100, 2300, 2300), "rays");
        shine.Tint = KitColors.Yellow.WithAlpha(0.28f);
        shine.Object.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Turning, true));
        // It covers the whole click area, so it must let touches through, or the clicks that bring
        // the next reward would stop here.
        flash = Kit.Area(Object, Spot.Fill(-200), "Flash").Object.Add<Image>(i => i.CatchesTouches = false);
        flash.SetActive(false);

        mChestModel = ChestAnimationUI.Create(Object, 0, ChestFloor, ChestScale);
        var row = Kit.Area(Object, new Spot(0, RowY, 0, 0), "Rewards").Object;
        mRewardAlignment = row.Add<HorizontalAlignmentUI>(a => (a.horizontalType, a.cellDistance) = (HorizontalType.CENTER, RowStep));
    }

    /// <summary>The chest falls into the picture and bounces.</summary>
    protected override IEnumerator IE_ShowFX()
    {
        var chest = mChestModel.chestAnimation.Object.Rect!;
        // The chest starts at -510 + 700 = 190 and ends at -510. The bounce falls back to no less
        // than 0.75, so Move's alpha stays at 1 during the rebounds.
        return Move(0, 1, DropSeconds, Easing.OutBounce, y => chest.AnchoredPosition = new Vector2(0, ChestFloor + DropHeight * (1 - y)));
    }

    protected override IEnumerator IE_HideFX() => Move(1, 0, LeaveSeconds, Easing.InQuad, _ => { });

    private IEnumerator Move(float from, float to, float seconds, Easing easing, Action<float> apply)
    {
        // Sets the first state at once, so that no frame shows the alpha or the place left from
        // before.
        Show(from);
        var motion = World.Tweens.Value(from, to, seconds, Show, Object).With(easing).Unscaled();
        while (!motion.IsOver) yield return null;

        void Show(float t)
        {
            // Opaque from the halfway value on: 0.25 gives 0.5, and 0.5 or more gives 1.
            CanvasGroup.Alpha = Math.Clamp(t * 2, 0, 1);
            apply(t);
        }
    }

    /// <summary>The rarer, the brighter.</summary>
    private void Celebrate(RewardInfo reward, RewardDisplayFromChest cell)
    {
        // Relies on the rarity ids rising with rarity.
        var isRare = reward.rarity >= IDs.RARITY_EPIC;
        World.Delayed.After(RewardDisplayFromChest.LifeTime / 3, () => UIFXManager.instance?.PlayFX(isRare ? ManyStars : Stars, cell.Object), unscaled: true, owner: cell.Object);
        SoundManager.instance.PlaySFX(isRare ? SoundIDs.SOUND_UI_LEVEL_UP : SoundIDs.SOUND_UI_REWARD, false);
        KitMotion.Flash(flash, KitColors.RarityLight(Math.Max(0, reward.rarity)), isRare ? 0.7f : 0.25f, FlashSeconds);
    }
}
