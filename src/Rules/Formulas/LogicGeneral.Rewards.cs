/*
 * Adds rewards to the player's data and answers what really arrived. CollectRewards sends each
 * reward through CollectReward, and give picks the helper for its type. The helpers look up the
 * target first and answer null before anything is changed. For an id of -1, those for hero cards,
 * gear, gear sets and pets draw a target and write it into the reward, so the same object given
 * again goes to the same target. Cards and pieces that nobody needs are paid out as money.
 */
namespace Varrow.Rules;

// The one place that gives rewards.
public static partial class LogicGeneral
{
    /// <summary>
    /// Gives a reward and answers what was given, for the player to see: the same object, with the target that it went to.
    /// Null, and a line in the log, when there is nothing to give it to.
    /// </summary>
    public static RewardInfo? CollectReward(RewardInfo pReward)
    {
        var given = give(pReward);
        if (given == null) Debug.LogWarning($"The reward {pReward.type} for {pReward.id} cannot be given.");
        return given;
    }

    /// <summary>Answers what was given, in order.</summary>
    public static List<RewardInfo> CollectRewards(List<RewardInfo> pRewards)
    {
        var given = new List<RewardInfo>(pRewards.Count);
        foreach (var reward in pRewards)
        {
            // A reward that cannot be given is left out of the answer, and the others are still
            // collected.
            if (CollectReward(reward) is not { } one) continue;
            given.Add(one);
            // Only lists the money, which givePetCards has already paid. If a pet takes 6 of 10
            // pieces, the list gets the 6 and then the money for 4. If it takes none, the answer
            // is money of another type and nothing is added here.
            if (one.type == reward.type && one.amount < reward.amount) given.Add(InMoney(reward.type, reward.amount - one.amount));
        }
        return given;
    }

    private static RewardInfo? give(RewardInfo pReward)
    {
        var data = GameData.getInstance();
        var shop = data.shopItemGroup;
        // The amount includes the bonus and is cut to a whole number: 5 with 50 percent is 7.
        var (id, amount) = (pReward.id, pReward.amount);
        return pReward.type switch
        {
            IDs.REWARD_TYPE_CURRENCY => giveCurrency(pReward, data.currencyGroup),
            IDs.REWARD_TYPE_CHEST => given(shop.AddChestToStock(id, amount)),
            IDs.REWARD_TYPE_POWER_UP => given(shop.AddPowerUp(id, amount)),
            IDs.REWARD_TYPE_POWER_UP_DURATION => given(shop.AddPowerUpDuration(id, amount)),
            IDs.REWARD_TYPE_UNLOCK_POWERUP => given(shop.UnlockPowerUp(id)),
            IDs.REWARD_TYPE_NORMAL_PACK => given(shop.AddNormalPack(id, amount)),
            IDs.REWARD_TYPE_BUNDLE_PACK => given(shop.AddBundlePack(id, amount)),
            IDs.REWARD_TYPE_FLASH_PACK => given(shop.AddFlashPack(id, amount)),
            IDs.REWARD_TYPE_HERO => giveHeroCards(pReward, data.heroesGroup),
            IDs.REWARD_TYPE_HERO_EQUIPMENT => giveEquipment(pReward, data.equipmentGroup),
            IDs.REWARD_TYPE_EQUIPMENT_SETS => giveEquipmentSet(pReward, data.heroesGroup),
            IDs.REWARD_TYPE_PET => givePetCards(pReward, data.petsGroup),
            IDs.REWARD_TYPE_HERO_SKIN => giveSkin(pReward, SkinType.HeroSkin),
            IDs.REWARD_TYPE_LEADER_SKIN => giveSkin(pReward, SkinType.LeaderSkin),
            IDs.REWARD_TYPE_PET_SKIN => giveSkin(pReward, SkinType.PetSkin),
            IDs.REWARD_TYPE_LEADER => giveKing(pReward, data.leadersGroup),
            IDs.REWARD_TYPE_UNLOCK_FEATURE => giveFeature(pReward, data),
            IDs.REWARD_TYPE_UNLOCK_BUILDING => given(data.buildingGroup.UnlockBuilding(id)),
            _ => pReward,       // only shown
        };

        // The shop and the buildings only answer whether they know the id; this turns false into
        // the null that CollectReward logs.
        RewardInfo? given(bool pDone) => pDone ? pReward : null;
    }

    /// <summary>Gold without an amount of its own counts in waves; the reward itself stays as it is, worth the wave of each grant.</summary>
    private static RewardInfo? giveCurrency(RewardInfo pReward, CurrencyGroup pWallet)
    {
        if (pReward is { id: IDs.CURRENCY_GOLD, bigAmount: null })
        {
            pReward = pReward.Clone();
            // Uses baseAmount because reading bigAmount adds the bonus later, and amount would
            // count it twice. For 3 waves of 500 gold with 20 percent, 1500 is stored and 1800 is
            // paid.
            pReward.bigAmount = calcCurrentWaveGold() * pReward.baseAmount;
        }
        // A big amount of zero takes the path of whole numbers, just as null does.
        if (pReward.bigAmount is { } big && big != BigNumberAlpha.Zero)
        {
            // Asked before adding, so that a refused currency leaves the wallet untouched.
            if (!pWallet.IsBigCurrency(pReward.id)) return null;
            pWallet.addCurrency(pReward.id, big);
        }
        else
        {
            if (!pWallet.Holds(pReward.id)) return null;
            pWallet.addCurrency(pReward.id, pReward.amount);
        }
        return pReward;
    }

