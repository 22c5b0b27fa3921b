using System.Numerics;

namespace Varrow.Ui;

public static partial class Kit
{
    public const float WindowWidth = 1736, NarrowWindow = 1340, MiddleWindow = 1500, WindowHeight = 934, WindowY = -19;
    public const float PageHeight = 728, PageY = -74;

    /// <summary>From the middle of the cross to the corner of its window.</summary>
    internal static readonly Vector2 CloseOffset = new(80, 16);

    private static readonly Art WindowArt = new("window", 0, 8, 8), PageArt = new("page", 0, 4), FieldArt = new("field"), BoardArt = new("board", 0, 4);
    private static readonly Art BubbleArt = new("bubble", 0, 4), RibbonArt = new("ribbon", 76);

    /// <summary>A canvas that fills the window.</summary>
    public static SceneObject Screen(string name, int order = 0, SceneObject? parent = null)
    {
        var canvas = World.Current.Create(name, parent).Add<Canvas>(c => (c.Order, c.HasOwnOrder) = (order, true)).Object;
        canvas.Add<CanvasScaler>();
        return canvas;
    }

    /// <summary>A wooden frame with parchment for a whole screen. Elements on it count from the middle of the canvas.</summary>
    public static WindowView Window(SceneObject parent, string title = "", float width = WindowWidth, bool hasClose = true) =>
        MakeWindow(parent, At(0, WindowY, width, WindowHeight), title, 76, 54, hasClose);

    /// <summary>The same frame, smaller.</summary>
    public static WindowView Popup(SceneObject parent, Spot spot, string title = "", bool hasClose = true) => MakeWindow(parent, spot, title, 68, 48, hasClose);

    /// <summary>Darkens what lies behind the front window, and keeps touches from it. A click on it goes back.</summary>
    public static DimView Dim(SceneObject parent)
    {
        var dim = Area(parent, Spot.Fill(-200), "Dim").Object;
        dim.Add<Image>(i => i.Tint = Color.Rgba(0x00000099));
        var button = dim.Add<Button>(b => (b.ShowsHand, b.RestSeconds) = (false, PointerEvents.DoubleClickSeconds));
        return dim.Add<DimView>(d => d.Button = button);
    }

    /// <summary>The red ribbon with a title in capitals; it grows with the text.</summary>
    public static Label Ribbon(SceneObject parent, float x, float y, string title, float height = 76, float size = 54)
    {
        var ribbon = Area(parent, At(x, y, 230, height), "Ribbon");
        ribbon.FitsWidth = true;
        ribbon.Object.Add<LayoutElement>(e => e.LeastWidth = 230);
        ribbon.Object.Add<RowLayout>(r => (r.Padding, r.ChildWidth, r.ChildHeight) = (new Margins(45, 0, 45, height * 0.12f), ChildSize.Fill, ChildSize.Fill));
        ribbon.Object.Add<Image>(i =>
        {
            (i.Sprite, i.BorderScale, i.CatchesTouches) = (FindSprite(RibbonArt.Name), height / RibbonArt.Height, false);
            i.Overhang = new Margins(69, 16, 69, 22);
        });
        var label = Text(ribbon.Object, At(0, 0, 0, 0), title, size);
        label.Shrinks = false;
        return label;
    }

    /// <summary>The parchment sheet under the tabs of a window.</summary>
    public static RectArea Page(SceneObject parent, Spot spot) => Draw(parent, spot, PageArt, "Page").Rect;

    /// <summary>A large pale sign where a page may stay empty.</summary>
    public static SceneObject Watermark(SceneObject parent, Spot spot, string icon)
    {
        var sign = Icon(parent, spot, icon);
        (sign.FillColor, sign.FillPhase) = (KitColors.Watermark, 1);
        sign.Object.LocalRotation = -12;
        return sign.Object;
    }

    /// <summary>A sunken field for lists and long texts.</summary>
    public static RectArea Field(SceneObject parent, Spot spot, string heading = "")
    {
        var field = Draw(parent, spot, FieldArt, "Field").Rect;
        if (heading.Length > 0) Words(field.Object, At(0, spot.Height / 2 - 32, spot.Width - 48, 34), heading, 26, Align.Center).Tint = KitColors.Secondary;
        return field;
    }

    /// <summary>A lighter field that points to what it tells about, above it.</summary>
    /// <param name="pointerX">From the board's middle.</param>
    public static BoardView Board(SceneObject parent, Spot spot, float pointerX = 0)
    {
        var board = Draw(parent, spot, BoardArt, "Board");
        var pointer = Icon(board.Object, At(0, 0, 56, 34), "board_pointer").Rect;
        pointer.Anchor(0.5f, 1);
        pointer.AnchoredPosition = new Vector2(pointerX, 11);
        return board.Object.Add<BoardView>(b => b.Pointer = pointer);
    }

    /// <summary>420 wide and as high as its text, with a tail to its target below.</summary>
    public static Label Bubble(SceneObject parent, float x, float y, string text, float size = 32)
    {
        var bubble = Draw(parent, At(x, y, 420, 0), BubbleArt, "Bubble");
        bubble.Rect.FitsHeight = true;
        bubble.Object.Add<ColumnLayout>(c => (c.Padding, c.ChildWidth, c.ChildHeight) = (new Margins(28, 22), ChildSize.Fill, ChildSize.Preferred));
        var label = Paragraph(bubble.Object, At(0, 0, 0, 0), text, size, Align.Center);
        label.Shrinks = false;
        bubble.BorderScale = 0.8f;
        var tail = Icon(bubble.Object, At(0, 0, 44, 38), "bubble_tail").Rect;
        tail.Anchor(0.5f, 0);
        tail.AnchoredPosition = new Vector2(60, -13);
        tail.Object.Add<LayoutElement>(e => e.IsIgnored = true);
        return label;
    }

    private static WindowView MakeWindow(SceneObject parent, Spot spot, string title, float ribbonHeight, float titleSize, bool hasClose)
    {
        // One is as large as the screen allows, the other grows and shrinks when the window comes and goes.
        var place = Area(parent, new Spot(0, 0, 1920, 1080), "Place").Object;
        var body = Area(place, Spot.Fill(), "Window").Object;
        var frame = Draw(body, spot, WindowArt, "Frame").Rect;
        var window = body.Add<WindowView>(w =>
        {
            (w.Spot, w.Frame) = (spot, frame);
            w.Title = Ribbon(body, spot.X, spot.Y + spot.Height / 2, title, ribbonHeight, titleSize);
            if (hasClose) w.Close = CloseButton(body, spot.X + spot.Width / 2 - CloseOffset.X, spot.Y + spot.Height / 2 - CloseOffset.Y);
        });
        place.Add<WindowFit>(fit => fit.Window = window);
        return window;
    }
}
