/*
 * Checks the cover that hides the screen between scenes and the hole it leaves around one element.
 * The constructor makes a canvas for ordinary elements, puts the cover on a second one with order
 * 1000, and stops the scaled clock. All transitions here must therefore run on unscaled time.
 * Positions count from the middle of a 1920 by 1080 screen, while pointer tests count from its
 * corner, hence the added (960, 540).
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class TransitionTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly SceneObject canvas;
    private readonly TransitionFXController cover;

    public TransitionTests()
    {
        canvas = Canvas(0);
        cover = TransitionFXController.Template.Create(Canvas(1000));
        host.World.Clock.TimeScale = 0;
    }

    public void Dispose() => host.Dispose();

    private SceneObject Canvas(int order)
    {
        var made = host.World.Create("Canvas").Add<Canvas>(c => (c.Order, c.HasOwnOrder) = (order, true)).Object;
        made.Add<CanvasScaler>();
        return made;
    }

    [Fact]
    public void The_sheets_leave_just_the_hole_free()
    {
        cover.Active(true);
        cover.SetOverlayAlpha(0.7f);
        (cover.mImgHole.Rect.AnchoredPosition, cover.mImgHole.Rect.Size) = (new Vector2(100, -50), new Vector2(200, 100));
        cover.updateLayout();
        // The hole reaches from 0 to 200 across, so the left sheet is 960 + 0 wide and the right
        // one 960 - 200 = 760.
        Assert.Equal((new Vector2(960, 100), new Vector2(760, 100)), (cover.mImgLeft.Rect.Size, cover.mImgRight.Rect.Size));
        // The hole reaches from -100 to 0 in height: 540 remain above it and 540 - 100 = 440
        // below.
        Assert.Equal((new Vector2(1920, 540), new Vector2(1920, 440)), (cover.mImgTop.Rect.Size, cover.mImgBot.Rect.Size));
        Assert.Equal(-50, cover.mImgLeft.Rect.AnchoredPosition.Y);
    }

    [Theory]
    [InlineData("reset")]
    [InlineData("world")]
    [InlineData("open")]
    public void A_transition_calls_back_once_when_the_cover_is_away(string kind)
    {
        List<bool> heard = [];
        void Start(Action onFinish)
        {
            if (kind == "reset") cover.startResetFX(onFinish);
            else if (kind == "world") cover.startNewWorldFX(onFinish);
            else cover.startOpenGameFX(onFinish);
        }
        Start(() => Assert.Fail("A later transition takes its place."));
        host.Run(0.1f);
        // The callback notes whether the cover is still busy. The single false expected below
        // means it is called once, and only after the transition has ended.
        Start(() => heard.Add(cover.Transiting));
        host.Run(0.2f);
        Assert.True(cover.Transiting);
        host.Run(2);
        Assert.Equal([false], heard);
    }

    [Fact]
    public void Between_two_worlds_no_frame_is_uncovered()
    {
        // The second transition starts inside the callback of the first. A cover switched off
        // after that callback would leave a frame bare.
        cover.startNewWorldFX(() => cover.startOpenGameFX(null));
        for (var frame = 0; frame < 36; frame++)
        {
            host.Frame();
            Assert.True(cover.mCanvasRt.Object.IsActive);
        }
        host.Run(1);
        Assert.False(cover.Transiting);
    }

    [Theory]
    [InlineData(Alignment.Top, 0, 135, 0)]
    [InlineData(Alignment.Left, -185, 0, 90)]
    [InlineData(Alignment.BotRight, 185, -135, 235)]
    public void Only_the_element_in_the_hole_can_be_pressed(Alignment align, float x, float y, float rotation)
    {
        var target = Kit.Area(canvas, new Spot(-300, 200, 200, 100)).Object;
        // With the pivot in the top left corner, the hole must be placed by the middle of the
        // element and not by its anchored position.
        target.MakeRect().Pivot = new Vector2(0, 1);
        target.Add<Image>();
        var other = Kit.Area(canvas, new Spot(500, 200, 200, 100)).Object.Add<Image>().Object;
        host.Frame();
        cover.FocusToTarget(target.Rect!, align, false);
        host.Frame();
        var center = new Vector2(-300 + 100, 200 - 50);
        Assert.Equal((center, new Vector2(200, 100)), (cover.mImgHole.Rect.AnchoredPosition, cover.mImgHole.Rect.Size));
        // The pointer stands 85 outside the edge of the hole: 100 + 85 = 185 to the side and 50 +
        // 85 = 135 up or down.
        Assert.Equal((center + new Vector2(x, y), rotation), (cover.mPointerRect.AnchoredPosition, cover.mPointerRect.Object.Rotation));
        var pointers = PointerEvents.Of(host.World);
        Assert.Equal(target, pointers.HitAt(new Vector2(960, 540) + center));
        Assert.NotEqual(other, pointers.HitAt(new Vector2(960 + 500, 540 + 200)));
        cover.StopFX();
        Assert.Equal(other, pointers.HitAt(new Vector2(960 + 500, 540 + 200)));
    }
}
