/*
 * Pins the mask that GameEncryption makes from a key, and checks that encrypted texts come back
 * whole, also with an empty key.
 */
namespace Varrow.Foundation.Tests;

public class GameEncryptionTests
{
    [Fact]
    public void Each_pass_over_the_key_adds_its_next_byte()
    {
        var key = new byte[] { 1, 2, 4 };
        // XOR with zeros leaves the bare mask. The first pass is the key itself; later ones are
        // mixed with 2, 4, 1 and then 2 again.
        var mask = GameEncryption.xor(new byte[13], key);
        Assert.Equal([1, 2, 4, 1 ^ 2, 2 ^ 2, 4 ^ 2, 1 ^ 4, 2 ^ 4, 4 ^ 4, 1 ^ 1, 2 ^ 1, 4 ^ 1, 1 ^ 2], mask);
    }

    [Theory]
    [InlineData("")]
    [InlineData("g0.1.3")]
    [InlineData("König 王 𝄞")]
    public void A_text_comes_back(string text)
    {
        var longText = string.Concat(Enumerable.Repeat(text, 200));
        foreach (var key in new[] { ScrambleKeys.Save, ScrambleKeys.Settings, [] })
        {
            var scrambler = GameEncryption.create(key);
            Assert.Equal(longText, scrambler.decryptValue(scrambler.encryptValue(longText)));
            // Commas separate keys and values in the stored save.
            Assert.DoesNotContain(',', scrambler.encryptValue(longText));
        }
    }
}
