namespace Varrow.Game;

/// <summary>Holds the castle alone, as it stands at first.</summary>
public sealed class BuildingGroup(int id) : DataGroup(id)
{
    public BuildingCastleData castleData { get; } = new();
    public void UnlockBuilding(int pId) { }
}

public sealed class BuildingCastleData
{
    private const int FirstOfflineSeconds = 14400;

    public int GetMaxOfflineSeconds() => FirstOfflineSeconds;
}
