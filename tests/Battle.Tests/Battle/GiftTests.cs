/*
 * Covers rewards that lie on the field as pieces: how a sum is split, who may pick the pieces up,
 * and that the sum is paid exactly once. GiftManager makes the pieces, Pieces lists those still
 * lying there, and the purse shows what came in. The constructor pauses the battle so that fights
 * add no gold; the test of the dying monster sets it running again. Two tables pair a name with an
 * event that disturbs the field before payment, and the name appears in the failure message.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class GiftTests : IDisposable
{
    private const int Gold = IDs.CURRENCY_GOLD, Gem = IDs.CURRENCY_GEM;

    private readonly BattleField field = new();
    /// <summary>
    /// Fields are filled in the order they are written, so the battle exists by the time the
    /// manager is fetched.
    /// </summary>
    private readonly GiftManager gifts = GiftManager.instance;

    public GiftTests()
    {
        // Some of the events below send the player home through IShell.Current, so a shell must be
        // registered first.
        FixedShell.Open();
        field.Game.setGameState(GAME_STATE.PAUSE);      // nobody fights here
    }

    /// <summary>
    /// Builds a new array at each call, so a loop over it is not disturbed when a piece is picked
    /// up and drops out of the list.
    /// </summary>
    private ThrowedOutGift[] Pieces => [.. gifts.Object.FindComponentsInChildren<ThrowedOutGift>().Where(piece => piece.Object.IsActive)];

    public void Dispose() => field.Dispose();

    /// <summary>
    /// Gems stay whole: 7 in 3 pieces gives three of 2 and an extra one for the rest, and 2 in 8
    /// makes just two. The row with 50 pays 6 for 4, as 3 and 3. Gold as a big number may split
    /// into fractions, so 6 in 4 gives 1.5 each, but 5 in 20 still makes five pieces of 1, and 0.25
    /// stays in one.
    /// </summary>
    public static TheoryData<RewardInfo, int, string> Throws => new()
    {
        { new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gem, 7), 3, "2 2 2 1" },
        { new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gem, 2), 8, "1 1" },
        { new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gem, 4, -1, 50), 2, "3 3" },
        { new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gem, 0), 3, "" },
        { new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gold, new BigNumberAlpha(5), 0), 20, "1 1 1 1 1" },
        { new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gold, new BigNumberAlpha(0.25f), 0), 4, "0.25" },
        { new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gold, new BigNumberAlpha(6), 0), 4, "1.5 1.5 1.5 1.5" },
    };

    [Theory, MemberData(nameof(Throws))]
    public void The_pieces_are_worth_the_whole(RewardInfo reward, int count, string shares)
    {
        gifts.ThrowUp(reward, Vector3.Zero, count);
        Assert.Equal(shares, string.Join(' ', Pieces.Select(piece => piece.Reward!.bigAmount is { } big ? big.readableValue : piece.Reward.amount)));
    }

    /// <summary>Whatever happens to the field, and whoever else reaches for the pieces.</summary>
    public static TheoryData<string, Action<World>> Ends => new()
    {
        { "the company marches on", _ => GameManager.instance!.cameraFollower.viewCamera.Object.SetX(50) },
        { "nobody comes for it", _ => { } },
        { "the player goes home", _ => IShell.Current!.ShowHomeUI() },
        { "another mode begins", _ => TGame.raiseEvent(new GameModeChangedEvent(IDs.MODE_DUNGEON)) },
        { "the battle is unloaded", world => world.Scenes.Unload(SceneLoader.SCENE_GAME) },
        { "the program is closed", world => world.Life.ReportClosing() },
        { "a run ends", _ => GiftManager.instance.Prestige() },
    };

    [Theory, MemberData(nameof(Ends))]
    public void Everything_is_paid_exactly_once(string end, Action<World> happen)
    {
        // Both ways of laying out a reward are used together, 40 thrown and 60 dropped, so 100 is
        // due.
        gifts.ThrowUp(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gold, new BigNumberAlpha(40), 0), Vector3.Zero, 4);
        gifts.Drop(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gold, new BigNumberAlpha(60), 0), 6);
        for (var frame = 0; frame < 8; frame++) field.Run.Frame(0.1f);
        // After 0.8 seconds nothing has been paid, so the event finds the whole sum still on the
        // field.
        Assert.Equal(0, field.Gold);
        happen(field.Run.World);
        // Thirty seconds are enough for late pieces to come in and for a second payment to show
        // itself.
        for (var frame = 0; frame < 300; frame++) field.Run.Frame(0.1f);
        Assert.True(field.Gold == 100, $"{field.Gold} when {end}");
    }

    /// <summary>It bursts a moment after its death.</summary>
    public static TheoryData<string, Action<GameManager>> Clearings => new()
    {
        { "nothing happens", _ => { } },
        { "the boss is called", battle => battle.startFightBossNow() },
        { "the road begins anew", battle => battle.resetGame(GameData.getInstance().CurrentGameMode().CurrentStageData) },
        { "the player goes home", _ => IShell.Current!.ShowHomeUI() },
        { "a dungeon is entered", battle =>
            {
                var modes = GameData.getInstance().gamePlayGroup.GameModeManager;
                modes.CurrentGameMode = modes.getGame(IDs.MODE_DUNGEON)!;
                TGame.raiseEvent(new GameModeChangedEvent(IDs.MODE_DUNGEON));
                battle.World.Scenes.Unload(SceneLoader.SCENE_GAME);
            } },
        { "the program is closed", battle => battle.World.Life.ReportClosing() },
    };

    [Theory, MemberData(nameof(Clearings))]
    public void A_dying_gold_monster_pays_exactly_once(string end, Action<GameManager> happen)
    {
        field.Run.Mode.equipKing(IDs.LEADER_KING);
        // A paused battle lets no unit lose health, so the constructor's pause must be lifted
        // before the blow.
        field.Game.setGameState(GAME_STATE.RUNNING);
        field.Enemy(2, new Fighter(HeroType.CHAR_MONSTER, (IDs.ATT_BASE_GOLD_DROP, 10)), IDs.ENEMIES_99).lostHp(null, 5000);
        field.Enemy(60);                // holds the wave open
        // A single frame lets the death begin but not yet the burst, so the event falls between
        // the two.
        field.Run.Frame(0.1f);
        happen(field.Game);
        for (var frame = 0; frame < 400; frame++) field.Run.Frame(0.1f);
        Assert.True(field.Gold == 10, $"{field.Gold} when {end}");
    }

    [Fact]
    public void Gold_that_comes_in_after_its_run_is_worth_nothing()
    {
        foreach (var currency in (int[])[Gold, Gem]) gifts.ThrowUp(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, currency, 40), Vector3.Zero, 4);
        // Counts a new run without going through GiftManager.Prestige, which would pay the pieces
        // first. They now belong to a run that is over, so the gold is void while the 40 gems keep
        // their worth.
        field.Run.Data.playTrackingGroup.CountPrestige();
        foreach (var piece in Pieces) piece.PickUp(false, true);
        Assert.Equal((0, 40), (field.Gold, field.Run.Data.currencyGroup.GetNumberValue(Gem)));
    }

    [Fact]
    public void The_finger_sweeps_up_what_has_lain_for_a_moment()
    {
        gifts.ThrowUp(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gem, 4), Vector3.Zero, 4);
        var camera = GameManager.instance!.cameraFollower.viewCamera;
        Touch(Pieces[0]);
        // A piece touched right after the throw stays where it is, so all four are still there.
        Assert.Equal(4, Pieces.Length);

        for (var frame = 0; frame < 40; frame++) field.Run.Frame(0.1f);
        // The array is made once, before the first touch, so the loop goes on even when one touch
        // takes several pieces.
        foreach (var piece in Pieces) Touch(piece);
        Assert.Empty(Pieces);

        void Touch(ThrowedOutGift piece)
        {
            // The place is read at the moment of the touch, as pieces move after a throw, and
            // turned into screen coordinates because the input reports those.
            var at = piece.Object.Position;
            field.Run.World.Input.ReportPress(camera.WorldToScreen(new Vector2(at.X, at.Y)));
            // A frame follows both the press and the release, so that the game sees one whole
            // touch before the next begins.
            field.Run.Frame(0.02f);
            field.Run.World.Input.ReportRelease(Vector2.Zero);
            field.Run.Frame(0.02f);
        }
    }

    [Fact]
    public void An_artifact_pays_more_for_gold_from_the_players_hand()
    {
        field.Run.Data.WearArtifact((IDs.ATT_ARTIFACT_MANUAL_COLLECT_BONUS, 50));
        gifts.ThrowUp(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, Gold, new BigNumberAlpha(20), 0), Vector3.Zero, 2);
        var (first, second) = (Pieces[0], Pieces[1]);
        first.PickUp(true, true);
        // A second call on the same piece must add nothing. Each piece holds 10, and by hand the
        // first pays 10 + 50 % = 15.
        first.PickUp(true, true);
        Assert.Equal(15, field.Gold);
        // Taken without the hand, the second piece pays its plain 10, which makes 25.
        second.PickUp(false, true);
        Assert.Equal(25, field.Gold);
    }
}
