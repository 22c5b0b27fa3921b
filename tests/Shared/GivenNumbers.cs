namespace Varrow.Tests;

internal static class GivenNumbers
{
    /// <summary>What a test counts on holds, whatever the sheet says.</summary>
    public static T Given<T>(this T owner, params Attribute[] attributes) where T : UpgradableData
    {
        owner.getAttributes().RemoveAll(old => Array.Exists(attributes, given => given.id == old.id));
        owner.getAttributes().AddRange(attributes);
        return owner;
    }
}
