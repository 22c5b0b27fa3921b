using Varrow.Game;
using static Varrow.ContentBuilder.AttributeRules;

namespace Varrow.ContentBuilder;

/// <summary>Every data sheet with its rules. A sheet that is listed here must be in content/sheets.</summary>
internal static class SheetList
{
    private const int Heroes = 8, Kings = 4, Pets = 12, Slots = 3, SkillsOfHero = 11, CraftableRarities = 5;

    /// <summary>Enemies of a wave that find a place of their own.</summary>
    private const int WavePlaces = 6;

    /// <summary>Kinds that a wave can name.</summary>
    private const int EnemyKinds = 4;

    /// <summary>Artifact attributes that take percents off something: at 100 nothing would be left.</summary>
    private static readonly int[] Cuts =
    [
        IDs.ATT_ARTIFACT_ENEMY_DAMAGE, IDs.ATT_ARTIFACT_BOSS_DAMAGE, IDs.ATT_ARTIFACT_ENEMY_HEALTH, IDs.ATT_ARTIFACT_BOSS_HEALTH,
        IDs.ATT_ARTIFACT_HERO_SKILL_COOLDOWN, IDs.ATT_ARTIFACT_FREECHEST_COOLDOWN, IDs.ATT_ARTIFACT_FAIRY_COOLDOWN,
        IDs.ATT_ARTIFACT_HERO_UPGRADE_COST, IDs.ATT_ARTIFACT_KING_UPGRADE_COST,
    ];

    /// <summary>The attribute that gives each its strength.</summary>
    private static readonly Dictionary<int, int> EffectsOfPowerUps = new()
    {
        [IDs.POWER_UPS_SPEED] = IDs.ATT_POWER_UPS_SPEED_BONUS,
        [IDs.POWER_UPS_GOLD_BAG] = IDs.ATT_POWER_UPS_WAVE_GOLD_MULTIPLIER,
        [IDs.POWER_UPS_AUTO_TAP] = IDs.ATT_POWER_UPS_TAP_PER_SECOND,
        [IDs.POWER_UPS_DAMAGE_BOOST] = IDs.ATT_POWER_UPS_DAMAGE_BOOST,
        [IDs.POWER_UPS_FREEZE_TIME] = IDs.ATT_POWER_UPS_FREEZE_TIME,
        [IDs.POWER_UPS_DOUBLE_GOLD] = IDs.ATT_POWER_UPS_GOLD_MULTIPLIER,
        [IDs.POWER_UPS_FAST_COOLDOWN] = IDs.ATT_POWER_UPS_FAST_COOLDOWN,
    };

