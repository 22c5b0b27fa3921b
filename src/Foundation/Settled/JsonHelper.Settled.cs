using System.Text.Json;

namespace Varrow.Foundation;

public static partial class JsonHelper
{
    /// <summary>An object with the one member "array".</summary>
    public static string ArrayToJson<T>(T[] array) => JsonSerializer.Serialize(new { array }, Everything);

    /// <summary>An object with the one member "list".</summary>
    public static string ListToJson<T>(List<T> list) => JsonSerializer.Serialize(new { list }, Everything);
}
