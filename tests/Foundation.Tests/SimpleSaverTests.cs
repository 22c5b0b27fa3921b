/*
 * Checks that settings written and saved in one run are read back by a second run on the same
 * store, and that stored text which cannot be read gives the caller's default instead of an
 * exception.
 */
namespace Varrow.Foundation.Tests;

public class SimpleSaverTests
{
    private const string Key = "uj_uwyk_m_lkyp_r_oni";

    [Fact]
    public void Settings_outlive_the_run()
    {
        using var first = new TestRun();
        Assert.True(SimpleSaver.instance.GetBool("enable_music", true));
        SimpleSaver.instance.Set("enable_music", false);
        SimpleSaver.instance.Set("volume", 0.5f);
        // Setting a key again must replace its entry: the saved list below holds enable_music
        // once, still in first place.
        SimpleSaver.instance.Set("enable_music", false);
        SimpleSaver.instance.Save();
        var scrambler = new GameEncryption(ScrambleKeys.Settings);
        Assert.Equal("{\"data\":[{\"k\":\"enable_music\",\"v\":\"False\"},{\"k\":\"volume\",\"v\":\"0.5\"}]}", scrambler.decryptValue(first.Store.GetString(Key)));

        using var second = new TestRun(first.Store);
        Assert.False(SimpleSaver.instance.GetBool("enable_music", true));
        Assert.Equal(0.5f, SimpleSaver.instance.GetFloat("volume", 1));
        // The stored "False" is no number, so GetInt gives 0; the default 7 is only for a key that
        // is missing, as on the next line.
        Assert.Equal(0, SimpleSaver.instance.GetInt("enable_music", 7));
        Assert.Equal(7, SimpleSaver.instance.GetInt("missing", 7));
    }

    [Theory]
    [InlineData("no such text")]
    [InlineData("bnVsbA==")]
    [InlineData("")]
    public void Unreadable_settings_are_as_none(string stored)
    {
        var store = new MemoryStore();
        store.SetString(Key, stored);
        using var run = new TestRun(store);
        Assert.Equal("x", SimpleSaver.instance.Get("a", "x"));
    }
}
