using System.Text;
using System.Text.Json;

namespace Varrow.Foundation;

/// <summary>Scrambled keys and values in the order in which the keys were first written.</summary>
public sealed class ListSaveKey
{
    private const string JsonStart = "{\"data\"";

    private readonly List<SaveKey> data = [];
    private readonly Dictionary<string, SaveKey> byKey = new(StringComparer.Ordinal);

    public int Count => data.Count;

    public void setString(string pKey, string pContent)
    {
        if (byKey.TryGetValue(pKey, out var found)) found.setValue(pContent);
        else append(new SaveKey().init(pKey, pContent));
    }

    public string getString(string pKey, string pDefault) => byKey.TryGetValue(pKey, out var found) ? found.getValue() : pDefault;

    public void clearAll()
    {
        data.Clear();
        byKey.Clear();
    }

    /// <summary>Keys and values in turn, joined with commas.</summary>
    public string formatContent()
    {
        var text = new StringBuilder();
        foreach (var pair in data)
        {
            if (text.Length > 0) text.Append(',');
            text.Append(pair.getKey()).Append(',').Append(pair.getValue());
        }
        return text.ToString();
    }

    /// <summary>Reads the comma form, or the older JSON form. What is no such text gives an empty list.</summary>
    public static ListSaveKey parse(string pText)
    {
        var list = new ListSaveKey();
        if (isJson(pText)) list.readJson(pText);
        else
        {
            var parts = pText.Split(',');
            for (var i = 0; i + 1 < parts.Length; i += 2) list.append(new SaveKey().init(parts[i], parts[i + 1]));
        }
        return list;
    }

    public static bool isJson(string pText) => pText.StartsWith(JsonStart, StringComparison.Ordinal);

    private void readJson(string pText)
    {
        try
        {
            using var form = JsonDocument.Parse(pText);
            foreach (var pair in form.RootElement.GetProperty("data").EnumerateArray())
                append(new SaveKey().init(pair.GetProperty("a").GetString() ?? "", pair.GetProperty("b").GetString() ?? ""));
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            clearAll();
            PlatformLog.Error($"The stored game cannot be read: {e.Message}");
        }
    }

    private void append(SaveKey pPair)
    {
        data.Add(pPair);
        byKey.TryAdd(pPair.getKey(), pPair);       // of two equal keys the first one counts
    }
}
