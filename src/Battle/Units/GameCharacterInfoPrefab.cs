namespace Varrow.Battle;

/// <param name="id">The enemy's id.</param>
public sealed record GameCharacterInfoPrefab(int id, Template<GameCharacterInfo> prefab);