    public static IReadOnlyList<Sheet> Make() =>
    [
        new Sheet<RarityDefinition>("Rarities", r => r.id).Exactly(Enumerable.Range(0, CraftableRarities + 1))
            .Rule("craftMultiplier must be above 0.", r => r.craftMultiplier > 0)
            .Rule("Numbers cannot be below 0.", r => Math.Min(Math.Min(r.elementValue, r.breakEquipmentCost), Math.Min(r.craftEquipmentCost, r.rollArtifactChance)) >= 0)
            .Rule("rollArtifactChance must be above 0 for what artifacts can roll.", r => r.id == IDs.RARITY_MYTHICAL || r.rollArtifactChance > 0)
            .Whole(rows => Rises(rows.OrderBy(r => r.id).Take(CraftableRarities).Select(r => r.craftEquipmentCeil * r.craftMultiplier))
                ? null : "craftEquipmentCeil x craftMultiplier must rise from rarity to rarity."),

        new Sheet<AttributeDefinition>("Attributes", a => a.id)
            .Rule("There is no such attribute.", a => IdNames.IsAttribute(a.id))
            .Rule("An attribute needs a name and a bonus line with {0}.", a => a.name.Length > 0 && a.shortDesc.Contains("{0}")),

        new Sheet<EnemyDataHelper>("Enemies", e => e.ID).Exactly([.. Enumerable.Range(IDs.ENEMIES_0, IDs.ENEMIES_14 + 1), IDs.ENEMIES_99])
            .Attributes(e => e.Attributes).Needs(e => e.Attributes, IDs.ATT_BASE_HP, IDs.ATT_BASE_MOVE_SPD, IDs.ATT_BASE_GOLD_DROP)
            .Rule((e, _) => Weapons(e.Attributes))
            .Rule("Only the fifth enemy of each world is a boss.", e => e.Type == IDs.E_TYPE_BOSS == e.ID is IDs.ENEMIES_4 or IDs.ENEMIES_9 or IDs.ENEMIES_14),

        new Sheet<WaveInfo>("Wave", w => w.ID)
            .Rule("Chance cannot be below 0.", w => w.Chance >= 0)
            .Rule($"Units are {EnemyKinds + 1} whole numbers with commas; together 1 to {WavePlaces}.", w => IsWave(w.Units))
            .Whole(rows => rows.Any(w => w.Chance > 0) ? null : "One row at least needs a Chance."),

        new Sheet<DungeonDefinition>("DungeonLevels", d => d.id)
            .Whole(rows => rows.Select(d => d.id).SequenceEqual(Enumerable.Range(0, rows.Count))
                ? null : "The levels must be numbered 0, 1, 2 ... in order: each opens the next.")
            .Between("startingKingLevel", 1, 20, d => d.startingKingLevel).Between("startingHeroLevel", 1, 20, d => d.startingHeroLevel)
            .Between("numberOfHeroes", 1, Constants.MAX_EQUIP_ALLIES_TYPE, d => d.numberOfHeroes)
            .Between("startingEnemyLevel", 1, 1000, d => d.startingEnemyLevel).Between("numberOfStage", 1, 50, d => d.numberOfStage)
            .Between("levelPerStage", 0, 100, d => d.levelPerStage).Between("time", 30, 3600, d => d.time)
            .Rule($"enemyComposition needs {EnemyKinds} kinds and the boss, 1 to {WavePlaces} enemies without it.", d => IsComposition(d.enemyComposition))
            .Rule((d, all) => d.rules.Cast<int?>().FirstOrDefault(rule => !all.Has("DungeonRules", rule!.Value)) is { } none ? $"There is no rule {none}." : null),

        new Sheet<BattleRewardDefinition>("DungeonRewards", r => r.id).Rewards().Refers("battleId", "DungeonLevels", r => r.battleId),

        new Sheet<BattleRule>("DungeonRules", r => r.id).Exactly(Enumerable.Range(IDs.DUNGEON_RULES_MELEE_BUFF, IDs.DUNGEON_RULES_RESURRECT_BUFF + 1))
            .Between("value", -95, 500, r => r.value),

        new Sheet<HeroDataHelper>("Heroes", h => h.ID).Exactly(Enumerable.Range(0, Heroes))
            .Attributes(h => h.Attributes)
            .Needs(h => h.Attributes, IDs.ATT_BASE_HP, IDs.ATT_BASE_MOVE_SPD, IDs.ATT_BASE_LEVEL_UP_COST, IDs.ATT_BASE_MELEE_ATTACK)
            .Rule((h, _) => Weapons(h.Attributes))
            .Between("DefaultRarity", IDs.RARITY_COMMON, IDs.RARITY_LEGENDARY, h => h.DefaultRarity)
            .Whole(rows => rows.Any(h => h.IsDefault) ? null : "One hero at least must be there from the start."),

        new Sheet<LeaderDefinition>("Kings", k => k.id).Exactly(Enumerable.Range(0, Kings))
            .Attributes(k => k.Attributes)
            .Needs(k => k.Attributes, IDs.ATT_BASE_HP, IDs.ATT_BASE_MOVE_SPD, IDs.ATT_BASE_LEVEL_UP_COST)
            .Needs(k => k.Attributes, IDs.ATT_KING_ATTACK_DAMAGE, IDs.ATT_KING_MAXIMUM_ENERGY, IDs.ATT_KING_SPECIAL_DAMAGE_MULTIPLIER)
            .Rule((k, _) => k.id switch
            {
                IDs.LEADER_QUEEN => Lacking(k.Attributes, IDs.ATT_KING_ENERGY_PER_ACTIVE_SECOND, IDs.ATT_KING_EFFECT_LIVE_TIME, IDs.ATT_KING_ATTACK_PER_SECOND),
                IDs.LEADER_PRINCE => Lacking(k.Attributes, IDs.ATT_KING_ENERGY_PER_ACTIVE_SECOND, IDs.ATT_KING_ATTACK_PER_SECOND),
                IDs.LEADER_PRINCESS => Lacking(k.Attributes, IDs.ATT_KING_EFFECT_LIVE_TIME, IDs.ATT_KING_EFFECT_MOVE_SPEED,
                    IDs.ATT_KING_SPECIAL_ATTACK_PER_SECOND, IDs.ATT_KING_SPECIAL_FULL_DAMAGE_AOE),
                _ => null,
            })
            .Rule("Who fights with held energy must lose it when idle.", k => k.id is not (IDs.LEADER_QUEEN or IDs.LEADER_PRINCE) || Value(k.Attributes, IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND) < 0),

        new Sheet<PetDefinition>("Pets", p => p.id).Exactly(Enumerable.Range(0, Pets))
            .Attributes(p => p.Attributes).Refers("leaderId", "Kings", p => p.leaderId)
            .Between("totalPieces", 1, 1000, p => p.totalPieces),

        Skins("HeroSkins", "Heroes"), Skins("KingSkins", "Kings"), Skins("PetSkins", "Pets"),

        new Sheet<EquipmentDefinition>("Equipment", e => e.ID).Exactly(Enumerable.Range(0, Heroes * Slots))
            .Attributes(e => e.Attributes).Refers("HeroId", "Heroes", e => e.HeroId)
            .Between("Slot", IDs.SLOT_WEAPON, IDs.SLOT_ACCESSORY, e => e.Slot)
            .Rule($"RankRequirements needs {CraftableRarities} ranks that do not fall.", e => e.RankRequirements.Length == CraftableRarities && e.RankRequirements.SequenceEqual(e.RankRequirements.Order()))
            .Rule($"Values by rarity must be {CraftableRarities}.", e => e.Attributes.All(a => a.values == null || a.values.Length == CraftableRarities))
            .Whole(rows => rows.Select(e => (e.HeroId, e.Slot)).Distinct().Count() == rows.Count ? null : "Two pieces share a hero's slot."),

        new Sheet<N_ArtfiactAttribute>("NormalAttributes", a => a.attId)
            .Rule("An artifact attribute must have a language text.", a => HasBonusText(a.attId))
            .Rule("cost must be above 0.", a => a.cost > 0)
            .Between("rarity", IDs.RARITY_COMMON, IDs.RARITY_LEGENDARY, a => a.rarity).Between("group", IDs.AG_GLOABAL, IDs.AG_POWERUP, a => a.group)
            .Rule("What this attribute cuts needs a maximumValue below 100.", a => !Cuts.Contains(a.attId) || a.maximumValue is > 0 and < 100)
            .Whole(rows => Enumerable.Range(0, CraftableRarities).All(r => rows.Count(a => a.rollable && a.rarity == r) >= 2)
                ? null : "Every rarity needs several rollable attributes."),

        new Sheet<M_ArtifactAttribute>("MythicalAttributes", a => a.attId)
            .Rule("An artifact attribute must have a language text.", a => HasBonusText(a.attId))
            .Rule("A mythical artifact that cannot be rolled leaves a slot empty for ever.", a => a.rollable),

        new Sheet<StarterArtifact>("StarterArtifacts").Refers("attId", "NormalAttributes", a => a.attId)
            .Whole(rows => IsStart(rows, a => a.firstRoll) && IsStart(rows, a => a.secondRoll) && IsStart(rows, a => a.firstReroll)
                ? null : $"Each of the three lists needs 1 to {CraftableRarities} different attributes."),

        new Sheet<SkillDefinition>("SkillTree", s => s.id).Exactly(Enumerable.Range(0, Heroes * SkillsOfHero))
            .Attributes(s => s.Attributes).Refers("heroId", "Heroes", s => s.heroId)
            .Between("maxLevel", 1, 100, s => s.maxLevel).Between("rankRequirement", 1, 100, s => s.rankRequirement)
            .Rule("A skill can have 8 attributes.", s => s.Attributes.Count <= 8)
            .Rule((s, _) => s.skillSlot < 3 ? Lacking(s.Attributes, IDs.ATT_COMMON_COOL_DOWN) : null)
            .Rule("An active skill needs ATT_SKILL_TYPE.", s => s.skillSlot >= 3 || s.Attributes.Exists(a => a.id == IDs.ATT_SKILL_TYPE))
            .Rule((s, _) => WrongSign(s))
            .Whole(rows => rows.GroupBy(s => s.heroId).FirstOrDefault(g => !g.Select(s => s.skillSlot).SequenceEqual(Enumerable.Range(0, SkillsOfHero))) is { } hero
                ? $"The skills of hero {hero.Key} must fill the slots 0 to {SkillsOfHero - 1} in this order." : null),

        new Sheet<SkillDefinition>("EnemySkills", s => s.heroId).Exactly([IDs.ENEMIES_4, IDs.ENEMIES_9, IDs.ENEMIES_14])
            .Attributes(s => s.Attributes).Needs(s => s.Attributes, IDs.ATT_COMMON_COOL_DOWN),

        new Sheet<PowerUpDefinition>("PowerUps", p => p.id)
            .Attributes(p => p.Attributes).Between("id", IDs.POWER_UPS_SPEED, IDs.POWER_UPS_FAST_COOLDOWN, p => p.id)
            .Between("gameMode", IDs.MODE_NORMAL, IDs.MODE_DUNGEON, p => p.gameMode)
            .Rule("A power-up needs a name and a price in gems.", p => p is { defaultName.Length: > 0, defaultPrice: >= 1, currencyId: IDs.CURRENCY_GEM })
            .Rule((p, _) => EffectsOfPowerUps.TryGetValue(p.id, out var effect) ? Lacking(p.Attributes, effect) : null)
            .Rule((p, _) => p.id == IDs.POWER_UPS_GOLD_BAG ? null : Lacking(p.Attributes, IDs.ATT_POWER_UPS_DURATION))
            .Rule("Only the dungeon has a clock to freeze.", p => p.id != IDs.POWER_UPS_FREEZE_TIME || p.gameMode == IDs.MODE_DUNGEON),

        new Sheet<CheckinRewardDefinition>("CheckinRewards", r => r.id).Rewards()
            .Whole(rows => new[] { CheckinCircle.FIRST_WEEK, CheckinCircle.WEEKLY }.All(circle => rows.Where(r => r.circle == circle).Select(r => r.day).Order().SequenceEqual(Enumerable.Range(1, 7)))
                ? null : "Both circles need one reward for each of the days 1 to 7."),

        Gifts("CourierRewards"), Gifts("BuildingRewards"), Gifts("BountyRewards"),

        new Sheet<MilestoneDefinition>("Milestones", m => m.id).Rewards()
            .Rule("A stage is 1 or more.", m => m.stage > 0)
            .Whole(rows => rows.Any(m => m is { rewardType: IDs.REWARD_TYPE_UNLOCK_FEATURE, rewardId: IDs.FEATURE_PRESTIGE, stage: <= 30 })
                ? null : "One row up to stage 30 has to unlock going home."),

        new Sheet<MilestoneResetMultiplier>("ResetMilestone", m => m.Stage)
            .Rule("Nothing pays less than 1 times.", m => m.Value >= 1)
            .Whole(rows => Rises(rows.OrderBy(m => m.Stage).Select(m => m.Value)) ? null : "The values must rise with the stages."),
    ];

