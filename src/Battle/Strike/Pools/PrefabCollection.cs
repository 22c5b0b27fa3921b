namespace Varrow.Battle;

/// <summary>The templates of everything that stands on the battlefield.</summary>
public sealed class PrefabCollection
{
    public static PrefabCollection instance => World.Current.Singleton(static () => new PrefabCollection
    {
        enemies = UnitTemplates.Enemies,
        allies = UnitTemplates.Heroes,
        kings = UnitTemplates.Kings,
        pets = PetTemplates.All,
        dummyPig = UnitTemplates.Pig,
        backgrounds = Backgrounds.Worlds,
        dungeonBackgrounds = [Backgrounds.Dungeon],
    });

    public IReadOnlyList<GameCharacterInfoPrefab> enemies { get; init; } = [];

    /// <summary>By hero id.</summary>
    public IReadOnlyList<Template<GameCharacterInfo>> allies { get; init; } = [];

    /// <summary>By king id.</summary>
    public IReadOnlyList<Template<GameCharacterInfo>> kings { get; init; } = [];

    /// <summary>By pet id.</summary>
    public IReadOnlyList<Template<PetController>> pets { get; init; } = [];

    /// <summary>What bewitched units turn into.</summary>
    public Template<GameCharacterInfo>? dummyPig { get; init; }

    /// <summary>By world.</summary>
    public IReadOnlyList<Template<BackgroundController>> backgrounds { get; init; } = [];
    public IReadOnlyList<Template<BackgroundController>> dungeonBackgrounds { get; init; } = [];
}
