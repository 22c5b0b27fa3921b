namespace Varrow.Ui;

/// <summary>A board of the kit.</summary>
public sealed class BoardView : Component
{
    public RectArea Pointer { get; set; } = null!;

    /// <summary>Where the pointer stands, from the board's middle: below what the board tells about.</summary>
    public float PointerX { set => Pointer.SetX(value); }
}
