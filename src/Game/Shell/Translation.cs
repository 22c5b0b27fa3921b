namespace Varrow.Game;

/// <summary>Shows all that is open in another language; what is closed speaks it when it comes up again.</summary>
internal static class Translation
{
    public static void Apply(World world)
    {
        var labels = new List<LocalizedLabel>();
        var views = new List<DataView>();
        foreach (var root in world.Scenes.Loaded.Append(world.Scenes.Lasting).SelectMany(static scene => scene.Roots))
        {
            root.GetAllBelow(labels);
            root.GetAllBelow(views);
        }
        foreach (var label in labels) label.SetText();
        foreach (var view in views) view.Refresh();
    }
}
