/*
 * Registers scenes that show the tavern panel with a chosen hero and tab. Most go through Open,
 * which fills the player's data with Collect, shows the panel, selects the hero and the tab, and
 * lets an optional last step act on the panel 1.5 seconds later. The data is the shared GameData
 * instance, so Collect has to run before the panel reads it. The scene "tavern/first" skips all
 * this and shows the tavern of a game that has just begun.
 */
namespace Varrow.Workbench;

/// <summary>The tavern's tabs, some days after the start.</summary>
public sealed class TavernScenes : SceneSet
{
    private const int TavernRank = 15;

    public TavernScenes()
    {
        Open("tavern/gear", IDs.HERO_DUELIST, TavernPanel.HeroTab.Item);
        Open("tavern/better-gear", IDs.HERO_DRYAD, TavernPanel.HeroTab.Item, tavern =>
            tavern.TabItemContent.GetSlot(tavern.selectedHero!.GetGear(IDs.SLOT_ARMOR)!)!.BtnSelect.Click());
        Open("tavern/waiting-gear", IDs.HERO_WITCH, TavernPanel.HeroTab.Item, static tavern => PutAway(tavern, IDs.RARITY_LEGENDARY));
        // Collect leaves this hero at rank 0, so it first gets a card, rank 1 and its best gear;
        // only then is the epic piece added, which thus stays unequipped.
        Open("tavern/waiting-gear-first", IDs.HERO_HUNTER, TavernPanel.HeroTab.Item, static tavern =>
        {
            var newcomer = tavern.selectedHero!;
            newcomer.collectCard(1);
            newcomer.SetCurrentRank(1);
            foreach (var gear in newcomer.GetAllGears()!) newcomer.EquipHighestGear(gear);
            PutAway(tavern, IDs.RARITY_EPIC);
        });
        Open("tavern/rank", IDs.HERO_WITCH, TavernPanel.HeroTab.Rank);
        Open("tavern/rank-missing", IDs.HERO_LION, TavernPanel.HeroTab.Rank);
        Open("tavern/rank-highest", IDs.HERO_WITCH, TavernPanel.HeroTab.Rank, tavern =>
        {
            // The panel was filled with the rank from Collect, so it needs the Refresh after this
            // change.
            tavern.selectedHero!.SetCurrentRank(GameData.getInstance().buildingGroup.tavernData.HighestRank);
            tavern.Refresh();
        });
        Open("tavern/rank-up", IDs.HERO_WITCH, TavernPanel.HeroTab.Rank, tavern => tavern.TabRankContent.BtnRankUp.Click());
        Open("tavern/skills", IDs.HERO_WITCH, TavernPanel.HeroTab.Skill);
        Open("tavern/skill", IDs.HERO_WITCH, TavernPanel.HeroTab.Skill, tavern => tavern.ShowSkillInfo(tavern.selectedHero!.GetSkills()![0]));
        // The index is fixed, so this hero must have at least three skins.
        Open("tavern/skins", IDs.HERO_DRYAD, TavernPanel.HeroTab.Skin, tavern => tavern.TabSkinContent.ShowSkinInfo(tavern.selectedHero!.GetSkins()![2]));
        Open("tavern/skin-to-earn", IDs.HERO_DRYAD, TavernPanel.HeroTab.Skin, tavern => tavern.TabSkinContent.ShowSkinInfo(tavern.selectedHero!.GetSkins()![1]));
        Open("tavern/stats", IDs.HERO_MUSKETEER, TavernPanel.HeroTab.Stat);
        Add("tavern/first", world =>
        {
            BattleScenes.BeginWithKing(world);
            // MainPanel.instance is used only once the battle runs, as this scene does not go
            // through Late.
            world.Delayed.When(() => GameManager.instance?.isGameRunning() == true, () => MainPanel.instance!.ShowTavernPanel());
        });
        Open("tavern/locked", IDs.HERO_HUNTER, TavernPanel.HeroTab.Item);
    }

    private void Open(string name, int hero, TavernPanel.HeroTab tab, Action<TavernPanel>? then = null) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        Collect();
        MainPanel.instance!.ShowTavernPanel();
        var tavern = MainPanel.instance.TavernPanel!;
        tavern.SelectHero(GameData.getInstance().heroesGroup.getHero(hero)!);
        tavern.SwitchRightContent(tab);
        if (then != null) world.Delayed.After(1.5f, () => then(tavern));
    }));

    /// <summary>A piece that the hero may not wear yet.</summary>
    private static void PutAway(TavernPanel tavern, int rarity)
    {
        // Adds the piece without the EquipHighestGear call that Collect makes after its own
        // additions.
        tavern.selectedHero!.GetGear(IDs.SLOT_ACCESSORY)!.Add(rarity, 1);
        tavern.TabItemContent.SelectItem(null);
    }

    /// <summary>Heroes of all ranks and rarities, each with the gear that it may wear; the last one is locked.</summary>
    internal static void Collect()
    {
        var data = GameData.getInstance();
        data.buildingGroup.tavernData.rank = TavernRank;
        data.currencyGroup.addCrystal(100000);
        var heroes = data.heroesGroup.mHeroesList;
        for (var i = 0; i < heroes.Count; i++)
        {
            var hero = heroes[i];
            // The locked hero is picked by its id, not by its place in the list. The others rise
            // with their index: the first gets rank 4, the fifth rank 8.
            hero.SetCurrentRank(hero.getId() == IDs.HERO_HUNTER ? 0 : 4 + i);
            // Adds from two cards below the next target to one above it, by index: with a target
            // of 10, index 5 adds 10 - 2 + 1 = 9 cards, and index 6 adds 10.
            hero.collectCard(hero.getId() == IDs.HERO_HUNTER ? 0 : hero.getNextTarget() - 2 + i % 4);
            // The upper limit runs from 1 to RARITY_LEGENDARY and then starts over, so neighbours
            // in the list differ. Each pass equips the new gear before it calls Evolve.
            for (var rarity = IDs.RARITY_UNCOMMON; rarity <= 1 + i % IDs.RARITY_LEGENDARY; rarity++)
            {
                foreach (var gear in hero.GetAllGears()!)
                {
                    gear.Add(rarity, 1);
                    hero.EquipHighestGear(gear);
                }
                hero.Evolve();
            }
            hero.GetGear(1)!.Add(IDs.RARITY_RARE, 4);
        }
    }
}
