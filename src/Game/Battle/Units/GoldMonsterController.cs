namespace Varrow.Game;

/// <summary>Hovers before the king and bursts into gold.</summary>
public sealed class GoldMonsterController : EnemyController;
