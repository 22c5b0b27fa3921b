/*
 * Maps the constants of IDs to their numbers by reflection, and attribute numbers back to names
 * for messages. The two JSON converters share Find, so a sheet can write a name for an int or a
 * float.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Varrow.ContentBuilder;

/// <summary>Lets sheets name an id, such as "HERO_LION", wherever a number stands.</summary>
internal static class IdNames
{
    /// <summary>
    /// IsLiteral keeps constants and drops other static fields. Each must be an int, or the
    /// unboxing throws when the class is first used. This field must stand above Attributes, which
    /// is filled from it.
    /// </summary>
    private static readonly Dictionary<string, int> Ids = typeof(IDs).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(f => f.IsLiteral).ToDictionary(f => f.Name, f => (int)f.GetRawConstantValue()!);

    /// <summary>
    /// Two ATT_ constants with the same number would make ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<int, string> Attributes = Ids.Where(i => i.Key.StartsWith("ATT_", StringComparison.Ordinal)).ToDictionary(i => i.Value, i => i.Key);

    public static bool IsAttribute(int id) => Attributes.ContainsKey(id);
    /// <summary>
    /// An unknown id comes back as its digits, so messages can still be written.
    /// </summary>
    public static string OfAttribute(int id) => Attributes.GetValueOrDefault(id, id.ToString());

    public sealed class ForInt : JsonConverter<int>
    {
        public override int Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String ? Find(reader.GetString()!) : reader.GetInt32();

        public override void Write(Utf8JsonWriter writer, int value, JsonSerializerOptions options) => writer.WriteNumberValue(value);
    }

    public sealed class ForFloat : JsonConverter<float>
    {
        /// <summary>
        /// Attribute values are floats but can hold an id, so names are allowed here too.
        /// </summary>
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String ? Find(reader.GetString()!) : reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) => writer.WriteNumberValue(value);
    }

    /// <summary>
    /// Names must match in case; a misspelt one stops the reading instead of becoming 0.
    /// </summary>
    private static int Find(string name) => Ids.TryGetValue(name, out var id) ? id : throw new JsonException($"There is no id {name}.");
}