    /// <summary>Of the wave that is fought; where no battle runs, of one like it.</summary>
    private static BigNumberAlpha calcCurrentWaveGold()
    {
        if (IBattlefield.Current is { } battle) return battle.calcCurrentWaveGold();
        var data = GameData.getInstance();
        var enemies = new UnitGroup();
        // The wave formula wants units, so each kind of enemy is wrapped in a temporary group that
        // is dropped after the sum.
        foreach (var enemy in data.enemiesGroup.getEnemies()) enemies.addData(CharacterData.create(enemy));
        var at = data.CurrentGameMode().CurrentStageData;
        return calcWaveGold(data.waveManager.getWaveData(at, true, false), enemies, at.CurrentStage);
    }

    private static RewardInfo? giveHeroCards(RewardInfo pReward, HeroesGroup pHeroes)
    {
        if ((pReward.id == -1 ? pHeroes.GetRandomForCards() : pHeroes.getHero(pReward.id)) is not { } hero) return null;
        pReward.id = hero.getId();
        // The whole amount goes one way or the other: hero cards are not split between hero and
        // money as pet pieces are. The answer is then the money, not pReward.
        if (!hero.NeedsCards()) return giveInMoney(pReward.type, pReward.amount);
        pHeroes.AddHeroCard(pReward.id, pReward.amount);
        return pReward;
    }

    private static RewardInfo? giveEquipment(RewardInfo pReward, EquipmentGroup pEquipment)
    {
        if ((pReward.id == -1 ? pEquipment.GetRandom(true) : pEquipment.GetEquipment(pReward.id)) is not { } piece) return null;
        pReward.id = piece.getId();
        setRarityIfNone(pReward);
        piece.Add(pReward.rarity, pReward.amount);
        return pReward;
    }

    private static RewardInfo? giveEquipmentSet(RewardInfo pReward, HeroesGroup pHeroes)
    {
        // The hero's gear is checked here as well, before the id is written, so a hero without
        // gear leaves the reward unchanged.
        if ((pReward.id == -1 ? pHeroes.GetRandomHero(true) : pHeroes.getHero(pReward.id)) is not { } hero || hero.GetAllGears() is not { } pieces) return null;
        pReward.id = hero.getId();
        setRarityIfNone(pReward);
        // The amount counts for each piece: a set reward of 2 adds 2 of every piece.
        foreach (var piece in pieces) piece.Add(pReward.rarity, pReward.amount);
        return pReward;
    }

    private static RewardInfo? givePetCards(RewardInfo pReward, PetsGroup pPets)
    {
        if ((pReward.id == -1 ? pPets.GetRandom(true) : pPets.GetPet(pReward.id)) is not { } pet) return null;
        pReward.id = pet.getId();
        var taken = pet.Collect(pReward.amount);        // a pet that is nearly whole takes fewer
        if (taken == pReward.amount) return pReward;
        var rest = giveInMoney(pReward.type, pReward.amount - taken);
        // The amount of a reward cannot be changed, hence a new object. It carries no bonus,
        // because taken comes from an amount that already includes it: 10 with 20 percent is 12,
        // and if the pet takes 8, the answer reads 8 and money is paid for 4.
        return taken == 0 ? rest : new RewardInfo(pReward.type, pReward.id, taken);
    }

    /// <summary>
    /// InMoney only works out the sum; this also pays it into the wallet. Callers must not add the
    /// answer again.
    /// </summary>
    private static RewardInfo giveInMoney(int pType, int pAmount)
    {
        var money = InMoney(pType, pAmount);
        GameData.getInstance().currencyGroup.addCurrency(money.id, money.amount);
        return money;
    }

    private static RewardInfo? giveSkin(RewardInfo pReward, SkinType pSkinType)
    {
        if (GameData.getInstance().skinGroup.GetSkin(pReward.id, pSkinType) is not { } skin) return null;
        skin.Unlock();
        return pReward;
    }

    private static RewardInfo? giveKing(RewardInfo pReward, LeaderGroup pKings)
    {
        if (pKings.GetLeader(pReward.id) == null) return null;
        pKings.UnlockLeader(pReward.id);
        return pReward;
    }

    private static RewardInfo? giveFeature(RewardInfo pReward, GameData pData)
    {
        // Both ends are allowed. An id outside the range is refused before the game data is asked
        // to unlock it.
        if (pReward.id is < IDs.FEATURE_SHOP or > IDs.FEATURE_MYTHICAL_ARTIFACT) return null;
        pData.UnlockFeature(pReward.id);
        return pReward;
    }

    /// <summary>
    /// A rarity that is already set stays. The default is written into the reward itself, so the
    /// answer shows the rarity that was given; PrePickReward falls back on the same one.
    /// </summary>
    private static void setRarityIfNone(RewardInfo pReward)
    {
        if (pReward.rarity == IDs.RARITY_NULL) pReward.rarity = IDs.RARITY_UNCOMMON;
    }
}
