/*
 * Checks that GeneralSetting finds a picture, name, colour or figure for the numbers and names the
 * game uses. Numbered pairs each lookup with the ids that must have a picture, and one theory runs
 * through them all. The other tests cover names built from several numbers, capitals, rarities,
 * currencies and figures, each with a value just past the end where the answer is empty or null.
 */
namespace Varrow.Battle.Tests;

public sealed class GeneralSettingTests : IDisposable
{
    /// <summary>
    /// Field initializers run in the order written, so the run exists before the art is read. The
    /// test framework makes a new instance for each case, so each has its own run and disposes of
    /// it.
    /// </summary>
    private readonly GameRun run = new();
    private readonly GeneralSetting art = GeneralSetting.instance;

    /// <summary>What the game asks for by number, with the numbers that must have a picture.</summary>
    public static TheoryData<string, Func<GeneralSetting, int, Sprite?>, int[]> Numbered => new()
    {
        { "small currencies", (s, id) => s.GetCurrencyIcon(id, false), [0, 1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12] },
        { "big currencies", (s, id) => s.GetCurrencyIcon(id, true), [0, 1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12] },
        { "power-ups", (s, id) => s.GetPowerUpIcon(id), Upto(9) },
        { "small power-ups", (s, id) => s.GetPowerUpSmallIcon(id), Upto(9) },
        { "boxes", (s, rarity) => s.GetRarityBoxBg(rarity), [-1, .. Upto(5)] },
        { "circles", (s, rarity) => s.GetRarityCircleBg(rarity), Upto(5) },
        { "hexagons", (s, rarity) => s.GetRarityHexIcon(rarity), Upto(5) },
        { "bars", (s, rarity) => s.GetRarityBar(rarity), Upto(5) },
        { "artifacts' backs", (s, rarity) => s.GetRarityArtifactBg(rarity), Upto(5) },
        { "elements", (s, rarity) => s.GetElementIcon(rarity), Upto(5) },
        { "building thumbs", (s, id) => s.GetBuildingThumb(id), [1, 2, 3, 4, 5] },
        { "buildings", (s, id) => s.GetBuildingIcon(id), [1, 2, 3, 4, 5] },
        { "rules", (s, id) => s.GetRuleIcon(id), Upto(6) },
        { "skills", (s, index) => s.GetSkillIcon(index), Upto(87) },
        { "pets", (s, id) => s.GetPetIcon(id), Upto(11) },
        { "artifacts", (s, index) => s.GetArtifactIcon(index, false), Upto(6) },
        { "artifact groups", (s, index) => s.GetArtifactIcon(index, true), Upto(6) },
        { "free currencies", (s, id) => s.GetSpeicalRewardIcon(IDs.REWARD_TYPE_CURRENCY, id), [0, 1, 3, 9] },
        { "tickets", (s, mode) => s.GetTicketIcon(mode, true), [IDs.MODE_DUNGEON] },
        { "broken tickets", (s, mode) => s.GetSpecialTicketIcon(mode, true), [IDs.MODE_DUNGEON] },
    };

    [Theory]
    [MemberData(nameof(Numbered))]
    public void Every_number_in_use_has_a_picture_and_the_next_one_none(string what, Func<GeneralSetting, int, Sprite?> find, int[] ids)
    {
        // The message names the lookup and the id, as a bare null would not tell which picture is
        // missing.
        Assert.All(ids, id => Assert.True(find(art, id) != null, $"{what}: {id}"));
        // Only the number after the last one listed is tried, so each list must end with its
        // highest id. Currencies end at 12 and 13 must give null; the gap at 6 is left unchecked.
        Assert.Null(find(art, ids[^1] + 1));
    }

    [Fact]
    public void Pictures_count_heroes_and_pets_in_their_own_ways()
    {
        // The name takes the second argument first, with two digits, then the first and the third:
        // 1, 3, 2 becomes item_03_1_2.
        Assert.Equal("item_03_1_2", art.GetEquipmentIcon(1, 3, 2)?.Name);
        // Pets are asked for from 0 but their pictures are numbered from 1, so 9 gives pet_10.
        Assert.Equal("pet_10", art.GetPetIcon(9)?.Name);
        Assert.Equal("skill_02_03", art.GetSkillIcon(art.GetSkillIconIndex("skill_02_03"))?.Name);
    }

    /// <summary>
    /// Lookup by name ignores capitals, but the search for an index does not and answers -1. An
    /// index must be asked for with the exact name.
    /// </summary>
    [Fact]
    public void Capitals_matter_only_for_an_index()
    {
        Assert.Equal("iconBigGold", art.GetCommonIcon("ICONbiggold")?.Name);
        Assert.Equal(-1, art.GetSkillIconIndex("Skill_02_03"));
    }

    [Fact]
    public void Rarities_and_currencies_have_names()
    {
        var plain = art.GetRarityName(IDs.RARITY_MYTHICAL, false);
        Assert.NotEmpty(plain);
        Assert.Equal($"<color=#FF005AFF>{plain}</color>", art.GetRarityName(IDs.RARITY_MYTHICAL, true));
        // 6 is one past the last rarity. The result is wholly empty, without colour tags around
        // nothing.
        Assert.Equal("", art.GetRarityName(6, true));
        Assert.Equal(default, art.GetRarityColor(6));
        // Currencies 0 and 12 have pictures but no name, and 13 does not exist. All three give an
        // empty text, so an empty name does not mean an unknown currency.
        Assert.Equal(("", "Egg", "", ""), (art.GetCurrencyName(0), art.GetCurrencyName(9), art.GetCurrencyName(12), art.GetCurrencyName(13)));
    }

    [Fact]
    public void Everybody_has_a_figure()
    {
        Assert.All(Upto(7), id => Assert.NotNull(art.GetHeroAnimationAsset(id)));
        Assert.All(Upto(3), id => Assert.NotNull(art.GetLeaderAnimationAsset(id)));
        Assert.All(Upto(11), id => Assert.NotNull(art.GetPetAnimationAsset(id)));
        Assert.Null(art.GetHeroAnimationAsset(8));
    }

    public void Dispose() => run.Dispose();

    /// <summary>
    /// The last number is included: Upto(5) gives the six numbers 0 to 5.
    /// </summary>
    private static int[] Upto(int last) => [.. Enumerable.Range(0, last + 1)];
}
