using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Builds the game's state and screens in a fixed order, and saves when the player leaves.</summary>
public sealed class GameInitializer : Component
{
    public bool initialized { get; private set; }

    public void Load() => throw new NotImplementedException();
    public void PostLoad() => throw new NotImplementedException();
    public void OnUseLoggedIn() => throw new NotImplementedException();
    public void ShowImportDataPopup() => throw new NotImplementedException();
    public void ImportCloudData() => throw new NotImplementedException();
}
