namespace Varrow.Game;

public enum GameCharacterType
{
    /// <summary>The king, the heroes and their summons.</summary>
    ALLIES = 0,
    ENEMY = 1,
}
