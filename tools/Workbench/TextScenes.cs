/*
 * Builds one canvas that compares text on two backgrounds, blue on the left and parchment on the
 * right. Text lays the two panels side by side, then writes the same pair of samples in growing
 * sizes down both halves, and ends with a line of markup and a wrapped paragraph. Line and Panel
 * create the children and place them.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>Letters at the sizes that the game uses, on the colours that it uses.</summary>
public sealed class TextScenes : SceneSet
{
    private static readonly Color Ink = Color.Rgb(0x2B1A40), Parchment = Color.Rgb(0xFFF4DC), OnParchment = Color.Rgb(0x4A2F63);

    public TextScenes() => Add("ui/text", Text);

    private static void Text(World world)
    {
        var canvas = world.Create("Canvas").Add<Canvas>().Object;
        canvas.Add<CanvasScaler>();
        Panel(canvas, new Vector2(-480, 0), Color.Rgb(0x3F82F2));
        Panel(canvas, new Vector2(480, 0), Parchment);
        var y = 470f;
        // The first item makes the whole array floats.
        foreach (var size in new[] { 20f, 22, 26, 30, 38, 54, 76, 110 })
        {
            Line(canvas, new Vector2(-480, y), size, Color.White, 0.1f, "Ataque 1.25K ¡Año nuevo!");
            Line(canvas, new Vector2(480, y), size, OnParchment, 0, "Power 698OO +27.5% (Lv. 12)");
            // The step grows with the size: after size 20, y goes from 470 to 432.4. After all
            // eight sizes it is about -85.7, where the last two samples stand.
            y -= size * 1.18f + 14;
        }
        Line(canvas, new Vector2(-480, y), 40, Color.White, 0.1f, "<color=#FFC933>gold</color> <size=60>big</size> \u0080\u0081\u0082\u0083\u0084\u0085\u0086\u0089\u008A\u008B\u008C\u008D\u008E").Shadow = new Vector2(0, -0.08f);
        // Line gives a box 940 wide and 31.2 high; the assignment below replaces it with a
        // narrower, taller one, so that the text has to wrap.
        var text = Line(canvas, new Vector2(480, y), 26, OnParchment, 0, "Texts on parchment wrap when they get long, and this one is long enough for <color=#009438FF>three lines</color> in its box.\n<color=#8A6A86>Second.</color>");
        (text.Wraps, text.Align, text.Rect.SizeDelta) = (true, Align.TopLeft, new Vector2(600, 150));
    }

    private static Label Line(SceneObject canvas, Vector2 at, float size, Color tint, float outline, string words)
    {
        var label = canvas.World.Create("line", canvas).Add<Label>();
        (label.Text, label.Size, label.Tint, label.Outline, label.OutlineColor) = (words, size, tint, outline, Ink);
        (label.Rect.AnchoredPosition, label.Rect.SizeDelta) = (at, new Vector2(940, size * 1.2f));
        return label;
    }

    private static void Panel(SceneObject canvas, Vector2 at, Color tint)
    {
        var image = canvas.World.Create("panel", canvas).Add<Image>(i => i.Tint = tint);
        (image.Rect.AnchoredPosition, image.Rect.SizeDelta) = (at, new Vector2(960, 1080));
    }
}
