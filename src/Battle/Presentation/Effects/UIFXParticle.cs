using System.Numerics;

namespace Varrow.Battle;

/// <summary>A burst of pieces that can fly on to a place of the interface.</summary>
public sealed class UIFXParticle : Component
{
    /// <summary>Over all panels.</summary>
    private const int Order = 900;

    /// <summary>All pieces come at once, and live until the last one has flown.</summary>
    private const float Life = 1.7f;

    public CustomParticleFX fx { get; private set; } = null!;

    /// <param name="height">Of each piece, in canvas units.</param>
    /// <param name="life">Seconds; shorter for pieces that stay where they are.</param>
    public static Template<UIFXParticle> Burst(string name, string sprite, int count, float height, float life = Life) => new(name, (item, _) =>
    {
        item.SetActive(false);
        if (Kit.FindSprite(sprite) is not { } piece) return;
        var size = height / piece.Size.Y;
        item.Add<ParticleSystem>(p =>
        {
            (p.PlaysOnEnable, p.View, p.Order) = (false, DrawOrder.InterfaceView, Order);
            p.Data = new ParticleData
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
            };
        });
    });

    protected override void OnCreate() => fx = new CustomParticleFX(Object);
}
