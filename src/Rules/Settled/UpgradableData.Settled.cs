/*
 * Tests for an attribute by id; a null list counts as having none.
 */
namespace Varrow.Rules;

public partial class UpgradableData
{
    public bool ContainAttribute(int pId) => mAttributes?.Exists(attribute => attribute.id == pId) ?? false;
}
