/*
 * Passes when 2000 rounds of ClickFuzz on the real content throw nothing, for either seed.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class ClickFuzzTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_clicked_the_game_goes_on(int seed)
    {
        using var fuzz = new ClickFuzz(RealContent.Pack, seed);
        fuzz.Run(2000);
    }
}
