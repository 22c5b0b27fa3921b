/*
 * Lets callers build the value without new; the default may be null.
 */
namespace Varrow.Foundation;

public sealed partial class StringData
{
    public static StringData create(int id, string? pDefault = "") => new(id, pDefault);
}
