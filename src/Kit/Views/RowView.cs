namespace Varrow.Ui;

/// <summary>A row of a list. One that can be clicked gets a white rim under the pointer.</summary>
public sealed class RowView : Component
{
    private ExtButton? button;
    private SceneObject? rim;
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

    /// <summary>Makes the whole row a button.</summary>
    public ExtButton Button => button ??= MakeButton();

    private ExtButton MakeButton()
    {
        var made = Object.Add<ExtButton>(b => b.hoveredScale = 1);
        made.StateChanged += () =>
        {
            rim ??= MakeRim();
            rim.SetActive(made.Shines);
        };
        return made;
    }

    private SceneObject MakeRim()
    {
        var image = Kit.Area(Object, Spot.Fill(-3), "Rim").Object.Add<Image>();
        (image.Sprite, image.BorderScale, image.CatchesTouches) = (Kit.FindSprite("round_rim"), 0.8f, false);
        return image.Object;
    }

    private void Show() => Plate.Sprite = Kit.FindSprite(isReady ? "row_ready" : index % 2 == 0 ? "row_light" : "row_dark");
}
