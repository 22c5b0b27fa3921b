namespace Varrow.Foundation;

/// <summary>Whether a saved node makes its saver write to the store at once. One for the whole game; off during play.</summary>
internal sealed class CommitSwitch
{
    public bool IsOn { get; set; } = true;

    public static CommitSwitch Current => World.Current.Singleton(static () => new CommitSwitch());
}
