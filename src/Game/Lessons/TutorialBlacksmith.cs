/*
 * Runs the blacksmith lesson in two halves: uncommon gear is broken into elements, then elements
 * are crafted into gear. IEShow enters the smithy and calls Break and Craft, each skipped once its
 * step is saved, so an interrupted lesson resumes at the unfinished half. Gifts and payments have
 * steps of their own, so that a second run does not repeat them in full.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>Old gear breaks into elements, and these become new gear.</summary>
public sealed class TutorialBlacksmith(int pId) : HomeLesson(pId, IDs.BUILDING_BLACKSMITH)
{
    private const int Broken = 100, GearGiven = 101, Crafted = 200, CraftPaid = 201;

    /// <summary>For the first and the second piece.</summary>
    private static readonly int[] BreakPaid = [102, 110], Slots = [IDs.SLOT_ACCESSORY, IDs.SLOT_ARMOR];

    public override PanelController? Screen => MainPanel.BlackSmithPanel;

    private static BlacksmithPanel Smithy => MainPanel.BlackSmithPanel!;

    private static bool HasElements => Enumerable.Range(IDs.RARITY_UNCOMMON, IDs.RARITY_LEGENDARY).Any(static rarity => GameData.buildingGroup.blacksmithData.GetElementQuantity(rarity) > 0);

    public override IEnumerator IEShow()
    {
        // They were broken in an earlier lesson, and have been used since.
        if (Data.IsStepFinished(Broken) && !Data.IsStepFinished(Crafted) && !HasElements) yield break;
        TutManager.Remember(Localization.ID.TUT_BLACKSMITH_1);
        if (!MainPanel.InBattle) yield return Tell(Localization.ID.TUT_BLACKSMITH_1, side: Alignment.Bot);
        yield return Enter(static home => home.BtnBlacksmith);
        yield return Tell(Localization.ID.TUT_BLACKSMITH_2, side: Alignment.Bot);
        if (!Data.IsStepFinished(Broken)) yield return Break();
        if (!Data.IsStepFinished(Crafted)) yield return Craft();
        Finish();
    }

    private IEnumerator Break()
    {
        yield return OpenTab(Smithy.TabBreak, Alignment.BotLeft);
        var heroes = GameData.heroesGroup.GetHeroes(false, true);
        var hero = Data.IsStepFinished(GearGiven) && heroes.Find(HasGearToBreak) is { } owner ? owner : heroes[0];      // another may have come before him since
        // At most two pieces, in the order of Slots. An empty slot drops out, so the index into
        // BreakPaid counts pieces, not slots.
        var gears = Slots.Select(hero.GetGear).OfType<EquipmentData>().ToList();
        if (!Data.IsStepFinished(GearGiven)) yield return GiveGear(gears);
        for (var i = 0; i < gears.Count; i++)
        {
            yield return Place(gears[i]);
            // Nothing placed means nothing to break; with room left and a piece to come, the press
            // waits. Two pieces and room for both give one press, paid under 110; with room for
            // only one at a time, each is broken by itself, under 102 and then 110.
            if (Smithy.GetTotalUsage() == 0 || Smithy.HasFreeBreakSlot && i < gears.Count - 1) continue;
            yield return Focus(Smithy.BtnBreak, Alignment.Top);
            yield return Pay(BreakPaid[i], IDs.CURRENCY_CRYSTAL, Smithy.BreakCost, Smithy.BtnBreak);
            yield return Press(Smithy.BtnBreak, Alignment.Top);
        }
        Data.SaveStep(Broken);
        yield return Pause(2);
    }

    /// <summary>
    /// A worn uncommon piece counts in its own stock: with 1 in stock it is not breakable, with 2
    /// it is. If a piece of another rarity is worn, 1 is enough.
    /// </summary>
    private static bool HasGearToBreak(HeroData hero) => Slots.Select(hero.GetGear).OfType<EquipmentData>()
        .Any(static gear => gear.GetStockNumber(IDs.RARITY_UNCOMMON) > (gear.GetCurrentRarity() == IDs.RARITY_UNCOMMON ? 1 : 0));

    private IEnumerator GiveGear(List<EquipmentData> gears)
    {
        var gifts = gears.ConvertAll(static gear => new RewardInfo(IDs.REWARD_TYPE_HERO_EQUIPMENT, gear.getId(), 1, IDs.RARITY_UNCOMMON));
        foreach (var gift in LogicGeneral.CollectRewards(gifts)) UIControlHUD.ShowRewardFX(gift, null);
        // Saved before the pause, so that a lesson ended during it does not give the gear twice.
        Data.SaveStep(GearGiven);
        yield return Pause(2);
    }

    /// <summary>On the anvil, unless the hero wears the only one.</summary>
    private static IEnumerator Place(EquipmentData gear)
    {
        var index = Smithy.FocusToMaterialGearSlot(gear.getId(), IDs.RARITY_UNCOMMON);
        yield return Wait.Seconds(0.3f);
        if (Smithy.GetMaterialGearSlot(index) is not { CanSelect: true } slot) yield break;
        yield return Focus(slot.BtnSelect, Alignment.Bot);
        yield return Until(() => slot.UsedNumber > 0);
    }

    private IEnumerator Craft()
    {
        yield return OpenTab(Smithy.TabCraft, Alignment.BotLeft);
        var button = Smithy.BtnCraft;
        foreach (var element in Smithy.GetMaterialElementSlots)
        {
            if (!Smithy.HasFreeCraftSlot || button.enabledExt) break;
            if (!element.BtnSelect.Interactable) continue;
            yield return Focus(element.BtnSelect, Alignment.Right);
            // Three ways out, because a click may complete the recipe, use up this element or fill
            // the last slot; waiting for the recipe alone would hang on an element that has run
            // out.
            yield return Until(() => button.enabledExt || !element.BtnSelect.Interactable || !Smithy.HasFreeCraftSlot);
        }
        yield return Focus(button, Alignment.Top);
        yield return Pay(CraftPaid, IDs.CURRENCY_CRYSTAL, Smithy.CraftCost, button);
        // Pay does nothing on a second run, so crystals spent since are topped up here: at a cost
        // of 500 with 120 left, 380 are given.
        GiveMissing(IDs.CURRENCY_CRYSTAL, Smithy.CraftCost, button);
        yield return Press(button, Alignment.Top);
        Data.SaveStep(Crafted);
    }
}
