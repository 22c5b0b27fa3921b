/*
 * Adds a factory and an increment that goes through setValue.
 */
namespace Varrow.Foundation;

public sealed partial class ProtectedInteger
{
    public static ProtectedInteger create() => new();

    public ProtectedInteger addValue(int pValue) => setValue(getValue() + pValue);
}
