/*
 * Builds the window for going home and hands its changing parts to the fields that the rest of the
 * class fills. The left side holds a picture, three rows of figures and two buttons, the right
 * side the list of milestones. The template runs Build() before any hook, so Init(), OnCreate()
 * and refresh() use these fields without checking them.
 */
using Varrow.Engine;

namespace Varrow.Game;

public sealed partial class GoHomePanel
{
    private const string HolyDrop = "iconSmallHolyDrop";

    public static readonly PanelTemplate<GoHomePanel> Template = new("GoHomePanel", panel => panel.Build());

    private CurrencyShow hollyDropShow = null!;
    private OptimizedVerticalScrollView milestoneScrollView = null!;
    private Label tPlayTime = null!, tStagePassed = null!, tHollyDropCollected = null!;
    private Label tNormalHollyDropReward = null!, tDoubleHollyDropReward = null!, tDoubleRewardPrice = null!;

    public BuyButtonTMP btnGoHome { get; private set; } = null!;
    public BuyButtonTMP btnDoubleReward { get; private set; } = null!;

    private void Build()
    {
        window = Kit.Window(Object, "", Kit.MiddleWindow);
        btnBack = window.Close;
        LocalizedLabel.Put(window.Title, Localization.ID.P_TITLE_GO_HOME);
        var root = window.Object;
        hollyDropShow = CurrencyShow.Create(root, new Spot(414, 373, 232, 54));

        var wayHome = Kit.Scenery(root, new Spot(-286, 173, 820, 398), "way_home");
        Kit.Icon(wayHome, new Spot(266, 26, 230, 240), "castle");
        Kit.Figure(wayHome, -262, -174, "dog", 2);

        tStagePassed = Stat(0, "milestone_flag", Localization.ID.STAGE_PASSED);
        tPlayTime = Stat(1, "clock_mark", Localization.ID.PLAYTIME);
        tHollyDropCollected = Stat(2, HolyDrop, Localization.ID.ATTRIBUTE_NAME_120);
        tHollyDropCollected.Tint = KitColors.Gain;

        // The buttons are 400 wide with 20 between them and reach from -696 to 124, as do the
        // picture and the rows, which are 820 wide around -286.
        btnGoHome = Kit.TwoLineButton(root, new Spot(-496, -346, 400, 160), "", HolyDrop, "");
        btnDoubleReward = Kit.TwoLineButton(root, new Spot(-76, -346, 400, 160), "", HolyDrop, "", ButtonColor.Green);
        LocalizedLabel.Put(btnGoHome.label!, Localization.ID.GO_HOME);
        LocalizedLabel.Put(btnDoubleReward.label!, Localization.ID.DOUBLE_REWARD);
        (tNormalHollyDropReward, tDoubleHollyDropReward) = (btnGoHome.txtPrice!, btnDoubleReward.txtPrice!);
        // Leaves room for the price: the words end at -62 + 105 = 43, and the price begins at 112
        // - 64 = 48.
        new Spot(-62, 32, 210, 50).ApplyTo(btnDoubleReward.label!.Rect);
        // Shows the same constant that refresh() checks and the click handler charges, so the
        // three cannot drift apart.
        tDoubleRewardPrice = Kit.PriceField(btnDoubleReward.label.Object.Parent!, new Spot(112, 32, 128, 50), "iconSmallGem", NumberText.Of(DoublePrice));

        Kit.Field(root, new Spot(424, -68, 544, 716));
        milestoneScrollView = Kit.LongList(root, new Spot(424, -68, 504, 704), GoHomeMilestone.Template);
        // Differs from the count of any list that has milestones, so the first refresh() calls
        // Initialize() with the real one.
        milestoneScrollView.total = 0;

        // Full digits need more room than the words beside them.
        Label Stat(int row, string icon, Localization.ID text)
        {
            // The rows go down in steps of 65, to -73, -138 and -203; being 58 high, they leave 7
            // between them.
            var stat = Kit.Stat(root, new Spot(-286, -73 - 65 * row, 820, 58), row, icon, "", "");
            LocalizedLabel.Put(stat.Text, text, LocalizedLabel.Style.None);
            // Of 820, the words get 820 - 66 - 460 = 294 and the number gets 820 - 370 - 22 = 428,
            // with 10 between them.
            stat.Text.Rect.Stretch(66, 0, 460, 0);
            stat.Value.Rect.Stretch(370, 0, 22, 0);
            return stat.Value;
        }
    }
}