    private static Sheet<GiftDefinition> Gifts(string name) => new Sheet<GiftDefinition>(name, g => g.id).Rewards()
        .Rule("rate must be above 0.", g => g.rate > 0)
        .Rule("Only the courier shows videos.", g => !g.hasAd || name == "CourierRewards")
        .Whole(rows => rows.Any(g => g is { stageUnlock: <= 1, hasAd: false, limitDaily: <= 0 }) ? null : "One row at least must always be able to come.");

    private static Sheet<SkinDefinition> Skins(string name, string owners) => new Sheet<SkinDefinition>(name, s => s.id)
        .Attributes(s => s.Attributes).Refers("ownerId", owners, s => s.ownerId)
        .Rule("A skin needs a name, a description and a skinId.", s => s.name.Length > 0 && s.description.Length > 0 && s.skinId.Length > 0)
        .Rule("A sold skin needs a price and a currency of the game.", s => s.UnlockCondition != IDs.UNLOCK_BY_PAY || s is { UnlockConditionValue: > 0, CurrencyType: >= 0 and not IDs.CURRENCY_REAL })
        .Rule("A skin with an event needs a second price and currency.", s => s.EventType == -1 || s is { UnlockConditionValueEvent: > 0, CurrencyTypeEvent: >= 0 and not IDs.CURRENCY_REAL })
        .Rule((s, all) => s.BundlerPackBonded == -1 || all.Knows("Bundles") && all.Has("Bundles", s.BundlerPackBonded) ? null : $"There is no bundle {s.BundlerPackBonded}.")
        .Whole(rows => rows.Select(s => (s.ownerId, s.rarity)).Distinct().Count() == rows.Count ? null : "Skins of one owner need different rarities: they give the order.")
        .Whole(rows => rows.GroupBy(s => s.ownerId).FirstOrDefault(g => !g.Any(s => s.skinId == "common" && s.UnlockCondition == IDs.UNLOCK_BY_NONE)) is { } owner
            ? $"Owner {owner.Key} has no free skin \"common\"." : null);

