/*
 * Packs small contents, opens the result and compares what the game would read with numbers worked
 * out from the source. Each test writes its files into the folder first and then calls Open, which
 * builds them and insists on no faults. Colours and letter distances are read from the packed
 * pages through Pixel. The last test needs no folder and sends pixels through Cutout alone.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using static Varrow.ContentBuilder.Tests.Samples;

namespace Varrow.ContentBuilder.Tests;

public sealed class RoundTripTests : IDisposable
{
    private readonly ContentFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_picture_is_trimmed_and_keeps_its_place()
    {
        folder.Write("art/icons/coin.svg", Drawn(Square("#FFC933", 8, 4, 16), "width=\"64\" height=\"32\""));
        // The 8 is the new height: the coin is 16 high in the pack, so everything is halved.
        folder.Write("art/names.txt", "smallCoin coin 8");

        var pack = folder.Open();
        var coin = pack.FindSprite("coin")!;

        Assert.Equal("icons", pack.Pages[coin.Page].Group);
        // The drawing of 64 by 32 comes out at half its size, with the pivot in the middle and y
        // pointing up. The square spans 8 to 24 across, which is -24 to -8 from the middle and -12
        // to -4 when halved. From top to bottom it spans 4 to 20, which gives 6 down to -2. The
        // clear pixel adds 0.5 on each side.
        Assert.Equal((new Vector2(32, 16), new Vector2(16, 8)), (coin.Size, coin.Pivot));
        // One clear pixel is kept on each side.
        Assert.Equal((new Vector2(-12.5f, -2.5f), new Vector2(-3.5f, 6.5f)), (coin.Min, coin.Max));
        // The bytes are red, green, blue, alpha, read as one little-endian number, so #FFC933
        // appears as FF33C9FF.
        Assert.Equal(0xFF33C9FFu, Pixel(pack, coin.Page, (coin.UvMin + coin.UvMax) / 2));
        Assert.Null(pack.FindSprite("Coin"));
        // Page and texture coordinates are equal too: the second name shares the pixels of the
        // first.
        Assert.Equal(coin with { Name = "smallCoin", Size = coin.Size / 2, Pivot = coin.Pivot / 2, Min = coin.Min / 2, Max = coin.Max / 2 }, pack.FindSprite("smallCoin"));
    }

    [Fact]
    public void A_drawing_can_hold_several_pictures_with_borders_and_a_scale()
    {
        folder.Write("art/folders.txt", "ui 1 2");
        folder.Write("art/ui/kit.svg", Drawn($"""
            <g id="plate" data-frame="0 0 20 30" data-slice="4 5 6 7">{Square("#3A2A63", 0, 0, 64)}</g>
            <g id="pin" data-frame="32 0 32 32" data-hold="48 32">{Square("#FFFFFF", 40, 8, 8)}</g>
            """));

        var pack = folder.Open();
        Sprite plate = pack.FindSprite("plate")!, pin = pack.FindSprite("pin")!;

        Assert.Null(pack.FindSprite("kit"));
        // The second and fourth numbers of data-slice change places, 4 5 6 7 becoming 4 7 6 5.
        Assert.Equal((new Vector2(20, 30), new Vector4(4, 7, 6, 5)), (plate.Size, plate.Border));
        Assert.Equal(plate.Size, plate.Max - plate.Min);
        var page = pack.Pages[plate.Page];
        // The last number in folders.txt is pixels per unit here: 20 by 30 units take 40 by 60
        // pixels.
        Assert.Equal(new Vector2(40, 60), (plate.UvMax - plate.UvMin) * new Vector2(page.Width, page.Height));
        // The hold 48 32 lies 16 right of the frame's left edge and on its lower edge, hence the
        // pivot (16, 0). The square begins 8 left of it and ends 16 above the lower edge; the
        // clear pixel, half a unit wide, makes that -8.5 and 15.5.
        Assert.Equal((new Vector2(16, 0), new Vector2(-8.5f, 15.5f)), (pin.Pivot, pin.Min));
    }

    /// <summary>Else what lies beside it and what lies below can be told apart at the seam.</summary>
    [Fact]
    public void A_picture_that_is_packed_smaller_is_opaque_up_to_its_edges()
    {
        // 64 units at .65 are 41.6 pixels, so the edge doesn't fall on a whole pixel by itself.
        folder.Write("art/folders.txt", "effects 1 .65");
        folder.Write("art/effects/cover.svg", Drawn(Square("#FFFFFF", 0, 0, 64)));

        var pack = folder.Open();
        var cover = pack.FindSprite("cover")!;

        Assert.Equal(cover.Size, cover.Max - cover.Min);
        var pixel = Vector2.One / new Vector2(pack.Pages[cover.Page].Width, pack.Pages[cover.Page].Height);
        Assert.All([cover.UvMin + pixel / 2, cover.UvMax - pixel / 2], corner => Assert.Equal(0xFFFFFFFFu, Pixel(pack, cover.Page, corner)));
    }

    [Fact]
    public void A_figure_gets_its_bones_skins_and_animations()
    {
        folder.Write("art/figures/walker.svg", Walker);
        // The Replace adds data-after to the part's tag only, since the svg tag doesn't begin with
        // "<g ". It puts the hat between head and face in the draw order.
        folder.Write("art/figures/hat.svg", Drawn(Part("hat", "head", "30 6", Square("#EE4A43", 20, 2, 4)).Replace("<g ", "<g data-after=\"head\" ")));
        folder.Write("art/portraits.txt", "hero_01 walker 16 0 32 32 without face");
        folder.Write("rigs/palette.txt", Colors);
        folder.Write("rigs/faces/walker.svg", Drawn($"""<g id="yell">{Square("#7A2140", 26, 10, 6)}</g>"""));
        // These lines are shared by extending figures, so a track for "tail" is no fault although
        // walker has none. In a figure's own file it would be.
        folder.Write("rigs/anims/all.motion", """
            size 2
            turn hand .5
            swing head 2 .3 20
            anim run 1 loop travel 100
              event      .5 step
              torso      .5 10 in
              hand_far   copy torso +.25 *-1
              tail       0 5
              foot_near x  0 1
              face       0 yell, .5 -
            """);
        folder.Write("rigs/walker.motion", """
            extends anims/all
            art walker.svg
            faces faces/walker.svg
            ground 60
            stride .5
            anim flee 2 like run
            skin frost
              color red blue torso
              parts hat.svg
            """);

        var pack = folder.Open();
        var walker = pack.FindFigure("walker")!;
        int Bone(string name) => walker.FindBone(name);
        MotionTrack Track(string animation, string bone) => walker.FindAnimation(animation)!.Tracks.Single(t => t.Bone == Bone(bone));

        Assert.Equal(["root", "hips"], walker.Bones[..2].Select(b => b.Name));
        Assert.Equal(new Vector2(32, 60), walker.Bones[0].Pivot);
        // Each bone's parent has a smaller index than the bone, so one pass from front to back
        // meets parents first.
        Assert.All(walker.Bones[1..].Select((b, i) => (b.Parent, At: i + 1)), b => Assert.InRange(b.Parent, 0, b.At - 1));
        // The drawing hangs foot_near on the torso, yet it ends up directly below the root.
        Assert.Equal((0, true), (walker.Bones[Bone("foot_near")].Parent, walker.Bones[Bone("foot_near")].IsFoot));
        Assert.Equal(2, walker.Bones[Bone("head")].Swing!.Speed);
        // A bone is listed if a skin gives it a picture: the hat is there through frost alone,
        // while the empty Gpoint is missing.
        Assert.Equal(["hand_far", "foot_near", "torso", "head", "hat", "face"], walker.DrawOrder.Select(b => walker.Bones[b].Name));

        Assert.Equal(["common", "frost"], walker.Skins.Select(s => s.Name));
        PartPicture Picture(int skin, string bone) => walker.Skins[skin].Pictures[Bone(bone)];
        uint Color(PartPicture picture) => Pixel(pack, picture.Page, (picture.UvMin + picture.UvMax) / 2);
        Assert.Equal((0xFF434AEEu, 0xFFF2823Fu), (Color(Picture(0, "torso")), Color(Picture(1, "torso"))));
        // The hand is red as well, but the skin recolours only the torso, so both skins use the
        // same picture.
        Assert.Equal(Picture(0, "hand_far"), Picture(1, "hand_far"));
        Assert.Equal((-1, 0xFF434AEEu), (Picture(0, "hat").Page, Color(Picture(1, "hat"))));
        Assert.Equal(-1, Picture(0, "Gpoint").Page);
        Assert.NotNull(pack.FindSprite("hero_01_frost"));

        var run = walker.FindAnimation("run")!;
        Assert.Equal((1, true, 100), (run.Length, run.Loops, run.Travel));
        Assert.Equal(new MotionKey(0.5f, 10, KeyEase.In), Track("run", "torso").Keys[^1]);
        Assert.Same(Track("run", "torso").Keys, Track("run", "hand_far").Keys);
        // The gain is -1 from the copy times .5 from "turn hand"; the delay is the +.25.
        Assert.Equal((-0.5f, 0.25f), (Track("run", "hand_far").Gain, Track("run", "hand_far").Delay));
        Assert.Equal(1, Track("run", "foot_near").Gain);
        Assert.Equal([0, MotionTrack.OwnPicture], Track("run", "face").Keys.Select(k => k.Value));
        // flee lasts 2 where run lasts 1, so times double: the key at .5 moves to 1, the delay of
        // .25 to .5, and the event below to 1.
        Assert.Equal((1, 0.5f), (Track("flee", "torso").Keys[^1].Time, Track("flee", "hand_far").Delay));
        Assert.Equal([new MotionEvent(1, "step")], walker.FindAnimation("flee")!.Events);
    }

    [Fact]
    public void Letters_are_measured_and_drawn_as_distances()
    {
        folder.Write("fonts/round.json", """
            { "unitsPerEm": 1000, "ascent": 900, "descent": -200, "pen": 200, "penHeight": 1,
              "glyphs": { " ": { "advance": 250 }, "l": { "advance": 300, "strokes": ["M150 100 L150 600"] }, "\u0142": { "base": "l" } },
              "kerning": { "ll": -50 } }
            """);

        var pack = folder.Open();
        var font = pack.Font;
        var l = font.Find('l')!;

        Assert.Equal(40 * (0.3f * 2 - 0.05f + 0.25f), font.Width("l\u0142 ", 40), 3);
        // From the middle of the stroke, 0.1 of the size to the outline.
        Vector2 At(float x, float y) => l.UvMin + (new Vector2(x, y) - new Vector2(l.Min.X, l.Max.Y)) / new Vector2(l.Max.X - l.Min.X, l.Min.Y - l.Max.Y) * (l.UvMax - l.UvMin);
        // Positive inside the letter, zero on the outline, negative outside. The stroke's middle
        // is at x = .15 and the pen reaches .1 to each side, so the outline is at .25, and .35 and
        // .20 give -.1 and .05.
        float Distance(float x, float y) => ((Pixel(pack, font.Page, At(x, y)) & 255) / 255f - font.Edge) * font.Range;
        Assert.InRange(Distance(0.25f, 0.35f), -0.01f, 0.01f);
        Assert.InRange(Distance(0.35f, 0.35f), -0.11f, -0.09f);
        Assert.InRange(Distance(0.20f, 0.35f), 0.04f, 0.06f);
    }

    [Fact]
    public void Pixels_survive_packing()
    {
        var random = new Random(7);
        for (var width = 1; width < 40; width += 3)
        {
            // Runs of all lengths, single pixels, repeated rows.
            var pixels = new uint[width * 23];
            // Pixels are filled in reading order, so the one above and the one to the left are
            // already set. In the first row there is none above, and the case falls through to the
            // left one.
            for (var i = 0; i < pixels.Length; i++)
                pixels[i] = random.Next(4) switch { 0 => (uint)random.Next(), 1 when i >= width => pixels[i - width], _ => i > 0 ? pixels[i - 1] : 0 };
            var cutout = new Cutout("key", 3, 4, width, 23, pixels);
            Assert.Equal(pixels, Cutout.FromBytes("key", cutout.ToBytes()).Unpack());
        }
    }

    /// <summary>
    /// Both coordinates must stay below 1: at x = 1 the index would already belong to the next row.
    /// Callers therefore ask for middles or for points half a pixel inside.
    /// </summary>
    private static uint Pixel(ContentPack pack, int page, Vector2 uv)
    {
        var info = pack.Pages[page];
        using var pixels = pack.ReadPage(page);
        return MemoryMarshal.Cast<byte, uint>(pixels.Span)[(int)(uv.Y * info.Height) * info.Width + (int)(uv.X * info.Width)];
    }
}
