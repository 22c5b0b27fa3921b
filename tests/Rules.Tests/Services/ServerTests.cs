/*
 * Drives ServerManager against a web client that answers at once or fails, and checks what it
 * asks, what it tells its callers and what it makes of odd answers. A test sets Answer, calls
 * ServerManager and then runs frames, in which the callbacks arrive. The settings point to a live
 * server unless a test changes them. The nested Server notes each address and the unscrambled
 * fields of the last form.
 */
namespace Varrow.Rules.Tests;

public sealed class ServerTests : IDisposable
{
    private readonly Server server = new();
    private readonly ManualTime time = new();
    private readonly HeadlessHost host;
    /// <summary>
    /// Collects what the callbacks of GetDate and Login report, in order, so its length also shows
    /// how often they were called.
    /// </summary>
    private readonly List<bool> told = [];

    public ServerTests()
    {
        host = new HeadlessHost(new WorldServices { Web = server, RealTime = time, Content = RealContent.Pack });
        (DevSetting.Server, DevSetting.LiveServerUrl) = (DevSetting.ServerType.Live, "https://server");
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_server_that_is_away_is_asked_again_every_seven_seconds_and_no_sooner()
    {
        server.Answer = null;
        ServerManager.GetDate(told.Add);
        // Fifteen seconds of frames hold the requests at about 0, 7 and 14 seconds, which makes
        // three, and each failure is told to the caller.
        for (var frame = 0; frame < 60 * 15; frame++)
        {
            Assert.Null(ServerManager.GetCurrentTime());
            host.Frame();
        }
        Assert.Equal((3, 3), (server.Asked.Count, told.Count));

        server.Answer = "12/24/2026 12:30:00";
        // The fourth request is due at about 21 seconds, which falls within these ten. It
        // succeeds, and the same callback hears true without a new call to GetDate.
        host.Run(10);
        Assert.Equal([false, false, false, true], told);
        Assert.Equal("https://server/index/GetDate/0/0", server.Asked[^1]);
        host.Frame();
        var now = ServerManager.GetCurrentTime()!.Value;
        Assert.InRange((now - new DateTime(2026, 12, 24, 12, 30, 0)).TotalSeconds, 0, 10);
        // Only the real clock moves here and no frame is run, so the server's time must be carried
        // on by real time and not by counting frames.
        time.Advance(3600);     // the window was minimised, or the machine slept
        Assert.Equal(now.AddHours(1), ServerManager.GetCurrentTime());
    }

    [Fact]
    public void Time_and_calendar_together_are_told_once()
    {
        var initialized = 0;
        ServerManager.onInitialized += () => initialized++;
        server.Answer = "12/24/2026 12:30:00";
        ServerManager.GetDate(null);
        host.Run(1);
        // With the time known but no calendar yet, SyncedTime is set while Synced and
        // onInitialized still wait.
        Assert.Equal((true, false, 0), (ServerManager.SyncedTime, ServerManager.Synced, initialized));
        // A null row and a row without a key come before the good one and must be passed over
        // without losing it.
        server.Answer = """[null,{"key":null,"valueType":"event_datetime"},{"key":"event_christmas","value1":"12/20/2026 00:00","value2":"12/31/2026 00:00","valueType":"event_datetime"}]""";
        ServerManager.Init();
        host.Run(1);
        Assert.Equal((true, 1), (ServerManager.Synced, initialized));
        // Christmas runs, so HasEvent without an id is true, while 0, the number for no event,
        // doesn't count as one.
        Assert.True(ServerManager.IsChristmas() && ServerManager.HasEvent() && !ServerManager.HasEvent(0) && !ServerManager.HasEvent(6));
    }

    [Theory]
    [InlineData("""[{"idPlayer":7}]""", true)]
    [InlineData("""[{"result":"error"}]""", false)]
    [InlineData("[]", false)]
    [InlineData("{}", false)]
    public void A_login_is_known_or_refused(string answer, bool isKnown)
    {
        server.Answer = answer;
        ServerManager.Login("id", null, "Ann", told.Add);
        // A second login while the first is under way sends no request and its callback is not
        // called, so one answer and one address are expected below.
        ServerManager.Login("id", null, "Ann", told.Add);
        host.Run(10);
        Assert.Equal([isKnown], told);
        Assert.Equal(isKnown, ServerManager.Authorized);
        Assert.Equal(["https://server/player/Login/1/0"], server.Asked);
    }

    /// <summary>
    /// A reason from the server is passed on as it is. A missing or unknown type, a negative
    /// amount, an amount of int.MaxValue, a rarity of 9, a property given twice, an empty list,
    /// broken JSON and no answer at all are each heard exactly once, with no reason.
    /// </summary>
    [Theory]
    [InlineData("""[{"result":"expired"}]""", "expired")]
    [InlineData("""[{"rewardType":1,"rewardId":1,"rewardAmount":50}]""", "50 gems")]
    [InlineData("""[{"rewardId":1,"rewardAmount":50}]""", null)]
    [InlineData("""[{"rewardType":1,"rewardId":1,"rewardAmount":-50}]""", null)]
    [InlineData("""[{"rewardType":99,"rewardId":1,"rewardAmount":1}]""", null)]
    [InlineData("""[{"rewardType":12,"rewardId":1,"rewardAmount":1,"rewardRarity":9}]""", null)]
    [InlineData("""[{"rewardType":1,"rewardId":1,"rewardAmount":2147483647}]""", null)]
    [InlineData("""[{"rewardType":1,"rewardType":1,"rewardId":1,"rewardAmount":50}]""", null)]
    [InlineData("[]", null)]
    [InlineData("no json", null)]
    [InlineData(null, null)]
    public void A_gift_code_brings_a_gift_or_the_reason_why_not(string? answer, string? expected)
    {
        // The login must be answered first, as its idPlayer goes out as playerId with the claim.
        server.Answer = """[{"idPlayer":7}]""";
        ServerManager.Login("id", null, null, null);
        host.Run(1);
        server.Answer = answer;
        var heard = new List<string?>();
        // Only a gem gift is turned into text; its rarity is -1 because the answer names none.
        ServerManager.ClaimGiftCode(" CODE ", (gift, reason) => heard.Add(gift is { type: IDs.REWARD_TYPE_CURRENCY, id: IDs.CURRENCY_GEM, rarity: -1 } ? $"{gift.amount} gems" : reason));
        host.Run(1);
        Assert.Equal([expected], heard);
        // The code is sent as typed, with its spaces. Fields holds the last form only, so the
        // login's fields are gone by now.
        Assert.Equal(["giftCode= CODE ", "playerId=7"], server.Fields);
    }

    [Fact]
    public void Without_a_server_the_machine_tells_the_time_and_nobody_is_asked()
    {
        // This takes back the live setting of the constructor, and must come before Init and
        // Login.
        DevSetting.Server = DevSetting.ServerType.None;
        ServerManager.Init();
        ServerManager.Login("id", null, null, told.Add);
        host.Run(1);
        Assert.NotNull(ServerManager.GetCurrentTime());
        Assert.False(ServerManager.Authorized);
        Assert.Empty(server.Asked);
    }

    /// <summary>Gives one answer to all; none while it is away.</summary>
    private sealed class Server : IWebClient
    {
        private readonly GameEncryption scrambler = new(ScrambleKeys.Server);

        /// <summary>
        /// Read when a request is posted, so a change affects the next request and not those
        /// already answered.
        /// </summary>
        public string? Answer { get; set; }
        public List<string> Asked { get; } = [];
        public List<string> Fields { get; private set; } = [];

        public WebTransfer Get(string address) => throw new NotSupportedException();

        public WebTransfer Post(string address, IReadOnlyList<KeyValuePair<string, string>> form)
        {
            Asked.Add(address);
            Fields = [.. form.Select(field => $"{scrambler.decryptValue(field.Key)}={scrambler.decryptValue(field.Value)}")];
            // The transfer is finished before it is handed back. Without an Answer it fails, as if
            // there were no connection.
            var transfer = new WebTransfer();
            if (Answer != null) transfer.Answer(200, Answer);
            else transfer.Fail("no route");
            return transfer;
        }
    }
}
