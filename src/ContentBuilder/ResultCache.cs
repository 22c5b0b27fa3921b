using System.Security.Cryptography;
using System.Text;

namespace Varrow.ContentBuilder;

/// <summary>Results of slow work by the hash of what went in. Several builds may use one cache at once.</summary>
public sealed class ResultCache(string folder)
{
    /// <summary>Whole step results kept of each step; the least recently used go first.</summary>
    private const int KeptResults = 12;

    /// <summary>Single pieces that no build has asked for in that time are thrown away.</summary>
    private static readonly TimeSpan KeptFor = TimeSpan.FromDays(14);

    private readonly DateTime now = new MachineTime().Utc;

    public byte[] Get(string kind, string ingredients, Func<byte[]> make)
    {
        var key = Hash(ingredients);
        var file = Path.Combine(folder, kind, key[..2], key);
        if (File.Exists(file))
        {
            File.SetLastWriteTimeUtc(file, now);
            return File.ReadAllBytes(file);
        }
        var result = make();
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var beside = $"{file}.{Guid.NewGuid():N}";
        File.WriteAllBytes(beside, result);
        // Another may have made the same meanwhile, and Windows replaces no file that somebody reads.
        try { File.Move(beside, file); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException && File.Exists(file)) { File.Delete(beside); }
        return result;
    }

    /// <summary>
    /// The folder with a step's packed files. Who comes first fills it, others wait. Null when <paramref name="fill"/>
    /// answers false: then nothing is kept.
    /// </summary>
    public string? GetFolder(string kind, string ingredients, Func<string, bool> fill)
    {
        var place = Path.Combine(folder, "packed", kind);
        var result = Path.Combine(place, Hash(ingredients));
        Directory.CreateDirectory(place);
        using (var mine = FileLock.Take(result + ".lock"))
        {
            if (!Directory.Exists(result))
            {
                var beside = result + ".new";
                if (Directory.Exists(beside)) Directory.Delete(beside, true);
                Directory.CreateDirectory(beside);
                try
                {
                    if (!fill(beside)) return null;
                    Directory.Move(beside, result);
                }
                finally
                {
                    if (Directory.Exists(beside)) Directory.Delete(beside, true);
                }
            }
            mine.SetLength(0);
            mine.WriteByte(1);      // its time of writing tells when the result was last used
        }
        Clean(kind);
        return result;
    }

    private void Clean(string kind)
    {
        var place = Path.Combine(folder, "packed", kind);
        using var mine = FileLock.Take(place + ".cleaning");
        foreach (var old in new DirectoryInfo(place).GetFiles("*.lock").OrderByDescending(f => f.LastWriteTimeUtc).Skip(KeptResults))
        {
            var packed = Path.ChangeExtension(old.FullName, null);
            if (Directory.Exists(packed)) Directory.Delete(packed, true);
            old.Delete();
        }

        var pieces = new DirectoryInfo(Path.Combine(folder, kind));
        if (!pieces.Exists) return;
        foreach (var piece in pieces.EnumerateFiles("*", SearchOption.AllDirectories))
            if (piece.LastWriteTimeUtc < now - KeptFor) piece.Delete();
    }

    public static string Hash(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..40];
}
