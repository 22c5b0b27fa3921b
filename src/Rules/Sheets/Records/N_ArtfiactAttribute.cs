namespace Varrow.Rules;

/// <summary>A row of the sheet "NormalAttributes".</summary>
public sealed class N_ArtfiactAttribute : ArtifactAttribute
{
    /// <summary>Quality power that one point of value takes.</summary>
    public int cost { get; init; }
    public float requireQP { get; init; }

    /// <summary>Section and icon, one of the attribute groups.</summary>
    public int group { get; init; }
}
