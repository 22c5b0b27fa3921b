/*
 * Lets callers build the value without new; the default is 0.
 */
namespace Varrow.Foundation;

public sealed partial class IntegerData
{
    public static IntegerData create(int id, int pDefault = 0) => new(id, pDefault);
}
