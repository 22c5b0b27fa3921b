using System.Numerics;

namespace Varrow.Ui;

public static partial class Kit
{
    /// <summary>The rim beyond a tile, as a part of its side.</summary>
    private const float PortraitRim = 6 / 116f;

    private static readonly Art TileArt = new("iconItemBase00", 116, 6), PillArt = new("pill", 40, 3);

    /// <summary>A thing in the frame of its rarity. Sides: 64, 100, 118, 134, 156, 174, 200 or 220; pets 268.</summary>
    public static TileView Tile(SceneObject parent, float x, float y, float side, int rarity, string icon, string amount = "")
    {
        var root = Area(parent, At(x, y, side, side), "Tile").Object;
        var face = Area(root, Spot.Fill(), "Face");
        // Small tiles stand closer to each other.
        var reach = Math.Clamp(side * 0.1f, 13.5f, 17);
        var ring = Round(face.Object, Spot.Fill(-reach), KitColors.Ink, side * 0.24f + reach - 1.5f);
        Round(ring.Object, Spot.Fill(4.5f), KitColors.Ring, side * 0.24f + reach - 6);
        ring.Object.SetActive(false);
        var frame = Draw(face.Object, Spot.Fill(), TileArt, "Frame");
        frame.BorderScale = Math.Min(1.5f, side / TileArt.Height);
        return root.Add<TileView>(tile =>
        {
            (tile.Face, tile.Frame, tile.Ring) = (face, frame, ring.Object);
            tile.Icon = Icon(face.Object, At(0, side * 0.03f, side * 0.8f, side * 0.8f), icon);
            var cover = Round(face.Object, Spot.Fill(), KitColors.Plum, side * 0.15f);
            cover.Rect.Stretch(side * 0.1f, side * 0.15f, side * 0.1f, side * 0.1f);
            Icon(cover.Object, At(0, 0, side * 0.56f, side * 0.56f), "disc_plain").Tint = KitColors.LightPlum;
            Icon(cover.Object, At(0, 0, side * 0.58f, side * 0.58f), "icon_lock");
            tile.Lock = cover;
            var size = Math.Max(22, side / 5);
            tile.Amount = Text(face.Object, At(0, -side * 0.5f + size * 0.72f, side * 0.86f, size * 1.2f), amount, size, Align.Right);
            tile.Button = root.Add<ExtButton>(b => (b.Target, b.hoveredScale) = (frame, 1));
            root.Add<Lift>(l => l.Face = face);
            tile.Rarity = rarity;
        });
    }

    /// <summary>As large as fits into a place.</summary>
    public static TileView Tile(SceneObject parent, Spot spot, int rarity, string icon, string amount = "") =>
        Tile(parent, spot.X, spot.Y, SideIn(parent, spot), rarity, icon, amount);

    /// <summary>A tile with a head that fills its window.</summary>
    public static TileView Portrait(SceneObject parent, float x, float y, float side, int rarity, string head)
    {
        var tile = Tile(parent, x, y, side, rarity, head);
        var back = Icon(tile.Face.Object, Spot.Fill(-PortraitRim * side), "portraitBack");
        var window = Area(tile.Face.Object, Spot.Fill(), "Window");
        window.Stretch(side * 0.12f, side * 0.165f, side * 0.12f, side * 0.112f);
        window.Object.Add<ClipArea>();
        var front = Icon(tile.Face.Object, Spot.Fill(-PortraitRim * side), "portraitFrame_0");
        // The head between both, and lock and amount over them.
        var first = tile.Icon.Object.SiblingIndex;
        foreach (var layer in new[] { front.Object, window.Object, back.Object }) layer.SiblingIndex = first;
        tile.Icon.Object.SetParent(window.Object, false);
        tile.Icon.Rect.Place(new Vector2(0.5f, 0), Vector2.Zero, new Vector2(side * 0.8f));
        (tile.Back, tile.Front) = (back, front);
        tile.Rarity = rarity;
        return tile;
    }

    /// <summary>A free place: dashed, with a plus.</summary>
    public static ExtButton FreeSlot(SceneObject parent, float x, float y, float side) => PictureButton(parent, At(x, y, side, side), "slot_empty", 0);

