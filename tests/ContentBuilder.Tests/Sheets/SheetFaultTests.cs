/*
 * Puts one fault at a time into a copy of the game's content and checks that the build reports it
 * at the right place. Each data row gives a regular expression, the text that replaces its match,
 * the expected place and a part of the message. Check takes a fresh copy from GameContent, swaps
 * the first match, runs one build step and looks for a fault of the form "path(line): message".
 * The expected line is worked out from the unchanged text, so the rows carry no line numbers.
 */
using System.Text.RegularExpressions;

namespace Varrow.ContentBuilder.Tests;

/// <summary>The game's own sheets and texts, each time with one fault put in.</summary>
public class SheetFaultTests
{
    /// <summary>Where the report points.</summary>
    public enum At { File, Row, Field }

    /// <summary>Sheet, what is replaced where it first stands, by what, and the report.</summary>
    public static TheoryData<string, string, string, At, string> SheetFaults => new()
    {
        { "Heroes", "\"DefaultRarity\"", "\"Rarity\"", At.Field, "'Rarity' could not be mapped" },
        { "Heroes", "\"HERO_DRYAD\"", "\"HERO_DRAYD\"", At.Field, "There is no id HERO_DRAYD" },
        { "Heroes", "\"HERO_DRYAD\"", "8", At.File, "The row with the id 0 is missing" },
        { "Heroes", "\"HERO_HUNTER\"", "\"HERO_WITCH\"", At.Row, "There is another row with the id 2" },
        { "Heroes", "\"ATT_BASE_HP\", \"value\": \\d+", "\"ATT_BASE_HP\", \"value\": 0", At.Row, "ATT_BASE_HP must be above 0" },
        { "Heroes", "\"ATT_BASE_MOVE_SPD\"", "\"ATT_BASE_HP\"", At.Row, "ATT_BASE_HP stands here twice" },
        { "Heroes", "\"ATT_BASE_MELEE_ATTACK_SPD\", \"value\": [\\d.]+", "\"ATT_BASE_MELEE_ATTACK_SPD\", \"value\": 0", At.Row, "ATT_BASE_MELEE_ATTACK_SPD must be above 0" },
        { "Heroes", "\"ATT_BASE_HP\", \"value\": \\d+", "\"ATT_BASE_HP\", \"value\": 11000000", At.Row, "has the value" },
        { "Heroes", "\"ATT_BASE_HP\", \"value\": \\d+", "\"ATT_BASE_HP\", \"value\": 1, \"increase\": 9", At.Row, "have no \"increase\"" },
        { "Heroes", "\"IsDefault\": true", "\"IsDefault\": 1", At.Field, "could not be converted" },
        { "Heroes", "\\A\\[", "{", At.File, "" },
        { "Heroes", "\"Name\": \"[^\"]+\"", "\"Name\": null", At.Field, "null" },
        { "Heroes", "\"RARITY_COMMON\"", "1.5", At.Field, "could not be converted" },
        { "Wave", "\\},\\s*\\{", "}],\n  {", At.Field, "after a single JSON value" },
        { "Enemies", "\"E_TYPE_BOSS\"", "\"E_TYPE_NORMAL\"", At.Row, "Only the fifth enemy" },
        { "Wave", "\"Units\": \"\\d,", "\"Units\": \"9,", At.Row, "Units are" },
        { "Pets", "\"LEADER_KING\"", "7", At.Row, "leaderId 7 is no row of Kings" },
        { "Kings", "(?<=LEADER_QUEEN[\\s\\S]+)\"ATT_KING_ENERGY_PER_INACTIVE_SECOND\", \"value\": -", "\"ATT_KING_ENERGY_PER_INACTIVE_SECOND\", \"value\": ", At.Row, "must lose it when idle" },
        { "Equipment", "\"RankRequirements\": \\[\\d+, ", "\"RankRequirements\": [", At.Row, "RankRequirements needs 5" },
        { "HeroSkins", "\"common\"", "\"plain\"", At.File, "has no free skin" },
        { "DungeonRewards", "\"rewardAmount\": \\d+", "\"rewardAmount\": 0", At.Row, "amount of 1 or more" },
        { "DungeonRewards", "\"REWARD_TYPE_CURRENCY\"", "\"REWARD_TYPE_MYTHICAL_ARTIFACT\"", At.Row, "gives nothing" },
        { "NormalAttributes", "\"cost\": \\d+", "\"cost\": 0", At.Row, "cost must be above 0" },
        { "NormalAttributes", "\"ATT_ARTIFACT_KING_DAMAGE\"", "\"ATT_ITEM_EVASION\"", At.Row, "There is no text ATTRIBUTE_NAME_206" },
        { "Pets", "\"ATT_KING_ENERGY_PER_TAP\"", "\"ATT_SKILL_STUN_CHANCE\"", At.Row, "There is no text ATTRIBUTE_BONUS_" },
        { "Milestones", "\"FEATURE_SHOP\"", "\"FEATURE_BLACK_SMITH\"", At.Row, "There is no text FEATURE_AVAILABLE_4" },
        { "Milestones", "\"BUILDING_MINE\"", "\"BUILDING_TAVERN\"", At.Row, "There is no text BUILDING_ABOUT_2" },
        { "SkillTree", "\"skillSlot\": 1,", "\"skillSlot\": 2,", At.File, "The skills of hero 0" },
        { "SkillTree", "\"ATT_SKILL_SLOW_MOVE_SPEED\", \"value\": -", "\"ATT_SKILL_SLOW_MOVE_SPEED\", \"value\": ", At.Row, "ATT_SKILL_SLOW_MOVE_SPEED must be below 0" },
        { "Castle", "\"MaxOfflineSeconds\": \\d+", "\"MaxOfflineSeconds\": 14400", At.File, "MaxOfflineSeconds must not fall" },
        { "Mine", "\"Resource3MiningTime\": \\d+", "\"Resource3MiningTime\": 14400", At.Row, "three hours at most" },
        { "Mine", "\"Requirement1\": \"BUILDING_NULL\"", "\"Requirement1\": 6", At.Row, "There is no building 6" },
        { "ChestRewards", "\"ratios\": \\[", "\"ratios\": [1, ", At.Row, "equally long" },
        { "FlashPackRewards", "\"packId\": \\d+", "\"packId\": 999", At.File, "of FlashPacks has nothing here" },
        { "BundleRewards", "\"POWER_UPS_DOUBLE_GOLD\"", "\"POWER_UPS_GOLD_BAG\"", At.Row, "still locked" },
        { "ChestRewards", "\"POWER_UPS_SPEED\"", "\"POWER_UPS_SHIELD\"", At.Row, "still locked" },
        { "ResetMilestone", "\"Stage\": \\d+(?=[^{]+\\z)", "\"Stage\": 999999", At.Row, "it would never count" },
        { "ChestRewards", "\"CURRENCY_GEM\"", "\"CURRENCY_REAL\"", At.Row, "Currency 6 cannot be given" },
        { "NormalPacks", "\"CURRENCY_GEM\"", "\"CURRENCY_GOLD\"", At.Row, "A price is a whole number" },
        { "Quests", "\"countType\": \"\\w+\"", "\"countType\": 99", At.Row, "Nothing counts this" },
        { "Quests", "\"description\": \"[^\"]+\"", "\"description\": \"\"", At.Row, "a name and a description" },
        { "Quests", "\"id\": \\d+", "\"id\": 999", At.Row, "There is no text QUEST_NAME_999" },
        { "Quests", "\"countType\": \"\\w+\"", "\"countType\": 10", At.Row, "There is no text COUNT_DESCRIPTION_10" },
        { "Achievements", "\"id\": \\d+", "\"id\": 999", At.Row, "There is no text ACHIEVEMENT_NAME_999" },
        { "Milestones", "\"REWARD_TYPE_PET\", \"rewardId\": \"\\w+\"", "\"REWARD_TYPE_PET_SKIN\", \"rewardId\": 0", At.Row, "There is no text REWARD_DESCRIPTION_SPECIFIC_17" },
        { "Achievements", "\"growType\": \\d, \"grow\": \\d+, \"maxBreak\": \\d+", "\"growType\": 1, \"grow\": 2, \"maxBreak\": 40", At.Row, "The last tier is beyond all numbers" },
        { "Rarities", "(?<=RARITY_UNCOMMON[\\s\\S]+)\"elementValue\": \\d+", "\"elementValue\": 1", At.Row, "Two uncommon elements" },
        { "CasinoRewards", "\"rank\": 1", "\"rank\": 2", At.File, "Each wheel" },
    };

