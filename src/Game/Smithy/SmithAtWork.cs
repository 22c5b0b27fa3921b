/*
 * Stages the work at the anvil with animated figures, shards, a flash and a shake. Forge and Break
 * both run through Strike, which plays one swing, lets Hit show the blow during it, and calls
 * itself until no blow is left; then it reports to the caller. Fire and anvil return to their idle
 * loops by themselves, but the smith needs LayDownHammer.
 */
namespace Varrow.Game;

/// <summary>The smith at his fire. It leaps up whenever it is fed, and each blow shows a little more of what he is making.</summary>
public sealed class SmithAtWork : DataView
{
    private const int Blows = 3, Shards = 9;
    private const float Size = 0.76f, ShardHeight = 40, ShardSeconds = 0.7f, FlashSeconds = 0.3f;

    /// <summary>
    /// Indexed by rarity, hence one more entry than the highest rarity.
    /// </summary>
    private static readonly Template<UIFXParticle>[] ShardsOf =
        [.. Enumerable.Range(0, IDs.RARITY_LEGENDARY + 1).Select(rarity => UIFXParticle.Burst("shards" + rarity, "element_" + rarity, Shards, ShardHeight, ShardSeconds))];

    private SceneObject view = null!;
    private SkeletonGraphic fire = null!, anvil = null!, smith = null!;
    private Image flash = null!;

    /// <summary>Where things are thrown.</summary>
    public SceneObject Anvil { get; private set; } = null!;

    public void Feed() => Flare();

    /// <summary>Three blows. The last one has the colour of the piece, those before it that of a lower one.</summary>
    public void Forge(int rarity, Action whenDone) => Strike(rarity, Blows, whenDone);

    /// <summary>One blow, and only shards are left.</summary>
    public void Break(int rarity, Action whenDone) => Strike(rarity, 1, whenDone);

    public void LayDownHammer() => smith.Play("rest", true);

    protected override void Build()
    {
        view = Kit.Scenery(Object, Spot.Fill(), "smithy_wall");
        Figure("blacksmith_forge", -160, -300);
        // The offset shrinks with the figures, so the fire keeps its place in the forge: 84 * 0.76
        // lifts it by about 64.
        fire = Figure("blacksmith_fire", -160, -300 + 84 * Size);
        anvil = Figure("blacksmith_anvil", 2, -318);
        smith = Figure("blacksmith_smith", 192, -318, -1.5f);
        Anvil = Kit.Area(anvil.Object, new Spot(0, 140, 0, 0), "Top").Object;
        // Made after the figures in the same view, so that it covers them.
        flash = Kit.Round(view, Spot.Fill(), Color.White, 12);
        flash.SetActive(false);
    }

    protected override void OnDisable()
    {
        // Closing in mid-swing would otherwise leave him with the hammer raised when the view
        // opens again.
        LayDownHammer();
        base.OnDisable();
    }

    private SkeletonGraphic Figure(string name, float x, float y, float scale = 1)
    {
        // A negative scale only means that the figure faces left: -1.5 gives a size of 1.14.
        var figure = Kit.Figure(view, x, y, name, Math.Abs(scale) * Size, facesLeft: scale < 0);
        (figure.InitialSkin, figure.StartingAnimation) = ("1", figure.Data!.HasAnimation("rest") ? "rest" : "idle");
        return figure;
    }

    /// <summary>
    /// The count left sets the swing and the colour. Rarity 4 with three blows shows 2, 3 and 4;
    /// low rarities are held at uncommon, so the blows for an uncommon piece all look alike. The
    /// next blow, or whenDone, waits for the end of the swing.
    /// </summary>
    private void Strike(int rarity, int left, Action whenDone) => smith.PlayFromStart(left > 1 ? "strike" : "smash", false, _ =>
    {
        if (left > 1) Strike(rarity, left - 1, whenDone);
        else whenDone();
    }, (_, _) => Hit(Math.Max(rarity - left + 1, IDs.RARITY_UNCOMMON), left == 1));

    private void Hit(int rarity, bool isLast)
    {
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_ANVIL, false);
        UIFXManager.instance?.PlayFX(ShardsOf[rarity], Anvil);
        anvil.PlayFromStart("hit", false, _ => anvil.Play("rest", true));
        Flare();
        KitMotion.Flash(flash, KitColors.RarityLight(rarity), isLast ? 0.85f : 0.45f, FlashSeconds);
        if (isLast) KitMotion.Shake(Object.Rect!);
    }

    private void Flare() => fire.PlayFromStart("tap", false, _ => fire.Play("idle", true));
}
