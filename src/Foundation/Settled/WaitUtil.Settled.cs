namespace Varrow.Foundation;

public static partial class WaitUtil
{
    /// <summary>Ends the countdown of that id without its action.</summary>
    public static void RemoveTimeAction(int pId) => World.Current.Delayed.CancelCountdown(pId);

    /// <summary>Ends the condition wait of that id without its action.</summary>
    public static void RemoveTriggerAction(int pId) => World.Current.Delayed.CancelCondition(pId);
}
