namespace Varrow.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>Where the running game reports to. The host decides what becomes of the lines.</summary>
public sealed class Log
{
    public event Action<LogLevel, string>? Written;

    /// <summary>An exception was caught in a callback; the frame went on.</summary>
    public event Action<Exception, string>? Caught;

    public void Info(string text) => Written?.Invoke(LogLevel.Info, text);
    public void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);
    public void Error(string text) => Written?.Invoke(LogLevel.Error, text);

    public void Exception(Exception exception, object source)
    {
        var place = source is Component component ? $"{component.GetType().Name} of {component.Object}" : source.ToString() ?? "";
        Written?.Invoke(LogLevel.Error, $"{place}: {exception}");
        Caught?.Invoke(exception, place);
    }
}
