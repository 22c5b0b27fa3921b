/*
 * Numbers the pages of all packers in one row and tells where a cutout lies on them. The
 * constructor copies the lists of pages, so packing must be over by then. A caller gets a page
 * number from PageOf and passes it to Find; WritePage uses the same numbers.
 */
using System.Numerics;

namespace Varrow.ContentBuilder;

/// <summary>Where a picture lies among all pages.</summary>
public readonly record struct AtlasSpot(int Page, Vector2 UvMin, Vector2 UvMax);

/// <summary>All pages of all groups.</summary>
public sealed class Atlas
{
    private readonly List<(string Group, AtlasPage Page)> pages = [];

    private readonly ArtFolders folders;

    public Atlas(IEnumerable<AtlasPacker> packers, ArtFolders folders)
    {
        this.folders = folders;
        foreach (var packer in packers) pages.AddRange(packer.Pages.Select(p => (packer.Group, p)));
    }

    public IEnumerable<PageInfo> Pages => pages.Select(p => new PageInfo(p.Group, p.Page.Width, p.Page.Height, folders.IsKept(p.Group)));

    /// <summary>The page that holds all of these pictures. They must have been packed together.</summary>
    public int PageOf(IEnumerable<Cutout> together)
    {
        // Empty cutouts are never placed, so looking for them would fail. If nothing else is left,
        // the first page matches; -1 means that no page holds them all.
        var keys = together.Where(c => !c.IsEmpty).Select(c => c.Key).ToList();
        return pages.FindIndex(p => keys.TrueForAll(k => p.Page.Find(k) != null));
    }

    public AtlasSpot Find(Cutout cutout, int page)
    {
        var size = new Vector2(pages[page].Page.Width, pages[page].Page.Height);
        // Throws when the cutout is not on this page. On a page 512 wide, a picture 64 wide at X
        // 128 gets U from 0.25 to 0.375.
        var at = pages[page].Page.Find(cutout.Key)!.Value;
        return new AtlasSpot(page, new Vector2(at.X, at.Y) / size, new Vector2(at.X + cutout.Width, at.Y + cutout.Height) / size);
    }

    public void WritePage(int page, Stream to) => PageFile.Write(to, pages[page].Page.Draw(), pages[page].Page.Width);
}
