namespace Varrow.Battle;

/// <summary>The order of updates within a frame of the battle; everything else has 0 and comes later.</summary>
public static class BattleOrder
{
    public const int Manager = -50;
    public const int Units = -40;
    public const int Bullets = -30;
    public const int Pet = -20;
}