    /// <summary>
    /// A fault that belongs to no single row is expected as At.File. With "HERO_DRYAD" turned into
    /// 8, for example, the report is that id 0 is missing, and a missing row has no line. A
    /// misspelt id still stands on a line and is expected there, as At.Field.
    /// </summary>
    [Theory]
    [MemberData(nameof(SheetFaults))]
    public void A_wrong_sheet_fails_with_file_and_row(string sheet, string old, string now, At at, string message) =>
        Check(new SheetStep(), $"sheets/{sheet}.json", old, now, at, message);

    /// <summary>Rows are single lines here.</summary>
    public static TheoryData<string, string, At, string> TextFaults => new()
    {
        { "\"CLAIM\"", "\"CLAIMS\"", At.Field, "The game has no text CLAIMS" },
        { "\"CLAIM\": \"[^\"]*\",", "", At.File, "CLAIM is missing" },
        { "\"COMPLETED\"", "\"CLAIM\"", At.Field, "CLAIM stands here twice" },
        { "\"CLAIM\": \"[^\"]*\"", "\"CLAIM\": \"\"", At.Field, "CLAIM is empty" },
        { "\"CLAIM\": \"", "\"CLAIM\": \"{", At.Field, "a brace that belongs to no placeholder" },
        { "\"IN_STOCK\": \"[^\"]*\"", "\"IN_STOCK\": \"Quedan\"", At.Field, "IN_STOCK has the placeholders \"\"" },
    };

