/*
 * Lists the game's languages in a popup and marks the current one. Build makes a row for each key
 * of Localization.languageDict and stores it in toggles; ShowData walks that list and sets the
 * marks. A click just assigns Localization.currentLanguage, so the marks move when ShowData runs
 * next.
 */
namespace Varrow.Game;

/// <summary>The languages that the game speaks, each called by its own name.</summary>
public sealed class LanguagePanel : MyVarrowBasePanel
{
    private const float RowHeight = 112, Gap = 8;

    public static readonly PanelTemplate<LanguagePanel> Template = new("LanguagePanel");

    private static readonly string[] Languages = [.. Localization.languageDict.Keys.Order(StringComparer.Ordinal)];

    private readonly List<(string Language, RowView Row, Image Choice)> toggles = [];

    /// <summary>
    /// Invariant capitals keep the key the same under any system culture; Turkish rules would turn
    /// an i into a dotted capital and miss it.
    /// </summary>
    public static string NameOf(string language) => Localization.Get("LANGUAGE_NAME_" + language.ToUpperInvariant());
    public static Sprite? FlagOf(string language) => Kit.FindSprite("flag_" + language);

    protected override void Build()
    {
        // The window grows with the list: three languages give 126 + 3 * (112 + 8) = 486.
        window = Kit.Popup(Object, new Spot(0, 17, 720, 126 + Languages.Length * (RowHeight + Gap))).Says(Localization.ID.P_TITLE_LANGUAGES);
        var places = new Column(window.Content.Inset(0, 10), Gap);
        foreach (var language in Languages)
        {
            // The row joins toggles at the end of the pass, so toggles.Count is its index here: 0,
            // 1, 2.
            var row = Kit.ListRow(window.Object, places.Next(RowHeight), toggles.Count);
            var parts = new Row(places.Rest.Inside.Inset(30, 0) with { Height = RowHeight }, 26);
            var choice = Kit.Icon(row.Object, parts.Next(60), null);
            Kit.Icon(row.Object, parts.Last(96), null).SetIcon(FlagOf(language));
            Kit.Words(row.Object, parts.Rest, NameOf(language), 38);
            row.Button.Clicked += () => Localization.currentLanguage = language;
            toggles.Add((language, row, choice));
        }
    }

    protected override void ShowData()
    {
        foreach (var (language, row, choice) in toggles)
        {
            row.IsReady = language == Localization.currentLanguage;
            choice.SetIcon(Kit.FindSprite(row.IsReady ? "choice_on" : "choice_off"));
        }
    }
}
