namespace Varrow.Synth;

/// <summary>One written line of a recipe or score, without its comment.</summary>
public sealed record RecipeLine(string File, int Number, string Text)
{
    /// <summary>Whatever goes wrong while the line is read or played names the line.</summary>
    internal T Try<T>(Func<T> read)
    {
        try { return read(); }
        catch (Exception e) when (e is not (RecipeException or OutOfMemoryException))
        {
            var cause = e.GetBaseException();
            throw new RecipeException(this, cause is FormatException ? cause.Message : $"cannot read '{Text}': {cause.Message.ReplaceLineEndings(" ")}", e);
        }
    }
}

public sealed class RecipeException(RecipeLine line, string message, Exception? inner = null) : FormatException(message, inner)
{
    public RecipeLine Line { get; } = line;
}
