/*
 * Answers whether a seasonal event is on by its id, and tests the connection with a post to the
 * server.
 */
namespace Varrow.Rules;

public sealed partial class ServerManager
{
    public static bool IsNewYear() => HasEvent(IDs.EVENT_NEW_YEAR);

    public static bool IsValentine() => HasEvent(IDs.EVENT_VALENTINE);

    public static bool IsEaster() => HasEvent(IDs.EVENT_EASTER);

    public static bool IsHalloween() => HasEvent(IDs.EVENT_HALLOWEEN);

    /// <summary>
    /// Any reply without an error counts as connected; the post is sent even when no callback is
    /// given.
    /// </summary>
    public static void CheckConnection(Action<bool>? onFinished) => Current.Post("index", null, result => onFinished?.Invoke(!result.error));
}
