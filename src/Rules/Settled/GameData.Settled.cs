namespace Varrow.Rules;

public sealed partial class GameData
{
    /// <summary>Spread over frames, but only the groups that were marked as changed. To save all, use <see cref="saveGame"/>.</summary>
    public Routine saveGameSync(Component pMediator) => saveSync(pMediator);
}
