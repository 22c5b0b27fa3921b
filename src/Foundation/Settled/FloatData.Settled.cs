/*
 * Creates a FloatData through its constructor, zero by default.
 */
namespace Varrow.Foundation;

public sealed partial class FloatData
{
    public static FloatData create(int id, float pDefault = 0) => new(id, pDefault);
}
