using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class MousePlayTests
{
    [Fact]
    public void The_mouse_alone_leads_from_the_first_start_into_the_second_run()
    {
        using var game = new Playthrough(RealContent.Pack, 1) { ChoosesKings = false };
        var player = new MousePlayer(game);
        player.PlayUntil(static p => p.Stage >= 12, 3600);
        Assert.True(player is { BossesLost: > 0, BossesTriedAgain: > 0 });
        player.PlayUntil(static p => p is { TimesHome: 1, KingsChosen: 2, Stage: > 1 }, 5400);
    }
}
