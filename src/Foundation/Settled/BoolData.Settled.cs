/*
 * Creates a BoolData through its constructor, false by default.
 */
namespace Varrow.Foundation;

public sealed partial class BoolData
{
    public static BoolData create(int id, bool pDefault = false) => new(id, pDefault);
}
