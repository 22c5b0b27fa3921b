using System.Text.Json;

namespace Varrow.Rules;

/// <summary>Gives each code of the sheet once. What was given is kept apart from the saved game, so that no older save brings it back.</summary>
internal static class GiftCodes
{
    private const string UsedCodes = "usedGiftCodes";

    /// <returns>The answer of the server: the gift, or why there is none.</returns>
    public static string Claim(string written)
    {
        var code = written.Trim().ToUpperInvariant();
        var gifts = ParserUtils.readSheet<GiftCodeDefinition>("Data/GiftCodes");
        if (gifts.Find(gift => gift.code == code) is not { } found) return Refuse("not_found");
        var used = SimpleSaver.instance.Get(UsedCodes, "").Split(',');
        if (used.Contains(code)) return Refuse("used");
        if (TimeHelper.TryParse(found.expires, out var end) && end < TimeHelper.GetLocalTime()) return Refuse("expired");
        SimpleSaver.instance.Set(UsedCodes, string.Join(',', [.. used, code]));
        SimpleSaver.instance.Save();
        return JsonSerializer.Serialize<object[]>([new { found.rewardType, found.rewardId, found.rewardAmount, found.rewardRarity }]);
    }

    private static string Refuse(string reason) => JsonSerializer.Serialize<object[]>([new { result = reason }]);
}
