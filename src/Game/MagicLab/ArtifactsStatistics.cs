namespace Varrow.Game;

/// <summary>What all artifacts give together, group by group.</summary>
public sealed class ArtifactsStatistics : DataView
{
    private Rows<AttributeGroupDisplay> mGroups = null!;

    protected override void Build()
    {
        var page = Object.Rect!.Size;
        mGroups = Kit.Rows(Object, new Spot(-10, 0, page.X - 60, page.Y - 24), AttributeGroupDisplay.Template, 16, new Margins(0, 20));
    }

    protected override void ShowData()
    {
        var artifacts = GameData.getInstance().artifactGroup;
        var groups = artifacts.GetNorBonusesDescription().ToList();
        if (artifacts.GetMythBonusesDescription() is { Count: > 0 } mythical) groups.Add(new(IDs.AG_MYTHICAL, mythical));
        mGroups.Show(groups, (view, group, _) => view.Init(group.Value, group.Key));
    }
}
