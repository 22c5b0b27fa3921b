using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The sounds of a bullet, by name; none for an empty name or "NONE".</summary>
public sealed class ProjectileSound : Component
{
    public string flySFX { get; set; } = "";
    public string hitGroundSFX { get; set; } = "";
    public string hitSFX { get; set; } = "";

    public void PlayFlySFX() => throw new NotImplementedException();
    public void PlayHitGroundSFX() => throw new NotImplementedException();
    public void PlayHitSFX() => throw new NotImplementedException();
}
