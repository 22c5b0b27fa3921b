/*
 * Tests whether a pet has enough food to rank up, and unlocks its skins.
 */
namespace Varrow.Rules;

public sealed partial class PetData
{
    public bool CanRankUp() => IsUnlocked() && totalFeedingValue >= GetNextRequiredFood();

    public void UnlockAllSkins() => GetSkins()?.ForEach(skin => skin.Unlock());
}
