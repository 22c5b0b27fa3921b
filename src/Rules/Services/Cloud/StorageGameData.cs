using System.Text.Json;

namespace Varrow.Rules;

/// <summary>A copy of the saved game, with whose it is and how far it has come.</summary>
public sealed record StorageGameData
{
    private const string Nobody = "Unknown";

    /// <summary>The whole save, as it is stored.</summary>
    public string gameData { get; init; } = "";
    public string? userId { get; init; } = Nobody;
    public string? userName { get; init; } = Nobody;

    /// <summary>By the server's clock, in the form of its dates.</summary>
    public string updatedDate { get; init; } = "";
    public ShortDataToCompare? shortData { get; init; }

    public string ToJson() => JsonSerializer.Serialize(this);

    /// <summary>Null for what is no copy of a game, or a damaged one.</summary>
    public static StorageGameData? Read(string? text)
    {
        try
        {
            return !string.IsNullOrEmpty(text) && JsonSerializer.Deserialize<StorageGameData>(text) is { gameData: { } game, shortData: not null } data
                && OneKeyDataSaver.isIntact(game) ? data : null;
        }
        catch (JsonException e)
        {
            PlatformLog.Error($"The backup cannot be read: {e.Message}");
            return null;
        }
    }
}
