using System.Security.Cryptography;
using System.Text;

namespace Varrow.ContentBuilder;

/// <summary>A file that somebody wrote.</summary>
/// <param name="Path">Below the content folder, parts divided by "/".</param>
/// <param name="FullPath">For fault lines and for reading.</param>
public sealed record ContentFile(string Path, string FullPath)
{
    private readonly Lazy<byte[]> bytes = new(() => Read(FullPath));
    private string? hash;

    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);
    public byte[] Bytes => bytes.Value;
    public string Hash => hash ??= Convert.ToHexString(SHA256.HashData(Bytes));

    public string ReadText() => Encoding.UTF8.GetString(Bytes);
    public string[] ReadLines() => ReadText().ReplaceLineEndings("\n").Split('\n');

    /// <summary>The words of each line that has any, with the line's number. What follows a # is a note.</summary>
    public IEnumerable<(int Line, string[] Words)> ReadWords() => ReadLines()
        .Select((text, i) => (Line: i + 1, Words: text.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)))
        .Where(line => line.Words.Length > 0);

    /// <summary>Some editors put a mark at the beginning of a text.</summary>
    private static byte[] Read(string file) => File.ReadAllBytes(file) is var all && all.AsSpan().StartsWith("\uFEFF"u8) ? all[3..] : all;
}
