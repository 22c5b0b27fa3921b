/*
 * Carries out crafting and breaking and plays the scenes that follow. The data changes first; then
 * the chosen pieces fly to the anvil, and the last one to arrive starts the smith. A craft ends in
 * the result popup, a break in elements flying to the craft tab. The anvil may be cleared only
 * after the throw has begun, because the throw reads what was chosen.
 */
namespace Varrow.Game;

// What the smith does with it.
public sealed partial class BlacksmithPanel
{
    private const float ThrowSeconds = 0.3f, ThrowGap = 0.06f;

    /// <summary>The player has it, but has not seen it yet.</summary>
    private BuildingBlacksmithData.CraftResult? mForged;

    private void OnBtnCraft_Pressed()
    {
        var result = BlacksmithData.Craft(GetInputRarityDictionary());
        if (result == null) Debug.Log("No Crafted Gear!");
        else ShowForging(result);
        // Also clears the anvil when Craft returned null and nothing is forged.
        ClearAnvil();
    }

    private void ShowForging(BuildingBlacksmithData.CraftResult result)
    {
        mForged = result;
        mForgingDim.IsShown = true;
        // The pieces arrive later, so the smith starts only if this result is still the one
        // waiting to be shown.
        ThrowOnAnvil(() => { if (mForged == result) mSmith.Forge(result.rarity, ShowResult); });
    }

    private void ShowResult()
    {
        // Taking the result out of the field makes a second call do nothing, so one craft opens
        // one popup.
        if (mForged is not { } result) return;
        mForged = null;
        mForgingDim.IsShown = false;
        mSmith.LayDownHammer();
        ReplacePanel(BlacksmithCraftResultPopup.Template).setData(result);
    }

    private void OnBtnBreack_Pressed()
    {
        // Copied before the anvil is cleared, since the callback below uses the rarities later.
        // Entries with the same index in the three lists belong to the same slot.
        List<int> gears = [.. Chosen.Select(slot => slot.gearId)], rarities = [.. Chosen.Select(slot => slot.rarity)], numbers = [.. Chosen.Select(slot => slot.quantity)];
        if (!BlacksmithData.Break(gears, rarities, numbers)) return;
        ThrowOnAnvil(() => mSmith.Break(rarities.Max(), () => CarryToFire(rarities.Distinct())));
        ClearAnvil();
    }

    /// <summary>The new elements lie on the other tab.</summary>
    private void CarryToFire(IEnumerable<int> elements)
    {
        mSmith.LayDownHammer();
        var delay = 0f;
        foreach (var element in elements)
        {
            ThrownPiece.Throw(window!.Object, GeneralSetting.instance.GetElementIcon(element), mSmith.Anvil, TabCraft.Object, () => KitMotion.Jump(TabCraft.Object), ThrowSeconds, delay);
            delay += ThrowGap;
        }
    }

    /// <summary>All that was chosen, one after the other.</summary>
    private void ThrowOnAnvil(Action whenThere)
    {
        var delay = 0f;
        // Last throws on an empty sequence, so something must be chosen before this is called.
        var last = Chosen.Last();
        foreach (var slot in Chosen)
        {
            // Only the last piece carries the callback. Three pieces start after 0, 0.06 and 0.12
            // seconds, so the work begins once, with the third.
            ThrownPiece.Throw(window!.Object, slot.Icon, slot.Object, mSmith.Anvil, slot == last ? whenThere : static () => { }, ThrowSeconds, delay);
            delay += ThrowGap;
        }
    }
}
