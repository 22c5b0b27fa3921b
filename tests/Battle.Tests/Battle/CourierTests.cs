/*
 * Checks the flying courier from its coming to the payment of its gift: when it comes by itself,
 * what a call changes, what a catch yields and what sends it away. The constructor opens a
 * battlefield, starts to collect the catch events and lets the scene run briefly. From there a
 * test sends the courier by Call or ActiveCourier, lets time pass with Play and catches it with
 * Press. As the test framework makes a new instance for each case, neither time nor gold carries
 * over.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class CourierTests : IDisposable
{
    private readonly BattleField field = new();
    private readonly List<CourierCatchedEvent> caught;

    public CourierTests()
    {
        FixedShell.Open();
        field.Game.setGameState(GAME_STATE.PRESTIGE);       // time passes, and nobody fights
        caught = field.Run.Hear<CourierCatchedEvent>();
        field.Play(0.1f);
    }

    private static CourierController Courier => GiftManager.instance.Courier!;
    private static Courier Figure => Courier.Object.FindComponentInChildren<Courier>()!;
    private int Pieces => GiftManager.instance.Object.FindComponentsInChildren<ThrowedOutGift>().Count(static piece => piece.Object.IsActive);

    public void Dispose() => field.Dispose();

    /// <summary>
    /// The result tells whether the courier took the order; it refuses while it is leaving and in
    /// the dungeon.
    /// </summary>
    private static bool Call(int gold) => Courier.ActiveCourierForcefully(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, new BigNumberAlpha(gold), 0));

    /// <summary>
    /// Goes the way of a real press: the figure's place is turned into screen coordinates, and
    /// press and release get a frame each so that both are noticed. The place is read anew each
    /// time because the courier moves.
    /// </summary>
    private void Press()
    {
        var place = Figure.Object.Position;
        field.Run.World.Input.ReportPress(GameManager.instance!.cameraFollower.viewCamera.WorldToScreen(new Vector2(place.X, place.Y)));
        field.Run.Frame(0.02f);
        field.Run.World.Input.ReportRelease(Vector2.Zero);
        field.Run.Frame(0.02f);
    }

    [Fact]
    public void It_comes_when_its_time_is_over_and_gives_up_after_a_while()
    {
        field.Play(Constants.COURIER_INTERVAL - 2);
        Assert.False(Courier.IsFlying);
        field.Play(3);
        Assert.True(Courier.IsFlying);
        field.Play(60);
        Assert.False(Figure.Object.IsActive);
        // Twenty seconds short of an interval is enough, because the new wait began while the 60
        // seconds were still running.
        field.Play(Constants.COURIER_INTERVAL - 20);
        Assert.True(Courier.IsFlying);
        Assert.Empty(caught);
    }

    [Fact]
    public void Who_catches_it_gets_its_gift_once()
    {
        Call(400);
        field.Play(3);
        Press();
        // The second press must yield nothing: one event, the 8 pieces of one gift and 400 gold,
        // not 800.
        Press();
        Assert.Equal((1, 8), (caught.Count, Pieces));
        field.Play(3);
        Assert.False(Figure.Object.IsActive);
        field.Run.World.Life.ReportClosing();
        Assert.Equal(400, field.Gold);
    }

    [Theory]
    [InlineData(50)]
    [InlineData(87)]        // it is just leaving when its own time is over
    public void It_comes_in_its_own_time_also_when_it_was_called_before(float calledAt)
    {
        field.Play(calledAt);
        Call(400);
        field.Play(2.5f);
        Press();
        Assert.False(Call(400));
        field.Play(2);
        Assert.False(Courier.IsFlying);
        // The time of the call cancels out. Whatever it was, this ends some 14.6 seconds after the
        // first interval, so a call that pushed the courier's own visit back by much would show.
        field.Play(Constants.COURIER_INTERVAL + 10 - calledAt);
        Assert.True(Courier.IsFlying);
        Press();
        Assert.Equal(2, caught.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Called_under_way_it_flies_on_and_brings_both(bool isCalledFirst)
    {
        Send(isCalledFirst);
        field.Play(3);
        var place = Figure.Object.Position;
        Send(!isCalledFirst);
        // No time has passed since the place was read, so a second order that started the flight
        // again would move the figure.
        Assert.Equal(place, Figure.Object.Position);
        Press();
        // One called gift breaks into 8 pieces, so more than 8 means that both were brought.
        Assert.True(Pieces > 8);

        static void Send(bool isCalled)
        {
            if (isCalled) Call(400);
            else Courier.ActiveCourier(false, null);
        }
    }

    [Fact]
    public void What_it_took_along_does_not_come_back()
    {
        Call(400);
        // Sends it off with the 400 uncaught. The next call brings 5, and a payment of 405 would
        // mean that the old gift had stayed with it.
        Courier.CourierMoveout();
        field.Play(2);
        Call(5);
        field.Play(3);
        Press();
        field.Run.World.Life.ReportClosing();
        Assert.Equal(5, field.Gold);
    }

    [Fact]
    public void It_leaves_after_each_gift_and_comes_again()
    {
        var videos = new Videos();
        field.Run.World.SetSingleton<AdsHelper>(videos);
        // Which gift it brings varies, so it is sent until one leads to a video, 50 times at most.
        // It must have left after each catch, with a video or without.
        for (var visits = 0; visits < 50 && videos.Shown == 0; visits++)
        {
            Courier.ActiveCourier(true, null);
            field.Play(3);
            Press();
            field.Play(3);
            Assert.False(Figure.Object.IsActive);
        }
        Assert.Equal(1, videos.Shown);
        field.Play(Constants.COURIER_INTERVAL);
        Assert.True(Courier.IsFlying);
    }

    [Fact]
    public void Nobody_is_asked_anything_while_he_fights_a_boss()
    {
        var videos = new Videos();
        field.Run.World.SetSingleton<AdsHelper>(videos);
        field.Run.Mode.CurrentStageData.jumpStage(12);          // the first stages have none
        for (var visits = 0; visits < 40; visits++)
        {
            // Started again for each visit, so that a fight is on whenever the gift is caught. The
            // 40 catches show that gifts still arrive, just without a video.
            field.Game.startFightBossNow();
            Courier.ActiveCourier(true, null);
            field.Play(3);
            Press();
            field.Play(3);
        }
        Assert.Equal((40, 0), (caught.Count, videos.Shown));
    }

    [Fact]
    public void Gifts_that_nobody_catches_can_come_again_today()
    {
        // Nothing is caught here, so no gift may have used up its chance to appear, however often
        // the courier was sent.
        for (var i = 0; i < 300; i++) Courier.ActiveCourier(false, null);
        Assert.All(ParserUtils.readSheet<GiftDefinition>(GiftGroup.COURIER_GIFT_FILE_PATH), static row => Assert.True(GameData.getInstance().giftGroup.GetCourierGift(row.id)!.CanSpawn()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_a_lesson_that_is_still_to_come_sends_it_away(bool isOver)
    {
        GameData.getInstance().tutFlowsGroup.GetTutorial(TutFlowsGroup.TUT_3_RANK_UP)!.SetComplete(isOver);
        Courier.ActiveCourier(true, null);
        TGame.raiseEvent(new TriggerTutorialEvent(TutFlowsGroup.TUT_3_RANK_UP));
        Assert.Equal(isOver, Courier.IsFlying);
    }

    [Fact]
    public void It_stays_away_from_other_modes_and_comes_back_afterwards()
    {
        Courier.ActiveCourier(true, null);
        TGame.raiseEvent(new GameModeChangedEvent(IDs.MODE_DUNGEON));
        // Longer than an interval, to show that its own time does not bring it into the dungeon
        // either.
        field.Play(Constants.COURIER_INTERVAL + 5);
        Assert.False(Figure.Object.IsActive);
        Assert.False(Call(5));
        TGame.raiseEvent(new GameModeChangedEvent(IDs.MODE_NORMAL));
        field.Play(Constants.COURIER_INTERVAL + 1);
        Assert.True(Courier.IsFlying);
    }
}
