namespace Varrow.Rules;

/// <summary>The drawings of those whom the player can have, each list by id.</summary>
public static class FigureNames
{
    public static IReadOnlyList<string> Heroes { get; } = ["dryad", "musketeer", "witch", "knight", "lion", "duelist", "cannoneer", "hunter"];
    public static IReadOnlyList<string> Kings { get; } = ["king", "queen", "prince", "princess"];
    public static IReadOnlyList<string> Pets { get; } = ["frog", "dog", "garlic", "dog_4", "dog_2", "dog_3", "turtle", "turtle_2", "turtle_3", "bird", "bird_2", "bird_3"];
}
