namespace Varrow.Rules;

/// <summary>A row of the sheet "StarterArtifacts": an attribute that the very first rolls are sure to give.</summary>
public sealed class StarterArtifact
{
    public int attId { get; init; }
    public bool firstRoll { get; init; }
    public bool secondRoll { get; init; }
    public bool firstReroll { get; init; }
}
