using System.Numerics;

namespace Varrow.Engine;

/// <summary>Emits particles and moves them. They live in the world and do not follow the object that emitted them.</summary>
public sealed class ParticleSystem : RendererBase, IAnimated
{
    private Particle[] particles = [];
    private float time;
    private float owed;
    private int nextBurst;

    public ParticleData Data { get; set; } = new();

    /// <summary>Starts by itself whenever the object is activated.</summary>
    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>While off, time passes but nothing new comes.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>Runs on while the engine's time scale is 0.</summary>
    public bool IsUnscaled { get; set; }

    public bool IsPlaying { get; private set; }
    public int Count { get; private set; }

    /// <summary>Emits, or has particles left.</summary>
    public bool IsAlive => IsPlaying || Count > 0;

    /// <summary>Starts emitting; one that is at it goes on.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        IsPlaying = true;
        time = owed = 0;
        nextBurst = 0;
        Emit(0);
    }

    /// <summary>Emits no more; the living ones live on.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Removes the living ones. What is playing starts its time again.</summary>
    public void Clear()
    {
        Count = 0;
        time = owed = 0;
        nextBurst = 0;
    }

    /// <summary>Copies the living particles, as many as fit, and tells how many.</summary>
    public int Read(Span<Particle> into)
    {
        var count = Math.Min(Count, into.Length);
        particles.AsSpan(0, count).CopyTo(into);
        return count;
    }

    /// <summary>Puts these in the place of all living particles, with the life they have.</summary>
    public void Write(ReadOnlySpan<Particle> from)
    {
        if (particles.Length < from.Length) Array.Resize(ref particles, from.Length);
        from.CopyTo(particles);
        Count = from.Length;
    }

    protected internal override void OnEnable()
    {
        if (PlaysOnEnable) Play();
    }

    protected internal override void OnDisable()
    {
        Stop();
        Clear();
    }

    public void Animate(float delta)
    {
        if (!IsAlive) return;
        if (IsUnscaled) delta = World.Clock.UnscaledDelta;
        if (delta <= 0) return;
        Move(delta);
        if (IsPlaying) Emit(delta);
    }

    public override void Paint(DrawList list)
    {
        if (Count == 0 || Data.Sprites.Length == 0) return;
        var scale = MathF.Abs(Object.Scale.Y);
        if (Object.Rect != null) scale *= SpriteMeasures.PixelsPerUnit;        // the canvas measures in pixels
        var style = Style with { Blend = Data.Blend };
        foreach (ref readonly var particle in particles.AsSpan(0, Count))
        {
            var age = 1 - particle.LifeLeft / particle.Life;
            style.Tint = Tint * Color.Mix(Data.Tint, Data.EndTint, age);
            if (age > Data.FadesFrom) style.Tint = style.Tint with { A = (byte)(style.Tint.A * (1 - age) / (1 - Data.FadesFrom)) };
            var size = scale * particle.Size * (1 + (Data.EndSize - 1) * age);
            var place = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(particle.Rotation * (MathF.PI / 180));
            place.Translation = particle.Position;
            list.AddSprite(style, Data.Sprites[particle.Sprite % Data.Sprites.Length], place);
        }
    }

    private void Move(float delta)
    {
        // Not step by step: on a slower screen they would fall faster.
        var drag = Data.Drag;
        var kept = MathF.Exp(-drag * delta);
        var glide = drag > 0 ? (1 - kept) / drag : delta;
        var sink = drag > 0 ? (delta - glide) / drag : delta * delta / 2;
        var gravity = Data.Gravity * Object.Scale.Y;
        for (var i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.LifeLeft -= delta;
            if (particle.LifeLeft <= 0)
            {
                particle = particles[--Count];
                continue;
            }
            particle.Position += particle.Velocity * glide + gravity * sink;
            particle.Velocity = particle.Velocity * kept + gravity * glide;
            particle.Rotation += particle.Spin * delta;
        }
    }

    private void Emit(float delta)
    {
        var streams = Data.Loops ? delta : Math.Clamp(Data.Duration - time, 0, delta);
        for (owed += Data.Rate * streams; owed >= 1; owed--) Add();
        time += delta;
        while (true)
        {
            for (; nextBurst < Data.Bursts.Length && Data.Bursts[nextBurst].Time <= time; nextBurst++)
                for (var left = World.Random.Int(Data.Bursts[nextBurst].Min, Data.Bursts[nextBurst].Max + 1); left > 0; left--) Add();
            if (time < Data.Duration) return;
            if (!Data.Loops || Data.Duration <= 0)
            {
                IsPlaying = false;
                return;
            }
            time -= Data.Duration;
            nextBurst = 0;
        }
    }

    private void Add()
    {
        if (!Emits || Count >= Data.Most) return;
        if (Count == particles.Length) Array.Resize(ref particles, Math.Max(16, Math.Min(Data.Most, Count * 2)));
        var random = World.Random;
        var direction = Data.Direction.Draw(random) * (MathF.PI / 180);
        var way = Vector2.TransformNormal(new Vector2(MathF.Cos(direction), MathF.Sin(direction)), Object.ToWorld);
        var place = Vector2.Zero;
        if (Data.Area != Vector2.Zero)
        {
            var (sin, cos) = MathF.SinCos(random.Float(0, MathF.Tau));
            place = new Vector2(cos, sin) * MathF.Sqrt(random.Unit()) * Data.Area;
        }
        var life = Data.Life.Draw(random);
        particles[Count++] = new Particle
        {
            Position = Object.ToWorldPoint(place),
            Velocity = way * Data.Speed.Draw(random),
            Life = life,
            LifeLeft = life,
            Size = Data.Size.Draw(random),
            Rotation = Data.Rotation.Draw(random),
            Spin = Data.Spin.Draw(random),
            Sprite = random.Int(0, Data.Sprites.Length),
        };
    }
}
