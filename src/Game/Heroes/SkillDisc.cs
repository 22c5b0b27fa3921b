/*
 * Builds a round skill button and shows a skill on it as open or locked. Create makes the parts
 * once; Show may then be called again for any skill and switches between symbol and lock, so that
 * only one of them is seen.
 */
namespace Varrow.Game;

/// <summary>A skill's symbol on its disc; a lock on a sandy one while the hero's rank has not opened it. The ultimate is larger, in a ring.</summary>
public sealed class SkillDisc : Component
{
    public const float Side = 116, UltimateSide = 156;

    private const float RingWidth = 12, RimWidth = 5;

    private static readonly Color Locked = Color.Mix(KitColors.Tan, KitColors.Parchment, 0.15f);

    private SceneObject ring = null!, lockIcon = null!;

    public ExtButton Button { get; private set; } = null!;
    public Image Icon { get; private set; } = null!;
    public bool HasRing { set => ring.SetActive(value); }

    /// <summary>
    /// The flag for the ultimate picks only the size; whether the ring is seen is up to HasRing,
    /// which Show does not touch.
    /// </summary>
    public static SkillDisc Create(SceneObject parent, float x, float y, bool isUltimate)
    {
        var side = isUltimate ? UltimateSide : Side;
        var button = Kit.Disc(parent, x, y, side, Color.White, "");
        return button.Object.Add<SkillDisc>(disc =>
        {
            disc.Button = button;
            // A negative inset grows past the disc, by 12 + 5 = 17 on each side, so a disc of 156
            // gets a rim of 190. The yellow one lies 5 further in and, as a child of this rim, is
            // shown and hidden with it.
            var rim = Kit.Icon(button.Object, Spot.Fill(-RingWidth - RimWidth), "disc_rim");
            (disc.ring, rim.Tint) = (rim.Object, KitColors.Ink);
            Kit.Icon(rim.Object, Spot.Fill(RimWidth), "disc_rim").Tint = KitColors.Yellow;
            disc.Icon = Kit.Icon(button.Object, Spot.Fill(), "");
            disc.lockIcon = Kit.Icon(button.Object, new Spot(0, 0, side * 0.8f, side * 0.8f), "icon_lock").Object;
        });
    }

    public void Show(SkillData skill)
    {
        var isOpen = skill.IsUnlock();
        lockIcon.SetActive(!isOpen);
        Icon.Object.SetActive(isOpen);
        Icon.SetIcon(skill.GetIcon());
        (Button.img!.Sprite, Button.img.Tint) = isOpen ? (Kit.FindSprite("disc"), Color.White) : (Kit.FindSprite("disc_plain"), Locked);
    }
}
