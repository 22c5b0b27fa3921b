/*
 * Gathers the component's sorting numbers, its object's depth and its colours into a fresh style
 * at each read, for subclasses to use when they paint.
 */
namespace Varrow.Engine;

/// <summary>Shows something where its object stands.</summary>
public abstract class RendererBase : ColoredComponent, IRenderer
{
    public byte View { get; set; }
    public byte Layer { get; set; }
    public int Order { get; set; }

    private protected DrawStyle Style
    {
        get
        {
            var style = new DrawStyle(new DrawOrder(View, Layer, Order, Object.Depth));
            AddColors(ref style);
            return style;
        }
    }

    public abstract void Paint(DrawList list);
}
