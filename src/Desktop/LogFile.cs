namespace Varrow.Desktop;

/// <summary>Keeps what this run reports: in a file that a player can send, and warnings on the console too.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly StreamWriter file;

    public LogFile(string path)
    {
        file = new StreamWriter(path) { AutoFlush = true };
        Log.Written += Write;
    }

    public Log Log { get; } = new();
    public bool HasErrors { get; private set; }

    private void Write(LogLevel level, string text)
    {
        lock (file) file.WriteLine($"{level}: {text}");
        if (level != LogLevel.Info) Console.Error.WriteLine(text);
        HasErrors |= level == LogLevel.Error;
    }

    public void Dispose() => file.Dispose();
}
