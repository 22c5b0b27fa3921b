using System.Collections;

namespace Varrow.Game;

/// <summary>Builds the game's state and screens in a fixed order, and saves whenever the player may be leaving.</summary>
public sealed partial class GameInitializer : Component
{
    /// <summary>A game that is killed loses no more than this.</summary>
    private static readonly TimeSpan TimeBetweenSaves = TimeSpan.FromSeconds(5);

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
        if (!initialized) return;
        GameData.getInstance().saveGame();
        StoreWriter.Try(World.Services.Store.Flush);        // the program ends: nobody writes after this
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
        if (notice is AppNotice.Paused or AppNotice.FocusLost) GameManager.instance?.settle();      // a closing window is paused first
        switch (notice)
        {
            case AppNotice.Paused:
                GameData.getInstance().onGamePaused(true);
                GameData.getInstance().saveGame();
                break;
            case AppNotice.FocusLost:       // the battle goes on behind other windows: no time away
                GameData.getInstance().saveGame();
                break;
            case AppNotice.Resumed:
                GameData.getInstance().onApplicationFocus(true);
                break;
        }
    }

    /// <summary>By the machine's clock: slow frames count for less than they last.</summary>
    private IEnumerator SaveNowAndThen()
    {
        var time = World.Services.RealTime;
        var next = TimeSpan.Zero;
        var wait = Wait.Until(() => time.SinceStart >= next);
        while (true)
        {
            next = time.SinceStart + TimeBetweenSaves;
            yield return wait;
            GameData.getInstance().saveGame();
        }
    }
}
