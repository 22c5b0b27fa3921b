/*
 * Registers three scenes of the popup that reveals rewards, which differ only in how many there
 * are and where in a fixed list of five they begin. Rewards sets up a fresh game without a battle,
 * shows a new piece of equipment at the side and then pushes the popup with the chosen rewards.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>What the player is given, as it is revealed.</summary>
public sealed class RewardScenes : SceneSet
{
    public RewardScenes()
    {
        Add("rewards", world => Rewards(world, 5));
        Add("rewards/many", world => Rewards(world, 9));
        Add("rewards/hero", world => Rewards(world, 1, first: 3));
    }

    private static void Rewards(World world, int count, int first = 0)
    {
        ShellScenes.Background(world);
        TGame.newInstance();
        // The data must be there before the equipment is looked up further down.
        GameData.createInstance().init();
        world.Create("UIFXManager").Add<UIFXManager>();
        var canvas = ShellScenes.Canvas(world, 1);
        Kit.Dim(canvas);
        RewardInfo[] rewards =
        [
            new(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 50),
            new(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_CRYSTAL, 240),
            new(IDs.REWARD_TYPE_HERO_EQUIPMENT, 0, 1, IDs.RARITY_LEGENDARY),
            new(IDs.REWARD_TYPE_HERO, IDs.HERO_WITCH, 10, IDs.RARITY_EPIC),
            new(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, new BigNumberAlpha(48600), 0),
        ];
        var gear = ShowOffNewItem.Template.Create(canvas);
        gear.Object.Rect!.AnchoredPosition = new Vector2(837, 368);
        gear.Init(GameData.getInstance().equipmentGroup.GetEquipment(0)!, 2, IDs.RARITY_LEGENDARY);
        gear.Play(null);
        // Goes round the list: nine rewards are numbers 0 to 4 and then 0 to 3, and the hero alone
        // is number 3. Each is cloned, so that repeated ones do not share an object.
        canvas.Add<PanelStack>().PushPanelToTop(RewardsPopup.Template).SetRewards([.. Enumerable.Range(0, count).Select(i => rewards[(first + i) % rewards.Length].Clone())]);
    }
}
