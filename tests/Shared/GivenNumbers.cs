/*
 * Changes the list that getAttributes returns and hands back the owner, so calls can be chained.
 */
namespace Varrow.Tests;

internal static class GivenNumbers
{
    /// <summary>What a test counts on holds, whatever the sheet says.</summary>
    public static T Given<T>(this T owner, params Attribute[] attributes) where T : UpgradableData
    {
        var all = owner.getAttributes();
        foreach (var given in attributes)
        {
            // Found before the removal, so the new attribute takes the place of the first old one;
            // an unknown id goes to the end.
            var place = all.FindIndex(old => old.id == given.id);
            all.RemoveAll(old => old.id == given.id);
            all.Insert(place < 0 ? all.Count : place, given);
        }
        return owner;
    }
}
