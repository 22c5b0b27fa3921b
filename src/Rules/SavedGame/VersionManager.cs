namespace Varrow.Rules;

/// <summary>Stamps the save, so that one from before a break in its format can be told.</summary>
public sealed class VersionManager : DataGroup
{
    public const int REQUIRE_VERSION_CODE = 0;

    private readonly IntegerData mCurrentSavedVersionCode;

    public VersionManager(int id) : base(id) => mCurrentSavedVersionCode = addData(new IntegerData(0));

    public bool isSaveDataNeedToBeCleared() => mCurrentSavedVersionCode.getValue() < REQUIRE_VERSION_CODE;

    public void recordVersion()
    {
        mCurrentSavedVersionCode.setValue(REQUIRE_VERSION_CODE);
        mCurrentSavedVersionCode.save();
    }
}
