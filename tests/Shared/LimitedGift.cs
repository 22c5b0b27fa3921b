namespace Varrow.Tests;

internal static class LimitedGift
{
    /// <summary>The first in the sheet that comes only so many times a day.</summary>
    public static GiftData FindLimitedBuildingGift(this GiftGroup gifts) =>
        gifts.GetBuildingGift(ParserUtils.readSheet<GiftDefinition>(GiftGroup.BUILDING_GIFT_FILE_PATH).Find(static row => row.limitDaily > 0)!.id)!;
}
