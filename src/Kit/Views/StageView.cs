using System.Numerics;

namespace Varrow.Ui;

/// <summary>A picture with somebody in it, who hops in when another is chosen.</summary>
public sealed class StageView : Component
{
    private const float HopHeight = 60, HopSeconds = 0.2f;

    public PictureView Picture { get; set; } = null!;
    public Label Name { get; set; } = null!;
    public SkeletonGraphic Model { get; set; } = null!;

    /// <summary>Where the feet stand.</summary>
    public RectArea Ground { get; set; } = null!;

    /// <summary>Off while there is nobody to show.</summary>
    public bool IsTaken
    {
        set
        {
            Ground.Object.SetActive(value);
            Name.ShowPlate(value);
        }
    }

    public void ShowName(string name, int rarity)
    {
        Name.Text = name;
        Kit.PaintName(Name, rarity);
        Picture.Rarity = rarity;
    }

    /// <param name="skin">Null for the plain one.</param>
    /// <param name="feet">From the picture's middle.</param>
    public void ShowFigure(SkeletonData? figure, string? skin, float scale, Vector2 feet)
    {
        var isAnother = Model.Data != figure;
        Model.Data = figure;
        if (figure == null) return;
        if (skin != null) Model.SetSkin(skin);
        if (!isAnother) return;
        Model.Tracks.Set(0, "idle1", true);
        Ground.AnchoredPosition = feet;
        var place = Model.Object;
        place.LocalScale = new Vector2(scale);
        World.Tweens.CancelAll(place);
        World.Tweens.Value(0, 1, HopSeconds, t => place.Rect!.AnchoredPosition = new Vector2(0, HopHeight * MathF.Sin(t * MathF.PI)), place).With(Easing.Linear).Unscaled();
    }
}
