/*
 * Registers scenes that come up during a battle already under way: milestones, gift offers,
 * intermissions, the cheat panel and the courier. They all go through OnTheWay, which waits for
 * the late battle screen, claims the open milestones and runs the scene's action once the news is
 * over. AddFor scenes take the text after the colon as their argument.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>What happens on the way. "milestone:24" shows what the player gets and hears when he reaches that stage.</summary>
public sealed class JourneyScenes : SceneSet
{
    public JourneyScenes()
    {
        Add("game/late", static world => OnTheWay(world, static () => { }));
        AddFor("milestone", static (world, stage) => OnTheWay(world, () =>
        {
            // Compares names as text, so "024" does not find "24", and the name must be one of the
            // existing milestones.
            var shown = GameData.getInstance().challengeGroup.GetMilestones().Find(milestone => milestone.GetName() == stage)!;
            MainPanel.instance!.PushPanelToTop(MilestonePopup.Template).Init([shown]);
        }, stage));
        Add("show/offer", static world => OnTheWay(world, static () => OfferGift(IDs.CURRENCY_GOLD)));
        Add("show/offer-food", static world => OnTheWay(world, static () => OfferGift(IDs.CURRENCY_FOOD)));
        AddFor("show", static (world, number) => OnTheWay(world, () =>
        {
            // The panel draws the same piece for the same seed: skip through the programme.
            MainPanel.instance!.ShowIntermission(static _ => { });
            // ShowIntermission has to come first, as the panel is only reached after it. The
            // number must be a whole number, or the parsing throws.
            MainPanel.instance.IntermissionPanel!.Play(int.Parse(number, System.Globalization.CultureInfo.InvariantCulture));
        }));
        Add("cheats", static world => OnTheWay(world, () =>
        {
            var panel = CheatPanel.Template.Create(Kit.Screen("Cheats", CheatPanel.Order));
            panel.Open();
        }));
        Add("courier", static world => OnTheWay(world, static () => GiftManager.instance.Courier!.ActiveCourier(true, null)));
        Add("courier/caught", static world => OnTheWay(world, () =>
        {
            var courier = GiftManager.instance.Courier!;
            // The gift is fixed at 12 gems, so the scene is the same each time.
            courier.ActiveCourierForcefully(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 12));
            world.Delayed.After(2.5f, () =>
            {
                // The place is worked out at the moment of the press, because the courier has
                // moved during the 2.5 seconds. It goes from his position in the world to the
                // interface, and from there to the screen.
                var place = UICamera.GetCorrespondedPositionInUICamera(courier.Object.FindComponentInChildren<Courier>()!.Object.Position);
                world.Input.ReportPress(Vector2.Transform(place.AsVector2(), world.Cameras.ToScreen(DrawOrder.InterfaceView)));
            });
        }));
    }

    /// <summary>
    /// The offer has a fixed amount of 25, and its callback does nothing, so accepting it has no
    /// effect from here.
    /// </summary>
    private static void OfferGift(int currency) =>
        MainPanel.instance!.ShowWatchAdPopup(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, currency, 25), static _ => { });

    private static void OnTheWay(World world, Action then, string stage = "") => BattleScreenScenes.Late(world, () =>
    {
        // Claims what is open so that no other milestone stands in the way. The one named by stage
        // stays unclaimed, for its popup to show.
        foreach (var milestone in GameData.getInstance().challengeGroup.GetBreakableMilestones())
            if (milestone.GetName() != stage) milestone.Claim(-1);
        BattleScenes.AfterNews(world, then);
    });
}
