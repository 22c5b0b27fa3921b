/*
 * Raises its particle systems above the field and plays them in playFx, then counts the given
 * seconds down in Update and returns itself to its pool.
 */
namespace Varrow.Battle;

/// <summary>The picture of an explosion; it hurts nobody by itself.</summary>
public sealed class Tap2UltimateExplosion : Component, IUpdate
{
    private const int AboveAll = 10000;

    private int[]? mOriginalZOrder;
    private float duration;

    public ParticleSystem[] psArray { get; set; } = [];
    public Pool<Tap2UltimateExplosion>? pool { get; set; }

    public void playFx(float pSeconds)
    {
        // Read only once: a reused explosion would otherwise add AboveAll to orders already
        // raised.
        mOriginalZOrder ??= Array.ConvertAll(psArray, static system => system.Order);
        for (var i = 0; i < psArray.Length; i++)
        {
            psArray[i].Order = mOriginalZOrder[i] + AboveAll;
            psArray[i].Play();
        }
        duration = pSeconds;
    }

    public void Update(float delta)
    {
        // Once the time has run out, this keeps it from being freed again.
        if (duration <= 0) return;
        duration -= GameProperties.getInstance().getGameTimeDelta();
        if (duration <= 0) pool?.free(this);
    }
}
