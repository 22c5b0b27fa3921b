/*
 * Tells packs that carry a package id from packs whose id is empty.
 */
namespace Varrow.Rules;

public sealed partial class FlashPackData
{
    public bool IsIAPPackage => baseData.packageId.Length > 0;
}
