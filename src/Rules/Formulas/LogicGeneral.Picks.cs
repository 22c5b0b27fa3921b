namespace Varrow.Rules;

// Random picks.
public static partial class LogicGeneral
{
    /// <summary>An index, each as likely as its weight; 0 when there is no weight at all.</summary>
    public static int CalcRandomWithChances(float[] pChances)
    {
        var drawn = World.Current.Random.Unit() * MathUtils.Sum(pChances);
        var sum = 0f;
        var last = 0;
        for (var i = 0; i < pChances.Length; i++)
        {
            if (pChances[i] <= 0) continue;
            sum += pChances[i];
            last = i;
            if (sum > drawn) break;
        }
        return last;
    }

    /// <summary>A target for a reward that names none; -1 when there is none to pick.</summary>
    public static int GetRandomRewardId(int pRewardType)
    {
        var data = GameData.getInstance();
        return pRewardType switch
        {
            IDs.REWARD_TYPE_HERO => data.heroesGroup.GetRandomForCards()?.getId() ?? -1,
            IDs.REWARD_TYPE_EQUIPMENT_SETS => data.heroesGroup.GetRandomHero(true)?.getId() ?? -1,
            IDs.REWARD_TYPE_HERO_EQUIPMENT => data.equipmentGroup.GetRandom(true)?.getId() ?? -1,
            IDs.REWARD_TYPE_PET => data.petsGroup.GetRandom(true)?.getId() ?? -1,
            _ => -1,
        };
    }

    /// <summary>Somebody can use more of these pet pieces or hero cards. All else is always welcome.</summary>
    /// <param name="pId">-1 for whoever would be picked.</param>
    public static bool IsNeeded(int pRewardType, int pId)
    {
        var (heroes, pets) = (GameData.getInstance().heroesGroup, GameData.getInstance().petsGroup);
        return pRewardType switch
        {
            IDs.REWARD_TYPE_HERO => (pId == -1 ? heroes.GetThoseForCards().FirstOrDefault() : heroes.getHero(pId))?.NeedsCards() ?? true,
            IDs.REWARD_TYPE_PET => (pId == -1 ? pets.GetThoseForPieces(true).FirstOrDefault() : pets.GetPet(pId))?.NeedsPieces ?? true,
            _ => true,
        };
    }

    /// <summary>What the player gets for pet pieces or hero cards that nobody needs.</summary>
    public static RewardInfo InMoney(int pRewardType, int pAmount) => pRewardType == IDs.REWARD_TYPE_PET
        ? new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_FOOD, pAmount * Constants.FOOD_FOR_PET_PIECE)
        : new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_CRYSTAL, pAmount * Constants.CRYSTALS_FOR_HERO_CARD);
}
