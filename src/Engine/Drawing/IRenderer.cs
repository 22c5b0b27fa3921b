namespace Varrow.Engine;

/// <summary>Something to be seen, with its place in the drawing order.</summary>
public interface IRenderer : IPainter
{
    byte View { get; set; }
    byte Layer { get; set; }
    int Order { get; set; }
    Color Tint { get; set; }
}
