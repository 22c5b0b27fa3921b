namespace Varrow.ContentBuilder;

/// <summary>Something wrong in a content file, printed so that build tools and editors can jump to it.</summary>
public sealed record Fault(string File, int Line, string Code, string Message)
{
    public override string ToString() => $"{File}({Math.Max(Line, 1)}): error {Code}: {Message}";
}
