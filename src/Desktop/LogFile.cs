namespace Varrow.Desktop;

/// <summary>Keeps what this run reports: in a file that a player can send, and warnings on the console too.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly Lock turn = new();
    private StreamWriter? file;

    public LogFile(string path)
    {
        Log.Written += Write;
        // Unbuffered: what a full disk did not take must not come again when the file is closed.
        Try(() => file = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0)) { AutoFlush = true });
    }

    public Log Log { get; } = new();
    public bool HasErrors { get; private set; }

    private void Write(LogLevel level, string text)
    {
        lock (turn) Try(() => file?.WriteLine($"{level}: {text}"));
        if (level != LogLevel.Info) Terminal.Complain(text);
        HasErrors |= level == LogLevel.Error;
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
