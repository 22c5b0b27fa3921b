/*
 * Takes a gift code, has ServerManager check it and hands out the reward. A submit ends in
 * OnClaimed, which either collects, saves and announces the gift or goes to Refuse. All messages
 * pass through Tell, which also switches the placeholder, and typing clears the message again.
 * AwaitTyping puts the cursor back after opening, pasting and refusals.
 */
namespace Varrow.Game;

/// <summary>Redeems a gift code. Whatever is wrong with it stands in one red line.</summary>
public sealed class GiftCodePanel : MyVarrowBasePanel
{
    private const int LongestCode = 40;

    public static readonly PanelTemplate<GiftCodePanel> Template = new("GiftCodePanel");

    private static readonly Color ErrorColor = Color.Rgb(0xD2313F);

    private TextField mTxFieldCode = null!;
    private Label mTxtMessage = null!;
    private ExtButton mBtnSubmit = null!, mBtnPaste = null!;

    /// <summary>Why the last code was refused; empty when all is well.</summary>
    public string Message => mTxtMessage.Text;

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, 17, 920, 618)).Says(Localization.ID.P_TITLE_GIFT_CODE);
        var root = window.Object;
        Kit.Icon(root, new Spot(0, 178, 150, 150), "icon_gift").Object.Add<Hop>();
        mTxFieldCode = Kit.TextField(root, new Spot(-108, 34, 560, 96), "-");
        mTxFieldCode.MaxLength = LongestCode;
        mTxFieldCode.Placeholder!.Get<Label>()!.Says(Localization.ID.ENTER_YOUR_GIFT_CODE);
        // Any change of the text wipes the last message, so a message has to be written after the
        // field is changed.
        mTxFieldCode.Changed += _ => mTxtMessage.Text = "";
        mTxFieldCode.Submitted += _ => OnBtnSubmit_Pressed();
        mBtnPaste = Kit.Button(root, new Spot(290, 34, 196, 88), color: ButtonColor.Blue).Says(Localization.ID.PASTE);
        mBtnPaste.Clicked += () =>
        {
            // A clipboard without text empties the field.
            mTxFieldCode.Text = World.Services.Platform.ReadClipboard() ?? "";
            AwaitTyping();
        };
        mTxtMessage = Kit.Words(root, new Spot(0, -62, 776, 44), "", 28, Align.Center);
        mTxtMessage.Tint = ErrorColor;
        mBtnSubmit = Kit.Button(root, new Spot(0, -164, 440, 104), color: ButtonColor.Green).Says(Localization.ID.SUBMIT);
        mBtnSubmit.Clicked += OnBtnSubmit_Pressed;
    }

    protected override void ShowData()
    {
        var isKnown = ServerManager.Authorized;
        mTxFieldCode.Text = "";
        // Without authorization nothing can be typed, pasted or submitted, and the message line
        // says why.
        mTxFieldCode.Interactable = mBtnPaste.enabledExt = mBtnSubmit.enabledExt = isKnown;
        Tell(isKnown ? null : Localization.ID.NO_CONNECTION);
    }

    protected override void AfterShowing()
    {
        base.AfterShowing();
        AwaitTyping();
    }

    /// <summary>There is nothing else to do here than to type. What stands there already stays.</summary>
    private void AwaitTyping()
    {
        // Covers the unauthorized state too, in which ShowData has disabled the field.
        if (!mTxFieldCode.IsUsable) return;
        mTxFieldCode.Enter();
        // Both ends lie past the last character, so nothing is selected and typing goes on at the
        // end.
        mTxFieldCode.Select(int.MaxValue, int.MaxValue);
    }

    public void OnBtnSubmit_Pressed()
    {
        // A code of nothing but blanks counts as empty and is not sent. Any other text is passed
        // on as typed.
        if (!string.IsNullOrWhiteSpace(mTxFieldCode.Text)) ServerManager.ClaimGiftCode(mTxFieldCode.Text, OnClaimed);
        else if (Message.Length > 0) KitMotion.Shake(mTxFieldCode.Rect);        // the last refusal still tells more
        else Refuse(Localization.ID.CODE_ERROR_EMPTY);
    }

    /// <summary>The answer counts even if the panel has been closed meanwhile.</summary>
    private void OnClaimed(RewardInfo? gift, string? reason)
    {
        // A missing gift is what marks a refusal; the reason is looked at only then. An unknown or
        // missing reason is told as a connection error.
        if (gift == null)
        {
            Refuse(reason switch
            {
                "used" => Localization.ID.CODE_ERROR_USED,
                "not_found" => Localization.ID.CODE_ERROR_NOT_FOUND,
                "expired" => Localization.ID.CODE_ERROR_EXPIRED,
                _ => Localization.ID.CONNECTION_ERROR,
            });
            return;
        }
        // A null result means that the reward could not be collected. Nothing is saved or
        // announced then.
        if (LogicGeneral.CollectReward(gift) is not { } given)
        {
            Refuse(Localization.ID.CODE_ERROR_INVALID);
            return;
        }
        GameData.getInstance().saveGame();      // the code is used up
        MainPanel.instance!.ShowRewardsPopup(given);
        TGame.raiseEvent(new ReceivedGiftEvent(given));
    }

    private void Refuse(Localization.ID reason)
    {
        // Clearing comes before Tell, because the Changed handler would otherwise wipe the new
        // message.
        mTxFieldCode.Text = "";
        AwaitTyping();
        Tell(reason);
        KitMotion.Shake(mTxFieldCode.Rect);
    }

    /// <summary>
    /// Null clears the line and brings the placeholder back; with a message the placeholder is
    /// hidden.
    /// </summary>
    private void Tell(Localization.ID? message)
    {
        mTxtMessage.Text = message is { } id ? Localization.Get(id) : "";
        mTxFieldCode.Placeholder!.SetActive(message == null);
    }
}
