using System.Reflection;

namespace Varrow.Game.Tests;

public class TemplateTests
{
    private static readonly Dictionary<string, Template> All = Find();

    public static TheoryData<string> Names => [.. All.Keys];

    /// <summary>Every template that is kept in a static field, by its class and field.</summary>
    private static Dictionary<string, Template> Find() =>
        (from type in typeof(Template<>).Assembly.GetTypes().Concat(typeof(MainPanel).Assembly.GetTypes())
         where !type.ContainsGenericParameters
         from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
         where field.FieldType.IsAssignableTo(typeof(Template))
         select (Name: $"{type.Name}.{field.Name}", Template: (Template)field.GetValue(null)!)).ToDictionary(found => found.Name, found => found.Template);

    /// <summary>Whatever a callback throws on the way comes out at the end.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void Every_template_can_be_built_shown_hidden_and_destroyed(string name)
    {
        using var game = new GameRun();
        var canvas = game.World.MakeCanvas();
        var made = All[name].Create(canvas);
        var panel = made.Get<PanelController>();
        panel?.Init();
        for (var round = 0; round < 2; round++)
        {
            if (All[name].StartsInactive && panel != null) panel.Show(null);
            else made.SetActive(true);
            game.Play(1);
            Assert.True(made.IsActiveInScene);
            if (panel != null) panel.Hide(null);
            else made.SetActive(false);
            game.Play(1);
            Assert.False(made.IsActive);
        }
        made.Destroy();
        game.Play(1);
        Assert.True(made.IsDestroyed);
    }
}
