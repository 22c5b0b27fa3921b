namespace Varrow.Ui;

/// <summary>A picture with a text.</summary>
public sealed class ImageAndText : Component
{
    public Image image = null!;
    public Label text = null!;
}
