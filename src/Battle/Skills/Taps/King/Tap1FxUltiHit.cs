using System.Numerics;

namespace Varrow.Battle;

/// <summary>Sparks that crawl over whoever was struck by the thunder.</summary>
public sealed class Tap1FxUltiHit : InGameFx
{
    private const float Seconds = 0.7f;
    private const int BeforeTarget = 10;

    public Skeleton fxAnimation { get; set; } = null!;

    /// <summary>Where they are on each kind of unit; on others at their feet.</summary>
    public Tap1HitFxPosition[] fxPos { get; set; } = [];

    public void startFx(GameCharacterController pUnit)
    {
        var id = pUnit.getData().getId();
        var place = Array.Find(fxPos, entry => entry.heroId == id);
        updateFxPosition(pUnit, place);
        fxAnimation.SetSkin(NumberText.Of(place?.skin ?? 1));
        fxAnimation.Tracks.Set(0, "animation", false);
        updateZOrder(pUnit.getCurrentZOrder() + BeforeTarget);
        free(Seconds);
    }
}

public sealed record Tap1HitFxPosition(int heroId, Vector2 position, int skin) : FxPosition(heroId, position);
