namespace Varrow.Rules;

/// <summary>Holds the buildings as they stand at first. Their ranks last for the run only.</summary>
public sealed partial class BuildingGroup(int id) : DataGroup(id)
{
    public BuildingCastleData castleData { get; } = new();
    public BuildingTavernData tavernData { get; } = new();
    public BuildingMagicLabData magicLabData { get; } = new();

    /// <summary>False for what is no building.</summary>
    public bool UnlockBuilding(int pId) => false;
}

public abstract class BuildingData
{
    /// <summary>0 while locked.</summary>
    public int rank { get; set; }
    public abstract string GetName();
}

public sealed class BuildingCastleData
{
    private const int FirstOfflineSeconds = 14400;

    public int GetMaxOfflineSeconds() => FirstOfflineSeconds;
}

public sealed class BuildingTavernData : BuildingData
{
    public override string GetName() => "Tavern";
}

public sealed class BuildingMagicLabData : BuildingData
{
    public override string GetName() => "Magic lab";
    public int GetMaxNormalSlot() => rank * 2;
    public int GetMaxMythSlot() => rank;
}

public sealed class BuildingBlacksmithData
{
    public sealed record CraftResult(int gearId, int rarity);
}
