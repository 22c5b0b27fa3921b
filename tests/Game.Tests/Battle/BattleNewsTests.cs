/*
 * Checks what the battle announces after a boss fight and when it keeps silent. Each test drives a
 * real game begun at stage 6, moves it on with Run and reads the announcement through Words. xUnit
 * builds a new instance for each case, so no case sees the news of another, and Dispose ends the
 * game.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class BattleNewsTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(6, 0);

    private static MainPanel Main => MainPanel.instance!;
    /// <summary>
    /// Gives empty text while nothing is being told, without looking at the labels, so words left
    /// in them cannot count as news.
    /// </summary>
    private string Words => BattleNews.IsTelling ? string.Join(' ', game.World.Find<BattleNews>()!.Object.FindBelow("News")!.FindComponentsInChildren<Label>().Select(static label => label.Text)) : "";

    public void Dispose() => game.Dispose();

    /// <summary>What the new stage brings comes after the cheers.</summary>
    [Theory]
    [InlineData(6, "VICTORY! YOU REACHED STAGE 7")]
    [InlineData(7, "")]
    public void Only_a_boss_who_was_never_beaten_is_a_victory(int highestStage, string words)
    {
        var at = game.Mode.CurrentStageData;
        // The first call goes to the highest stage and the second back to stage 6. With 7, stage 7
        // was reached before, so beating this boss opens nothing new and no victory is told.
        at.matchInfo(1, highestStage, 0);
        at.matchInfo(1, 6, 0);
        at.toBossWave();
        game.Battle!.resetGame(at);
        game.Battle.poolsManager.freeAllEnemies();
        game.Run(2);
        // With words the milestone popup has to wait; without them it shows at once. Two seconds
        // later both cases must have ended alike.
        Assert.Equal((words, words.Length == 0), (Words, Main.MileStonePopup is { IsShowing: true }));
        game.Run(2);
        Assert.Equal(("", true), (Words, Main.MileStonePopup!.IsShowing));
    }

    [Fact]
    public void Who_looks_elsewhere_hears_of_the_lost_boss_when_he_comes_back()
    {
        Main.showUpgradePanel();
        game.Battle!.onTimeUp();
        game.Run(5);
        // The news must neither run out unseen behind the panel nor need long afterwards: a tenth
        // of a second after closing is enough.
        Assert.Equal("", Words);
        Main.UpgradeSkillPanel!.Close();
        game.Run(0.1f);
        Assert.StartsWith("Time's up!", Words);
    }

    [Fact]
    public void Who_reads_a_lesson_hears_of_the_lost_boss_afterwards()
    {
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        Main.ShowHint("The king strikes where you click.", null, Alignment.Top, true);
        game.Battle!.onTimeUp();
        game.Run(5);
        Assert.Equal("", Words);
        Main.HideHint();
        game.Run(0.1f);
        Assert.StartsWith("Time's up!", Words);
    }

    [Fact]
    public void Who_was_home_is_told_nothing_old()
    {
        GameBattleInit.instance!.backToHomeScene();
        // The time runs out while the player is at home, so unlike news held back by a panel, this
        // must be gone on return.
        game.Battle!.onTimeUp();
        game.Run(5);
        GameBattleInit.instance.startGame(game.Mode);
        game.Run(0.1f);
        Assert.Equal((true, ""), (Main.InBattle, Words));
    }
}
