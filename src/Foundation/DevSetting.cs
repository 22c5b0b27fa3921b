namespace Varrow.Foundation;

/// <summary>What developers switch. Everything is off in a release.</summary>
public sealed class DevSetting
{
    /// <summary>Where feedback and reports of errors go.</summary>
    public const string crashEmail = "support@varrow.example";

    private DevSetting() { }

    private static DevSetting instance => World.Current.Singleton(static () => new DevSetting());

    /// <summary>For the rest of the run.</summary>
    public static bool EnableLog { get => instance.enableLog; set => instance.enableLog = value; }

    public static bool ShowFPS { get => instance.showFPS; set => instance.showFPS = value; }

    /// <summary>Address of the game's page; while it has none, nobody is asked to like it.</summary>
    public static string FanPage { get => instance.fanPage; set => instance.fanPage = value; }

    private bool enableLog, showFPS;
    private string fanPage = "";
}
