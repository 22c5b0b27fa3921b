/*
 * Passes on the button's label and picture; without img, material writes are dropped and Rect
 * serves.
 */
namespace Varrow.Ui;

public partial class ExtButton
{
    public virtual Label? labelTMP => label;

    public Material? bgMaterial
    {
        get => img?.Material;
        set
        {
            if (img != null) img.Material = value;
        }
    }

    public RectArea rectTransform => img?.Rect ?? Rect;
}
