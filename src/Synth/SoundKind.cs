using System.Collections.Frozen;

namespace Varrow.Synth;

/// <summary>How loud an effect may be, by what it is for. Music lies at -20 LUFS.</summary>
/// <param name="Loudness">Of the loudest 0.4 s, in LUFS; of loops the average.</param>
/// <param name="Peak">In dB; very short sounds meet it before they are as loud as their kind.</param>
internal readonly record struct SoundKind(double Loudness, double Peak)
{
    private static readonly FrozenDictionary<string, SoundKind> All = new Dictionary<string, SoundKind>
    {
        ["flight"] = new(-31, -13),
        ["ground"] = new(-30, -11),
        ["often"] = new(-26, -10),
        ["hit"] = new(-25, -8),
        ["tap"] = new(-24, -7),
        ["ui"] = new(-22, -5.5),
        ["skill"] = new(-21, -5),
        ["reward"] = new(-19, -4),
        ["ultimate"] = new(-18, -3),
        ["result"] = new(-17, -3),
    }.ToFrozenDictionary();

    public static SoundKind Of(string name) =>
        All.TryGetValue(name, out var kind) ? kind : throw new FormatException($"unknown kind '{name}'");
}
