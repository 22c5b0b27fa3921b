/*
 * Sends mails through EmailUtils on a HeadlessHost whose platform is a NoPlatform, then checks the
 * mailto link left in LastLink.
 */
namespace Varrow.Rules.Tests;

public class EmailTests
{
    [Theory]
    [InlineData("Two words", "", new string[0], "mailto:a@b?subject=Two%20words&body=")]
    [InlineData("", "50 % & more\n", new[] { "c@d", "e@f" }, "mailto:a@b?subject=&body=50%20%25%20%26%20more%0A&cc=c@d;e@f")]
    public void A_mail_is_a_link(string subject, string body, string[] copies, string link)
    {
        var platform = new NoPlatform();
        using var host = new HeadlessHost(new WorldServices { Platform = platform });
        Assert.True(EmailUtils.SendEmailByDefaultApp(subject, body, "a@b", copies));
        Assert.Equal(link, platform.LastLink);
    }

    [Fact]
    public void A_long_report_is_cut_between_two_letters()
    {
        var platform = new NoPlatform();
        using var host = new HeadlessHost(new WorldServices { Platform = platform });
        // Each of these letters takes two chars and is escaped to twelve characters, so uncut the
        // body would be 60,000 long. A cut inside a pair would spoil the last letter, which the
        // final check would notice.
        EmailUtils.SendEmailByDefaultApp("", string.Concat(Enumerable.Repeat("\U0001F451", 5000)), "a@b", null);
        Assert.InRange(platform.LastLink!.Length, 1700, 2000);
        Assert.EndsWith(Uri.EscapeDataString("\U0001F451"), platform.LastLink, StringComparison.Ordinal);
    }
}
