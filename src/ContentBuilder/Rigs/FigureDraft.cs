using System.Numerics;

namespace Varrow.ContentBuilder;

/// <summary>A figure whose pictures have no place on a page yet.</summary>
/// <param name="Group">The pages where it belongs.</param>
public sealed record FigureDraft(ContentFile File, string Group, SkeletonData Data, IReadOnlyList<(string Name, Cutout?[] Pictures, Cutout?[] Spares)> Skins)
{
    /// <summary>Pixels that its pictures take.</summary>
    public int Area => Skins.SelectMany(Cutouts).DistinctBy(c => c.Key).Sum(c => c.Width * c.Height);

    /// <summary>All on one page if there is room, else at least each skin.</summary>
    public bool Pack(AtlasPacker packer) => packer.TryAdd(Skins.SelectMany(Cutouts)) || Skins.All(s => packer.TryAdd(Cutouts(s)));

    /// <summary>The usual skin apart from the others.</summary>
    public bool PackSkins(AtlasPacker usual, AtlasPacker others) => usual.TryAdd(Cutouts(Skins[0])) && Skins.Skip(1).All(s => others.TryAdd(Cutouts(s)));

    public SkeletonData Finish(Atlas atlas) => new(Data.Name, [.. Data.Animations])
    {
        Bones = Data.Bones, DrawOrder = Data.DrawOrder, Legs = Data.Legs,
        Skins = [.. Skins.Select(skin =>
        {
            var page = atlas.PageOf(Cutouts(skin));
            PartPicture Place(Cutout? cutout) => FigureDraft.Place(cutout, atlas, page);
            return new FigureSkin(skin.Name, Array.ConvertAll(skin.Pictures, Place), Array.ConvertAll(skin.Spares, Place));
        })],
    };

    private static IEnumerable<Cutout> Cutouts((string Name, Cutout?[] Pictures, Cutout?[] Spares) skin) => skin.Pictures.Concat(skin.Spares).OfType<Cutout>();

    private static PartPicture Place(Cutout? cutout, Atlas atlas, int page)
    {
        if (cutout == null || cutout.IsEmpty) return new PartPicture(-1, default, default, default, default);
        var spot = atlas.Find(cutout, page);
        var frame = cutout.Frame;
        return new PartPicture(spot.Page, spot.UvMin, spot.UvMax, new Vector2(frame.Left, frame.Top), new Vector2(frame.Right, frame.Bottom));
    }
}
