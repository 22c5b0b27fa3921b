namespace Varrow.Engine;

/// <summary>Something to be seen, with its place in the drawing order.</summary>
public interface IRenderer : IPainter
{
    int Order { get; set; }
}
