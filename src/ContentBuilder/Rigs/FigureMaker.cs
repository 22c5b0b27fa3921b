/*
 * Turns a motion file and its drawings into a draft figure: bones, legs, draw order, animations
 * and a set of cutouts for each skin. Make reads the text, opens the art, builds one list of parts
 * per look by recolouring and redrawing, and passes them to Assemble; MakeStill goes there
 * directly with a single look. Parts are matched by name throughout. Join settles the bone
 * indices, and pictures, draw order, legs and animations rely on them, so it has to run first.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Varrow.ContentBuilder;

/// <summary>Joins a motion file with its drawings to a figure.</summary>
public sealed class FigureMaker(StepContext context, Palette palette, ArtFolders folders, PictureMaker pictures, Func<string, Drawing?> findDrawing)
{
    /// <summary>The look that every figure has.</summary>
    private const string FirstSkin = "common";

    public FigureDraft? Make(ContentFile file)
    {
        // A new reader for each figure, because a reader gathers everything it reads into one
        // MotionText that it keeps between calls.
        var text = new MotionReader(context, palette).Read(file);
        if (text.Art is not { } art)
        {
            context.Report(file, 1, "A figure needs a line \"art NAME.svg\".");
            return null;
        }
        // Open has already reported the missing drawing, so nothing more is said here.
        if (Open(art) is not { } drawing) return null;
        var parts = Part.In(drawing);
        if (parts.Count == 0)
        {
            context.Report(art.Place.File, art.Place.Line, $"{art.File} has no parts with data-pivot.");
            return null;
        }
        var faces = text.Faces is { } f ? FacesOf(f) : [];

        if (text.Skins.GetValueOrDefault(FirstSkin) is { } first)
        {
            // The redraw comes first so that the colour check knows the new parts. Later skins
            // start from this recoloured result: if the common skin turns red into blue, they must
            // swap blue, not red.
            Redraw(first, parts);
            CheckColors(first, parts);
            (parts, faces) = (Recolor(first, parts), Recolor(first, faces));
        }
        var looks = new List<(string Name, List<Part> Parts, List<Part> Faces)> { (FirstSkin, parts, faces) };
        // The union of the parts of all looks, in draw order; bones are made from it. It is a
        // copy, so parts added by other skins stay out of the common look.
        var all = parts.ToList();
        foreach (var skin in text.Skins.Values.Where(s => s.Name != FirstSkin))
        {
            // Colours are checked and applied before the redraw, against the parts of the common
            // look.
            CheckColors(skin, parts);
            var own = Recolor(skin, parts);
            // Taken before Redraw, which changes the list in place; afterwards new parts could not
            // be told from old ones.
            var known = own.ConvertAll(p => p.Name);
            Redraw(skin, own);
            // A part that only replaces another is not added, so its bone keeps the pivot and
            // parent of the common one. If two skins add the same name, the first decides.
            foreach (var added in own.Where(p => !known.Contains(p.Name) && all.TrueForAll(a => a.Name != p.Name))) Insert(all, added);
            looks.Add((skin.Name, own, Recolor(skin, faces)));
        }
        return Assemble(file, text, drawing, all, looks);
    }

    /// <summary>A drawing in parts that nobody has taught to move yet.</summary>
    public FigureDraft MakeStill(Drawing drawing)
    {
        // The drawing must have at least one part, since Join falls back on the first one.
        var parts = Part.In(drawing);
        return Assemble(drawing.File, new MotionText(), drawing, parts, [(FirstSkin, parts, [])]);
    }

    private Drawing? Open((string File, Place Place) named)
    {
        var drawing = findDrawing(named.File);
        if (drawing == null) context.Report(named.Place.File, named.Place.Line, $"There is no drawing {named.File}.");
        return drawing;
    }

    /// <summary>
    /// The spares stay out of the part lists, so they get no bones. A missing drawing is reported
    /// and leaves the figure without faces.
    /// </summary>
    private List<Part> FacesOf((string File, Place Place) named) =>
        Open(named) is { } drawing ? [.. drawing.Groups.Select(g => new Part(g.Attribute("id")!.Value, Part.Face, default, drawing, g) { IsSpare = true })] : [];

    /// <summary>Puts the newly drawn parts of a skin in place of the old ones, or where they want to be.</summary>
    private void Redraw(WrittenSkin skin, List<Part> parts)
    {
        if (skin.Parts is not { } named || Open(named) is not { } drawing) return;
        foreach (var part in Part.In(drawing, true))
        {
            // A replaced part keeps its index and with it its place in the draw order.
            var old = parts.FindIndex(p => p.Name == part.Name);
            if (old >= 0) parts[old] = part;
            else Insert(parts, part);
        }
    }

    private static void Insert(List<Part> parts, Part part)
    {
        // In a, b, c a part with data-after "b" goes to index 2, between b and c. Without a match
        // it is reported and put last.
        var after = part.Group.Attribute("data-after")?.Value;
        var at = parts.FindIndex(p => p.Name == after);
        if (at < 0) part.Drawing.Report(part.Group, $"The new part \"{part.Name}\" needs a data-after: the part that it is drawn after.");
        parts.Insert(at < 0 ? parts.Count : at + 1, part);
    }

    private void CheckColors(WrittenSkin skin, List<Part> parts)
    {
        foreach (var unknown in skin.Colors.SelectMany(c => c.Parts).Distinct().Where(n => parts.TrueForAll(p => p.Name != n)))
            context.Report(skin.Place.File, skin.Place.Line, $"The skin \"{skin.Name}\" colours \"{unknown}\", which is no part.");
    }

    private List<Part> Recolor(WrittenSkin skin, List<Part> parts)
    {
        // Gives a new list in the same order. Parts redrawn by the common skin also pass through
        // unchanged when a later skin is recoloured.
        return parts.ConvertAll(part =>
        {
            if (part.IsRedrawn) return part;
            var swaps = new Dictionary<string, string>();
            // Swaps for all parts come first, so those that name a part overwrite them: with red
            // to blue everywhere and red to green on the torso, the torso turns green.
            foreach (var (from, to, only) in skin.Colors.OrderBy(c => c.Parts.Length > 0))
                if (only.Length == 0 || only.Contains(part.IsSpare ? Part.Face : part.Name)) palette.AddSwap(swaps, from, to);
            if (swaps.Count == 0) return part;
            // Looks share the elements of a drawing, so the colours are changed in a copy.
            var group = new XElement(part.Group);
            foreach (var attribute in group.DescendantsAndSelf().Attributes()) attribute.Value = Palette.Swap(attribute.Value, swaps);
            return part with { Group = group };
        });
    }

    private FigureDraft Assemble(ContentFile file, MotionText text, Drawing drawing, List<Part> parts, List<(string Name, List<Part> Parts, List<Part> Faces)> looks)
    {
        var bones = Join(text, drawing, parts);
        var detail = folders.Of(drawing.File).Detail;
        int Bone(Part part) => bones.FindIndex(b => b.Name == part.Name);
        Cutout Draw(Part part) => pictures.Make(part.Drawing, part.Group, detail: detail);
        var skins = looks.ConvertAll(look =>
        {
            // One slot per bone. It stays null for the root, the hips and parts that this look
            // lacks or leaves empty.
            var shown = new Cutout?[bones.Count];
            foreach (var part in look.Parts.Where(p => p.Group.HasElements)) shown[Bone(part)] = Draw(part);
            return (look.Name, Pictures: shown, Spares: look.Faces.Select(f => (Cutout?)Draw(f)).ToArray());
        });
        for (var i = 0; i < bones.Count; i++)
        {
            // The first skin with something to show sets the bounds of the bone; later skins do
            // not widen them.
            if (skins.Select(s => s.Pictures[i]).FirstOrDefault(c => c is { IsEmpty: false }) is not { } seen)
            {
                // Nothing to be seen at rest: it must not widen the frame around the figure.
                bones[i] = bones[i] with { Min = bones[i].Pivot, Max = bones[i].Pivot };
                continue;
            }
            var frame = seen.Frame;
            bones[i] = bones[i] with { Min = new Vector2(frame.Left + 1, frame.Top + 1), Max = new Vector2(frame.Right - 1, frame.Bottom - 1) };
        }

        // Names from the first look serve for all, because recolouring keeps the order of the
        // faces.
        var animations = new AnimationMaker(context, file, text, bones, looks[0].Faces.ConvertAll(f => f.Name));
        // The draw order follows the parts, not the bones, which Join sorts by parent. Bones
        // without a picture in any skin are left out.
        var data = new SkeletonData(file.Name, [.. text.Animations.Values.Select(animations.Make)])
        {
            Bones = [.. bones],
            DrawOrder = [.. parts.Select(Bone).Where(i => skins.Exists(s => s.Pictures[i] != null))],
            Legs = [.. Legs(bones)],
        };
        return new FigureDraft(file, ArtFolders.NameOf(drawing.File), data, skins);
    }

    /// <summary>The bones, parents first: the point on the ground between the feet, the hips, then one for each part.</summary>
    private static List<BoneData> Join(MotionText text, Drawing drawing, List<Part> parts)
    {
        var middle = parts.Find(p => p.Name == "torso") ?? parts.Find(p => p.Parent is Part.Hips or Part.Root) ?? parts[0];
        // Root must be index 0 and hips index 1: feet, and parts whose parent is not found, are
        // hung on 0 below.
        var bones = new List<BoneData>
        {
            new(Part.Root, -1, new Vector2(middle.Pivot.X, text.Ground ?? drawing.Size.Y)),
            new(Part.Hips, 0, middle.Pivot),
        };
        var left = parts.ToList();
        while (left.Count > 0)
        {
            // Takes the first part whose parent already has a bone, so hand, arm, torso come out
            // as torso, arm, hand. Feet are ready at once, whatever parent they name.
            var ready = left.FindIndex(p => p.IsFoot || bones.Exists(b => b.Name == p.Parent));
            if (ready < 0)
            {
                // Only parts with a missing parent or in a circle are left. One is reported and
                // hung on the root, so that the loop goes on and ends.
                left[0].Drawing.Report(left[0].Group, $"\"{left[0].Name}\" hangs on \"{left[0].Parent}\", which is no part or hangs on it.");
                ready = 0;
            }
            var part = left[ready];
            left.RemoveAt(ready);
            var parent = part.IsFoot ? 0 : Math.Max(0, bones.FindIndex(b => b.Name == part.Parent));
            bones.Add(new BoneData(part.Name, parent, part.Pivot) { IsFoot = part.IsFoot, Swing = text.Swings.GetValueOrDefault(part.Name) });
        }
        return bones;
    }

    private static IEnumerable<LegData> Legs(List<BoneData> bones)
    {
        int Find(string name) => bones.FindIndex(b => b.Name == name);
        foreach (var side in (string[])["far", "near"])
        {
            // Find gives -1 for a missing name, so Max picks whichever form exists. A leg in one
            // piece has -1 as its lower bone; without a foot there is no leg.
            var upper = Math.Max(Find($"leg_{side}_upper"), Find($"leg_{side}"));
            if (upper >= 0 && Find($"foot_{side}") is >= 0 and var foot) yield return new LegData(upper, Find($"leg_{side}_lower"), foot);
        }
    }
}
