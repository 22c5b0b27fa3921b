using System.Collections;
using System.Numerics;

namespace Varrow.Game;

// Goes on with a copy of the game, after the start or from the settings.
public sealed partial class GameInitializer
{
    /// <summary>Most copies are read and written sooner: nothing shall flash up for them.</summary>
    private const float SecondsToLoadingLayer = 0.5f;

    /// <summary>Another machine may have come further.</summary>
    private static void OnUseLoggedIn() => ServicesHelper.instance.CheckCloudData(static isRead =>
    {
        if (isRead && FirebaseManager.IsCloudAhead()) ShowImportDataPopup();
    });

    public static void ShowImportDataPopup() => CoroutineUtil.StartCoroutine(IERestoreData(static main => main.ShowMessagePopup(new MessagesPopup.Message
    {
        content = Localization.Get(Localization.ID.CLOUD_DATA_READY),
        yesActionLabel = Localization.Get(Localization.ID.LOAD),
        yesAction = ImportCloudData,
        noActionLabel = Localization.Get(Localization.ID.SKIP).ToUpperInvariant(),
        noAction = FirebaseManager.SkipCloudGameData,
        allowIgnore = true,
        lockPopup = true,
        isGrave = true,
        popupSize = new Vector2(1000, 600),
    })));

    public static void ImportCloudData()
    {
        // A lesson keeps the player's attention for as long as he likes, and the next game has its own.
        TutorialsManager.Instance?.StopAllTutorials();
        CoroutineUtil.StartCoroutine(IERestoreData(Import));
    }

    /// <summary>This game stands still from now on. The screen stays covered until the other one is there, or this one goes on.</summary>
    private static void Import(MainPanel main)
    {
        main.PopAllPanel();
        SettleGame();
        var state = GameManager.instance?.getGameState();
        GameManager.instance?.setGameState(GAME_STATE.PAUSE);
        var cover = TransitionFXController.Instance!;
        cover.startNewWorldFX(() =>
        {
            cover.StayClosed();
            var loading = cover.World.Delayed.After(SecondsToLoadingLayer, cover.ShowLoadingBg, unscaled: true);
            ReplaceGame(failure =>
            {
                loading.Cancel();
                cover.HideLoadingBg();
                cover.startOpenGameFX(null);     // a battle without a king opens the screen in its own way
                if (failure is not { } text)
                {
                    BeginAnew(main);
                    return;
                }
                if (state is { } before) GameManager.instance?.setGameState(before);
                TutorialsManager.Instance?.Ready();
                main.ShowMessagePopup(MessagesPopup.CreateNotice(Localization.Get(text)));
            });
        });
    }

    /// <summary>The question may have stood there for days: the copy is read again.</summary>
    /// <param name="onFinished">Told why this game stays, or null.</param>
    private static void ReplaceGame(Action<Localization.ID?> onFinished) => FirebaseManager.DownloadGameData(isRead =>
    {
        if (isRead && FirebaseManager.CanRestore()) FirebaseManager.KeepReplacedGameData(isKept =>
            onFinished(!isKept ? Localization.ID.KEEP_FAILED : FirebaseManager.ExchangeGameData() ? null : Localization.ID.RESTORE_FAILED));
        else onFinished(Localization.ID.RESTORE_FAILED);
    });

    /// <summary>What was won, lies on the field or flies to the purse belongs to this game, not to the next.</summary>
    private static void SettleGame()
    {
        GiftManager.instance.CollectAll();
        UIControlHUD.instance?.EndFlights();
        GameManager.instance?.settle();
    }

    /// <summary>Waits until nothing else has the player's attention.</summary>
    private static IEnumerator IERestoreData(Action<MainPanel> then)
    {
        while (TransitionFXController.Instance is { Transiting: true }) yield return null;
        while (MainPanel.instance!.IsBusy() || MainPanel.instance.IsAsking) yield return null;
        then(MainPanel.instance);
    }

    private static void BeginAnew(MainPanel main)
    {
        FreeData.SyncedUserId = ServicesHelper.instance.UserId ?? "";
        var stage = GameData.getInstance().CurrentGameMode().getCurrentStage();
        TGame.raiseEvent(new StageChangeEvent(stage, stage));
        main.ReInit();
        UIControlHUD.instance?.ReInit();
        TutorialsManager.Instance?.ReInit();
        main.Ready();
        UIControlHUD.instance?.Ready();
        TutorialsManager.Instance?.Ready();
        if (GameManager.instance is not { } battle) return;
        battle.setGameState(GAME_STATE.PAUSE);
        battle.startGame(GameData.getInstance().CurrentGameMode());
    }
}
