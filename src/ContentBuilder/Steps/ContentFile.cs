using System.Security.Cryptography;

namespace Varrow.ContentBuilder;

/// <summary>A file that somebody wrote.</summary>
/// <param name="Path">Below the content folder, parts divided by "/".</param>
/// <param name="FullPath">For fault lines and for reading.</param>
public sealed record ContentFile(string Path, string FullPath)
{
    private readonly Lazy<byte[]> bytes = new(() => File.ReadAllBytes(FullPath));
    private string? hash;

    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);
    public byte[] Bytes => bytes.Value;
    public string Hash => hash ??= Convert.ToHexString(SHA256.HashData(Bytes));

    public string ReadText() => new StreamReader(new MemoryStream(Bytes)).ReadToEnd();
    public string[] ReadLines() => ReadText().ReplaceLineEndings("\n").Split('\n');
}
