using System.Collections;

namespace Varrow.Game;

/// <summary>Builds the game's state and screens in a fixed order, and saves whenever the player may be leaving.</summary>
public sealed partial class GameInitializer : Component
{
    /// <summary>A game that is killed loses no more than this.</summary>
    private const float SecondsBetweenSaves = 60;

    public bool initialized { get; private set; }

    protected override void OnStart()
    {
        Load();
        PostLoad();
        initialized = true;
        World.Life.Noticed += OnNotice;
        StartRoutine(SaveNowAndThen());
    }

    protected override void OnDestroy()
    {
        World.Life.Noticed -= OnNotice;

        // A start that has failed half-way must not write its defaults over the saved game.
        if (initialized) GameData.getInstance().saveGame();
    }

    private void Load()
    {
        ServerManager.Init();
        TGame.newInstance();
        GameData.createInstance().init();
        MainPanel.instance!.Init();
        UIControlHUD.instance?.Init();
        TutorialsManager.Instance?.Init();
        Localization.Init();
        if (ServicesHelper.instance.Logged) OnUseLoggedIn();
        ServicesHelper.instance.onUserLoggedIn += OnUseLoggedIn;
    }

    private static void PostLoad()
    {
        ServerManager.Login(ServicesHelper.instance.UserId, "", ServicesHelper.instance.UserName, null);
        MainPanel.instance!.Ready();
        UIControlHUD.instance?.Ready();
        TutorialsManager.Instance?.Ready();
        IAPHelper.Init();
    }

    private void OnNotice(AppNotice notice)
    {
        switch (notice)
        {
            case AppNotice.Paused:
                GameData.getInstance().onGamePaused(true);
                GameData.getInstance().saveGame();
                break;
            case AppNotice.FocusLost:
                GameData.getInstance().onApplicationFocus(false);
                GameData.getInstance().saveGame();
                break;
            case AppNotice.Resumed or AppNotice.FocusGained:       // whichever comes first counts the time away
                GameData.getInstance().onApplicationFocus(true);
                break;
        }
    }

    private static IEnumerator SaveNowAndThen()
    {
        var wait = Wait.RealSeconds(SecondsBetweenSaves);
        while (true)
        {
            yield return wait;
            GameData.getInstance().saveGame();
        }
    }
}
