/*
 * Builds the same random tree of boxes, layouts and labels on two stages and applies the same
 * random changes to both. Build and Change draw everything from a seeded source, so equal seeds
 * keep the trees alike. Only the first tree is measured after each step, which makes it remember
 * places and sizes; both are compared at every eighth step, and a difference means that something
 * remembered was not renewed.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class LayoutFuzzTests
{
    /// <summary>The same changes to two trees. One is read all the time, the other only in the end: what was remembered meanwhile must not show.</summary>
    [Fact]
    public void It_makes_no_difference_when_places_and_sizes_are_read()
    {
        for (var seed = 1; seed <= 200; seed++)
        {
            using UiStage read = new(), unread = new();
            List<RectArea> first = Build(read, seed), second = Build(unread, seed);
            // The first two sources yield the same changes for both trees. The reads have a third
            // one, because drawing from "changes" would put it out of step with "again".
            RandomSource changes = new(seed), again = new(seed), looks = new(seed);
            for (var step = 0; step < 40; step++)
            {
                Change(first, changes);
                Change(second, again);
                for (var i = 0; i < 3; i++) _ = Measure(first[looks.Int(0, first.Count)]);
                // Comparing reads the second tree too, so it is done only at steps 7, 15, 23, 31
                // and 39. In between, changes pile up there unread.
                if (step % 8 != 7) continue;
                for (var i = 0; i < first.Count; i++)
                {
                    // Boxes that are switched off, or lie under one that is, are not compared.
                    if (!first[i].Object.IsActiveInScene) continue;
                    var (a, b) = (Measure(first[i]), Measure(second[i]));
                    Assert.True(Vector4.Distance(a, b) < 0.01f, $"seed {seed}, step {step}, {i} {first[i].Object}: {a} is not {b}");
                }
            }
        }
    }

    private static Vector4 Measure(RectArea rect)
    {
        // The factor sharpens the comparison: a shift of 0.0001 in world units already counts as
        // 0.01, the limit of the test.
        var at = rect.Object.ToWorld.Translation * 100;
        return new Vector4(at, rect.Size.X, rect.Size.Y);
    }

    private static List<RectArea> Build(UiStage stage, int seed)
    {
        var random = new RandomSource(seed);
        var all = new List<RectArea> { stage.Box("top", width: 800, height: 600) };
        for (var i = 0; i < 14; i++)
        {
            var parent = all[random.Int(0, all.Count)];
            // Labels get no children; the box goes under the top one instead.
            if (parent.Object.Get<Label>() != null) parent = all[0];
            var rect = stage.Box($"box{i}", parent.Object, random.Int(-50, 50), random.Int(-50, 50), random.Int(10, 200), random.Int(10, 200));
            all.Add(rect);
            // The upper bound is exclusive, so 4 and 5 also come up and leave a plain box without
            // layout or text.
            switch (random.Int(0, 6))
            {
                case 0: rect.Object.Add<RowLayout>(l => (l.ChildWidth, l.ChildHeight, l.Align) = ((ChildSize)random.Int(0, 3), (ChildSize)random.Int(0, 3), (Align)random.Int(0, 9))); break;
                case 1: rect.Object.Add<ColumnLayout>(l => (l.ChildWidth, l.ChildHeight, l.Align) = ((ChildSize)random.Int(0, 3), (ChildSize)random.Int(0, 3), (Align)random.Int(0, 9))); break;
                case 2: rect.Object.Add<GridLayout>(l => (l.CellSize, l.Columns) = (new Vector2(40, 30), random.Int(0, 3))); break;
                case 3: rect.Object.Add<Label>(l => (l.Text, l.Wraps, l.Size) = ("some words that wrap", random.Int(0, 2) == 0, 20)); break;
            }
        }
        return all;
    }

    private static void Change(List<RectArea> all, RandomSource random)
    {
        var rect = all[random.Int(0, all.Count)];
        float x = random.Int(1, 300), y = random.Int(1, 300);
        // A layout group decides place and size of its children, so the cases that would set these
        // by hand are left out for them. The guards look only at parents and components: measuring
        // here would read the second tree too early and spoil the comparison.
        var isPlaced = rect.Object.Parent?.Rect?.Object.Get<LayoutGroup>() != null;
        switch (random.Int(0, 12))
        {
            case 0 when !isPlaced: rect.SizeDelta = new Vector2(x, y); break;
            case 1 when !isPlaced: rect.AnchoredPosition = new Vector2(x, y); break;
            case 2 when !isPlaced: rect.AnchorMin = new Vector2(0, 0.25f); break;
            case 3 when !isPlaced: rect.AnchorMax = new Vector2(1, 0.75f); break;
            // Each axis gets 0, 0.5 or 1, so the pivot lies on an edge or in the middle.
            case 4: rect.Pivot = new Vector2(random.Int(0, 3) / 2f, random.Int(0, 3) / 2f); break;
            case 5 when !isPlaced: rect.FitsWidth = !rect.FitsWidth; break;
            case 6 when !isPlaced: rect.FitsHeight = !rect.FitsHeight; break;
            case 7: rect.Object.SetActive(!rect.Object.IsActive); break;
            case 8: rect.Object.MoveToBack(); break;
            case 9: rect.Object.LocalScale = new Vector2(x / 100, y / 100); break;
            // Each of the two words gets 0 to 14 letters, as x and y go from 1 to 299. This
            // changes both the width of the text and where it wraps.
            case 10 when rect.Object.Get<Label>() is { } label: label.Text = new string('a', (int)x / 20) + " " + new string('b', (int)y / 20); break;
            case 11 when rect.Object.Get<LayoutGroup>() is { } group: group.Padding = new Margins(x / 10, y / 10); break;
        }
    }
}
