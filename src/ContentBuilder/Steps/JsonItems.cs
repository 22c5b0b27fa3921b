using System.Text.Json;

namespace Varrow.ContentBuilder;

/// <summary>The outermost items of a JSON file with their lines, so that a fault in one is found and the others are still read.</summary>
internal static class JsonItems
{
    public static readonly JsonReaderOptions Options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <param name="Key">Empty in a list.</param>
    /// <param name="Line">Counts from 1.</param>
    public readonly record struct Item(string Key, ReadOnlyMemory<byte> Json, int Line);

    /// <summary>The items of a list, or the pairs of an object. Throws <see cref="JsonException"/> when the file is neither.</summary>
    public static List<Item> Read(byte[] file, JsonTokenType begin)
    {
        var items = new List<Item>();
        var reader = new Utf8JsonReader(file, Options);
        var line = 1;
        var counted = 0;
        reader.Read();
        if (reader.TokenType != begin) throw new JsonException(begin == JsonTokenType.StartArray ? "This must be a list: [ ... ]." : "This must be a list of pairs: { ... }.", null, 0, null);
        while (reader.Read() && reader.TokenType is not (JsonTokenType.EndArray or JsonTokenType.EndObject))
        {
            var key = "";
            if (reader.TokenType == JsonTokenType.PropertyName)
            {
                key = reader.GetString()!;
                reader.Read();
            }
            var start = (int)reader.TokenStartIndex;
            line += file.AsSpan(counted..start).Count((byte)'\n');
            counted = start;
            reader.Skip();
            items.Add(new Item(key, file.AsMemory(start..(int)reader.BytesConsumed), line));
        }
        reader.Read();      // throws when anything follows: a list that ends too early would lose its rows
        return items;
    }
}
