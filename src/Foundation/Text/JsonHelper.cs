using System.Text.Json;
using System.Text.Json.Serialization;

namespace Varrow.Foundation;

/// <summary>Reads and writes lists of records whose members have the names of the fields.</summary>
public static partial class JsonHelper
{
    private static readonly JsonSerializerOptions Everything = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
    };

    /// <summary>The records; none, and a line in the log, when the text is no list of them.</summary>
    public static T[] getJsonArray<T>(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<T[]>(json) ?? [];
        }
        catch (JsonException e)
        {
            PlatformLog.Error($"{typeof(T).Name}: {e.Message}");
            return [];
        }
    }

    public static List<T> getJsonList<T>(string json) => [.. getJsonArray<T>(json)];

    /// <summary>The value with its type, for a log; null when there is nothing to tell.</summary>
    internal static string? Describe(object? value)
    {
        if (value == null) return null;
        var json = JsonSerializer.Serialize(value, Everything);
        return json == "{}" ? null : $"<color=yellow>{value.GetType().FullName}</color>{json}";
    }
}
