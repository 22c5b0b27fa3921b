namespace Varrow.Rules;

public static class HeroesDataParser
{
    /// <summary>Hands over the hero of each record, in order.</summary>
    public static void parser(string pFilePath, Action<HeroData> pAction) =>
        ParserUtils.parser<HeroDataHelper>(pFilePath, hero => pAction(new HeroData(hero.ID, hero.Name, hero.IsDefault, hero.DefaultRarity, hero.Attributes)));
}
