/*
 * Checks which gifts a random draw may return, depending on ads, stage, reward and daily limit,
 * and that a new day lifts the limit. RandomizeGift is static but follows the state of the running
 * game, so the GameRun in the field must be alive while a test draws. xUnit builds the class anew
 * for each test and disposes it afterwards, so no stage or spawn count carries over.
 */
namespace Varrow.Rules.Tests;

public sealed class GiftGroupTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    private static DataGroup Table(params GiftDefinition[] rows)
    {
        var table = new DataGroup(0);
        foreach (var row in rows) table.addData(new GiftData(row.id, row));
        return table;
    }

    /// <summary>
    /// Gathers the distinct ids of 500 draws, with -1 for a draw that finds nothing. The lightest
    /// gift in these tables weighs 2.5 of 10, so missing it 500 times is practically impossible.
    /// </summary>
    private static HashSet<int> Draw(DataGroup table, bool includeAds = false) =>
        [.. Enumerable.Range(0, 500).Select(_ => GiftGroup.RandomizeGift(table, includeAds)?.getId() ?? -1)];

    [Fact]
    public void Only_what_can_come_now_is_drawn()
    {
        var table = Table(
            new GiftDefinition { id = 0, rate = 2.5f },
            new GiftDefinition { id = 1, rate = 2.5f },
            new GiftDefinition { id = 2, rate = 5, hasAd = true },
            new GiftDefinition { id = 3, rate = 5, stageUnlock = 50 },
            new GiftDefinition { id = 4, rate = 5, rewardType = IDs.REWARD_TYPE_CURRENCY, rewardId = IDs.CURRENCY_EASTER });
        // Gift 2 is held back by its ad, gift 3 by its stage of 50 and gift 4 by its Easter
        // currency.
        Assert.Equal([0, 1], Draw(table).Order());
        Assert.Equal([0, 1, 2], Draw(table, includeAds: true).Order());

        // Going up to stage 50 and back to 1 leaves gift 3 open, so the furthest stage reached
        // decides, not the current one.
        run.Mode.CurrentStageData.matchInfo(1, 50, 0);
        run.Mode.CurrentStageData.matchInfo(1, 1, 0);
        Assert.Equal([0, 1, 3], Draw(table).Order());
        Assert.Equal([-1], Draw(Table()));
        // A lone rate of 0.4 is drawn all 500 times: rates are weights against their sum, not
        // chances of their own.
        Assert.Equal([7], Draw(Table(new GiftDefinition { id = 7, rate = 0.4f })));
    }

    [Fact]
    public void A_limited_gift_comes_back_with_the_next_day()
    {
        var gifts = run.Data.giftGroup;
        var rows = ParserUtils.readSheet<GiftDefinition>(GiftGroup.BUILDING_GIFT_FILE_PATH).FindAll(static row => row.stageUnlock <= 1);
        var limited = gifts.GetBuildingGift(rows.Find(static row => row.limitDaily > 0)!.id)!;
        // Each drawn gift is counted with CountSpawn, so the limited one uses up its daily number
        // within the first thousand draws and is missing from the second thousand.
        HashSet<int> Day() => [.. Enumerable.Range(0, 1000).Select(_ => Take(gifts.RandomizeBuildingGift()!))];

        Assert.Contains(limited.getId(), Day());
        Assert.False(limited.CanSpawn());
        Assert.Equal(rows.Where(static row => row.limitDaily <= 0).Select(static row => row.id).Order(), Day().Order());
        TGame.raiseEvent(new StartNewDayEvent(2, false));
        Assert.True(limited.CanSpawn());

        static int Take(GiftData gift)
        {
            gift.CountSpawn();
            return gift.getId();
        }
    }
}
