namespace Varrow.Engine;

/// <summary>What decides the drawing order: view, layer, order, depth (greater is further away), age.</summary>
public readonly record struct DrawOrder(byte View, byte Layer, int Order, float Depth = 0)
{
    /// <summary>The view of things that stand in the world.</summary>
    public const byte WorldView = 0;

    /// <summary>The view of the interface, over the world.</summary>
    public const byte InterfaceView = 1;

    public const int Views = 4;
}
