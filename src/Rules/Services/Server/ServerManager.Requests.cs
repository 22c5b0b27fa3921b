/*
 * Sends the game's questions to the server and turns each answer into the state that
 * ServerManager's getters read. GetDate, GetConfigurations and Login go through AskUntilAnswered,
 * which asks again after a failed request, while ClaimGiftCode posts just once. Both ways end in
 * Post, where mWaitingRequests holds the paths that are taken. The calendar can choose an event
 * only when a time is known, so ReadConfigurations leaves that step to HighlightEvent, which then
 * also starts the season watch.
 */
using System.Text.Json.Nodes;

namespace Varrow.Rules;

// What is asked of the server. An address is asked once at a time: whoever comes meanwhile hears nothing.
public sealed partial class ServerManager
{
    private const float Patience = 7, PatienceForConfigurations = 15;
    private const int SeasonWait = 9615;

    /// <summary>More would run over in a purse.</summary>
    private const int MostInGift = 1_000_000;

    private readonly HashSet<string> mWaitingRequests = [];
    private readonly WebRequest mWebRequest = new(new GameEncryption(ScrambleKeys.Server), DevSetting.Server == DevSetting.ServerType.Localhost ? new LocalServer() : null);

    /// <param name="onFinished">Told false after each attempt that failed, and true at last.</param>
    public static void GetDate(Action<bool>? onFinished) => Current.AskUntilAnswered("index/GetDate", null, Patience, onFinished, Current.ReadDate);

    public static void GetConfigurations(Action<bool>? onFinished) =>
        Current.AskUntilAnswered("index/GetConfigs", null, PatienceForConfigurations, onFinished, Current.ReadConfigurations);

    public static void Login(string? gameServiceId, string? email, string? displayName, Action<bool>? onFinished) => Current.AskUntilAnswered("player/Login",
    [
        new("gameServiceId", gameServiceId ?? ""), new("platform", World.Current.Services.Platform.SystemName),
        new("email", email ?? ""), new("displayName", displayName ?? ""),
    ], Patience, onFinished, Current.ReadPlayer);

    /// <summary>Only for a player whom the server knows.</summary>
    /// <param name="onFinished">Told the gift, or why there is none: "used", "not_found", "expired"; null for any other reason.</param>
    public static void ClaimGiftCode(string code, Action<RewardInfo?, string?> onFinished) =>
        Current.Post("player/ClaimGiftCode", [new("giftCode", code), new("playerId", NumberText.Of(player!.idPlayer))], result =>
        {
            var (gift, reason) = result.error ? (null, null) : ReadGift(result.text);
            onFinished(gift, reason);
        });

    /// <summary>
    /// Only a request that ends in an error is repeated. An answer that read turns down is passed
    /// on as false and ends the asking.
    /// </summary>
    private void AskUntilAnswered(string path, List<WebRequest.RequestKeyValue>? fields, float patience, Action<bool>? onFinished, Func<string, bool> read)
    {
        // Without a server nothing is sent, and onFinished is not called at all.
        if (DevSetting.Server == DevSetting.ServerType.None) return;
        Post(path, fields, result =>
        {
            if (!result.error)
            {
                var isRead = read(result.text);
                onFinished?.Invoke(isRead);
                return;
            }
            mWaitingRequests.Add(path);         // nobody else asks until the next attempt
            WaitUtil.Start(patience, _ =>
            {
                // The path must be free again before the next attempt, or Post would find it taken
                // and return without asking.
                mWaitingRequests.Remove(path);
                AskUntilAnswered(path, fields, patience, onFinished, read);
            });
            onFinished?.Invoke(false);
        });
    }

    /// <summary>Fields are scrambled, answers never.</summary>
    private void Post(string path, List<WebRequest.RequestKeyValue>? fields, Action<WebRequest.RequestResult> onAnswered)
    {
        if (!mWaitingRequests.Add(path)) return;
        mWebRequest.Post($"{DevSetting.MainUrl}/{path}", fields, result =>
        {
            // Freed before the callback runs, so that the callback can take the path again, as
            // AskUntilAnswered does for its wait.
            mWaitingRequests.Remove(path);
            onAnswered(result);
        }, fields != null, false, pPlainText: path == "index/GetDate");
    }

