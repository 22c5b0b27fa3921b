using System.Numerics;

namespace Varrow.Battle;

/// <summary>A burst of pieces that can fly on to a place of the interface.</summary>
public sealed class UIFXParticle : Component
{
    /// <summary>Over all panels, or below them and over the battle's bars.</summary>
    private const int Order = 900, LowOrder = 5;

    /// <summary>All pieces come at once, and live until the last one has flown.</summary>
    private const float Life = 1.7f;

    public CustomParticleFX fx { get; private set; } = null!;

    /// <summary>Leaps up and waits to fly on.</summary>
    /// <param name="height">Of each piece, in canvas units.</param>
    /// <param name="life">Seconds; shorter for pieces that stay where they are.</param>
    public static Template<UIFXParticle> Burst(string name, string sprite, int count, float height, float life = Life) => Make(name, sprite, height, (piece, size) => new ParticleData
    {
        Sprites = [piece],
        Duration = 0.5f,
        Bursts = [new ParticleBurst(0, count, count)],
        Life = life,
        FadesFrom = life < Life ? 0.7f : 1,
        Direction = new Spread(20, 160),
        Speed = new Spread(2, 6),
        Drag = 5,
        Gravity = new Vector2(0, -3),
        Size = new Spread(size * 0.8f, size * 1.1f),
        Rotation = new Spread(-20, 20),
        Spin = new Spread(-60, 60),
    });

    /// <summary>Scatters in all directions, and is gone soon.</summary>
    /// <inheritdoc cref="Burst"/>
    public static Template<UIFXParticle> Scatter(string name, string sprite, int count, float height, bool isBelowPanels = false) => Make(name, sprite, height, (piece, size) => new ParticleData
    {
        Sprites = [piece],
        Duration = 0.5f,
        Bursts = [new ParticleBurst(0, count, count)],
        Life = 0.9f,
        FadesFrom = 0.6f,
        Direction = new Spread(0, 360),
        Speed = new Spread(8, 18),
        Drag = 3.5f,
        Gravity = new Vector2(0, -5),
        Size = new Spread(size * 0.5f, size * 1.2f),
        Rotation = new Spread(0, 360),
        Spin = new Spread(-200, 200),
    }, isBelowPanels ? LowOrder : Order);

    private static Template<UIFXParticle> Make(string name, string sprite, float height, Func<Sprite, float, ParticleData> data, int order = Order) => new(name, (item, _) =>
    {
        item.SetActive(false);
        if (Kit.FindSprite(sprite) is not { } piece) return;
        item.Add<ParticleSystem>(p =>
        {
            (p.PlaysOnEnable, p.View, p.Order) = (false, DrawOrder.InterfaceView, order);
            p.Data = data(piece, height / piece.Size.Y);
        });
    });

    protected override void OnCreate() => fx = new CustomParticleFX(Object);
}
