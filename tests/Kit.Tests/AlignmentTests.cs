using System.Numerics;

namespace Varrow.Ui.Tests;

public sealed class AlignmentTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private SceneObject Line(int count)
    {
        var line = host.World.Create("line");
        for (var i = 0; i < count; i++) host.World.Create($"{i}", line).MakeRect();
        return line;
    }

    private static float[] Xs(SceneObject line) => [.. line.Children.Where(child => child.IsActive).Select(child => child.LocalPosition.X)];

    [Theory]
    [InlineData(HorizontalType.LEFT, 0, new float[] { 0, 100, 200 })]
    [InlineData(HorizontalType.RIGHT, 0, new float[] { -200, -100, 0 })]
    [InlineData(HorizontalType.CENTER, 0, new float[] { -100, 0, 100 })]
    [InlineData(HorizontalType.CENTER, 240, new float[] { -80, 0, 80 })]
    public void A_row_stands_as_told_at_once_and_by_moving(HorizontalType type, float longest, float[] places)
    {
        var line = Line(4);
        line.Children[1].SetActive(false);
        var row = line.Add<HorizontalAlignmentUI>(a => (a.horizontalType, a.cellDistance, a.maxContainerWidth) = (type, 100, longest));
        var finished = 0;
        row.AlignByTweener(() => finished++);
        host.Run(0.2f);
        Assert.Equal(0, finished);
        host.Run(0.1f);
        Assert.Equal(1, finished);
        Assert.Equal(places, Xs(line));
        foreach (var child in line.Children) child.LocalPosition = Vector3.Zero;
        row.Align();
        Assert.Equal(places, Xs(line));
    }

    [Fact]
    public void A_table_divides_its_children_and_can_be_told_anew()
    {
        var line = Line(7);
        var table = line.Add<TableAlignment>(t => (t.maxColumn, t.columnDistance, t.rowDistance) = (3, 100, -50));
        table.Initialize();
        table.Initialize();
        table.Align();
        Assert.Equal([("Group_0", 3), ("Group_1", 3), ("Group_2", 1)], line.Children.Where(c => c.IsActive).Select(c => (c.Name, c.Children.Count)));
        var last = line.FindBelow("5")!;
        Assert.Equal(new Vector3(200, -50, 0), last.Position);
        table.ClearAll();
        Assert.Equal(7, line.Children.Count(child => child.IsActive));
    }
}
