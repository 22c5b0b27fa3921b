/*
 * Fills the dialog from a Message and carries out the player's answer. InitMessage can be called
 * again and again on the same popup, and it sets texts, buttons, size and lock anew. Yes, No and
 * Back go through Answer, which stores the action and hides the popup; AfterHiding then runs it.
 * The additional button is different: it acts at once and leaves the popup open.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The game's one dialog: a title, a text and up to three buttons. An answer acts when the popup has gone.</summary>
public sealed partial class MessagesPopup : MyVarrowBasePanel
{
    public enum Choice { Ignore = 0, Yes = 1, No = 2 }

    private const float TextSize = 38, ReportSize = 26;

    public static readonly PanelTemplate<MessagesPopup> Template = new("MessagesPopup", popup => popup.Build());
    /// <summary>
    /// The title can be put on only after Build has made its label. A message with an empty title
    /// leaves it in place.
    /// </summary>
    public static readonly PanelTemplate<MessagesPopup> RetreatTemplate = new("RetreatPopup", popup =>
    {
        popup.Build();
        LocalizedLabel.Put(popup.mTxtTitle, Localization.ID.P_TITLE_BATTLE_QUIT);
    });

    private RectArea mMainRect = null!;
    private Label mTxtTitle = null!, mTxtContent = null!;
    private ExtButton mBtnYes = null!, mBtnNo = null!, mBtnAdditionalDo = null!;
    private RowLayout buttons = null!;
    private Image mImgRepresentative = null!;
    private ScrollView mViewRect = null!;
    /// <summary>
    /// Set between the answer and the end of hiding, otherwise null.
    /// </summary>
    private Action? answer;
    private Message mMessage = new();

    public ExtButton BtnYes => mBtnYes;

    /// <summary>Shown where something cannot be bought.</summary>
    public static Message CreateComingSoonMessage() => new()
    {
        title = "MESSAGE",
        content = Localization.Get(Localization.COMING_SOON_INFO),
        yesActionLabel = "OK",
        yesAction = () => { },
        popupSize = new Vector2(900, 600),
        allowIgnore = true,
    };

    public void InitMessage(Message message)
    {
        mMessage = message;
        // An empty title or content keeps the text that is already there, and a popupSize of zero
        // keeps the size.
        if (message.title.Length > 0) mTxtTitle.Text = message.title;
        if (message.content.Length > 0) mTxtContent.Text = message.content;
        SetButton(mBtnYes, message.yesAction, message.yesActionLabel, Localization.Get(Localization.YES).ToUpperInvariant(), OnBtnYes_Pressed);
        SetButton(mBtnNo, message.noAction, message.noActionLabel, Localization.Get(Localization.NO).ToUpperInvariant(), OnBtnNo_Pressed);
        SetButton(mBtnAdditionalDo, message.additionalAction, message.additionalActionLabel, "DO SOMETHING", OnBtnAdditionalDo_Pressed);
        mBtnYes.Get<ButtonSkin>()!.Color = message.isReport ? ButtonColor.Red : ButtonColor.Green;
        if (message.popupSize != Vector2.Zero) mMainRect.Size = message.popupSize;
        btnBack!.SetActive(message.allowIgnore);
        mImgRepresentative.Sprite = message.repImage;
        mImgRepresentative.SetActive(message.repImage != null);
        (mTxtContent.Align, mTxtContent.Size) = message.isReport ? (Align.TopLeft, ReportSize) : (Align.Center, TextSize);
        Lock(message.lockPopup);
        // Comes last, because it measures what the lines above have set.
        Arrange();
    }

    /// <summary>Only for messages that can be left without an answer.</summary>
    public override void Back()
    {
        // Ignoring stores no action, so the popup just closes.
        if (mMessage.allowIgnore) Answer(Choice.Ignore);
    }

    protected override void AfterHiding()
    {
        base.AfterHiding();
        // The action may open the next message here.
        var action = answer;
        // Cleared before the call, so that the action does not run again at the next hiding and an
        // answer given during it is not wiped out.
        answer = null;
        action?.Invoke();
    }

    private void OnBtnYes_Pressed() => Answer(Choice.Yes);
    private void OnBtnNo_Pressed() => Answer(Choice.No);
    /// <summary>
    /// Nothing is closed here, so the action can be run more than once.
    /// </summary>
    private void OnBtnAdditionalDo_Pressed() => mMessage.additionalAction?.Invoke();

    private void Answer(Choice choice)
    {
        // The next message may come while this one hides.
        answer = choice switch
        {
            Choice.Yes => mMessage.yesAction,
            Choice.No => mMessage.noAction,
            _ => null,
        };
        Lock(false);
        // The base method is meant: the override would call Answer again without end, or do
        // nothing where ignoring is not allowed.
        base.Back();
    }

    /// <summary>
    /// A null action hides the button. An empty text falls back to usualText.
    /// </summary>
    private static void SetButton(ExtButton button, Action? action, string text, string usualText, Action pressed)
    {
        // The buttons serve message after message; without this a press would call the handler
        // once for each message so far.
        button.ClearClicked();
        button.SetActive(action != null);
        if (action == null) return;
        button.Clicked += pressed;
        button.label!.Text = text.Length > 0 ? text : usualText;
    }
}
