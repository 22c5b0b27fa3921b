using System.Numerics;

namespace Varrow.Game;

// Scaffolds, and the moment in which they come down.
public abstract partial class BuildingView
{
    private const float LookFirst = 0.2f, HighlightSeconds = 1.2f;

    private readonly List<SkeletonGraphic> builders = [];
    private SceneObject site = null!;
    private SkeletonGraphic? flash;

    private bool awaitsUnveiling { get => data.awaitsUnveiling; set => data.awaitsUnveiling = value; }

    private void ShowConstruction()
    {
        if (IsUnderConstruction && builders.Count == 0)
            foreach (var figure in new[] { "mUnderConstructionAnim", "mUnderConstructionFX" }) builders.Add(Effect(site, figure, "run", true));
        site.SetActive(IsUnderConstruction);
        foreach (var figure in builders) figure.IsFrozen = !isActive;
    }

    /// <summary>Once nothing hides the room any more.</summary>
    private void Unveil() => World.Delayed.When(static () => TransitionFXController.Instance is not { Transiting: true }, () => World.Delayed.After(LookFirst, TakeScaffoldsDown, owner: Object), owner: Object);

    /// <summary>A step that brings new things shows each of them; any other one flashes through the whole room.</summary>
    private void TakeScaffoldsDown()
    {
        if (!isActive || !awaitsUnveiling || flash.Exists()) return;
        var news = mBuildingAssets.FindAll(part => part.ChangesAt(data.rank));
        if (news.Count == 0 || data.rank == 1)
        {
            flash = Effect(Object, "mUpgradeCompleteFX", "fx", false);
            flash.Tracks.Current()!.Signalled += (_, _) => ShowNewLook();
            return;
        }
        ShowNewLook();
        foreach (var part in news)
        {
            part.Hightlight(HighlightSeconds);
            Effect(Object, "mUpgradePartCompleteFX", "animation", false).Object.Position = new Vector3(part.Middle, 0);
        }
    }

    private void ShowNewLook()
    {
        awaitsUnveiling = false;
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_LEVEL_UP, false);
        Refresh();
        Panel.RefreshActiveBuilding();
    }

    /// <summary>In the middle of the floor. What plays once goes when it has ended.</summary>
    private static SkeletonGraphic Effect(SceneObject parent, string figure, string animation, bool loops)
    {
        var item = Kit.Area(parent, new Spot(0, 0, 0, 0), figure).Object;
        var effect = item.Add<SkeletonGraphic>(s => s.Data = item.World.Services.Content.FindFigure(figure));
        var entry = effect.Tracks.Set(0, animation, loops);
        if (!loops) entry.Completed += _ => item.Destroy();
        return effect;
    }
}
