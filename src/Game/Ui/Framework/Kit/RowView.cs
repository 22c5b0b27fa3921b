using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A row of a list.</summary>
public sealed class RowView : Component
{
    private bool isReady;
    private int index;

    public Image Plate { get; set; } = null!;

    /// <summary>Its place in the list, which decides about its tone.</summary>
    public int Index
    {
        get => index;
        set
        {
            index = value;
            Show();
        }
    }

    /// <summary>There is something to claim: yellow.</summary>
    public bool IsReady
    {
        get => isReady;
        set
        {
            isReady = value;
            Show();
        }
    }

    private void Show() => Plate.Sprite = Kit.FindSprite(isReady ? "row_ready" : index % 2 == 0 ? "row_light" : "row_dark");
}
