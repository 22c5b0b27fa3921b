using System.Collections;
using System.Numerics;

namespace Varrow.Game;

// Goes on with a copy of the game, after the start or from the settings.
public sealed partial class GameInitializer
{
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
        TutorialsManager.Instance?.ReInit();
        CoroutineUtil.StartCoroutine(IERestoreData(Import));
    }

    /// <summary>The question may have stood there for days: the copy is read again.</summary>
    private static void Import(MainPanel main)
    {
        main.PopAllPanel();
        TransitionFXController.Instance!.startNewWorldFX(() => FirebaseManager.DownloadGameData(isRead =>
        {
            if (isRead && FirebaseManager.CanRestore()) FirebaseManager.KeepReplacedGameData(isKept =>
                EndImport(main, !isKept ? Localization.ID.BACK_UP_FAILED : Exchange() ? null : Localization.ID.RESTORE_FAILED));
            else EndImport(main, Localization.ID.RESTORE_FAILED);
        }));
    }

    /// <summary>What lies on the field or flies to the purse belongs to this game, not to the next.</summary>
    private static bool Exchange()
    {
        GiftManager.instance.CollectAll();
        UIControlHUD.instance?.EndFlights();
        return FirebaseManager.ExchangeGameData();
    }

    private static void EndImport(MainPanel main, Localization.ID? failure)
    {
        TransitionFXController.Instance!.startOpenGameFX(null);     // a battle without a king opens the screen in its own way
        if (failure is { } text) main.ShowMessagePopup(MessagesPopup.CreateNotice(Localization.Get(text)));
        else BeginAnew(main);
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
