/*
 * Creates a FloatArrayString through its constructor, passing id and default.
 */
namespace Varrow.Foundation;

public sealed partial class FloatArrayString
{
    public static FloatArrayString create(int id, float pDefault) => new(id, pDefault);
}
