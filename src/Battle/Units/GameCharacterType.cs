namespace Varrow.Battle;

public enum GameCharacterType
{
    /// <summary>The king, the heroes and their summons.</summary>
    ALLIES = 0,
    ENEMY = 1,
}

public static class GameCharacterTypeExtension
{
    public static GameCharacterType Opponent(this GameCharacterType side) => side == GameCharacterType.ALLIES ? GameCharacterType.ENEMY : GameCharacterType.ALLIES;
}
