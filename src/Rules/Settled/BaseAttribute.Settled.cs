/*
 * Reads mMax straight through, so a change of the field shows at once.
 */
namespace Varrow.Rules;

public partial class BaseAttribute
{
    public float max => mMax;
}
