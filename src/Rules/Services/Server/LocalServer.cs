using System.Globalization;
using System.Text.Json;

namespace Varrow.Rules;

/// <summary>
/// The game server for a game without one. It speaks the same protocol, but answers inside the program: with the player's
/// own time, and from packed sheets.
/// </summary>
public sealed class LocalServer : IWebClient
{
    private readonly GameEncryption encryption = new(ScrambleKeys.Server);

    public static string Format(DateTime time) => time.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    public WebTransfer Get(string address) => Post(address, []);

    /// <param name="address">Base, path, and whether fields and answer are scrambled: localhost/index/GetDate/0/0.</param>
    public WebTransfer Post(string address, IReadOnlyList<KeyValuePair<string, string>> form)
    {
        var parts = address.Split('/');
        var isScrambled = parts[^2] == "1";
        var fields = form.ToDictionary(field => Read(field.Key), field => Read(field.Value));
        var answer = string.Join('/', parts[1..^2]) switch
        {
            "index" => "{}",
            "index/GetDate" => Format(TimeHelper.GetLocalTime()),
            "index/GetConfigs" => JsonSerializer.Serialize(Seasons.Around(TimeHelper.GetLocalTime().Year)),
            "player/Login" => JsonSerializer.Serialize<PlayerDefinition[]>(
            [
                new() { idPlayer = 1, email = fields["email"], displayName = fields["displayName"], platform = fields["platform"], serviceUserId = fields["gameServiceId"] },
            ]),
            "player/ClaimGiftCode" => GiftCodes.Claim(fields["giftCode"]),
            _ => null,
        };
        var transfer = new WebTransfer();
        transfer.Answer(answer == null ? 404 : 200, answer ?? "");
        return transfer;

        string Read(string text) => isScrambled ? encryption.decryptValue(text) : text;
    }
}
