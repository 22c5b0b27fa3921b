/*
 * Reads JSON members with a fallback, so callers need no checks of their own.
 */
using System.Text.Json.Nodes;

namespace Varrow.Foundation;

/// <summary>Reads members that may be missing.</summary>
public static class JSONNodeExt
{
    public static string GetString(this JsonNode? pNode, string pKey, string pDefault) =>
        pNode is JsonObject members && members.TryGetPropertyValue(pKey, out var value) && value is JsonValue ? value.ToString() : pDefault;

    /// <summary>
    /// Goes through the text, so 12 and "12" both give 12, while 1.5 gives the default.
    /// </summary>
    public static int GetInt(this JsonNode? pNode, string pKey, int pDefault) =>
        NumberText.TryInt(pNode.GetString(pKey, ""), out var value) ? value : pDefault;
}
