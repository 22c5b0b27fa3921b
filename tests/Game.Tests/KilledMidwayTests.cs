/*
 * Checks that a payment or prize survives a program that is killed while its screen is still
 * playing. Nothing_is_lost_or_doubled counts the player's goods, performs one of the Moments,
 * takes a copy of the disk at several instants and lets the screen finish. Each copy then starts a
 * new game, whose goods must equal those of the finished one. The helpers below Count bring about
 * one moment each and prepare what it needs.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>Killed while a screen still shows what was paid for or won: the next run finds all of it, and finds it once.</summary>
public class KilledMidwayTests
{
    /// <summary>
    /// Each wait follows the one before, so the copies are taken 0, 0.2 and 1.2 seconds after the
    /// act.
    /// </summary>
    private static readonly float[] SecondsToKill = [0, 0.2f, 1];

    /// <summary>
    /// Looked up at each use, since one test plays several games in turn and a kept reference would
    /// still show the first.
    /// </summary>
    private static GameData Data => GameData.getInstance();
    private static MainPanel Main => MainPanel.instance!;

    public static TheoryData<string, Action<Playthrough>> Moments => new()
    {
        { "the wheels turn", Spin },
        { "a chest opens", OpenChest },
        { "crystals fly out of the mine", EmptyMine },
        { "the smith forges", Forge },
        { "the cauldron has given", Brew },
        { "an artifact waits for a choice", BrewAgain },
        { "the day's present opens", CheckIn },
        { "a dungeon is won", WinDungeon },
    };

    [Theory]
    [MemberData(nameof(Moments))]
    public void Nothing_is_lost_or_doubled(string moment, Action<Playthrough> act)
    {
        // One clock serves all the games, so a next run starts at the time at which the first one
        // stopped.
        var (disk, time) = (new Disk(), new ManualTime());
        var left = new List<Disk>();
        string before, after;
        using (var game = RealGame.BeginAt(24, 3, disk, time: time))
        {
            // A running fight could bring goods of its own and blur the comparison.
            GameManager.instance!.setGameState(GAME_STATE.PAUSE);
            before = Count();
            act(game);
            foreach (var seconds in SecondsToKill)
            {
                game.Run(seconds);
                // The program reports that it has lost the focus before each copy of the disk is
                // taken.
                game.World.Life.ReportFocus(false);
                left.Add(disk.AfterCrash());
            }
            // Long enough for the screen to come to its end, so that the count below is the full
            // result.
            game.Run(10);
            after = Count();
        }
        // Guards against an act that did nothing, which would let all the comparisons below pass.
        Assert.NotEqual(before, after);
        foreach (var found in left)
        {
            using var next = RealGame.Begin(found, time: time);
            next.Run(1);
            Assert.True(after == Count(), $"{moment}: {after} has become {Count()}");
        }
    }

    /// <summary>All but gold, which comes in every fight. Whose cards a prize brings is drawn when it is given.</summary>
    private static string Count()
    {
        // A slot with an open roll is counted by the quality of that roll, else by its own, so an
        // offered artifact that gets lost shows up as well.
        var slots = Data.artifactGroup.GetNormalArtifacts(false);
        string[] parts =
        [
            .. Enumerable.Range(IDs.CURRENCY_GEM, IDs.CURRENCY_DUNGEON_GOLD - 1).Select(id => Data.currencyGroup.GetDisplay(id)),
            $"{Data.heroesGroup.mHeroesList.Sum(hero => hero.collected)} cards",
            $"{Data.petsGroup.GetPets().Sum(pet => pet.totalCollectedCard)} pets",
            $"{Data.equipmentGroup.GetAllEquipmentsCopies().Sum(copy => copy.stock)} pieces of gear",
            $"{Data.shopItemGroup.GetChests().Sum(chest => chest.stockNumber)} chests",
            $"{slots.Sum(slot => slot.rollCount)} rolls for {slots.Sum(slot => slot.openRoll?.newQP ?? slot.qualityPower):0.0}",
            $"{Data.buildingGroup.blacksmithData.GetElementQuantity(IDs.RARITY_RARE)} elements",
            $"{Data.casinoGroup.CasinoTicket}, {Data.arenaGroup.GetTotalTicket(IDs.MODE_DUNGEON)} tickets",
        ];
        return string.Join(", ", parts);
    }

    /// <summary>
    /// Four wheels are set before the cost is read, and just that cost is paid in as gems.
    /// </summary>
    private static void Spin(Playthrough game)
    {
        Data.casinoGroup.UnlockFeature();
        Data.casinoGroup.SetNumberOfRoulette(4);
        Data.currencyGroup.addGem(Data.casinoGroup.GetRollingCost());
        Main.ShowCasinoPanel();
        // The panel needs a moment to open before its button can be found and clicked. The other
        // helpers wait for the same reason.
        game.Run(0.5f);
        Main.CasinoPanel!.Object.FindComponentInChildren<BuyButtonTMP>()!.Click();
    }

    private static void OpenChest(Playthrough game)
    {
        Data.shopItemGroup.UnlockFeature();
        Main.ShowShopPanel(ShopPanel.ShopTab.Gem);
        game.Run(0.5f);
        var chest = Data.shopItemGroup.GetChests()[0];
        chest.AddToStock(1);
        Main.ShopPanel!.OpenChest(chest);
    }

    /// <summary>
    /// Time is moved on by the full mining time of a crystal after the mine is unlocked and the
    /// home scene entered, so that a miner has something to collect.
    /// </summary>
    private static void EmptyMine(Playthrough game)
    {
        var mine = Data.buildingGroup.mineData;
        mine.Unlock();
        GameBattleInit.instance!.backToHomeScene();
        game.Time.Advance(mine.GetMiningTime(IDs.CURRENCY_CRYSTAL));
        game.Run(2);
        Main.buildingPanel!.Object.FindComponentsInChildren<MinerView>().First(miner => miner.CanCollect).Collect();
    }

    /// <summary>
    /// Gives rank, elements and crystals first, then works the panel as a player would.
    /// </summary>
    private static void Forge(Playthrough game)
    {
        var smith = Data.buildingGroup.blacksmithData;
        smith.rank = 3;
        smith.AddElement(IDs.RARITY_RARE, 3);
        Data.currencyGroup.addCrystal(10_000);
        Main.ShowBlackSmithPanel();
        game.Run(0.5f);
        var panel = Main.BlackSmithPanel!;
        // The slots are counted from 0 and the rarities from 1, hence the minus one. Two clicks
        // put in two of the three elements.
        for (var i = 0; i < 2; i++) panel.GetMaterialElementSlots[IDs.RARITY_RARE - 1].BtnSelect.Click();
        panel.BtnCraft.Click();
    }

    private static void Brew(Playthrough game)
    {
        Data.buildingGroup.magicLabData.rank = 1;
        Data.currencyGroup.addHoly(500);
        Main.ShowMagicRoomPanel();
        game.Run(0.5f);
        Main.ArtifactPanel!.ShowRollPopup(Data.artifactGroup.GetNormalArtifacts(false)[0]);
    }

    /// <summary>
    /// Brews once so that there is an artifact to roll again; the second result stays open until
    /// the player chooses, which is where the kill comes.
    /// </summary>
    private static void BrewAgain(Playthrough game)
    {
        Brew(game);
        game.Run(0.5f);
        Main.ArtifactPanel!.ShowRerollPopup(Data.artifactGroup.GetNormalArtifacts(false)[0]);
    }

    private static void CheckIn(Playthrough game)
    {
        Data.checkinGroup.UnlockFeature();
        game.Run(0.5f);
        // The button is found by its caption, which is shown in capitals; without such a button
        // First throws.
        Main.GetCachedPanel(DailyCheckinPanel.Template)!.Object.FindComponentsInChildren<ExtButton>().First(button => button.label?.Text == Localization.Get(Localization.ID.CLAIM).ToUpperInvariant()).Click();
    }

    private static void WinDungeon(Playthrough game)
    {
        var dungeon = Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        dungeon.DungeonData = Data.arenaGroup.GetDungeon(0);
        GameBattleInit.instance!.startGame(dungeon);
        var player = new Player(game) { TapsPerSecond = 3 };
        // A popup that does not exist yet counts as not showing, so the loop also runs before it
        // is created.
        for (var frame = 0; Main.BattleResultPopup is not { IsShowing: true }; frame++)
        {
            // At 30 frames a second this allows twice the dungeon's time: 60 seconds would give
            // 3600 frames, or 120 seconds.
            Assert.True(frame <= 60 * dungeon.DungeonData!.baseData.time, "The floor does not end.");
            game.Frame(1 / 30f);
            player.Play(1 / 30f);
        }
    }
}
