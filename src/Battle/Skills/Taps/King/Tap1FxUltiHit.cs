using System.Globalization;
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
        var side = pUnit.isFaceToLeft() ? 1 : -1;
        var id = pUnit.getData().getId();
        var place = Array.Find(fxPos, entry => entry.heroId == id) ?? Tap1HitFxPosition.AtFeet;
        Object.Position = pUnit.getFigurePosition() + new Vector3(place.position.X * -side, place.position.Y, 0);
        Object.LocalScale = place.scale with { X = place.scale.X * side };
        fxAnimation.SetSkin(place.skin.ToString(CultureInfo.InvariantCulture));
        fxAnimation.Tracks.Set(0, "animation", false);
        updateZOrder(pUnit.getCurrentZOrder() + BeforeTarget);
        free(Seconds);
    }
}

public sealed record Tap1HitFxPosition(int heroId, Vector2 position, Vector2 scale, int skin)
{
    public static readonly Tap1HitFxPosition AtFeet = new(-1, Vector2.Zero, Vector2.One, 1);
}
