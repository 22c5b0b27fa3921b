namespace Varrow.Rules;

// Levels for those who fight.
public abstract partial class GameModeData
{
    /// <summary>At once: whatever the levels cost, the game does not stand still over them.</summary>
    private const int MostLevels = 1000;

    private static CurrencyGroup Wallet => GameData.getInstance().currencyGroup;

    /// <summary>Whether the wallet pays a level for the king or any hero who fights.</summary>
    public bool HasUpgradableHero()
    {
        var data = GameData.getInstance();
        return CanLevelUp(data.leadersGroup.GetLeader(getEquippedKingId())) || getEquippedHeroIds().Any(id => CanLevelUp(data.heroesGroup.getHero(id)));
    }

    public bool CanLevelUp(IHeroData? unit) => unit?.getLevelUpCost(unit.getLevel()) is { } price && Wallet.CanPay(getBaseCurrencyId(), price);

    /// <summary>Buys one level, or as many as the wallet can pay. False when it pays none.</summary>
    public bool LevelUp(IHeroData unit, bool isAllIn = false)
    {
        if (!CanLevelUp(unit)) return false;
        var level = unit.getLevel();
        var target = level + 1;
        var total = unit.getLevelUpCost(level)!.Value;
        for (; isAllIn && target < level + MostLevels; target++)
        {
            var next = total + (IsFree(target + 1) ? BigNumberAlpha.Zero : unit.getLevelUpCost(target)!.Value);
            if (!Wallet.CanPay(getBaseCurrencyId(), next)) break;
            total = next;
        }
        if (!Wallet.Pay(getBaseCurrencyId(), total)) return false;
        unit.levelUpTo(target);
        return true;
    }

    /// <summary>An artifact can make a level free, but never the last one of a rank.</summary>
    private bool IsFree(int level) => level % Constants.HERO_LEVEL_UPGRADE_BREAK != 0 && MathUtils.randomChance(getArtifactValue(IDs.ATT_MYTHICAL_FREE_UPGRADE_CHANCE), 100);
}
