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

    /// <summary>Some editors put a mark at the beginning of a text.</summary>
    private static byte[] Read(string file) => File.ReadAllBytes(file) is var all && all.AsSpan().StartsWith("\uFEFF"u8) ? all[3..] : all;
}
