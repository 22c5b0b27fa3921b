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
            IDs.REWARD_TYPE_HERO or IDs.REWARD_TYPE_EQUIPMENT_SETS => data.heroesGroup.GetRandomHero(true)?.getId() ?? -1,
            IDs.REWARD_TYPE_HERO_EQUIPMENT => data.equipmentGroup.GetRandom(true)?.getId() ?? -1,
            IDs.REWARD_TYPE_PET => data.petsGroup.GetRandom(true)?.getId() ?? -1,
            _ => -1,
        };
    }
}
