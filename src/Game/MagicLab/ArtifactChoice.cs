/*
 * Draws one candidate of a choice as a card with a button over its background. Build makes the
 * layers once. Show then fills the card from a roll result and turns the ring, rays and check on
 * or off together, so a change of choice needs another Show. Flip only animates what Show has
 * already put there. The card never sets Name or handles clicks on Button; both are left to its
 * user.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>One of two artifacts between which the player chooses. The chosen one shines.</summary>
public sealed class ArtifactChoice : DataView
{
    private const float Corner = 30, RingWidth = 9, RimWidth = 5, FlipSeconds = 0.25f, PaleAlpha = 0.82f;

    private static readonly Color mHightlightColor = Color.Rgb(0xFFF9E6), mNonHightlightColor = Color.Rgb(0xEFE0C0), Ray = Color.Rgb(0xFFEBC8);

    private Image mImgBg = null!;
    private SceneObject ring = null!, rays = null!, check = null!;
    private ArtifactInfoShow artifact = null!;
    private CanvasGroup contents = null!;

    public ExtButton Button { get; private set; } = null!;

    /// <summary>Old or new.</summary>
    public Label Name { get; private set; } = null!;

    /// <param name="old">Given for the new one: what is better or worse is marked.</param>
    public void Show(ArtifactData.RollResult shown, ArtifactData.RollResult? old, bool isChosen)
    {
        // Both results are read through their new values, so old is the other roll's outcome.
        // Without it nothing is compared and no arrow appears.
        artifact.SetInfo(shown.GetName(), shown.newRarity, ArtifactTexts.LinesOf(shown.newAttributes, old?.newAttributes), ArtifactTexts.PowerOf(shown.newQP, old?.newQP), shown.GetIcon());
        mImgBg.Tint = isChosen ? mHightlightColor : mNonHightlightColor;
        foreach (var shine in new[] { ring, rays, check }) shine.SetActive(isChosen);
        contents.Alpha = isChosen ? 1 : PaleAlpha;
    }

    /// <summary>Another artifact has come.</summary>
    public void Flip()
    {
        // A running flip is cancelled first, or two tweens would write the same scale. Width then
        // grows from 0 to 1 while height stays 1.
        World.Tweens.CancelAll(Object);
        World.Tweens.Value(0, 1, FlipSeconds, share => Object.LocalScale = new Vector2(share, 1), Object).Unscaled();
        UIFXManager.instance?.PlayStarFX(artifact.GetIconTransform());
    }

    protected override void Build()
    {
        // Radii shrink with each layer to keep the borders even: 44 for the rim, 39 for the
        // yellow, 30 for the tan, 25 for the face. The yellow is a child of the rim, so switching
        // ring hides both.
        var rim = Kit.Round(Object, Spot.Fill(-RingWidth - RimWidth), KitColors.Ink, Corner + RingWidth + RimWidth);
        Kit.Round(rim.Object, Spot.Fill(RimWidth), KitColors.Yellow, Corner + RingWidth);
        ring = rim.Object;
        Kit.Round(Object, Spot.Fill(), KitColors.Tan, Corner);
        mImgBg = Kit.Round(Object, Spot.Fill(RimWidth), mHightlightColor, Corner - RimWidth);
        mImgBg.CatchesTouches = true;
        Button = mImgBg.Object.Add<ExtButton>(b => (b.Target, b.hoveredScale) = (mImgBg, 1));
        rays = Kit.Area(mImgBg.Object, Spot.Fill(8), "Rays").Object;
        rays.Add<ClipArea>();
        Kit.Area(rays, Spot.Fill()).Object.Add<Rays>(r => (r.Tint, r.Light, r.CatchesTouches) = (mHightlightColor, Ray, false));

        var inside = Kit.Area(Object, Spot.Fill()).Object;
        contents = inside.Add<CanvasGroup>();
        artifact = Kit.Part<ArtifactInfoShow>(inside, new Spot(0, -4, 470, 452), show => show.Side = 156);
        Name = Kit.Pill(Kit.Line(inside, new Spot(-8, 212, 440, 38), 0), 0, 0, "");
        check = Kit.Check(Object, 226, 224, 64).Object;
    }
}
