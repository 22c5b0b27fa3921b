namespace Varrow.Game;

/// <summary>
/// Shows all that is open in another language. What is closed gets its new words, too: as it comes up, price buttons size their
/// letters by them.
/// </summary>
internal static class Translation
{
    public static void Apply(World world)
    {
        var labels = new List<LocalizedLabel>();
        var views = new List<DataView>();
        foreach (var root in world.Scenes.Loaded.Append(world.Scenes.Lasting).SelectMany(static scene => scene.Roots))
        {
            root.GetAllBelow(labels, includeInactive: true);
            root.GetAllBelow(views);
        }
        foreach (var label in labels) label.SetText();
        foreach (var view in views) view.Refresh();
    }
}
