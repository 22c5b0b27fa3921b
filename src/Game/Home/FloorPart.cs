using System.Numerics;

namespace Varrow.Game;

/// <summary>
/// A thing on a floor. Its place is counted from the floor's upper left corner, downwards: where a figure stands, or the
/// middle of a picture. What a figure is able to do, and at which ranks it changes, its drawing tells.
/// </summary>
/// <param name="Scale">Below 0 it looks the other way.</param>
public sealed record FloorPart(string Name, float X, float Y, float Scale = 1)
{
    /// <summary>Where the player can tap it, counted like the place.</summary>
    public Spot[] Taps { get; init; } = [];

    /// <summary>Loose things and workers make room while the building is worked on.</summary>
    public bool LeavesForBuilders { get; init; }

    /// <summary>Worn at any rank.</summary>
    public string Skin { get; init; } = "";

    /// <summary>A drawing that does not move, in its own size.</summary>
    public bool IsPicture { get; init; }

    /// <summary>Puts it on a floor, in the look of a rank.</summary>
    public SceneObject Create(SceneObject floor, int rank)
    {
        var item = Kit.Area(floor, FloorPlan.At(X, Y), Name).Object;
        item.LocalScale = new Vector2(Scale, Math.Abs(Scale));
        if (IsPicture)
        {
            var picture = item.Add<Image>(i => (i.Sprite, i.CatchesTouches) = (Kit.FindSprite(Name), false));
            picture.SetNativeSize();
            return item;
        }
        var data = item.World.Services.Content.FindFigure(Name);
        item.Add<SkeletonGraphic>(s => (s.Data, s.InitialSkin, s.StartingAnimation) = (data, SkinAt(data!, rank), data!.HasAnimation("idle") ? "idle" : "idle1"));
        return item;
    }

    /// <summary>The look of the highest rank up to this one that has changed it.</summary>
    public string SkinAt(SkeletonData figure, int rank)
    {
        if (Skin.Length > 0) return Skin;
        while (rank > 1 && !figure.HasSkin(NumberText.Of(rank))) rank--;
        return rank > 1 ? NumberText.Of(rank) : "1";
    }
}
