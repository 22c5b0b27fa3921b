using System.Buffers;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Varrow.Engine;

/// <summary>
/// A store in one file: the checksum in the first line, the values after it. A write goes to a file beside it, down to
/// the disk, and takes the old one's place; the old one stays as the last good copy. So whenever the program or the
/// machine stops, the last or the last but one state is there. Should the disk have lost both, what is left of them is
/// kept under other names, and the store begins empty.
/// </summary>
public sealed class FileStore : MemoryStore
{
    private const int ChecksumLength = 64;

    private readonly string path;
    private readonly Log? log;

    /// <summary>What could not be read, and where the first write puts it.</summary>
    private readonly (string File, string Aside)[] damaged = [];
    private bool isChanged;
    private bool fileIsGood;
    private Task writing = Task.CompletedTask;

    public FileStore(string path, Log? log = null)
    {
        this.path = path;
        this.log = log;
        fileIsGood = TryLoad(path);
        // One that lies beside them alone is a first write that was cut off.
        if (!fileIsGood && !TryLoad(NewPath) && !TryLoad(LastPath)) damaged = [.. from file in (string[])[path, LastPath] where File.Exists(file) select (file, FindAside(file))];
    }

    /// <summary>Where the first write puts the file that could not be read; null if all is well.</summary>
    public string? DamagedPath => damaged.FirstOrDefault().Aside;

    private string NewPath => path + ".new";
    private string LastPath => path + ".last";

    public override void SetString(string key, string value)
    {
        if (GetString(key) == value) return;
        isChanged = true;
        base.SetString(key, value);
    }

    public override void SetInt(string key, int value)
    {
        if (GetInt(key) == value) return;
        isChanged = true;
        base.SetInt(key, value);
    }

    public override void Flush()
    {
        BeginWrite();
        writing.GetAwaiter().GetResult();
    }

    /// <summary>After a failure everybody waits, and so hears of it, until a write has worked again.</summary>
    public override void FlushSoon()
    {
        if (writing.IsFaulted) Flush();
        else BeginWrite();
    }

    /// <summary>The values as they are now, written after those of before.</summary>
    private void BeginWrite()
    {
        if (!isChanged && !writing.IsFaulted) return;
        var content = Format();
        isChanged = false;
        writing = writing.ContinueWith(_ => Write(content), TaskScheduler.Default);
    }

    private void Write(byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var file = new FileStream(NewPath, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(Encoding.ASCII.GetBytes(Checksum(content) + "\n"));
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        // A damaged file must not push the good copy out. There is none when the last write failed between these steps.
        foreach (var (file, aside) in fileIsGood ? [(path, LastPath)] : damaged)
            if (File.Exists(file)) File.Move(file, aside, overwrite: true);
        File.Move(NewPath, path, overwrite: true);
        fileIsGood = true;
    }

    private byte[] Format()
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(buffer))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in Strings) writer.WriteString(key, value);
            foreach (var (key, value) in Ints) writer.WriteNumber(key, value);
            writer.WriteEndObject();
        }
        return buffer.WrittenSpan.ToArray();
    }

    private bool TryLoad(string from)
    {
        try
        {
            if (!File.Exists(from)) return false;
            var bytes = File.ReadAllBytes(from);
            if (bytes.Length <= ChecksumLength) throw new InvalidDataException("too short");
            var content = bytes.AsMemory(ChecksumLength + 1);
            if (Encoding.ASCII.GetString(bytes, 0, ChecksumLength) != Checksum(content.Span)) throw new InvalidDataException("wrong checksum");
            using var values = JsonDocument.Parse(content);
            foreach (var value in values.RootElement.EnumerateObject())
                if (value.Value.ValueKind == JsonValueKind.Number) Ints[value.Name] = value.Value.GetInt32();
                else Strings[value.Name] = value.Value.GetString()!;
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or JsonException)
        {
            log?.Warning($"{from} cannot be read: {e.Message}");
            return false;
        }
    }

    /// <summary>What was lost before keeps its name.</summary>
    internal static string FindAside(string file) => file + ".damaged" is var aside && Path.Exists(aside) ? FindAside(aside) : aside;

    private static string Checksum(ReadOnlySpan<byte> content) => Convert.ToHexString(SHA256.HashData(content));
}
