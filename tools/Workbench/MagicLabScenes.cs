/*
 * Registers the scenes of the magic lab, from an empty one to one with 28 artifacts. Each goes
 * through Open, which waits for a late battle, sets the rank of the lab, makes the artifacts,
 * opens the panel and a second later hands it to the scene's own action. The actions then change
 * the artifacts, open a popup or switch the tab. All of them work on the game's current data
 * through Artifacts, so that data must exist before they run.
 */
namespace Varrow.Workbench;

/// <summary>The magic lab, early and late.</summary>
public sealed class MagicLabScenes : SceneSet
{
    public MagicLabScenes()
    {
        // With no artifacts Open gives no money, so the scene brings its own.
        Open("lab/first", 1, 0, static _ => GameData.getInstance().currencyGroup.addHoly(500));
        Open("lab/brewing", 1, 0, static lab =>
        {
            GameData.getInstance().currencyGroup.addHoly(500);
            lab.GetFirstSlot()!.BtnRoll.Click();
        });
        Open("lab/full", 1, 2, static _ => { });
        // Needs a slot that is still locked: for 4 artifacts Open buys one more and leaves it
        // unrolled.
        Open("lab/roll", 5, 4, static lab => lab.ShowRollPopup(Artifacts.GetFirstLockedSlot(false)!));
        Open("lab", 5, 8, static lab => Choose(lab, 2));
        Open("lab/reroll", 5, 8, static lab => lab.ShowRerollPopup(Artifacts.GetNormalArtifacts(true)[2]));
        Open("lab/legendary", 5, 8, static lab =>
        {
            Artifacts.GetNormalArtifacts(true)[2].ApplyRollResult(Legendary(100));
            // The panel is already open when the result is replaced, so it is refreshed before the
            // slot is chosen.
            lab.Refresh();
            Choose(lab, 2);
        });
        Open("lab/legendary-reroll", 5, 8, static lab =>
        {
            var slot = Artifacts.GetNormalArtifacts(true)[2];
            slot.ApplyRollResult(Legendary(100));
            lab.ShowRerollPopup(slot);
        });
        Open("lab/mythical", 10, 12, static lab =>
        {
            // Two slots with three rolls and one roll, and a third that is bought but left without
            // any.
            Fill(Artifacts.BuySlot(true)!, 3);
            Fill(Artifacts.BuySlot(true)!, 1);
            Artifacts.BuySlot(true);
            lab.SwitchTab(ArtifactPanel.ArtifactTab.Mythical);
            lab.InfoBoard.Object.GetAbove<ArtifactGrid>()!.ShowInfo(Artifacts.GetMythArtifacts(true)[0]);
        });
        Open("lab/mythical-locked", 3, 2, static lab => lab.SwitchTab(ArtifactPanel.ArtifactTab.Mythical));
        Open("lab/totals", 10, 28, static lab => lab.SwitchTab(ArtifactPanel.ArtifactTab.Total));
        Open("lab/totals-empty", 1, 0, static lab => lab.SwitchTab(ArtifactPanel.ArtifactTab.Total));
        Open("lab/totals-end", 10, 28, static lab =>
        {
            lab.SwitchTab(ArtifactPanel.ArtifactTab.Total);
            // Waits another second after the switch of tab, then takes the first list that is
            // running and pushes its content far along to show the end.
            lab.World.Delayed.After(1, () => lab.Object.FindComponentsInChildren<ScrollView>().First(list => list.IsRunning).Content!.AnchoredPosition += new System.Numerics.Vector2(0, 5000));
        });
    }

    private static ArtifactGroup Artifacts => GameData.getInstance().artifactGroup;

    /// <summary>The longest lines that there are.</summary>
    private static ArtifactData.RollResult Legendary(float value) => new(IDs.RARITY_LEGENDARY, 17000, [.. new[]
    {
        IDs.ATT_ARTIFACT_HERO_DAMAGE, IDs.ATT_ARTIFACT_KING_SPECIAL_DAMAGE, IDs.ATT_ARTIFACT_HERO_CRIT_CHANCE, IDs.ATT_ARTIFACT_BOSS_DROP_CHANCE, IDs.ATT_ARTIFACT_POWER_UPS_SPEED_UP_LIMIT,
    }.Select(id => new Rules.Attribute(id, value))]);

    /// <summary>
    /// The slot is an index from 0 among the normal artifacts, so 2 is the third. The grid is
    /// reached from its first slot.
    /// </summary>
    private static void Choose(ArtifactPanel lab, int slot) => lab.GetFirstSlot()!.Object.GetAbove<ArtifactGrid>()!.ShowInfo(Artifacts.GetNormalArtifacts(true)[slot]);

    /// <param name="artifacts">How many the player has made.</param>
    private void Open(string name, int rank, int artifacts, Action<ArtifactPanel> then) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        var data = GameData.getInstance();
        data.buildingGroup.magicLabData.rank = rank;
        if (artifacts > 0)
        {
            data.currencyGroup.addHoly(1e9f);
            data.currencyGroup.addGem(50000);
        }
        // Uses up the locked slots first and buys others when none is left. The rolls go round
        // from 1 to 4: eight artifacts get 1, 2, 3, 4, 1, 2, 3, 4.
        for (var i = 0; i < artifacts; i++) Fill(Artifacts.GetFirstLockedSlot(false) ?? Artifacts.BuySlot(false)!, 1 + i % 4);
        // From 3 to 19 artifacts, one slot more is bought and left without a roll.
        if (artifacts is > 2 and < 20) Artifacts.BuySlot(false);
        MainPanel.instance!.ShowMagicRoomPanel();
        world.Delayed.After(1, () => then(MainPanel.instance.ArtifactPanel!));
    }));

    /// <summary>
    /// Each roll is applied before the next is drawn, so a later one starts from what the earlier
    /// ones left in the slot.
    /// </summary>
    private static void Fill(ArtifactData slot, int rolls)
    {
        for (var i = 0; i < rolls; i++) slot.ApplyRollResult(slot.Roll());
    }
}
