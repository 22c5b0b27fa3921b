/*
 * Checks how the blacksmith breaks gear into elements and crafts new gear from them, and what
 * either costs. Each test gets a fresh GameRun with plenty of crystals and reads the results from
 * the game's data and the events it hears. Worth turns a rarity's ceiling into that many common
 * elements, so that a test can stand exactly on a limit or one beside it.
 */
namespace Varrow.Rules.Tests;

public sealed class BlacksmithTests : IDisposable
{
    private const int Plenty = 10000;

    private readonly GameRun game = new();

    /// <summary>One common element is worth 1, so that any worth can be laid together.</summary>
    public BlacksmithTests()
    {
        Wallet.addCrystal(Plenty);
        // With a ceiling of 1, Worth of the common rarity is a single element.
        game.Data.rarities.GetRarities()[IDs.RARITY_COMMON] = new RarityDefinition { id = IDs.RARITY_COMMON, elementValue = 1, craftEquipmentCeil = 1 };
    }

    public void Dispose() => game.Dispose();

    private BuildingBlacksmithData Smith => game.Data.buildingGroup.blacksmithData;
    private CurrencyGroup Wallet => game.Data.currencyGroup;
    private EquipmentData Gear => game.Data.equipmentGroup.GetEquipments(IDs.HERO_KNIGHT)![IDs.SLOT_WEAPON];
    private int Crystals => Wallet.GetNumberValue(IDs.CURRENCY_CRYSTAL);

    private static Dictionary<int, int> Elements(int rarity, int number) => new() { [rarity] = number };

    /// <summary>So many elements as reach the ceiling of a rarity, and one more if asked.</summary>
    private Dictionary<int, int> Worth(int rarity, int more = 0) =>
        Elements(IDs.RARITY_COMMON, game.Data.rarities.GetRarity(rarity)!.craftEquipmentCeil + more);

    /// <summary>
    /// The first call names the same gear twice with 2 copies each. Either entry alone could be met
    /// from the stock of 3, but not both, so the whole call is refused and costs nothing. Breaking
    /// 3 then gives 3 elements for three times the price of one.
    /// </summary>
    [Fact]
    public void Each_broken_copy_gives_an_element()
    {
        var told = game.Hear<EquipmentBrokenEvent>();
        Gear.Add(IDs.RARITY_RARE, 3);
        Assert.False(Smith.Break([Gear.getId(), Gear.getId()], [IDs.RARITY_RARE, IDs.RARITY_RARE], [2, 2]));
        Assert.Equal(Plenty, Crystals);

        Assert.True(Smith.Break([Gear.getId()], [IDs.RARITY_RARE], [3]));
        Assert.Equal([3], Assert.Single(told).breakNumbers);
        Assert.Equal((0, 3), (Gear.GetStockNumber(IDs.RARITY_RARE), Smith.GetElementQuantity(IDs.RARITY_RARE)));
        Assert.Equal(Plenty - 3 * game.Data.rarities.GetRarity(IDs.RARITY_RARE)!.breakEquipmentCost, Crystals);
    }

    /// <summary>
    /// The chances are percentages indexed by rarity. No elements give null, a worth at the common
    /// ceiling gives 0 for all five, and exactly at the uncommon ceiling uncommon is certain. One
    /// short of the epic ceiling, epic already leads.
    /// </summary>
    [Fact]
    public void Richer_elements_make_rarer_gear()
    {
        Assert.Null(Smith.GetCraftChances([]));
        Assert.Equal(new float[5], Smith.GetCraftChances(Worth(IDs.RARITY_COMMON))!);
        Assert.Equal([0, 100, 0, 0, 0], Smith.GetCraftChances(Worth(IDs.RARITY_UNCOMMON))!);
        var rich = Smith.GetCraftChances(Worth(IDs.RARITY_EPIC, -1))!;
        Assert.Equal((0f, 0f, 100f), (rich[IDs.RARITY_COMMON], rich[IDs.RARITY_LEGENDARY], MathF.Round(rich.Sum(), 2)));
        Assert.Equal(rich.Max(), rich[IDs.RARITY_EPIC]);

        Assert.False(Smith.CanCraft(Worth(IDs.RARITY_UNCOMMON, -1)));
        Assert.True(Smith.CanCraft(Worth(IDs.RARITY_UNCOMMON)));
    }

    [Fact]
    public void More_elements_never_make_worse_gear()
    {
        var before = new float[IDs.RARITY_LEGENDARY + 1];
        for (var more = 0; more < game.Data.rarities.GetRarity(IDs.RARITY_LEGENDARY)!.craftEquipmentCeil; more++)
        {
            var chances = Smith.GetCraftChances(Worth(IDs.RARITY_UNCOMMON, more))!;
            for (var rarity = IDs.RARITY_RARE; rarity <= IDs.RARITY_LEGENDARY; rarity++)
            {
                // The chance of one rarity may fall while a better one rises, so the sum from that
                // rarity upwards is compared: if rare went from 100 to 60 and epic from 0 to 40,
                // it would stay at 100.
                var thatOrBetter = chances[rarity..].Sum();
                Assert.True(thatOrBetter > before[rarity] - 0.01f, $"{more} more make rarity {rarity} or better with {thatOrBetter} after {before[rarity]} %.");
                before[rarity] = thatOrBetter;
            }
        }
        Assert.Equal(99, before[IDs.RARITY_LEGENDARY], 1f);
    }

    [Fact]
    public void Crafting_takes_elements_and_crystals_only_for_a_piece()
    {
        var told = game.Hear<EquipmentCraftedEvent>();
        var elements = Elements(IDs.RARITY_UNCOMMON, 2);
        Assert.Null(Smith.Craft(elements));
        Smith.AddElement(IDs.RARITY_UNCOMMON, 3);
        // The 3 elements in stock would cover this, but a single uncommon one is worth too little
        // for a piece, so nothing is taken.
        Assert.Null(Smith.Craft(Elements(IDs.RARITY_UNCOMMON, 1)));
        Assert.Equal((Plenty, 3), (Crystals, Smith.GetElementQuantity(IDs.RARITY_UNCOMMON)));

        var piece = Smith.Craft(elements)!;
        Assert.Same(piece, Assert.Single(told).result);
        Assert.Equal(1, game.Data.equipmentGroup.GetEquipment(piece.gearId)!.GetStockNumber(piece.rarity));
        Assert.Equal((Plenty - Smith.GetCraftCost(elements), 1), (Crystals, Smith.GetElementQuantity(IDs.RARITY_UNCOMMON)));
    }
}
