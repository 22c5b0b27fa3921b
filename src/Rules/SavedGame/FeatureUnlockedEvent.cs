namespace Varrow.Rules;

public sealed class FeatureUnlockedEvent(int pFeature) : GameEvent
{
    /// <summary>One of the FEATURE_ ids.</summary>
    public readonly int feature = pFeature;
}
