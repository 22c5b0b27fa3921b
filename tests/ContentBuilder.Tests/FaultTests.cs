/*
 * Checks that a mistake in a content file is reported once, with the path and line where it can be
 * found. Faults lists the cases, and the test runs once per row in a temporary folder of its own.
 * It first builds a small sound set of files, then writes the row's file and builds again, so the
 * single report must stem from that file. Build is called without steps and therefore runs
 * ArtStep, which is thus the step that reports on drawings, rigs, palette and fonts alike.
 */
using static Varrow.ContentBuilder.Tests.Samples;

namespace Varrow.ContentBuilder.Tests;

public class FaultTests
{
    private const string Rig = "art walker.svg\nground 60\n";

    /// <summary>One file with one fault, and how the report must begin.</summary>
    public static TheoryData<string, string, string> Faults => new()
    {
        { "art/icons/a.svg", Drawn("<rect"), "art/icons/a.svg(3): " },
        { "art/icons/a.svg", Drawn("", "viewBox=\"0 0 9 9\""), "art/icons/a.svg(1): The drawing needs a width" },
        { "art/icons/a.svg", Drawn("<g/>\n<text>hello</text>"), "art/icons/a.svg(3): <text> is not used" },
        { "art/icons/a.svg", Drawn("<rect style=\"fill:red\"/>"), "art/icons/a.svg(2): The attribute style" },
        { "art/icons/a.svg", Drawn("<rectangle/>"), "art/icons/a.svg(2): <rectangle> is not used" },
        { "art/icons/a.svg", Drawn("<path d=\"M1 2 L3 4 5\"/>"), "art/icons/a.svg(2): d=\"M1 2 L3 4 5\" is not written" },
        { "art/icons/a.svg", Drawn("<g>\n<rect fill=\"#12\"/></g>"), "art/icons/a.svg(3): fill=\"#12\"" },
        { "art/icons/a.svg", Drawn("<g transform=\"rotat(5)\"/>"), "art/icons/a.svg(2): transform=\"rotat(5)\"" },
        { "art/icons/a.svg", Drawn("<circle r=\"4px\"/>"), "art/icons/a.svg(2): r=\"4px\"" },
        { "art/icons/a.svg", Drawn("<g id=\"x\"/>\n<g id=\"x\"/>"), "art/icons/a.svg(3): The id \"x\" is used twice" },
        { "art/icons/a.svg", Drawn("<use xlink:href=\"#gone\"/>"), "art/icons/a.svg(2): There is no \"gone\"" },
        { "art/icons/a.svg", Drawn("<g clip-path=\"url(#gone)\"/>"), "art/icons/a.svg(2): There is no \"gone\"" },
        { "art/icons/a.svg", Drawn("<g id=\"x\" data-frame=\"0 0 65 9\"/>"), "art/icons/a.svg(2): The frame reaches beyond" },
        { "art/icons/a.svg", Drawn("", "width=\"9\" height=\"9\" data-slice=\"1 2 3\""), "art/icons/a.svg(1): data-slice=\"1 2 3\" should hold 4 numbers" },
        { "art/other/plain.svg", Drawn(""), "art/other/plain.svg(1): The name \"plain\" is already taken by art/icons/plain.svg" },
        { "art/folders.txt", "# one\nicons 2", "art/folders.txt(2): " },
        { "art/title.txt", "# first\nwalker nobody", "art/title.txt(2): There is no figure or picture \"nobody\"" },
        { "art/portraits.txt", "hero nobody 0 0 9 9", "art/portraits.txt(1): There is no figure \"nobody\"" },
        { "art/portraits.txt", "hero walker 0 0 9 9 without tail", "art/portraits.txt(1): walker has no part \"tail\"" },
        { "art/names.txt", "coin gone", "art/names.txt(1): There is no picture \"gone\"" },
        { "art/names.txt", "# small\nplain plain 20", "art/names.txt(2): The name \"plain\" is already taken" },
        { "art/figures/a.svg", Drawn(Part("a", "b", "1 1", "")), "art/figures/a.svg(2): \"a\" hangs on \"b\"" },
        { "rigs/palette.txt", "red #12 #34 #56", "rigs/palette.txt(1): " },
        { "rigs/a.motion", "ground 5", "rigs/a.motion(1): A figure needs a line \"art" },
        { "rigs/a.motion", "# a\nart gone.svg", "rigs/a.motion(2): There is no drawing gone.svg" },
        { "rigs/a.motion", Rig + "faces faces/gone.svg", "rigs/a.motion(3): There is no drawing rigs/faces/gone.svg" },
        { "rigs/a.motion", Rig + "extends anims/gone", "rigs/a.motion(3): There is no rigs/anims/gone.motion" },
        { "rigs/a.motion", Rig + "extends a", "rigs/a.motion(3): rigs/a.motion extends itself" },
        { "rigs/a.motion", Rig + "jump 3", "rigs/a.motion(3): \"jump\" is not known" },
        { "rigs/a.motion", Rig + "size big", "rigs/a.motion(3): \"big\" should be a number" },
        { "rigs/a.motion", Rig + "anim run loop\n  torso 0 1", "rigs/a.motion(3): The animation \"run\" needs a length" },
        { "rigs/a.motion", Rig + "anim run like walk", "rigs/a.motion(3): There is no animation \"walk\"" },
        { "rigs/a.motion", Rig + "anim run 1\n  torso 0 1, .5 2, .4 3", "rigs/a.motion(4): The key at 0.4 comes after" },
        { "rigs/a.motion", Rig + "anim run 1\n  torso 0 1, 1.5 2", "rigs/a.motion(4): The key at 1.5 lies after the end" },
        { "rigs/a.motion", Rig + "anim run 1\n  torso 0 1 fast", "rigs/a.motion(4): \"fast\" is no easing" },
        { "rigs/a.motion", Rig + "anim run 1\n  tail 0 1", "rigs/a.motion(4): There is no part \"tail\"" },
        { "rigs/a.motion", Rig + "anim run 1\n  face 0 angry", "rigs/a.motion(4): a has no spare picture \"angry\"" },
        { "rigs/a.motion", Rig + "skin frost\n  color red ice", "rigs/a.motion(4): The palette has no \"ice\"" },
        { "rigs/a.motion", Rig + "skin frost\n  color red blue tail", "rigs/a.motion(3): The skin \"frost\" colours \"tail\"" },
        { "fonts/round.json", "{ \"unitsPerEm\":\n 1000, ", "fonts/round.json(2): Expected start of a property name" },
        { "fonts/round.json", "{ \"unitsPerEm\": 1000 }", "fonts/round.json(1): JSON deserialization" },
        { "fonts/round.json", Letters("\"a\": { \"strokez\": [] }"), "fonts/round.json(3): The JSON property 'strokez'" },
        { "fonts/round.json", Letters("\"a\": {},\n\"a\": {}"), "fonts/round.json(4): Duplicate properties" },
        { "fonts/round.json", Letters("\"a\": {},\n\"b\": { \"base\": \"c\" }"), "fonts/round.json(4): There is no glyph \"c\"" },
        { "fonts/round.json", Letters("\"a\": {},\n\"b\": { \"strokes\": [\"Mx1 2 L3 4\"] }"), "fonts/round.json(4): \"Mx1 2 L3 4\" is no path" },
        { "fonts/round.json", Letters("\"a\": { \"strokes\": [\"M1 2 L3 4@x\"] }"), "fonts/round.json(3): \"M1 2 L3 4@x\" is no path" },
    };

    private static string Letters(string glyphs) => $"{{ \"unitsPerEm\": 1000, \"ascent\": 900, \"descent\": -200, \"pen\": 200, \"penHeight\": 1,\n \"glyphs\": {{\n{glyphs} }} }}";

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_fault_is_reported_with_its_file_and_line(string path, string text, string report)
    {
        using var folder = new ContentFolder();
        // The rows lean on these four files. "plain" is the name that two rows try to take again,
        // walker is the figure without a "tail", and the palette knows red and blue but no "ice".
        folder.Write("art/icons/plain.svg", Drawn(Square("#FFFFFF")));
        folder.Write("art/figures/walker.svg", Walker);
        folder.Write("rigs/walker.motion", Rig);
        folder.Write("rigs/palette.txt", Colors);
        // Must be clean, or a fault of the sample files could be mistaken for the one under test.
        Assert.Empty(folder.Build());

        // Most rows add a file, but a row for rigs/palette.txt replaces the good one written
        // above.
        folder.Write(path, text);

        // Single also fails when one mistake brings further reports in its wake.
        var fault = Assert.Single(folder.Build());
        // Only the beginning is compared. Where a row ends after "): ", the place is tested and
        // the wording is left open.
        Assert.StartsWith(report, fault);
    }
}
