/*
 * Measures how many bytes a frame allocates for a clipped list of 100 rows with buttons, labels
 * and icons, first at rest and then while its content is moved in each frame.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class IdleCostTests
{
    [Fact]
    public void Widgets_at_rest_or_scrolled_allocate_nothing()
    {
        using var stage = new UiStage();
        var view = stage.Add<ScrollView>("view", width: 1000, height: 1000);
        view.Object.Add<ClipArea>();
        view.Content = stage.Box("content", view.Object, width: 1000);
        view.Content.FitsHeight = true;
        view.Content.Object.Add<ColumnLayout>();
        for (var i = 0; i < 100; i++)
        {
            var row = stage.Add<Button>("row", view.Content.Object, width: 900, height: 60);
            stage.Box("text", row.Object, width: 400).Object.Add<Label>(l => (l.Text, l.Outline, l.Shrinks) = ("A row of the list", 0.1f, true));
            stage.Box("icon", row.Object, x: 300).Object.Add<Image>();
        }
        stage.Point(0, 0);
        stage.Host.Run(1);
        Assert.Equal(0, Measure(_ => { }));
        Assert.Equal(0, Measure(i => view.Content.AnchoredPosition = new Vector2(0, i % 100)));

        long Measure(Action<int> act)
        {
            // These frames are not counted. They let buffers grow and code be compiled, which
            // would otherwise show up as a cost of the first frames.
            for (var i = 0; i < 60; i++) Frame(i);
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 200; i++) Frame(i);
            // The result is a whole number of bytes per frame, averaged over 200 frames and
            // counted for this thread only.
            return (GC.GetAllocatedBytesForCurrentThread() - before) / 200;

            void Frame(int i)
            {
                act(i);
                stage.World.Frame(1f / 60);
            }
        }
    }
}
