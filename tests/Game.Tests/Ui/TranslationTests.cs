using System.Reflection;

namespace Varrow.Game.Tests;

public class TranslationTests
{
    private static readonly Dictionary<string, Template> Panels =
        (from type in typeof(MainPanel).Assembly.GetTypes()
         from field in type.GetFields(BindingFlags.Static | BindingFlags.Public)
         where field.FieldType.IsGenericType && field.FieldType.GetGenericTypeDefinition() == typeof(PanelTemplate<>)
         select (Name: $"{type.Name}.{field.Name}", Template: (Template)field.GetValue(null)!)).ToDictionary(found => found.Name, found => found.Template);

    public static TheoryData<string> Names => [.. Panels.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void An_open_screen_reads_as_if_it_had_always_been_in_the_new_language(string name) =>
        Assert.Equal(ReadInSpanish(Panels[name], before: true), ReadInSpanish(Panels[name], before: false));

    [Theory]
    [MemberData(nameof(Names))]
    public void A_screen_that_was_closed_meanwhile_comes_up_with_letters_that_fit_the_new_words(string name)
    {
        using var game = new GameRun();
        var panel = Open(game, Panels[name], before: true);
        panel.Hide(null);
        game.Play(1);
        Localization.currentLanguage = "english";
        panel.Show(null);
        game.Play(1);
        var seen = Sizes();
        foreach (var view in panel.Object.FindComponentsInChildren<DataView>()) view.Refresh();
        Assert.Equal(Sizes(), seen);

        List<float> Sizes() => panel.Object.FindComponentsInChildren<Label>().ConvertAll(static label => label.Size);
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void A_long_title_ends_before_the_cross_of_its_window(string name)
    {
        const float tail = 62;
        using var game = new GameRun();
        if (Open(game, Panels[name], before: true) is not MyVarrowBasePanel { window: { Close: { } cross } window }) return;
        var ribbon = window.Title.Object.Parent!.Rect!;
        var room = cross.Rect.AnchoredPosition.X - cross.Rect.Width / 2 - ribbon.AnchoredPosition.X - ribbon.Width / 2;
        Assert.True(room > tail, window.Title.Text);
    }

    private static List<string> ReadInSpanish(Template template, bool before)
    {
        using var game = new GameRun();
        var panel = Open(game, template, before);
        return [.. panel.Object.FindComponentsInChildren<Label>().Where(label => label.Object.IsActiveInScene).Select(label => label.Text)];
    }

    /// <param name="before">The player has changed to Spanish before the screen opens, else while it is open.</param>
    private static PanelController Open(GameRun game, Template template, bool before)
    {
        var canvas = game.World.MakeCanvas();
        MainPanel.Template.Create(canvas);
        if (before) Localization.currentLanguage = "spanish";
        var panel = template.Create(canvas).Get<PanelController>()!;
        panel.Init();
        panel.Show(null);
        game.Play(1);
        if (!before) Localization.currentLanguage = "spanish";
        return panel;
    }
}
