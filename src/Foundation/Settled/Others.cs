/*
 * Collects small additions to many partial classes: factories, read access to fields, and short
 * forwards to longer calls. They do not depend on one another; each leans on the rest of its own
 * class, on the library or on the current world. The JSON helpers wrap the collection in an
 * anonymous object, so the text has a named member at its root and not a bare array.
 */
using System.Text.Json;

namespace Varrow.Foundation;

// Classes of which only a member or two have no caller.

public static partial class ActionExtension
{
    /// <summary>
    /// A null callback is skipped, so callers can raise it without checking first.
    /// </summary>
    public static void Raise<T1, T2>(this Action<T1, T2>? callback, T1 a, T2 b) => callback?.Invoke(a, b);
}

public sealed partial class AnimatedSprite
{
    public float getTotalSecondsElapsed() => mTotalSecondsElapsed;
}

public sealed partial class BoolData
{
    public static BoolData create(int id, bool pDefault = false) => new(id, pDefault);
}

public abstract partial class DataSaver
{
    /// <summary>
    /// May be null, as the type says, so callers must check before they use it.
    /// </summary>
    public IDataEncryption? getDataEncryption() => mDataEncryption;
}

public sealed partial class FloatArrayString
{
    public static FloatArrayString create(int id, float pDefault) => new(id, pDefault);
}

public sealed partial class FloatData
{
    public static FloatData create(int id, float pDefault = 0) => new(id, pDefault);
}

public sealed partial class IntegerData
{
    public static IntegerData create(int id, int pDefault = 0) => new(id, pDefault);
}

public static partial class JsonHelper
{
    /// <summary>An object with the one member "array".</summary>
    public static string ArrayToJson<T>(T[] array) => JsonSerializer.Serialize(new { array }, Everything);

    /// <summary>An object with the one member "list".</summary>
    public static string ListToJson<T>(List<T> list) => JsonSerializer.Serialize(new { list }, Everything);
}

public sealed partial class LongData
{
    public static LongData create(int id, long pDefault = 0) => new(id, pDefault);
}

public sealed partial class ProtectedInteger
{
    public static ProtectedInteger create() => new();

    /// <summary>
    /// Reads the plain value, adds, and stores the sum through setValue like any other assignment;
    /// the returned object lets calls be chained.
    /// </summary>
    public ProtectedInteger addValue(int pValue) => setValue(getValue() + pValue);
}

public sealed partial class SaveKey
{
    /// <summary>
    /// Ordinal comparison: case counts and culture plays no part, so "Gold" and "gold" differ.
    /// </summary>
    public bool isSameKey(string pKey) => string.Equals(a, pKey, StringComparison.Ordinal);
}

public sealed partial class StringData
{
    public static StringData create(int id, string? pDefault = "") => new(id, pDefault);
}

public sealed partial class TGame
{
    public EventDispatcher getEventDispatcher() => mEventDispatcher;

    public void unregisterUpdateHandler(IUpdateHander pHandler) => mUpdateHandlers.Remove(pHandler);
}

public static partial class WaitUtil
{
    /// <summary>Ends the countdown of that id without its action.</summary>
    public static void RemoveTimeAction(int pId) => World.Current.Delayed.CancelCountdown(pId);

    /// <summary>Ends the condition wait of that id without its action.</summary>
    public static void RemoveTriggerAction(int pId) => World.Current.Delayed.CancelCondition(pId);
}

public sealed partial class WebRequest
{
    /// <summary>
    /// Fills the longer overload with null as its second argument and false as its fourth; the two
    /// flags given here pass through unchanged.
    /// </summary>
    public void Post(string pUrl, Action<RequestResult>? pOnResponsed, bool pEncryptOut, bool pPlainText = false) =>
        Post(pUrl, null, pOnResponsed, false, pEncryptOut, pPlainText);
}