    /// <summary>The rank in the colour of the rarity.</summary>
    public static Label Hexagon(SceneObject parent, float x, float y, float height, int rarity, string rank)
    {
        var icon = Icon(parent, At(x, y, height * 1.08f, height * 1.08f), $"rarityHex_{Math.Clamp(rarity, 0, 5)}");
        return Text(icon.Object, Spot.Fill(), rank, height / 2);
    }

    /// <summary>A skill: its symbol on a disc in its hero's colour. 116 across, or 156.</summary>
    public static ExtButton Disc(SceneObject parent, float x, float y, float side, Color color, string icon) => Disc(parent, At(x, y, side, side), color, icon);

    /// <summary>As large as fits into a place.</summary>
    public static ExtButton Disc(SceneObject parent, Spot spot, Color color, string icon)
    {
        var side = SideIn(parent, spot);
        var disc = PictureButton(parent, At(spot.X, spot.Y, side, side), "disc", 0);
        disc.img!.Tint = color;
        Icon(disc.Object, At(0, 0, side * 0.8f, side * 0.8f), icon);
        return disc;
    }

    /// <summary>A count or one word on plum, as wide as its text.</summary>
    /// <param name="icon">Before the text.</param>
    /// <param name="grows">Left or right, to keep the other end at the place; else its middle stays there.</param>
    public static Label Pill(SceneObject parent, float x, float y, string text, float height = 38, string icon = "", Align grows = Align.Center)
    {
        var pill = Draw(parent, At(x, y, 0, height), PillArt, "Pill");
        pill.CatchesTouches = false;
        pill.Rect.Pivot = new Vector2(grows switch { Align.Left => 1, Align.Right => 0, _ => 0.5f }, 0.5f);
        pill.Rect.FitsWidth = true;
        pill.Object.Add<RowLayout>(r => (r.Padding, r.Spacing, r.ChildWidth, r.ChildHeight) = (new Margins(15, 0), 6, ChildSize.Fill, ChildSize.Fill));
        if (icon.Length > 0) Icon(pill.Object, At(0, 0, 0, 0), icon).Object.Add<LayoutElement>(e => (e.Width, e.Weight) = (height * 0.8f, 0));
        var label = Letters(pill.Object, At(0, 0, 0, 0), text, height < 50 ? 22 : 30, Align.Center);
        label.Shrinks = false;
        return label;
    }

    /// <summary>Switches a pill, a badge or a name together with the plate on which it is written.</summary>
    public static void ShowPlate(this Label words, bool isShown) => words.Object.Parent!.SetActive(isShown);

    /// <param name="color">Orange, teal or gold; plum when empty.</param>
    public static void PaintPill(Label pill, string color)
    {
        pill.Object.Parent!.Get<Image>()!.Sprite = FindSprite(color.Length == 0 ? PillArt.Name : $"{PillArt.Name}_{color}");
        pill.Outline = color.Length == 0 ? 0 : SmallTextRim;
    }

    /// <summary>In the colour of a rarity, from common, 0, to mythical, 5.</summary>
    public static void PaintPill(Label pill, int rarity) => PaintPill(pill, $"{Math.Clamp(rarity, 0, 5)}");

    /// <summary>A red disc at an upper right corner: something to do.</summary>
    public static Label Badge(SceneObject parent, float x, float y, string text = "!")
    {
        var badge = Icon(parent, At(x, y, 40, 40), "badge");
        badge.Object.Add<Hop>();
        return Text(badge.Object, Spot.Fill(), text, 24);
    }

    /// <summary>Worn, chosen, done. 48, or 76.</summary>
    public static Image Check(SceneObject parent, float x, float y, float side = 48) => Icon(parent, At(x, y, side, side), "check");

    /// <summary>Stands where the check would: this can be improved.</summary>
    public static Image CanImprove(SceneObject parent, float x, float y, float side = 48) => Icon(parent, At(x, y, side, side), "can_improve");

    /// <summary>Of the largest square in a place.</summary>
    private static float SideIn(SceneObject parent, Spot spot)
    {
        var size = new Vector2(spot.Width, spot.Height) + (spot.Stretches ? parent.Rect!.Size : Vector2.Zero);
        return Math.Min(size.X, size.Y);
    }
}
