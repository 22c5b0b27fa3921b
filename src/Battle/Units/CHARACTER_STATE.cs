namespace Varrow.Battle;

/// <summary>What a unit is doing.</summary>
public static class CHARACTER_STATE
{
    public const int IDLE = 0;
    public const int MOVE = 1;
    public const int ATTACK = 2;
    public const int DIE = 3;

    /// <summary>Stunned.</summary>
    public const int BLOCK = 4;

    /// <summary>In its pool.</summary>
    public const int STORE = 5;
    public const int SKILL = 6;

    /// <summary>Running off the field.</summary>
    public const int RETREAT = 7;
    public const int WIN = 8;
}