    /// <summary>
    /// Pairs the server's time with the real-time clock at its arrival, and GetCurrentTime adds
    /// what has passed since. Told 12:00:00 when that clock stood at 50 seconds, it gives 12:00:30
    /// at 80 seconds.
    /// </summary>
    private bool ReadDate(string text)
    {
        // A text that cannot be read also takes back an earlier success, while the time stored
        // before stays in place.
        syncedTime = TimeHelper.TryParse(text, out var time);
        if (!syncedTime) return false;
        (mStartServerTime, mReceived) = (time, World.Current.Services.RealTime.SinceStart);
        Debug.Log($"{text} {World.Current.Clock.UnscaledTime}");
        TellIfInitialized();
        return true;
    }

    /// <summary>Which event counts is decided when the time is known.</summary>
    private bool ReadConfigurations(string text)
    {
        // JSON of another kind, such as an object, empties the calendar and counts as not read.
        var isList = JsonNode.Parse(text) is JsonArray;
        calendar.Fill(isList ? JsonHelper.getJsonArray<ConfigDefinition>(text) : []);
        // The condition does more than wait: with a real server, GetCurrentTime asks for the date
        // itself while none is known.
        if (isList) WaitUtil.Start(HighlightEvent, static () => GetCurrentTime() != null);
        return isList;
    }

    private void HighlightEvent()
    {
        // The value is there because this runs only once the condition in ReadConfigurations
        // holds.
        calendar.Highlight(GetCurrentTime()!.Value);
        // Set after the choice, since GetCurrentEvent answers EVENT_NONE until then, and before
        // WatchSeason, which takes the current event as its starting point.
        syncedConfiguration = true;
        TellIfInitialized();
        WatchSeason();
    }

    private static void WatchSeason()
    {
        var season = GetCurrentEvent();
        WaitUtil.Start(new WaitUtil.CountdownEvent
        {
            id = SeasonWait,
            waitTime = 1,
            unscaledTime = true,
            autoRestart = true,
            doSomething = _ =>
            {
                // Asking for the current event also lets the calendar move on to the next one when
                // the last is over.
                if (GetCurrentEvent() == season) return;
                // Remembered before the event is raised, so that one change is told once.
                season = GetCurrentEvent();
                TGame.raiseEvent(new SeasonChangedEvent());
            },
        });
    }

    private bool ReadPlayer(string text)
    {
        // A row without a result field reads as "" and passes as a player; an empty list or a
        // first element that is no object does not.
        var isKnown = FirstOf(text) is { } answer && answer.GetString("result", "") != "error";
        // A refused login also clears the player known before, so Authorized turns false.
        mPlayer = isKnown ? JsonHelper.getJsonArray<PlayerDefinition>(text).FirstOrDefault() : null;
        Debug.LogJson(mPlayer);
        return mPlayer != null;
    }

    /// <summary>What no player could be given is no gift.</summary>
    private static (RewardInfo? Gift, string? Reason) ReadGift(string text)
    {
        var answer = FirstOf(text);
        var result = answer.GetString("result", "");
        if (result is "used" or "not_found" or "expired") return (null, result);
        var (type, id) = (answer.GetInt("rewardType", -1), answer.GetInt("rewardId", -1));
        var (amount, rarity) = (answer.GetInt("rewardAmount", -1), answer.GetInt("rewardRarity", -1));
        // A missing amount reads as -1 and fails the range, so such an answer gives neither gift
        // nor reason.
        var isGift = type is >= IDs.REWARD_TYPE_CURRENCY and <= IDs.REWARD_TYPE_UNLOCK_BUILDING
            && amount is >= 1 and <= MostInGift && rarity is >= IDs.RARITY_NULL and <= IDs.RARITY_MYTHICAL;
        return (isGift ? new RewardInfo(type, id, amount, rarity).PrePickReward() : null, null);
    }

    /// <summary>
    /// Both [] and {} give null, as does a list that begins with a plain value.
    /// </summary>
    private static JsonObject? FirstOf(string text) => JsonNode.Parse(text) is JsonArray { Count: > 0 } list ? list[0] as JsonObject : null;
}
