using System.Numerics;

namespace Varrow.Game;

/// <summary>One sentence in a bubble beside what it speaks of. The first click after a second takes it away.</summary>
public sealed class HintWidget : Widget, ILateUpdate
{
    public const float CAN_HIDE_AFTER = 1;

    private const float SecondsToSign = 2;

    /// <summary>Between the bubble and its target.</summary>
    private const float Gap = 10;

    /// <summary>Beyond the edge; corners are round.</summary>
    private const float TailPlace = 10, TailPlaceAtCorner = -3;

    public static readonly Template<HintWidget> Template = new("Hint", (item, hint) => hint.Build()) { StartsInactive = true };

    /// <summary>It pops up from its tail, then rocks a little.</summary>
    private static readonly AnimatorData Motion = new(
        new AnimatorState("pop", 0.2f) { Next = "rock", Tracks = [new ClipTrack("", ClipChannel.Scale, new(0, 0), new(0.2f, 1, Easing.OutBack))] },
        new AnimatorState("rock", 3)
        {
            Loops = true,
            Tracks = [new ClipTrack("", ClipChannel.Rotation, new(0, 0), new(0.75f, 1, Easing.OutSine), new(2.25f, -1, Easing.InOutSine), new(3, 0, Easing.InOutSine))],
        });

    private static readonly AnimatorData Bobbing = new(new AnimatorState("bob", 1)
    {
        Loops = true,
        Tracks = [new ClipTrack("", ClipChannel.Y, new(0, 0), new(0.5f, -8, Easing.InOutSine), new(1, 0, Easing.InOutSine))],
    });

    private Label mTxtMessage = null!;
    private RectArea mRectMessageBox = null!;
    private RectArea mTail = null!;
    private SceneObject mBlockLayer = null!;

    /// <summary>The player shall click, and no hand shows where.</summary>
    private SceneObject mSign = null!;
    private RectArea? mRectTarget;
    private Alignment mAlignment;
    private double mTime;

    /// <summary>While it is there, nothing else can be pressed.</summary>
    public SceneObject BlockLayer => mBlockLayer;

    /// <summary>No click takes it away, until it says something else.</summary>
    public bool Stays { get; set; }

    /// <param name="pTarget">Null: in the middle of the screen, or halfway to the side that is given.</param>
    /// <param name="pBlockInput">Nothing else can be pressed meanwhile.</param>
    public void Show(string pMessage, RectArea? pTarget, Alignment pAlignToTarget, bool pBlockInput)
    {
        (mAlignment, mRectTarget, mTime, Stays) = (pAlignToTarget, pTarget, World.Clock.UnscaledTime, false);
        mTxtMessage.Text = pMessage;
        mRectMessageBox.Object.SetActive(pMessage.Length > 0);
        mBlockLayer.SetActive(pBlockInput);
        if (pMessage.Length > 0) SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_POPUP_OPEN, false);
        if (IsRunning) Align();
    }

    public void Align()
    {
        var target = mRectTarget != null && mRectTarget.Object.Exists() ? mRectTarget : null;
        var side = mAlignment.Direction();
        PlaceTail(target == null ? Vector2.Zero : -side);
        var box = mRectMessageBox.Size;
        var center = side * Object.Rect!.Size / 4;
        if (target != null)
        {
            var size = target.Size * target.Object.Scale / Object.Scale;
            center = Object.ToLocal(target.WorldCenter) + side * ((size + box) / 2 + new Vector2(Gap));
            var room = Vector2.Max(Vector2.Zero, (Object.Rect!.Size - box) / 2 - new Vector2(Gap));
            center = Vector2.Clamp(center, -room, room);
        }
        mRectMessageBox.AnchoredPosition = center + (mRectMessageBox.Pivot - new Vector2(0.5f)) * box;
    }

    public void LateUpdate(float delta)
    {
        Align();
        var (age, isAsking) = (World.Clock.UnscaledTime - mTime, MainPanel.instance is { IsAsking: true });
        mSign.SetActive(mBlockLayer.IsActive && age > SecondsToSign && !isAsking && TransitionFXController.Instance is not { IsFocusing: true });
        if (Stays || age <= CAN_HIDE_AFTER || isAsking) return;
        if (World.Input.WasPressed || World.Input.Touches.Count > 0) Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Align();
    }

    private void Build()
    {
        Object.MakeRect().Stretch();
        mBlockLayer = Kit.Area(Object, Spot.Fill(), "Block").Object;
        mBlockLayer.Add<TouchArea>();
        mTxtMessage = Kit.Bubble(Object, 0, 0, "");
        mRectMessageBox = mTxtMessage.Object.Parent!.Rect!;
        mRectMessageBox.Object.Get<Image>()!.CatchesTouches = false;        // what shall be clicked may lie under it
        mTail = mRectMessageBox.Object.Children[^1].Rect!;
        mTail.Object.LocalScale = new Vector2(0.8f);
        mRectMessageBox.Object.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Motion, true));
        BuildSign();
    }

    /// <summary>On the lower rim: the last line may be as wide as the bubble.</summary>
    private void BuildSign()
    {
        var sign = Kit.Icon(mRectMessageBox.Object, new Spot(0, 0, 45, 37), "bubble_sign");
        sign.Rect.Anchor(1, 0);
        sign.Rect.AnchoredPosition = new Vector2(-42, 0);
        mSign = sign.Object;
        mSign.Add<LayoutElement>(e => e.IsIgnored = true);
        mSign.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Bobbing, true));
    }

    /// <summary>At the edge or corner that looks to the target; the bubble grows from there.</summary>
    private void PlaceTail(Vector2 toTarget)
    {
        mTail.Object.SetActive(toTarget != Vector2.Zero);
        var edge = new Vector2(0.5f) + toTarget / 2;
        mTail.Anchor(edge.X, edge.Y);
        mTail.AnchoredPosition = toTarget * (toTarget.X * toTarget.Y == 0 ? TailPlace : TailPlaceAtCorner);
        mTail.Object.LocalRotation = MathUtils.atanDeg(toTarget.X, -toTarget.Y);
        mRectMessageBox.Pivot = edge;
    }
}
