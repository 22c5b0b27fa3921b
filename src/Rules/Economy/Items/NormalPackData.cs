/*
 * Adds to PackData only the id of its closed flag and its name key.
 */
namespace Varrow.Rules;

/// <summary>Always on sale.</summary>
public sealed class NormalPackData(int pId, PackDefinition pBaseData) : PackData(pId, pBaseData, ID_CLOSED, "NORMAL_PACK_NAME_")
{
    private const int ID_CLOSED = 10;
}
