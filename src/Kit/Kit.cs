namespace Varrow.Ui;

/// <summary>
/// The widgets that all screens share. Each function builds one below a parent and returns what its screen works with.
/// </summary>
public static partial class Kit
{
    /// <summary>The rim of white letters, and of small ones, which need more of it.</summary>
    internal const float TextRim = 0.105f, SmallTextRim = 0.125f;

    /// <summary>A picture whose borders have their drawn width at a height; 0 keeps them at any height.</summary>
    private readonly record struct Art(string Name, float Height = 0, float Rim = 0, float Below = 0)
    {
        public Margins Overhang => new(Rim, Rim, Rim, Rim + Below);
    }

    /// <param name="name">Empty where none is wanted.</param>
    public static Sprite? FindSprite(string name)
    {
        var sprite = World.Current.Services.Content.FindSprite(name);
        if (sprite == null && name.Length > 0) Debug.LogError($"There is no picture {name}.");
        return sprite;
    }

    /// <summary>An empty rectangle.</summary>
    public static RectArea Area(SceneObject parent, Spot spot, string name = "Area")
    {
        var rect = World.Current.Create(name, parent).MakeRect();
        spot.ApplyTo(rect);
        return rect;
    }

    /// <summary>A part of a screen that has a file of its own. Without a place it is as large as its parent.</summary>
    /// <param name="set">What the part must know before it is built.</param>
    public static T Part<T>(SceneObject parent, Spot? spot = null, Action<T>? set = null) where T : DataView, new() =>
        Area(parent, spot ?? Spot.Fill(), typeof(T).Name).Object.Add<T>(part =>
        {
            set?.Invoke(part);
            part.Make();
        });

    /// <summary>What goes below it stands side by side, each as wide as it needs.</summary>
    public static SceneObject Line(SceneObject parent, Spot spot, float gap, Align align = Align.Left)
    {
        var line = Area(parent, spot, "Line").Object;
        line.Add<RowLayout>(l => (l.Spacing, l.Align, l.ChildWidth) = (gap, align, ChildSize.Preferred));
        return line;
    }

    /// <summary>A picture in its own proportions, as large as fits. Nothing is shown while there is no such picture.</summary>
    public static Image Icon(SceneObject parent, Spot spot, string? sprite)
    {
        var icon = Area(parent, spot, "Icon").Object.Add<Image>();
        (icon.KeepsAspect, icon.CatchesTouches) = (true, false);
        icon.SetIcon(string.IsNullOrEmpty(sprite) ? null : FindSprite(sprite));
        return icon;
    }

    /// <summary>An image without a sprite would be a plain rectangle: it is switched off.</summary>
    public static void SetIcon(this Image icon, Sprite? sprite) => (icon.Sprite, icon.Enabled) = (sprite, sprite != null);

    /// <summary>White letters with an ink rim, for coloured ground.</summary>
    public static Label Text(SceneObject parent, Spot spot, string text, float size, Align align = Align.Center)
    {
        var label = Letters(parent, spot, text, size, align);
        label.Outline = size < 30 ? SmallTextRim : TextRim;
        return label;
    }

    /// <summary>Plum letters without a rim, for parchment.</summary>
    public static Label Words(SceneObject parent, Spot spot, string text, float size, Align align = Align.Left)
    {
        var label = Letters(parent, spot, text, size, align);
        label.Tint = KitColors.Text;
        return label;
    }

    /// <summary>The same in lines that wrap.</summary>
    public static Label Paragraph(SceneObject parent, Spot spot, string text, float size, Align align = Align.TopLeft)
    {
        var label = Words(parent, spot, text, size, align);
        label.Wraps = true;
        return label;
    }

    /// <summary>A soft-cornered shape in one colour.</summary>
    public static Image Round(SceneObject parent, Spot spot, Color tint, float radius)
    {
        var image = Area(parent, spot, "Round").Object.Add<Image>();
        var drawn = radius <= 12 ? 12 : radius <= 24 ? 24 : 40;
        (image.Sprite, image.BorderScale, image.Tint) = (FindSprite($"round_{drawn}"), radius / drawn, tint);
        image.CatchesTouches = false;
        return image;
    }

    private static Label Letters(SceneObject parent, Spot spot, string text, float size, Align align)
    {
        var label = Area(parent, spot, "Text").Object.Add<Label>();
        label.Text = text;
        label.Size = size;
        label.Align = align;
        label.Shrinks = true;
        label.OutlineColor = KitColors.Ink;
        return label;
    }

    private static Image Draw(SceneObject parent, Spot spot, Art art, string name)
    {
        var image = Area(parent, spot, name).Object.Add<Image>();
        Draw(image, art);
        return image;
    }

    private static void Draw(Image image, Art art)
    {
        image.Sprite = FindSprite(art.Name);
        image.BorderScale = art.Height > 0 ? image.Rect.Size.Y / art.Height : 1;
        image.Overhang = art.Overhang;
    }

    private static Spot At(float x, float y, float width, float height) => new(x, y, width, height);
}
