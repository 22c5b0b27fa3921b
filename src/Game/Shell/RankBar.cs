namespace Varrow.Game;

/// <summary>How the screens show what a fighter has reached: the rank on a hexagon, and the levels of that rank in a line.</summary>
internal static class RankBar
{
    public static void Show(this ProgressBar bar, IHeroData unit)
    {
        var level = unit.getLevel();
        bar.rarity = unit.getRarity();
        bar.rank = unit.getBigLevel(level);
        bar.total = Constants.HERO_LEVEL_UPGRADE_BREAK;
        bar.value = (level - 1) % Constants.HERO_LEVEL_UPGRADE_BREAK + 1;
    }
}
