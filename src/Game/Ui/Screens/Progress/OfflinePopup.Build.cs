/*
 * Builds the popup for the gold earned while away: a night scene, two figures and two buttons that
 * carry the amounts. The template runs Build() before any hook, so the labels exist when Init()
 * writes the stage and the rate, and the buttons when OnCreate() attaches the clicks. The amounts
 * are written by Count(), which ShowData() calls while a reward is open.
 */
using Varrow.Engine;

namespace Varrow.Game;

public sealed partial class OfflinePopup
{
    private const float CountSeconds = 0.8f;

    public static readonly PanelTemplate<OfflinePopup> Template = new("OfflinePopup", popup => popup.Build());

    private Label mTxtPassedStage = null!, mTxtBonusGoldRate = null!, mTxtCollectedGold = null!, mtxtDoulbeCollectedGold = null!;
    private BuyButtonTMP mBtnOk = null!, mBtnDoubleOk = null!;

    public ExtButton BtnOk => mBtnOk;
    public ExtButton BtnDoubleOk => mBtnDoubleOk;

    /// <summary>Both amounts count up from nothing.</summary>
    private void Count(BigNumberAlpha gold)
    {
        // The labels have to agree with what the buttons pay: 500 gold counts up to 500 and to
        // 1000, and the click handler for the second doubles the reward by the same factor.
        KitMotion.Count(mTxtCollectedGold, BigNumberAlpha.Zero, gold, seconds: CountSeconds);
        KitMotion.Count(mtxtDoulbeCollectedGold, BigNumberAlpha.Zero, gold * 2, seconds: CountSeconds);
    }

    private void Build()
    {
        // Goes with hasClose: false below: the player leaves by answering with one of the two
        // buttons.
        onlyButtonsClose = true;
        window = Kit.Popup(Object, new Spot(0, -12, 900, 752), "", hasClose: false);
        LocalizedLabel.Put(window.Title, Localization.ID.P_TITLE_OFFLINE);
        var root = window.Object;
        var night = Kit.Scenery(root, new Spot(0, 131, 796, 316), "night_watch");
        Kit.Figure(night, 262, -146, "dog", 1.6f, facesLeft: true);

        var stages = Kit.Stat(root, new Spot(-202, -79, 388, 58), 0, "milestone_flag", "", "");
        var bonus = Kit.Stat(root, new Spot(202, -79, 388, 58), 0, "star_gold", "", "");
        LocalizedLabel.Put(stages.Text, Localization.ID.STAGE_PASSED, LocalizedLabel.Style.None);
        LocalizedLabel.Put(bonus.Text, Localization.ID.ATTRIBUTE_NAME_124, LocalizedLabel.Style.None);
        foreach (var stat in (StatView[])[stages, bonus])
        {
            // Of 388, the words end at 388 - 88 = 300, where the number starts, which leaves it
            // 388 - 300 - 20 = 68.
            stat.Text.Rect.Stretch(66, 0, 88, 0);
            stat.Value.Rect.Stretch(300, 0, 20, 0);
        }
        (mTxtPassedStage, mTxtBonusGoldRate) = (stages.Value, bonus.Value);
        (mTxtPassedStage.Tint, mTxtBonusGoldRate.Tint) = (KitColors.Secondary, KitColors.Gain);

        mBtnOk = Kit.TwoLineButton(root, new Spot(-204, -244, 384, 160), "", "iconSmallGold", "", ButtonColor.Green);
        mBtnDoubleOk = Kit.TwoLineButton(root, new Spot(204, -244, 384, 160), "", "iconSmallGold", "");
        LocalizedLabel.Put(mBtnOk.label!, Localization.ID.COLLECT);
        LocalizedLabel.Put(mBtnDoubleOk.label!, Localization.ID.DOUBLE_REWARD);
        (mTxtCollectedGold, mtxtDoulbeCollectedGold) = (mBtnOk.txtPrice!, mBtnDoubleOk.txtPrice!);
        // Leaves room for the video mark: the words begin at 24 - 125 = -101, and the mark ends at
        // -134 + 28 = -106.
        new Spot(24, 32, 250, 50).ApplyTo(mBtnDoubleOk.label!.Rect);
        Kit.Icon(mBtnDoubleOk.label.Object.Parent!, new Spot(-134, 32, 56, 50), "video");
    }
}
