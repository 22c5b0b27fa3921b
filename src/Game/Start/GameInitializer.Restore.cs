using System.Collections;
using System.Numerics;

namespace Varrow.Game;

// Offers a save from the cloud to a player who has signed in.
public sealed partial class GameInitializer
{
    private void OnUseLoggedIn() => ServicesHelper.instance.CheckCloudData(success =>
    {
        if (success && FirebaseManager.CanRestore()) ShowImportDataPopup();
    });

    public void ShowImportDataPopup() => StartRoutine(IERestoreData());

    private IEnumerator IERestoreData()
    {
        while (TransitionFXController.Instance is { Transiting: true }) yield return null;
        while (MainPanel.instance!.IsBusy()) yield return null;
        MainPanel.instance.ShowMessagePopup(new MessagesPopup.Message
        {
            content = Localization.Get(Localization.ID.CLOUD_DATA_READY),
            yesActionLabel = Localization.Get(Localization.ID.LOAD).ToUpperInvariant(),
            yesAction = ImportCloudData,
            noActionLabel = Localization.Get(Localization.ID.SKIP).ToUpperInvariant(),
            noAction = static () => { },
            allowIgnore = true,
            lockPopup = true,
            popupSize = new Vector2(1000, 600),
        });
    }

    private void ImportCloudData()
    {
        var main = MainPanel.instance!;
        main.PopAllPanel();
        TransitionFXController.Instance!.startNewWorldFX(() =>
        {
            var isLoaded = FirebaseManager.cloudGameData is { } save && GameData.getInstance().ImportData(save);
            TransitionFXController.Instance!.startOpenGameFX(null);     // a battle without a king opens the screen in its own way
            if (isLoaded) BeginAnew(main);
            else main.ShowMessagePopup(new MessagesPopup.Message { content = Localization.Get(Localization.ID.RESTORE_FAILED), yesAction = static () => { }, allowIgnore = true });
        });
    }

    private static void BeginAnew(MainPanel main)
    {
        FreeData.SyncedUserId = ServicesHelper.instance.UserId;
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
