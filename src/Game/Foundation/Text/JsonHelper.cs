using System.Text.Json;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Reads lists of records whose members have the names of the fields.</summary>
public static class JsonHelper
{
    /// <summary>The records; none, and a line in the log, when the text is no list of them.</summary>
    public static T[] getJsonArray<T>(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<T[]>(json) ?? [];
        }
        catch (JsonException e)
        {
            World.Current.Log.Error($"{typeof(T).Name}: {e.Message}");
            return [];
        }
    }

    public static List<T> getJsonList<T>(string json) => [.. getJsonArray<T>(json)];
}
