/*
 * Keeps the look of one tile in step with its rarity, its ownership and whether it is used up.
 * Each of those setters stores its value and calls Show(), which repaints everything from the
 * stored fields, so they may be set in any order. The ring stands apart: IsChosen switches it
 * directly.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A tile of the kit and its states.</summary>
public sealed class TileView : Component
{
    private int rarity;
    private bool isOwned = true, isUsedUp;

    public ExtButton Button { get; set; } = null!;
    public RectArea Face { get; set; } = null!;
    public Image Frame { get; set; } = null!;
    public Image Icon { get; set; } = null!;
    public Image Lock { get; set; } = null!;
    public Label Amount { get; set; } = null!;
    public SceneObject Ring { get; set; } = null!;

    /// <summary>From common, 0, to mythical, 5; 6 has no rarity.</summary>
    public int Rarity
    {
        get => rarity;
        set
        {
            rarity = value;
            Show();
        }
    }

    /// <summary>Wears the yellow ring.</summary>
    public bool IsChosen { get => Ring.IsActive; set => Ring.SetActive(value); }

    /// <summary>Plum inside, with a lock.</summary>
    public bool IsOwned
    {
        get => isOwned;
        set
        {
            isOwned = value;
            Show();
        }
    }

    /// <summary>Grey, its object half clear.</summary>
    public bool IsUsedUp
    {
        get => isUsedUp;
        set
        {
            isUsedUp = value;
            Show();
        }
    }

    protected override void OnCreate()
    {
        IsChosen = false;
        Show();
    }

    private void Show()
    {
        // The setters may run before Frame is assigned; the values then wait in the fields for a
        // later Show(), such as that of OnCreate().
        if (Frame == null) return;
        // Rarity 3 gives iconItemBase03 and 9 is clamped to 06, while a tile that is not owned
        // takes 00 whatever its rarity.
        Frame.Sprite = Kit.FindSprite($"iconItemBase0{(isOwned ? Math.Clamp(rarity, 0, 6) : 0)}");
        Button.LooksEnabled = !isUsedUp;
        Icon.Alpha = isUsedUp ? 0.5f : 1;
        Icon.Object.SetActive(isOwned);
        Lock.Object.SetActive(!isOwned);
        Amount.Object.SetActive(isOwned);
    }
}
