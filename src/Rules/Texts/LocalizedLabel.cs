namespace Varrow.Rules;

/// <summary>Shows the text of a key on the label beside it, anew each time it is switched on.</summary>
public sealed class LocalizedLabel : Component
{
    public enum Style { None, UpperCase, LowerCase }

    private Localization.ID mId = Localization.ID.NONE;

    public string idString
    {
        get;
        set => (field, mId) = (value, Localization.ID.NONE);
    } = "";

    public Style style { get; set; }

    /// <summary>The label on the same object unless another is given.</summary>
    public Label? text { get; set; }

    /// <summary>Capitals, as on buttons, unless told otherwise. A label can be given another text later.</summary>
    public static void Put(Label label, Localization.ID id, Style style = Style.UpperCase)
    {
        if (label.Get<LocalizedLabel>() is not { } caption)
        {
            label.Object.Add<LocalizedLabel>(l => (l.idString, l.style) = (id.ToString(), style));
            return;
        }
        (caption.idString, caption.style) = (id.ToString(), style);
        caption.SetText();
    }

    protected override void OnEnable() => SetText();

    public void SetText()
    {
        text ??= Get<Label>();
        var s = mId == Localization.ID.NONE ? Localization.Get(idString, ref mId) : Localization.Get(mId);
        if (text == null || s.Length == 0) return;
        text.Text = style switch
        {
            Style.UpperCase => s.ToUpperInvariant(),
            Style.LowerCase => s.ToLowerInvariant(),
            _ => s,
        };
    }
}
