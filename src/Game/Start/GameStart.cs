namespace Varrow.Game;

/// <summary>Where the game begins: with the splash screen.</summary>
public static class GameStart
{
    public static void Begin(World world) => Begin(world, null);

    /// <param name="server">Address of a game server; null for a game of its own.</param>
    /// <param name="hasCheats">For developers.</param>
    public static void Begin(World world, string? server, bool hasCheats = false)
    {
        using var scope = world.Enter();
        if (server != null) (DevSetting.Server, DevSetting.LiveServerUrl) = (DevSetting.ServerType.Live, server);
        if (hasCheats) DevSetting.CheatGeneral = DevSetting.EnableLog = DevSetting.ShowFPS = true;
        world.SetSingleton<IUiSounds>(new UiSounds());
        Advertising.instance.Use(new Intermission());
        GameScenes.Register(world);
        world.Scenes.Load(GameScenes.Splash);
    }

    /// <summary>Says that the saved game is lost, as soon as there is a screen to say it on.</summary>
    /// <param name="kept">What is left of it.</param>
    public static void TellLoss(World world, string kept) => world.Delayed.When(static () => SystemPanel.instance != null,
        () => SystemPanel.instance!.ShowMessagePopup(MessagesPopup.CreateNotice(Utils.formatString(Localization.Get(Localization.ID.SAVE_DAMAGED), kept))));

    /// <summary>Where it ends before it has begun: one message, and its button quits.</summary>
    /// <param name="detail">Stands in the text's gap.</param>
    /// <param name="language">Null for the usual one.</param>
    /// <returns>What it says.</returns>
    public static string Explain(World world, Localization.ID text, string detail = "", string? language = null)
    {
        using var scope = world.Enter();
        if (language != null) Localization.currentLanguage = language;
        var content = Utils.formatString(Localization.Get(text), detail);
        Backgrounds.Plain.Create(world.Create("Background")).setFollowCamera(world.Create("Camera").Add<OrthoCamera>());
        SystemPanel.Template.Create(Kit.Screen("System"));
        SystemPanel.instance!.ShowMessagePopup(new MessagesPopup.Message
        {
            title = Localization.Get(Localization.WARNING),
            content = content,
            yesActionLabel = Localization.Get(Localization.QUIT),
            yesAction = world.Services.Platform.Quit,
            lockPopup = true,
        });
        return content;
    }
}
