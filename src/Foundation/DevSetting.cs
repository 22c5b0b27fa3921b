namespace Varrow.Foundation;

/// <summary>What developers switch. Everything is off in a release.</summary>
public sealed class DevSetting
{
    /// <summary>Where feedback and reports of errors go.</summary>
    public const string crashEmail = "support@varrow.example";

    private DevSetting() { }

    /// <summary>Who answers the game: nobody, a server inside the program, or a real one.</summary>
    public enum ServerType { None = 0, Localhost = 1, Dev = 2, Live = 3 }

    private static DevSetting instance => World.Current.Singleton(static () => new DevSetting());

    /// <summary>For the rest of the run.</summary>
    public static bool EnableLog { get => instance.enableLog; set => instance.enableLog = value; }

    public static bool ShowFPS { get => instance.showFPS; set => instance.showFPS = value; }

    /// <summary>For players that are no people: all lessons count as had.</summary>
    public static bool SkipLessons { get => instance.skipLessons; set => instance.skipLessons = value; }

    /// <summary>Offers what only developers may do.</summary>
    public static bool CheatGeneral { get => instance.cheatGeneral; set => instance.cheatGeneral = value; }

    public static ServerType Server { get => instance.server; set => instance.server = value; }

    /// <summary>Addresses of real servers.</summary>
    public static string DevServerUrl { get => instance.devServerUrl; set => instance.devServerUrl = value; }
    public static string LiveServerUrl { get => instance.liveServerUrl; set => instance.liveServerUrl = value; }

    public static string MainUrl => Server switch
    {
        ServerType.Localhost => "localhost",
        ServerType.Dev => DevServerUrl,
        ServerType.Live => LiveServerUrl,
        _ => "",
    };

    /// <summary>Address of the game's page; while it has none, nobody is asked to like it.</summary>
    public static string FanPage { get => instance.fanPage; set => instance.fanPage = value; }

    private bool cheatGeneral, enableLog, showFPS, skipLessons;
    private string fanPage = "", devServerUrl = "", liveServerUrl = "";
    private ServerType server = ServerType.Localhost;
}
