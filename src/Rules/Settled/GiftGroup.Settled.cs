/*
 * Fetches a bounty gift by its id; callers must allow for null.
 */
namespace Varrow.Rules;

public sealed partial class GiftGroup
{
    public GiftData? GetBountyGfit(int pId) => mBountyGiftsGroup.getDataById<GiftData>(pId);
}
