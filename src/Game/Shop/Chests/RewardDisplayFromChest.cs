using System.Numerics;

namespace Varrow.Game;

/// <summary>A reward that jumps out of a chest, floats before the player, and joins the others.</summary>
public sealed class RewardDisplayFromChest : Component, IUpdate
{
    public const float Side = 220;
    private const float JumpSeconds = 0.45f, JoinSeconds = 0.2f, SmallScale = 156 / Side;
    private const float FloatSeconds = 2.4f, FloatHeight = 7;

    public static readonly Template<RewardDisplayFromChest> Template = new("RewardFromChest", (item, cell) =>
    {
        item.Add<CanvasGroup>(g => g.CatchesTouches = false);       // a click anywhere goes on
        cell.glow = Kit.Icon(item, new Spot(0, 0, 640, 640), "rays");
        cell.display = RewardDisplay.Template(Side).Create(item);
    })
    { Size = new Vector2(Side) };

    private Image glow = null!;
    private RewardDisplay display = null!;
    private bool floats;

    /// <summary>Seconds until it has arrived.</summary>
    public static float LifeTime => JumpSeconds;

    public void Init(RewardInfo reward)
    {
        display.Init(reward);
        glow.Tint = KitColors.RarityLight(Math.Max(reward.rarity, 0)).WithAlpha(0.8f);
    }

    /// <summary>Out of the chest, growing on its way.</summary>
    public void Appear(Vector2 from, Vector2 to)
    {
        World.Tweens.CancelAll(Object);
        glow.SetActive(true);
        World.Tweens.Value(0, 1, JumpSeconds, t =>
        {
            Object.Rect!.AnchoredPosition = Vector2.Lerp(from, to, t);
            Object.LocalScale = new Vector2(0.2f + 0.8f * t);
            glow.Object.Rotation = 30 * t;
        }, Object).With(Easing.OutBack).Unscaled().OnComplete(Idle);
    }

    public void Idle() => floats = true;

    /// <summary>Smaller, without its glow; the row moves it to its place.</summary>
    public void Join()
    {
        floats = false;
        World.Tweens.CancelAll(Object);
        glow.SetActive(false);
        var start = Object.LocalScale.X;
        World.Tweens.Value(start, SmallScale, JoinSeconds, scale => Object.LocalScale = new Vector2(scale), Object).Unscaled();
    }

    public void Update(float delta)
    {
        if (floats) display.Object.Rect!.AnchoredPosition = new Vector2(0, FloatHeight * MathF.Sin((float)(World.Clock.UnscaledTime * MathF.Tau / FloatSeconds)));
    }
}
