namespace Varrow.Engine;

/// <summary>Shows something where its object stands.</summary>
public abstract class RendererBase : Component, IRenderer
{
    public byte View { get; set; }
    public byte Layer { get; set; }
    public int Order { get; set; }
    public Color Tint { get; set; } = Color.White;

    protected DrawOrder DrawOrder => new(View, Layer, Order, Object.Depth);

    public abstract void Paint(DrawList list);
}
