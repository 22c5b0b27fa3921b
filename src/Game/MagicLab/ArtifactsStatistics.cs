/*
 * Lists the bonuses of all artifacts as one AttributeGroupDisplay row per group, or a faded icon
 * and a sentence when there is no group at all. ShowData reads the artifact group anew on each
 * refresh and keeps no copy here.
 */
namespace Varrow.Game;

/// <summary>What all artifacts give together, group by group.</summary>
public sealed class ArtifactsStatistics : DataView
{
    private Rows<AttributeGroupDisplay> mGroups = null!;
    private SceneObject empty = null!;

    protected override void Build()
    {
        var page = Object.Rect!.Size;
        mGroups = Kit.Rows(Object, new Spot(-10, 0, page.X - 60, page.Y - 24), AttributeGroupDisplay.Template, 16, new Margins(0, 20));
        empty = Kit.Area(Object, Spot.Fill(), "Empty").Object;
        Kit.Icon(empty, new Spot(0, 110, 260, 260), "artifact_group_0").Alpha = 0.5f;
        Kit.Paragraph(empty, new Spot(0, -110, 860, 120), "", 38, Align.Center).Says(Localization.ID.NO_ARTIFACTS);
    }

    protected override void ShowData()
    {
        var artifacts = GameData.getInstance().artifactGroup;
        var groups = artifacts.GetNorBonusesDescription().ToList();
        // The mythical bonuses come from a call of their own and go last. A null or empty list
        // adds no row, so it can't hide the empty notice.
        if (artifacts.GetMythBonusesDescription() is { Count: > 0 } mythical) groups.Add(new(IDs.AG_MYTHICAL, mythical));
        empty.SetActive(groups.Count == 0);
        mGroups.Show(groups, (view, group, _) => view.Init(group.Value, group.Key));
    }
}
