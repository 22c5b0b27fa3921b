namespace Varrow.Game;

/// <summary>What is on a floor of the tower, from the back to the front.</summary>
/// <param name="Name">Its pictures and skins begin with it.</param>
public sealed record FloorPlan(string Name, FloorPart[] Parts)
{
    public const float Width = 1920, Height = 800;

    /// <summary>What a picture of the floor has in its middle, from the left.</summary>
    public float Focus { get; init; } = Width / 2;

    /// <summary>How far the tip of a gift's pin may stand over the floor's middle, so that the pin covers no sign.</summary>
    public float HighestPin { get; init; } = 150;

    /// <summary>Outside, before the walls.</summary>
    public FloorPart[] Outside { get; init; } = [];

    /// <summary>A place from the floor's middle, as elements of the interface are placed.</summary>
    public static Spot At(float x, float y, float width = 0, float height = 0) => new(x - Width / 2, Height / 2 - y, width, height);
    public static Spot At(Spot place) => At(place.X, place.Y, place.Width, place.Height);
}
