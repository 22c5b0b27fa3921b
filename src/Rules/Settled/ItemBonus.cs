namespace Varrow.Rules;

/// <summary>The bonus of a piece of gear, which also grows with its stars.</summary>
public sealed class ItemBonus : BonusData
{
    private float mGainPerStar;

    /// <param name="pType">"B" or "X" for one that adds to the base value.</param>
    public static ItemBonus create(int pId, int pStart, float pStep, int pValuePerStep, int pMaximum, string pType, int pTextID, float pGainPerStar)
    {
        var bonus = new ItemBonus { mGainPerStar = pGainPerStar };
        bonus.init(pId, pStart, pStep, pValuePerStep, pMaximum, pTextID);
        bonus.setAddToBase(pType is "B" or "X");
        return bonus;
    }

    public float getGainPerStar() => mGainPerStar;
}
