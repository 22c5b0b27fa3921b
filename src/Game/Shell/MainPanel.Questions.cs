/*
 * Builds the quit, retreat and like questions as messages whose answers are actions, and pushes
 * them on the panel stack. The back key leads to the quit question when nothing else is open. The
 * like offer takes several steps: coming home triggers it in the play tracking, the next return to
 * battle starts a countdown that ends in OfferLike, and a yes reaches Like once the dialog has
 * hidden.
 */
using System.Numerics;

namespace Varrow.Game;

// What the game asks by itself.
public sealed partial class MainPanel
{
    private const int LikeGems = 100;

    private static readonly Vector2 QuestionSize = new(900, 600);

    private bool mShowingQuitPopup;

    /// <summary>A message waits for its answer.</summary>
    public bool IsAsking => SystemPanel.instance is { IsOpen: true } || GetHighestPanel() is MessagesPopup;

    private static PlayTrackingGroup Tracking => GameData.getInstance().playTrackingGroup;

    /// <summary>A second Escape leads back.</summary>
    public void ShowQuitPopup()
    {
        // One quit question at a time, until Forget clears the flag.
        if (mShowingQuitPopup) return;
        mShowingQuitPopup = true;
        ShowMessagePopup(new MessagesPopup.Message
        {
            title = Localization.Get(Localization.WARNING),
            content = Localization.Get(GameData.getInstance().CurrentGameMode().getGameId() == IDs.MODE_NORMAL ? Localization.ID.QUIT_MESSAGE : Localization.ID.QUIT_DUNGEON_MESSAGE),
            yesActionLabel = Localization.Get(Localization.CONTINUE),
            yesAction = static () => { },
            noActionLabel = Localization.Get(Localization.QUIT),
            noAction = World.Services.Platform.Quit,
            allowIgnore = true,
            popupSize = QuestionSize,
        });
        // However it ends: another message may take its place.
        MessagesPopup!.onDidHide += Forget;

        // Takes itself off as well, since the same dialog serves other messages later and would
        // call it again for each.
        void Forget()
        {
            mShowingQuitPopup = false;
            MessagesPopup!.onDidHide -= Forget;
        }
    }

    /// <summary>Leaving costs the ticket.</summary>
    public void ShowBattleQuitPopup(int pMode, Action pYes) => PushPanelToTop(Game.MessagesPopup.RetreatTemplate).InitMessage(new MessagesPopup.Message
    {
        content = Localization.Get(Localization.RETREAT_MESSAGE).Replace("\\n", "\n", StringComparison.Ordinal).ToUpperInvariant(),
        repImage = GeneralSetting.instance.GetSpecialTicketIcon(pMode, true),
        yesAction = pYes,
        noAction = static () => { },
        yesLoses = true,
        lockPopup = true,
    });

    /// <summary>Gems for a look at the game's page.</summary>
    public void ShowLikeFBPopup()
    {
        // Taken back before the wait below, so that the offer is not triggered a second time
        // meanwhile.
        Tracking.TriggerLikePopup(false);
        World.Delayed.When(() => !TutorialsManager.IsShowing && !IsBusy(), () => ShowMessagePopup(new MessagesPopup.Message
        {
            content = Localization.Get(Localization.LIKE_FB_MESSAGE),
            yesAction = Like,
            noAction = static () => { },
            allowIgnore = true,
            lockPopup = true,
            popupSize = QuestionSize,
        }));
    }

    private void OnAfterGoHome(AfterGoHomeEvent e)
    {
        ForgetGold();
        if (!Tracking.PressedLike) Tracking.TriggerLikePopup(true);
    }

    private void OfferLike()
    {
        // The countdown may end when the player is home again, so battle is checked here. Without
        // a page there is nothing to offer.
        if (InBattle && DevSetting.FanPage.Length > 0 && Tracking.CanShowLikePopup()) ShowLikeFBPopup();
    }

    private void Like()
    {
        Tracking.LikeFB();
        var reward = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, LikeGems);
        LogicGeneral.CollectReward(reward);
        // The dialog has hidden by now, but its yes button still gives the effect its place.
        UIControlHUD.instance?.ShowRewardFX(reward, MessagesPopup!.BtnYes.Object);
        World.Services.Platform.OpenLink(DevSetting.FanPage);
    }
}
