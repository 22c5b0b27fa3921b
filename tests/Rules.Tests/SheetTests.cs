/*
 * Reads sheets from the real content pack and checks the records and lookups built from them.
 * Logging is switched on and each line written is kept; Dispose demands that there are none, so a
 * test fails on a logged complaint even when its own checks hold.
 */
namespace Varrow.Rules.Tests;

/// <summary>The sheets as the build packs them.</summary>
public sealed class SheetTests : IDisposable
{
    private readonly List<string> lines = [];
    private readonly HeadlessHost host = new(new WorldServices { Content = RealContent.Pack });

    public SheetTests()
    {
        host.World.Log.Written += (_, line) => lines.Add(line);
        DevSetting.EnableLog = true;
    }

    public void Dispose()
    {
        // The host goes first, so that lines written while it closes are counted and it is closed
        // even if the check below throws.
        host.Dispose();
        Assert.Empty(lines);
    }

    [Fact]
    public void Records_keep_what_the_sheet_says_and_the_defaults_of_what_it_leaves_out()
    {
        var skills = new List<SkillDefinition>();
        ParserUtils.parser<SkillDefinition>("Data/SkillTree", skills.Add);

        // Sorted, the ids must equal 0 to 87, so a gap fails as well as a duplicate.
        Assert.Equal(Enumerable.Range(0, 88), skills.Select(s => s.id).Order());
        Assert.All(skills, s => Assert.Equal(-1, s.skillRequirement));
        Assert.Equal((IDs.HERO_DUELIST, 2), skills.Where(s => s.id == IDs.CALL_THE_GIFT).Select(s => (s.heroId, s.skillSlot)).Single());

        var eggHunter = ParserUtils.readSheet<SkinDefinition>("Data/HeroSkins").Single(s => s.EventType == IDs.EVENT_EASTER);
        Assert.Equal((IDs.UNLOCK_BY_PAY, IDs.CURRENCY_GEM, IDs.CURRENCY_EASTER, -1), (eggHunter.UnlockCondition, eggHunter.CurrencyType, eggHunter.CurrencyTypeEvent, eggHunter.BundlerPackBonded));
        // The skin has two attributes with the same id: the first gives the normal unlock value
        // and the second the one for the event, so their order in the sheet matters.
        Assert.Equal(eggHunter.Attributes.Where(static a => a.id == IDs.ATT_UNLOCK_CONDITION_VALUE).Select(static a => (int)a.value), [eggHunter.UnlockConditionValue, eggHunter.UnlockConditionValueEvent]);
    }

    [Fact]
    public void Crafting_finds_the_first_rarity_that_reaches_the_value()
    {
        var rarities = new Rarities();

        Assert.Equal([0, 1, 2, 3, 4, 5], rarities.GetRarities().Select(r => r.id));
        Assert.Equal(IDs.RARITY_COMMON, rarities.GetRarityNextToCraftValue(0)!.id);
        // A value exactly at the ceiling of a rarity still belongs to that rarity.
        Assert.Equal(IDs.RARITY_UNCOMMON, rarities.GetRarityNextToCraftValue(rarities.GetRarity(IDs.RARITY_UNCOMMON)!.craftEquipmentCeil)!.id);
        Assert.Equal(IDs.RARITY_LEGENDARY, rarities.GetRarityNextToCraftValue(1e9f)!.id);
        Assert.Null(AttributesCollection.instance.Get(IDs.ATT_NULL));
    }
}
