using System.Collections;
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Plays particle systems, and can fly the particles that live to a place of its own.</summary>
public sealed partial class CustomParticleFX(SceneObject pContainer) : CustomFX(pContainer)
{
    /// <summary>Where a particle that has arrived waits for the end of its life, out of sight.</summary>
    private static readonly Vector2 Parked = new(1000, 1000);

    /// <summary>Called once per flight.</summary>
    public Action? onFinishedMovement;

    /// <summary>Called for each particle that arrives by itself.</summary>
    public Action? onFinishedMovementSeparately;

    private ParticleSystem[]? mParticleSystems;
    private Particle[] mParticles = [];
    private Vector3[] mParticlesPos = [];

    /// <summary>The one whose particles are flown; the first one unless it is set.</summary>
    public ParticleSystem? mControllableParticle { get; set; }

    public override void Initialize()
    {
        if (mInitialized) return;
        mInitialized = true;
        var systems = new List<ParticleSystem>();
        container.GetAllBelow(systems, includeInactive: true);
        mParticleSystems = [.. systems];
        mRenderers = mParticleSystems;
        mControllableParticle ??= mParticleSystems.FirstOrDefault();
        available = systems.Count > 0;
        foreach (var system in systems) mLifeTime = Math.Max(mLifeTime, Math.Max(system.Data.Life.Max, system.Data.Duration));
        mWaitForDeactive = Wait.Seconds(mLifeTime);
    }

    public ParticleSystem[] GetParticleSystems()
    {
        InitializeOnce();
        return mParticleSystems!;
    }

    public override void Play(bool autoDeactive)
    {
        if (GetParticleSystems().Length == 0) return;
        enabled = true;
        foreach (var system in mParticleSystems!)
        {
            system.Stop();
            system.Clear();
            system.Emits = true;
            system.Play();
        }
        if (autoDeactive) AutoDeactive(0);
    }

    public override void Stop()
    {
        foreach (var system in GetParticleSystems())
        {
            system.Stop();
            system.Emits = false;
        }
    }

    public override void Clear()
    {
        foreach (var system in GetParticleSystems()) system.Clear();
    }

    /// <summary>Takes hold of the living particles, in random order, and tells where they are.</summary>
    public Vector3[] GetEmitsPosition()
    {
        InitializeOnce();
        mParticles = new Particle[mControllableParticle?.Count ?? 0];
        mControllableParticle?.Read(mParticles);
        World.Random.Shuffle(mParticles);
        mParticlesPos = Array.ConvertAll(mParticles, particle => new Vector3(particle.Position, 0));
        return mParticlesPos;
    }

    /// <summary>All particles fly at the same time and at an even speed.</summary>
    public IEnumerator IE_MoveEmits(SceneObject destination, float duration, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        GetEmitsPosition();
        for (var elapsed = 0f; elapsed < duration && mParticles.Length > 0;)
        {
            elapsed = Math.Min(elapsed + World.Clock.Delta, duration);
            MoveAll(destination, elapsed / duration);
            if (elapsed < duration) yield return null;
        }
        onFinishedMovement?.Invoke();
    }

    public IEnumerator IE_MoveEmitsEase(SceneObject destination, float duration, float delay, Easing ease)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        if (GetEmitsPosition().Length > 0)
        {
            var flight = World.Tweens.Value(0, 1, duration, t => MoveAll(destination, t)).With(ease);
            while (!flight.IsOver) yield return null;
        }
        onFinishedMovement?.Invoke();
    }

    /// <summary>One particle leaves after the other; the end is told when the last one has left, not when it arrives.</summary>
    public IEnumerator IE_MoveEmitsSeparately(SceneObject destination, float duration, float delay, Easing ease)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var count = GetEmitsPosition().Length;
        if (count > 0)
        {
            var interval = duration / count;
            var start = World.Clock.Time;
            for (var sent = 0; sent < count;)
            {
                // Several leave in one frame when the interval is shorter than that.
                var due = Math.Min(count, 1 + (int)((World.Clock.Time - start) / interval + 0.001));
                for (; sent < due; sent++) MoveEmit(destination, duration, count - 1 - sent, ease);
                yield return null;
            }
            while (World.Clock.Time - start < duration) yield return null;
            yield return null;
        }
        onFinishedMovement?.Invoke();
    }

    public void MoveEmit(SceneObject destination, float duration, int index, Easing ease)
    {
        if (index < 0 || index >= mParticles.Length) return;
        // A later flight takes new arrays; this one ends with the particles that it started with.
        var (particles, from) = (mParticles, mParticlesPos[index]);
        World.Tweens.Value(0, 1, duration, t =>
        {
            if (destination.Exists()) particles[index].Position = Between(from, destination, t);
            if (particles == mParticles) WriteBack();
        }).With(ease).OnComplete(() =>
        {
            particles[index].Position = Parked;
            if (particles == mParticles) WriteBack();
            onFinishedMovementSeparately?.Invoke();
        });
    }

    private void MoveAll(SceneObject destination, float t)
    {
        if (!destination.Exists()) return;
        for (var i = 0; i < mParticles.Length; i++) mParticles[i].Position = Between(mParticlesPos[i], destination, t);
        WriteBack();
    }

    private static Vector2 Between(Vector3 from, SceneObject destination, float t) =>
        Vector2.Lerp(from.AsVector2(), destination.ToWorld.Translation, t);

    private void WriteBack()
    {
        if (mControllableParticle.Exists()) mControllableParticle.Write(mParticles);
    }
}
