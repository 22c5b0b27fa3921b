using System.Numerics;

namespace Varrow.Battle;

/// <summary>The sounds of a bullet, by name; none for an empty name or "NONE".</summary>
public sealed class ProjectileSound : Component
{
    private const string Silence = "NONE";

    public string flySFX { get; set; } = "";
    public string hitGroundSFX { get; set; } = "";
    public string hitSFX { get; set; } = "";

    public void PlayFlySFX() => play(flySFX);
    public void PlayHitGroundSFX() => play(hitGroundSFX);
    public void PlayHitSFX() => play(hitSFX);

    private void play(string name)
    {
        if (name.Length > 0 && name != Silence) SoundManager.instance.PlaySFX(name, true, false, Object.Position.AsVector2());
    }
}
