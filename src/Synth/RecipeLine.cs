namespace Varrow.Synth;

/// <summary>One written line of a recipe or score, without its comment.</summary>
public sealed record RecipeLine(string File, int Number, string Text)
{
    /// <summary>What is wrong while the line is read or played names the line.</summary>
    internal T Try<T>(Func<T> read)
    {
        try { return read(); }
        catch (Exception e) when (e is FormatException and not RecipeException or IndexOutOfRangeException or KeyNotFoundException or ArgumentException)
        {
            throw new RecipeException(this, e is FormatException ? e.Message : $"cannot read '{Text}'", e);
        }
    }
}

public sealed class RecipeException(RecipeLine line, string message, Exception? inner = null) : FormatException(message, inner)
{
    public RecipeLine Line { get; } = line;
}
