using System.Globalization;
using System.Text.RegularExpressions;

namespace Varrow.Desktop;

/// <summary>Keeps what this run reports: in a file that a player can send, and warnings on the console too.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly Lock turn = new();
    private readonly MachineTime time = new();
    private StreamWriter? file;

    /// <param name="last">Where the log of the run before goes: whoever starts again after a fault has it still.</param>
    public LogFile(string path, string? last = null)
    {
        Log.Written += Write;
        if (last != null && File.Exists(path)) Try(() => File.Move(path, last, overwrite: true));
        // Unbuffered: what a full disk did not take must not come again when the file is closed.
        Try(() => file = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0)) { AutoFlush = true });
    }

    public Log Log { get; } = new();
    public bool HasErrors { get; private set; }

    private void Write(LogLevel level, string text)
    {
        var now = time.Utc.ToLocalTime().ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        lock (turn) Try(() => file?.WriteLine($"{now} {level}: {WithoutUser(text)}"));
        if (level != LogLevel.Info) Terminal.Complain(text);
        HasErrors |= level == LogLevel.Error;
    }

    /// <summary>Exceptions tell paths, and many of those tell who plays.</summary>
    private static string WithoutUser(string text)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify);
        text = Regex.Replace(text, $@"(?<![\w\\/]){Regex.Escape(home)}(?!\w)", "~", RegexOptions.IgnoreCase);
        return Environment.UserName is { Length: > 0 } name ? Regex.Replace(text, $@"(?<=[\\/]){Regex.Escape(name)}(?!\w)", "~", RegexOptions.IgnoreCase) : text;
    }

    /// <summary>No game ends because it cannot write its log. It goes on without one.</summary>
    private void Try(Action write)
    {
        try { write(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            file = null;
            Terminal.Complain($"The log cannot be written: {e.Message}");
        }
    }

    public void Dispose() => Try(() => file?.Dispose());
}
