namespace Varrow.Rules;

/// <summary>All heroes.</summary>
public sealed class HeroesGroup : DataGroup
{
    public const string FILE_PATH = "Data/Heroes";

    private readonly DataGroup mHeroGroup;

    public HeroesGroup(int pId) : base(pId)
    {
        mHeroGroup = addData(new DataGroup(0));
        HeroesDataParser.parser(FILE_PATH, hero => mHeroesList.Add(mHeroGroup.addData(hero)));
    }

    /// <summary>In the order of the sheet until <see cref="GetHeroes"/> sorts it.</summary>
    public List<HeroData> mHeroesList { get; } = [];

    public HeroData? getHero(int pId) => mHeroGroup.getDataById<HeroData>(pId);

    /// <summary>All heroes are the live list, which sorting changes; the unlocked ones are a new list.</summary>
    public List<HeroData> GetHeroes(bool pSorted, bool pOnlyUnlocked)
    {
        var heroes = pOnlyUnlocked ? getUnlockedHeroes() : mHeroesList;
        if (pSorted) heroes.Sort();
        return heroes;
    }

    public List<HeroData> getUnlockedHeroes() => mHeroesList.FindAll(hero => hero.isUnlocked());
    public int getTotalHeroUnlocked() => mHeroesList.Count(hero => hero.isUnlocked());

    public void AddHeroCard(int pId, int amount) => getHero(pId)?.collectCard(amount);

    /// <summary>Null when none is unlocked.</summary>
    public HeroData? GetRandomHero(bool pOnlyUnlocked) => GetHeroes(false, pOnlyUnlocked).Random(out _);

    /// <summary>One to whom more cards are of use, as long as there is any. Null when none is unlocked.</summary>
    public HeroData? GetRandomForCards() => GetThoseForCards().Random(out _);

    /// <summary>Those to whom more cards are of use, or everybody when there is none.</summary>
    public List<HeroData> GetThoseForCards()
    {
        var heroes = getUnlockedHeroes();
        return heroes.FindAll(hero => hero.NeedsCards()) is { Count: > 0 } growing ? growing : heroes;
    }

    public HeroesGroup levelUpAllUnlockHeroToLevel(int pLevel)
    {
        foreach (var hero in mHeroesList)
            if (hero.isUnlocked()) hero.levelUpTo(pLevel);
        return this;
    }

    public HeroData? FindHeroHasEnoughShards() => mHeroesList.Find(hero => hero.EnoughShardForNextRank());

    public HeroesGroup prestige()
    {
        foreach (var hero in mHeroesList) hero.prestige();
        return this;
    }
}
