namespace Varrow.Foundation;

/// <summary>Tells once per game that a calculation gave no number; the value counts as zero.</summary>
internal sealed class NonFiniteNotice
{
    private NonFiniteNotice() => PlatformLog.Error($"A big number was made from no number and counts as zero.\n{Environment.StackTrace}");

    public static void Report()
    {
        if (World.IsRunningHere) World.Current.Singleton(static () => new NonFiniteNotice());
    }
}
