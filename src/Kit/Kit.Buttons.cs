namespace Varrow.Ui;

public static partial class Kit
{
    private static readonly Art Plate = new("button_gold", 150, 5);

    /// <summary>Heights: 118 for the one thing to do, 104 for others, 88 in rows and cards, 62 on tiles.</summary>
    public static ExtButton Button(SceneObject parent, Spot spot, string text = "", ButtonColor color = ButtonColor.Gold, float size = 0)
    {
        var button = BareButton<ExtButton>(parent, spot, color, out var face);
        Text(face, Spot.Fill(spot.Height * 0.12f), text, size > 0 ? size : TextSizeOf(spot.Height));
        return button;
    }

    /// <summary>Icon and price on a darker field at the right; without a label they stand in the middle.</summary>
    public static BuyButtonTMP PriceButton(SceneObject parent, Spot spot, string text, string icon, string price, ButtonColor color = ButtonColor.Green)
    {
        var button = BareButton<BuyButtonTMP>(parent, spot, color, out var face);
        var height = spot.Height;
        var (margin, gap, side) = (height * 0.2f, height * 0.12f, height * 0.5f);
        var hasText = text.Length > 0;

        // Both texts get the same size: the largest at which a long price still fits.
        var room = spot.Width - 2 * margin - side - gap * (hasText ? 3 : 1);
        var longest = Math.Max(WidthOf(price), WidthOf("88.8K"));
        var size = SizeFor(text);

        var row = Area(face, Spot.Fill(), "Row");
        row.Stretch(margin, 0, margin, 0);
        row.Object.Add<RowLayout>(r => (r.Spacing, r.ChildWidth, r.Align) = (gap, ChildSize.Preferred, Align.Center));
        if (hasText) Text(row.Object, At(0, 0, 0, height * 0.8f), text, size).Shrinks = false;
        var field = Area(row.Object, At(0, 0, 0, height * 0.54f), "Price").Object;
        if (hasText) Draw(field.Add<Image>(i => i.CatchesTouches = false), new Art("button_field"));
        field.Add<RowLayout>(r =>
        {
            r.Padding = new Margins(hasText ? gap : 0, 0);
            r.Spacing = hasText ? gap / 2 : gap;
            r.ChildWidth = ChildSize.Preferred;
            r.Align = Align.Center;
        });
        button.imgCurrencyIcon = Icon(field, At(0, 0, 0, side), icon);
        button.imgCurrencyIcon.Object.Add<LayoutElement>(e => e.Width = side);
        button.txtPrice = Text(field, At(0, 0, 0, height * 0.6f), price, size);
        button.txtPrice.Shrinks = false;
        if (hasText) button.SizeFor = SizeFor;
        return button;

        float SizeFor(string label)
        {
            // All usual prices have the same size: only one that is longer than the first makes the letters smaller.
            var widest = Math.Max(longest, WidthOf(button.txtPrice?.Text ?? ""));
            return Math.Clamp(MathF.Floor(room / (WidthOf(label) + widest) / Label.ShrinkStep) * Label.ShrinkStep, Label.SmallestSize, TextSizeOf(height));
        }
    }

    /// <summary>160 high: a label, and below it icon and amount.</summary>
    /// <param name="sign">A picture before the label, such as the video sign.</param>
    /// <param name="price">Behind the label, where the amount below is not what it costs.</param>
    public static BuyButtonTMP TwoLineButton(SceneObject parent, Spot spot, string text, string icon, string amount,
        ButtonColor color = ButtonColor.Gold, string sign = "", (string Icon, string Amount)? price = null)
    {
        var button = BareButton<BuyButtonTMP>(parent, spot, color, out var face);
        var line = new Row(At(0, 32, spot.Width - 54, 50), 5);
        if (sign.Length > 0) Icon(face, line.Next(56), sign);
        var priceSpot = price == null ? default : line.Last(128);
        Text(face, line.Rest, text, 40);
        if (price is var (coin, cost)) PriceField(face, priceSpot, coin, cost);
        var row = Area(face, At(0, -26, spot.Width - 40, 60), "Row").Object;
        row.Add<RowLayout>(r => (r.Spacing, r.ChildWidth, r.Align) = (8, ChildSize.Preferred, Align.Center));
        button.imgCurrencyIcon = Icon(row, At(0, 0, 0, 56), icon);
        button.imgCurrencyIcon.Object.Add<LayoutElement>(e => e.Width = 56);
        button.txtPrice = Text(row, At(0, 0, 0, 60), amount, 48);
        button.Costs = price != null;
        return button;
    }

    /// <summary>A price on a darker field, for a button that also shows something else.</summary>
    public static Label PriceField(SceneObject face, Spot spot, string icon, string price)
    {
        var field = Draw(face, spot, new Art("button_field"), "Price");
        field.CatchesTouches = false;
        var side = spot.Height * 0.84f;
        Icon(field.Object, At(-spot.Width / 2 + side * 0.62f, 0, side, side), icon);
        return Text(field.Object, At(side / 2, 0, spot.Width - side - 16, spot.Height), price, 34);
    }

    /// <summary>An icon above its label, 128 x 112; without a label the icon alone, 84 x 78.</summary>
    public static ExtButton SquareButton(SceneObject parent, Spot spot, string icon, string text = "", ButtonColor color = ButtonColor.Violet)
    {
        var button = BareButton<ExtButton>(parent, spot, color, out var face);
        var hasText = text.Length > 0;
        var side = spot.Height * (hasText ? 0.62f : 0.78f);
        Icon(face, At(0, hasText ? spot.Height * 0.07f : 0, side, side), icon);
        if (hasText) Text(face, At(0, -spot.Height * 0.34f, spot.Width - 18, 30), text, 22);
        return button;
    }

    /// <summary>Blue with a white "i"; it tells more about what it lies on.</summary>
    public static ExtButton InfoButton(SceneObject parent, float x, float y, float side = 56)
    {
        var button = BareButton<ExtButton>(parent, At(x, y, side, side), ButtonColor.Blue, out var face);
        Text(face, Spot.Fill(), "i", side * 0.75f);
        return button;
    }

    public static ExtButton CloseButton(SceneObject parent, float x, float y) => PictureButton(parent, At(x, y, 96, 92), "button_close", 4);

    /// <summary>Any picture as a button.</summary>
    public static ExtButton PictureButton(SceneObject parent, Spot spot, string sprite, float rim = 0)
    {
        var image = Draw(parent, spot, new Art(sprite, 0, rim), "Button");
        return image.Object.Add<ExtButton>();
    }

    /// <summary>A button with an empty face.</summary>
    public static T BareButton<T>(SceneObject parent, Spot spot, ButtonColor color, out SceneObject face) where T : ExtButton, new()
    {
        var plate = Draw(parent, spot, Plate, "Button");
        var area = Area(plate.Object, Spot.Fill(), "Face");
        face = area.Object;
        var button = plate.Object.Add<T>();
        plate.Object.Add<ButtonSkin>(s => (s.Face, s.Color) = (area, color));
        return button;
    }

    private static float TextSizeOf(float height) => height switch { >= 115 => 54, >= 96 => 44, >= 75 => 38, _ => 27 };

    /// <summary>In parts of the letters' size.</summary>
    private static float WidthOf(string text) => World.Current.Services.Content.Font.Width(text, 1);
}
