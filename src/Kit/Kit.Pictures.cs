using System.Numerics;

namespace Varrow.Ui;

public static partial class Kit
{
    /// <summary>Its height, as a part of its width.</summary>
    private const float MeadowShape = 260 / 1376f;

    private static readonly Art PictureArt = new("picture_frame"), NamePlate = new("rarityBar_0", 54, 4);

    /// <summary>An ink frame around rays in the colour of the rarity. Figures go below what is returned, and stand on a meadow.</summary>
    public static PictureView Picture(SceneObject parent, Spot spot, int rarity, bool hasMeadow = false)
    {
        var inside = Framed(parent, spot);
        var rays = Area(inside, Spot.Fill(), "Rays").Object.Add<Rays>(r => r.Rarity = rarity);
        if (hasMeadow)
        {
            var hill = Icon(inside, At(0, 0, 0, 0), "meadow").Rect;
            hill.Place(new Vector2(0.5f, 0), Vector2.Zero, new Vector2(spot.Width, spot.Width * MeadowShape));
        }
        return Area(inside, Spot.Fill(), "Inside").Object.Add<PictureView>(p => p.Rays = rays);
    }

    /// <summary>The one whom a screen is about: a large figure on a meadow, with a name plate.</summary>
    public static StageView Stage(SceneObject parent, Spot spot)
    {
        var picture = Picture(parent, spot, 0, hasMeadow: true);
        return picture.Object.Add<StageView>(stage =>
        {
            stage.Picture = picture;
            stage.Ground = Area(picture.Object, At(0, 0, 0, 0), "Ground");
            Shadow(stage.Ground.Object, At(0, 0, 360, 40));
            stage.Model = Area(stage.Ground.Object, At(0, 0, 0, 0), "Model").Object.Add<SkeletonGraphic>();
            stage.Name = NameOn(parent, spot, 0, "");
        });
    }

    /// <summary>The same frame around a drawn place. Who is there goes below what is returned.</summary>
    public static SceneObject Scenery(SceneObject parent, Spot spot, string sprite)
    {
        var inside = Framed(parent, spot);
        Area(inside, Spot.Fill(-4), sprite).Object.Add<Image>(i => (i.Sprite, i.CatchesTouches) = (FindSprite(sprite), false));
        return inside;
    }

    /// <summary>Somebody who stands there and moves a little.</summary>
    /// <param name="animation">What it plays from the start; nothing when empty.</param>
    public static SkeletonGraphic Figure(SceneObject parent, float x, float y, string name, float scale = 1, bool facesLeft = false, string animation = "idle1")
    {
        var place = Area(parent, At(x, y, 0, 0), name).Object;
        place.LocalScale = new Vector2(facesLeft ? -scale : scale, scale);
        return place.Add<SkeletonGraphic>(s => (s.Data, s.StartingAnimation) = (World.Current.Services.Content.FindFigure(name), animation));
    }

    /// <summary>On the ground, below who stands there.</summary>
    public static void Shadow(SceneObject parent, Spot spot)
    {
        var shadow = Icon(parent, spot, "disc_plain");
        (shadow.KeepsAspect, shadow.Tint) = (false, KitColors.Ink.WithAlpha(0.2f));
    }

    private static SceneObject Framed(SceneObject parent, Spot spot)
    {
        var root = Area(parent, spot, "Picture").Object;
        var view = Area(root, Spot.Fill(8), "View").Object;
        view.Add<ClipArea>();
        var frame = Draw(root, Spot.Fill(), PictureArt, "Frame");
        (frame.HasCenter, frame.CatchesTouches) = (false, false);
        return view;
    }

    /// <summary>A name in the colour of the rarity, 35 below the upper edge of its picture.</summary>
    public static Label NameOn(SceneObject parent, Spot picture, int rarity, string name)
    {
        var plate = Draw(parent, At(picture.X, picture.Y + picture.Height / 2 - 35, Math.Min(picture.Width - 40, 380), 62), NamePlate, "Name");
        var label = Text(plate.Object, Spot.Fill(8), name, 40);
        PaintName(label, rarity);
        return label;
    }

    public static void PaintName(Label name, int rarity) =>
        name.Object.Parent!.Get<Image>()!.Sprite = FindSprite($"rarityBar_{Math.Clamp(rarity, 0, 5)}");

    /// <summary>A white sheet in a coloured frame, with its name in the head. 300 x 634, or 518 x 634.</summary>
    public static CardView Card(SceneObject parent, Spot spot, int rarity, string name)
    {
        const float head = 63, lip = 12, rim = 6, edge = 8;
        var root = Area(parent, spot, "Card").Object;
        var face = Area(root, Spot.Fill(), "Face");
        var ring = Round(face.Object, Spot.Fill(-16), KitColors.Ink, 44);
        Round(ring.Object, Spot.Fill(5), KitColors.Yellow, 39);
        ring.Object.SetActive(false);
        var plate = Round(face.Object, Spot.Fill(-rim / 2), KitColors.Ink, 32);
        plate.CatchesTouches = true;
        var shade = Round(face.Object, Spot.Fill(rim / 2), KitColors.RarityShade(rarity), 27);
        var frame = Round(face.Object, Spot.Fill(), KitColors.Rarity(rarity), 27);
        frame.Rect.Stretch(rim / 2, lip, rim / 2, rim / 2);
        // The sheet: round below, straight under the head.
        var lower = Round(face.Object, Spot.Fill(), CardView.White, 18);
        lower.Rect.Stretch(edge, lip + edge, edge, head);
        var upper = Area(face.Object, Spot.Fill(), "Sheet").Object.Add<Image>(i => (i.Tint, i.CatchesTouches) = (CardView.White, false));
        upper.Rect.Stretch(edge, spot.Height / 2, edge, head);
        return root.Add<CardView>(c =>
        {
            c.Face = face;
            c.Ring = ring.Object;
            c.Frame = frame;
            c.Lip = shade;
            c.Sheet = [lower, upper];
            c.Title = Text(face.Object, At(0, spot.Height / 2 - head / 2, spot.Width - 24, 44), name, 29);
            c.Button = root.Add<ExtButton>(b => (b.Target, b.hoveredScale) = (plate, 1));
            root.Add<Lift>(l => l.Face = face);
        });
    }

    /// <summary>Covers what is locked, with a large lock on a lighter disc.</summary>
    public static RectArea LockCover(SceneObject parent, Spot spot) => LockCover(parent, spot, out _);

    /// <inheritdoc cref="LockCover(SceneObject, Spot)"/>
    /// <param name="reason">Under the lock: what it waits for.</param>
    public static RectArea LockCover(SceneObject parent, Spot spot, out Label reason)
    {
        var cover = Round(parent, spot, KitColors.Plum, 30);
        cover.CatchesTouches = true;
        var side = Math.Min(280, Math.Min(spot.Width, spot.Height) * 0.7f);
        Icon(cover.Object, At(0, 0, side, side), "disc_plain").Tint = KitColors.LightPlum;
        Icon(cover.Object, At(0, 0, side * 0.68f, side * 0.68f), "icon_lock");
        reason = Text(cover.Object, At(0, -side / 2 - 50, spot.Width - 40, 50), "", 34);
        return cover.Rect;
    }
}
