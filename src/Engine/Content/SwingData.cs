namespace Varrow.Engine;

/// <summary>A loose part on a damped spring.</summary>
/// <param name="Speed">Swings per second.</param>
/// <param name="Damping">1 comes to rest without swinging.</param>
/// <param name="Limit">Largest turn, radians.</param>
/// <param name="Hang">How much it keeps hanging down when the body turns, 0 to 1.</param>
public sealed record SwingData(float Speed, float Damping, float Limit, float Hang)
{
    internal void Write(BinaryWriter to)
    {
        to.Write(Speed);
        to.Write(Damping);
        to.Write(Limit);
        to.Write(Hang);
    }

    internal static SwingData Read(BinaryReader from) => new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle());
}
