namespace Varrow.Rules;

/// <summary>The player caught the courier, also when a video is still to be watched for the gift.</summary>
public sealed class CourierCatchedEvent : GameEvent;
