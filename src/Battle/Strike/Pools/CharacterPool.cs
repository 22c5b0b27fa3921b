namespace Varrow.Battle;

/// <param name="id">The enemy's id.</param>
public sealed record CharacterPool(int id, Pool<GameCharacterController> pool);