    /// <summary>
    /// A text takes one line, so At.Field already names the row. The deleted CLAIM has no line left
    /// to point at and is expected as At.File.
    /// </summary>
    [Theory]
    [MemberData(nameof(TextFaults))]
    public void A_wrong_text_fails_with_file_and_line(string old, string now, At at, string message) =>
        Check(new TextStep(), "texts/spanish.json", old, now, at, message);

    [Fact]
    public void A_missing_file_fails()
    {
        using var folder = GameContent();
        folder.Delete("sheets/Wave.json");
        folder.Delete("texts/spanish.json");

        Assert.Equal(["sheets/Wave.json(0): This file is missing.", "texts/spanish.json(0): This file is missing."], folder.Build(new SheetStep(), new TextStep()));
    }

    /// <summary>
    /// The pattern is matched against the game's own file, while the changed text goes into the
    /// copy. A replacement may add lines, as the one for Wave does, but the expected line is where
    /// the match began, which such a change does not move.
    /// </summary>
    private static void Check(BuildStep step, string path, string old, string now, At at, string message)
    {
        using var folder = GameContent();
        var text = File.ReadAllText(Path.Combine(ContentFolder.OfTheGame, path));
        // Only the first match counts. To reach a later row, a pattern looks behind for that row's
        // id, as with LEADER_QUEEN; .NET allows such a look-behind to be of any length.
        var place = Regex.Match(text, old);
        // A failed match has index 0 and length 0, so without this check the new text would land
        // at the start of the file and cause some unrelated fault.
        Assert.True(place.Success, $"{path} has no {old}");
        // Cutting and joining takes the new text literally; Regex.Replace would read a $ in it as
        // a group and change later matches too.
        folder.Write(path, text[..place.Index] + now + text[(place.Index + place.Length)..]);

        var before = text[..place.Index].Split('\n');
        var line = at switch
        {
            At.File => "(\\d+)",
            At.Field => before.Length.ToString(),
            _ => (Array.FindLastIndex([.. before[..^1], before[^1] + place.Value], l => l.StartsWith("  {", StringComparison.Ordinal)) + 1).ToString(),
        };
        // Other faults may stand beside the wanted one, since one change can break several rules.
        // An empty message, as for the sheet that opens with a brace, checks the place alone.
        Assert.Contains(folder.Build(step), fault => Regex.IsMatch(fault, $@"^{path}\({line}\): ") && fault.Contains(message));
    }

    /// <summary>
    /// Texts are copied along with the sheets because some sheet faults are about a text that a row
    /// asks for, such as QUEST_NAME_999. The caller disposes the folder.
    /// </summary>
    private static ContentFolder GameContent()
    {
        var folder = new ContentFolder();
        foreach (var kind in (string[])["sheets", "texts"])
            foreach (var file in Directory.GetFiles(Path.Combine(ContentFolder.OfTheGame, kind)))
                folder.Write($"{kind}/{Path.GetFileName(file)}", File.ReadAllText(file));
        return folder;
    }
}
