/*
 * Shows what the cloud copy holds and offers to overwrite it or to restore from it. The panel
 * keeps no copy itself: ShowData reads the one in FirebaseManager, which is downloaded on opening
 * and again before a backup. A backup goes from download to comparison, to a question if the cloud
 * is further, then to upload and EndBackUp. CanvasGroup.Interactable is off while it waits for the
 * service.
 */
using System.Globalization;

namespace Varrow.Game;

/// <summary>The copy of the game that is kept apart from it: makes it, and goes back to it.</summary>
public sealed class CloudPanel : MyVarrowBasePanel
{
    private const string NoName = "______ __ ____", NoTime = "__:__:__ __/__/____", NoValue = "___";

    public static readonly PanelTemplate<CloudPanel> Template = new("CloudPanel");

    private Image cloud = null!;
    private ExtButton mBtnBackUp = null!, mBtnRestore = null!;
    private Label mTxtDisplayName = null!, mTxtLastTime = null!, mTxtHighestStage = null!, mTxtCurrentStage = null!, mTxtTotalReset = null!;

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -3, 1040, 650)).Says(Localization.ID.P_TITLE_CLOUD_SAVE);
        var root = window.Object;
        Kit.Field(root, new Spot(0, 77, 936, 330));
        cloud = Kit.Icon(root, new Spot(-324, 77, 220, 220), "icon_cloud_save");
        mTxtDisplayName = Kit.Words(root, new Spot(140, 196, 600, 44), "", 40);
        mTxtLastTime = Kit.Words(root, new Spot(140, 148, 600, 32), "", 27);
        mTxtLastTime.Tint = KitColors.Secondary;
        var lines = new Column(new Spot(138, 24, 604, 188), 7).Share(3);
        mTxtHighestStage = Kit.Stat(root, lines[0], 0, "").Says(Localization.ID.HIGHEST_STAGE).Value;
        mTxtCurrentStage = Kit.Stat(root, lines[1], 1, "").Says(Localization.ID.CURRENT_STAGE).Value;
        mTxtTotalReset = Kit.Stat(root, lines[2], 2, "").Says(Localization.ID.TOTAL_RESET).Value;
        Kit.Words(root, new Spot(0, -257, 920, 28), "", 22, Align.Center).Says(Localization.ID.BACK_UP_PLACE).Tint = KitColors.Secondary;
        mBtnBackUp = Kit.Button(root, new Spot(-240, -176, 456, 104), color: ButtonColor.Green).Says(Localization.ID.BACK_UP);
        mBtnBackUp.Clicked += OnBtnBackUp_Pressed;
        mBtnRestore = Kit.Button(root, new Spot(240, -176, 456, 104), color: ButtonColor.Blue).Says(Localization.ID.RESTORE);
        mBtnRestore.Clicked += OnBtnRestore_Pressed;
    }

    protected override void ShowData()
    {
        // Without a copy, or with parts of it missing, each field falls back to its own
        // placeholder.
        var copy = FirebaseManager.cloudGameData;
        mTxtDisplayName.Text = copy?.userName ?? NoName;
        mTxtLastTime.Text = TimeHelper.TryParse(copy?.updatedDate, out var time)
            ? TimeHelper.ConvertToLocalTime(time).ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture) : NoTime;
        mTxtHighestStage.Text = Format(copy?.shortData?.highestStage);
        mTxtCurrentStage.Text = Format(copy?.shortData?.currentStage);
        mTxtTotalReset.Text = Format(copy?.shortData?.resetCount);
        // Both buttons follow the service's state at the time of drawing, so whatever changes that
        // state has to be followed by a Refresh.
        mBtnBackUp.enabledExt = FirebaseManager.CanBackUp();
        mBtnRestore.enabledExt = FirebaseManager.CanRestore();

        // Only null gives the placeholder; zero is a value and is shown as a number.
        static string Format(int? value) => value is { } number ? NumberText.Of(number) : NoValue;
    }

    protected override void BeforeShowing()
    {
        base.BeforeShowing();
        // The result is ignored: after a failed download the panel just draws whatever copy
        // FirebaseManager has.
        FirebaseManager.DownloadGameData(_ => Refresh());
    }

    /// <summary>Whoever begins anew may not know what lies there, and another machine may have put it there just now.</summary>
    private void OnBtnBackUp_Pressed()
    {
        // Blocks a second press while the download runs. Each path below has to lead to a place
        // that switches input on again.
        CanvasGroup.Interactable = false;
        FirebaseManager.DownloadGameData(isRead =>
        {
            // Without a fresh copy there is nothing to compare with, so a failed read ends as a
            // failed backup and uploads nothing.
            if (!isRead) EndBackUp(false);
            else if (!FirebaseManager.IsCloudFurther()) BackUp();
            else
            {
                // Input comes back before the question, because no callback is passed for a
                // refusal and nothing else would restore it.
                CanvasGroup.Interactable = true;
                Refresh();
                Ask(Localization.ID.BACK_UP_QUESTION, Localization.ID.BACK_UP, BackUp);
            }
        });
    }

    private void BackUp()
    {
        // Needed again here, since the path through the question has already released the input.
        CanvasGroup.Interactable = false;
        FirebaseManager.UploadLocalGameData(EndBackUp);
    }

    /// <summary>
    /// Both outcomes end here, and so does a failed download. Input is restored and the fields are
    /// redrawn before the result is told.
    /// </summary>
    private void EndBackUp(bool isWritten)
    {
        CanvasGroup.Interactable = true;
        Refresh();
        if (isWritten) KitMotion.Jump(cloud.Object);
        else MainPanel.instance!.ShowMessagePopup(MessagesPopup.CreateNotice(Localization.Get(Localization.ID.BACK_UP_FAILED)));
    }

    /// <summary>
    /// ImportCloudData is handed over as the action of the question and is not called here.
    /// </summary>
    private static void OnBtnRestore_Pressed() => Ask(Localization.ID.RESTORE_QUESTION, Localization.ID.RESTORE, GameInitializer.ImportCloudData);

    private static void Ask(Localization.ID question, Localization.ID yes, Action act) =>
        MainPanel.instance!.ShowMessagePopup(MessagesPopup.CreateQuestion(Localization.Get(question), act, Localization.Get(yes)));
}