    /// <summary>A weapon without reach or rhythm would never strike, or without end.</summary>
    private static string? Weapons(List<AttributeParse> list) =>
        (Value(list, IDs.ATT_BASE_MELEE_ATTACK) > 0 ? Lacking(list, IDs.ATT_BASE_MELEE_RANGE, IDs.ATT_BASE_MELEE_ATTACK_SPD) : null)
        ?? (Value(list, IDs.ATT_BASE_RANGED_ATTACK) > 0 ? Lacking(list, IDs.ATT_BASE_MAXIMUM_RANGE, IDs.ATT_BASE_RANGED_ATTACK_SPD) : null);

    /// <summary>Some skills subtract a value, others add it.</summary>
    private static string? WrongSign(SkillDefinition skill)
    {
        foreach (var a in skill.Attributes)
        {
            var negative = a.id == IDs.ATT_SKILL_SLOW_MOVE_SPEED || a.id == IDs.ATT_SKILL_ARMOR_REDUCTION && skill.id == IDs.ARMOR_BREAK;
            if (a.value < 0 != negative) return $"{IdNames.OfAttribute(a.id)} must be {(negative ? "below" : "above")} 0 in this skill.";
        }
        return null;
    }

    private static bool IsWave(string units)
    {
        var numbers = units.Split(',');
        return numbers.Length == EnemyKinds + 1 && numbers.All(n => int.TryParse(n, out var q) && q >= 0) && numbers.Sum(int.Parse) is > 0 and <= WavePlaces;
    }

    private static bool IsComposition(int[] enemies) =>
        enemies.Length == EnemyKinds + 1 && enemies.All(n => n >= 0) && enemies.SkipLast(1).Sum() is > 0 and <= WavePlaces;

    private static bool IsStart(IReadOnlyList<StarterArtifact> rows, Func<StarterArtifact, bool> chosen)
    {
        var ids = rows.Where(chosen).Select(a => a.attId).ToList();
        return ids.Count is >= 1 and <= CraftableRarities && ids.Distinct().Count() == ids.Count;
    }

    /// <summary>Without one the player would read only the number of the attribute.</summary>
    private static bool HasBonusText(int attribute) => Localization.idString.Contains($"ATTRIBUTE_BONUS_{attribute}");

    private static bool Rises(IEnumerable<float> numbers)
    {
        var last = 0f;
        foreach (var number in numbers)
        {
            if (number <= last) return false;
            last = number;
        }
        return true;
    }
}
