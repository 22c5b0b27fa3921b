/*
 * Lets callers build the value without new; the default is 0.
 */
namespace Varrow.Foundation;

public sealed partial class LongData
{
    public static LongData create(int id, long pDefault = 0) => new(id, pDefault);
}
