/*
 * Checks how a web answer becomes a result: its text, whether it is an error, the step at which it
 * broke off and the message. A fixed web returns a prepared status and body, and a helper posts
 * one field and plays a single frame to collect the result. Scrambling covers both the fields sent
 * and the answer received.
 */
namespace Varrow.Foundation.Tests;

public class WebRequestTests
{
    private static readonly GameEncryption Scrambler = new(ScrambleKeys.Server);

    /// <summary>
    /// Text before the JSON, such as a meta tag, is passed over, and an array is accepted. A status
    /// other than 200 is an error even with a good body. A null message means that the wording is
    /// not compared.
    /// </summary>
    [Theory]
    [InlineData(200, "<meta charset=\"utf-8\"> {\"result\":\"ok\"}", false, WebRequest.BreakPoint.None, "")]
    [InlineData(200, "{\"message\":\"used\",\"result\":\"error\"}", true, WebRequest.BreakPoint.None, "used")]
    [InlineData(200, "[{\"message\":\"first\"}]", false, WebRequest.BreakPoint.None, "first")]
    [InlineData(500, "{\"result\":\"ok\"}", true, WebRequest.BreakPoint.NetworkError, "ERROR: 500\n")]
    [InlineData(0, "", true, WebRequest.BreakPoint.NetworkError, "ERROR: 0\nno route")]
    [InlineData(200, "<b>Fatal error</b>", true, WebRequest.BreakPoint.FaltalError, "<b>Fatal error</b>")]
    [InlineData(200, "oops", true, WebRequest.BreakPoint.JsonParseError, null)]
    [InlineData(200, "", true, WebRequest.BreakPoint.JsonParseError, null)]
    public void Answers(int status, string body, bool isError, WebRequest.BreakPoint at, string? message)
    {
        var result = Post(new FixedWeb(status, body), encryptOut: false);
        Assert.Equal(isError, result.error);
        Assert.Equal(at, result.breakPoint);
        if (message != null) Assert.Equal(message, result.errorMessage);
    }

    [Fact]
    public void Fields_and_answers_can_be_scrambled()
    {
        var web = new FixedWeb(200, Scrambler.encryptValue("{\"result\":\"ok\"}"));
        Assert.Equal("{\"result\":\"ok\"}", Post(web, encryptOut: true).text);
        Assert.Equal(["server/1/1"], web.Addresses);
        Assert.Equal("name", Scrambler.decryptValue(web.Form[0].Key));
        // An answer that is not scrambled breaks off at decryption when scrambling is on, before
        // any JSON is read.
        Assert.Equal(WebRequest.BreakPoint.DecriptionError, Post(new FixedWeb(200, "{}"), encryptOut: true).breakPoint);
    }

    [Fact]
    public void A_plain_text_is_not_read_as_json()
    {
        // Without plainText this date would be parsed as JSON and end as an error like "oops"
        // above.
        var result = Post(new FixedWeb(200, "12/25/2026 20:30:00"), encryptOut: false, plainText: true);
        Assert.False(result.error);
        Assert.Equal("12/25/2026 20:30:00", result.text);
    }

    private static WebRequest.RequestResult Post(FixedWeb web, bool encryptOut, bool plainText = false)
    {
        using var run = new TestRun(web: web);
        WebRequest.RequestResult? result = null;
        new WebRequest(Scrambler).Post("server", [new("name", "value")], answer => result = answer, true, encryptOut, plainText);
        // The callback has to come within this one frame; otherwise result is still null when it
        // is returned.
        run.Frame();
        return result!;
    }
}
