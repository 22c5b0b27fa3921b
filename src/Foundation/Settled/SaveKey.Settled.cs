/*
 * Compares key text ordinally, so case counts and culture does not.
 */
namespace Varrow.Foundation;

public sealed partial class SaveKey
{
    public bool isSameKey(string pKey) => string.Equals(a, pKey, StringComparison.Ordinal);
}
