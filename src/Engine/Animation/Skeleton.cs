namespace Varrow.Engine;

/// <summary>A figure in the world: 200 units of its drawing are one unit.</summary>
public sealed class Skeleton : SkeletonBase, IRenderer
{
    public byte View { get; set; }
    public byte Layer { get; set; }
    public int Order { get; set; }

    protected override float Scale => 1 / 200f;

    public void Paint(DrawList list) => Draw(list, new DrawStyle(new DrawOrder(View, Layer, Order, Object.Depth)));
}
