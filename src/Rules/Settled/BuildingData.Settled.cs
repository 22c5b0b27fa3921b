/*
 * Looks the icon up by the building's id at each call; callers must allow for null.
 */
namespace Varrow.Rules;

public partial class BuildingData
{
    public Sprite? GetIcon() => GeneralSetting.instance.GetBuildingIcon(getId());
}
