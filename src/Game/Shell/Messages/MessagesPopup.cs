/*
 * Shows one message at a time and carries out what the player answers. InitMessage keeps the
 * message and refreshes, and ShowData then lays out the window, the buttons and the text from it.
 * A click on yes or no only stores the action and closes the popup; AfterHiding runs it once the
 * popup is gone, so that the action can open the next message. The additional button is the
 * exception: it acts at once and leaves the popup open. The popup is used again for later
 * messages, so each one must set or reset whatever the last one changed.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>The game's one dialog: a title, a text and up to three buttons. An answer acts when the popup has gone.</summary>
public sealed partial class MessagesPopup : MyVarrowBasePanel
{
    /// <summary>
    /// Ignore stands for closing without an answer, and runs no action.
    /// </summary>
    public enum Choice { Ignore = 0, Yes = 1, No = 2 }

    private const int FewLetters = 60;
    private const float TextSize = 38, LargeText = 48, ReportSize = 26, PictureSide = 180;

    /// <summary>Three buttons are narrower, and closer to each other.</summary>
    private const float ButtonWidth = 330, ButtonGap = 44, NarrowButton = 250, NarrowGap = 24;

    public static readonly PanelTemplate<MessagesPopup> Template = new("MessagesPopup");
    /// <summary>
    /// A template of its own, so the retreat question has its own popup and its own title for
    /// messages that bring none.
    /// </summary>
    public static readonly PanelTemplate<MessagesPopup> RetreatTemplate = new("RetreatPopup", static popup => popup.usualTitle = Localization.ID.P_TITLE_BATTLE_QUIT);

    private RectArea field = null!;
    private TextView mTxtContent = null!;
    private ExtButton mBtnYes = null!, mBtnNo = null!, mBtnAdditionalDo = null!;
    private Image mImgRepresentative = null!;
    /// <summary>
    /// Set by Answer and used up by AfterHiding; null while nothing is to be done.
    /// </summary>
    private Action? answer;
    private Message? mMessage;
    private Localization.ID usualTitle = Localization.ID.P_TITLE_MESSAGE;

    public ExtButton BtnYes => mBtnYes;

    /// <summary>
    /// ShowData reads the message without a check, so this has to be false until InitMessage has
    /// been called.
    /// </summary>
    protected override bool HasData => mMessage != null;

    /// <summary>The player has to write without the game's help.</summary>
    public static Message CreateNoMailMessage() => CreateNotice(Utils.formatString(Localization.Get(Localization.ID.NO_MAIL_APP), DevSetting.crashEmail));

    /// <summary>Something to know, with nothing to decide.</summary>
    public static Message CreateNotice(string text) => new()
    {
        content = text,
        yesActionLabel = Localization.Get(Localization.ID.OK),
        yesAction = () => { },
        popupSize = new Vector2(900, 600),
        allowIgnore = true,
    };

    /// <summary>Something that cannot be undone. Whoever closes it has said no.</summary>
    public static Message CreateQuestion(string text, Action yes, string yesLabel = "") => new()
    {
        content = text,
        yesActionLabel = yesLabel,
        yesAction = yes,
        noAction = static () => { },
        popupSize = new Vector2(900, 600),
        allowIgnore = true,
        yesLoses = true,
        isGrave = true,
    };

    /// <summary>
    /// The message is kept, not copied: its contentNow and additionalAction are read later, while
    /// the popup is open.
    /// </summary>
    public void InitMessage(Message message)
    {
        mMessage = message;
        isGrave = message.isGrave;
        Lock(message.lockPopup);
        Refresh();
    }

    /// <summary>Only for messages that can be left without an answer.</summary>
    public override void Back()
    {
        // Without a message, or with one that demands an answer, the back key and a click beside
        // the popup do nothing.
        if (mMessage?.allowIgnore == true) Answer(Choice.Ignore);
    }

    /// <summary>What it asks about is over. An answer that was given in the last moment lapses, too.</summary>
    public void Withdraw() => Answer(Choice.Ignore);

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -10, 900, 600));
        var root = window.Object;
        field = Kit.Field(root, window.Content);
        mTxtContent = Kit.ScrollingText(field.Object, Spot.Fill(), TextSize);
        mImgRepresentative = Kit.Icon(field.Object, new Spot(0, 0, PictureSide, PictureSide), null);
        mBtnAdditionalDo = Kit.Button(root, new Spot(0, 0, ButtonWidth, 104), color: ButtonColor.Blue);
        // The handlers are attached once and look up the message when clicked, so they serve each
        // later message too.
        mBtnAdditionalDo.Clicked += () => mMessage?.additionalAction?.Invoke();
        mBtnYes = Kit.Button(root, new Spot(0, 0, ButtonWidth, 104));
        mBtnYes.Clicked += () => Answer(Choice.Yes);
        mBtnNo = Kit.Button(root, new Spot(0, 0, ButtonWidth, 104));
        mBtnNo.Clicked += () => Answer(Choice.No);
        answers = [mBtnAdditionalDo, mBtnYes, mBtnNo];
        // Overwrites the text only for messages that bring contentNow; the others keep what
        // ShowContent has set.
        EverySecond(() => { if (mMessage?.contentNow is { } now) mTxtContent.Show(now()); });
    }

    /// <summary>Size and text stay as they were when a message leaves them out.</summary>
    protected override void ShowData()
    {
        var message = mMessage!;
        window!.Title.Text = message.title.Length > 0 ? message.title : Localization.Get(usualTitle).ToUpperInvariant();
        // Comes before the places are reckoned, because they are taken from the window's spot.
        if (message.popupSize != Vector2.Zero) window.Resize(message.popupSize);
        window.Close!.SetActive(message.allowIgnore);
        var places = new Column(window.Spot.Inset(new Margins(54, 76, 54, 62)), 30);
        // The buttons take their line of 104 from the end first; the field gets what is left, and
        // the content is laid out inside it.
        ShowButtons(message, places.Last(104));
        places.Rest.ApplyTo(field);
        ShowContent(message, places.Rest.Inside);
    }

    protected override void AfterHiding()
    {
        base.AfterHiding();
        // The action may open the next message here.
        var action = answer;
        // Cleared before the action runs. Otherwise a later hiding without an answer could run the
        // old action again.
        answer = null;
        action?.Invoke();
    }

    private void ShowButtons(Message message, Spot line)
    {
        (mBtnYes.color, mBtnNo.color) = message.yesLoses ? (ButtonColor.Red, ButtonColor.Green) : (ButtonColor.Green, ButtonColor.Red);
        mBtnYes.Costs = mBtnNo.Costs = message.noAction != null;        // clicks that were meant for something else decide nothing
        ExtButton[] shown =
        [
            .. Choose(mBtnAdditionalDo, message.additionalAction, message.additionalActionLabel, "DO SOMETHING"),
            .. Choose(mBtnYes, message.yesAction, message.yesActionLabel, Localization.Get(Localization.YES)),
            .. Choose(mBtnNo, message.noAction, message.noActionLabel, Localization.Get(Localization.NO)),
        ];
        var (width, gap) = shown.Length == 3 ? (NarrowButton, NarrowGap) : (ButtonWidth, ButtonGap);
        // The gap after the last button is taken off again: two buttons need 2 * (330 + 44) - 44 =
        // 704, three need 3 * (250 + 24) - 24 = 798.
        var row = new Row(line with { Width = shown.Length * (width + gap) - gap }, gap);
        foreach (var button in shown) row.Next(width).ApplyTo(button.Rect);
        ShowWhetherItAnswers();
    }

    private void ShowContent(Message message, Spot place)
    {
        var hasPicture = message.repImage != null;
        var row = new Row(place.Inset(new Margins(hasPicture ? 50 : 36, 14, 36, 14)), 22);
        mImgRepresentative.SetIcon(message.repImage);
        // The picture takes its 180 from the row first, and the text gets the rest; without a
        // picture the text has the whole row.
        if (hasPicture) row.Next(PictureSide).ApplyTo(mImgRepresentative.Rect);
        row.Rest.ApplyTo(mTxtContent.List.Rect);
        mTxtContent.Label.Align = message.isReport ? Align.TopLeft : Align.Center;
        // An empty content keeps the text that the label has, and the size below is then chosen by
        // that text.
        var text = message.content.Length > 0 ? message.content : mTxtContent.Label.Text;
        // A report is always small. Otherwise 60 characters without a picture are shown at 48,
        // while 61, or any text beside a picture, get 38.
        mTxtContent.Label.Size = message.isReport ? ReportSize : !hasPicture && text.Length <= FewLetters ? LargeText : TextSize;
        mTxtContent.Show(text);
    }

    /// <summary>The next message may come while this one hides.</summary>
    private void Answer(Choice choice)
    {
        // Ignore does not touch the message, so Withdraw works even before one was set. A later
        // call replaces an answer that has not run yet.
        answer = choice switch
        {
            Choice.Yes => mMessage!.yesAction,
            Choice.No => mMessage!.noAction,
            _ => null,
        };
        // The lock would hold the popup open, so it goes before closing.
        Lock(false);
        Close();
    }

    /// <summary>
    /// Shows or hides the button, sets its label in capitals, and returns it as a list of one or
    /// none, so that the caller's row holds only buttons with an action.
    /// </summary>
    private static ReadOnlySpan<ExtButton> Choose(ExtButton button, Action? action, string text, string usualText)
    {
        button.SetActive(action != null);
        button.label!.Text = (text.Length > 0 ? text : usualText).ToUpperInvariant();
        return action == null ? [] : new[] { button };
    }
}
