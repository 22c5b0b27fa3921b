/*
 * Reads and writes three switches and a user id through SimpleSaver, without keeping a copy of any
 * value here. A switch's setter stores the value, calls the one delegate held for that switch,
 * then saves. The delegates live on the instance that World.Current hands out, so they belong to
 * that world, while the static members merely forward to it.
 */
namespace Varrow.Rules;

/// <summary>The switches of the settings screen. They are kept apart from the saved game and outlive its reset.</summary>
public sealed class FreeData
{
    private const string ENABLE_MUSIC = "enable_music", ENABLE_SFX = "enable_sfx", ENABLE_NOTIFICATION = "enable_notification", SYNCED_USER_ID = "syncedUserId";

    private Action<bool>? musicChanged, sfxChanged, notificationChanged;

    private FreeData() { }

    /// <summary>Called with the new value whenever a switch is set.</summary>
    public static Action<bool>? onEnableMusic { get => Current.musicChanged; set => Current.musicChanged = value; }
    public static Action<bool>? onEnableSFX { get => Current.sfxChanged; set => Current.sfxChanged = value; }
    public static Action<bool>? onEnableNotification { get => Current.notificationChanged; set => Current.notificationChanged = value; }

    public static bool EnableMusic { get => Get(ENABLE_MUSIC); set => Set(ENABLE_MUSIC, value, onEnableMusic); }
    public static bool EnableSFX { get => Get(ENABLE_SFX); set => Set(ENABLE_SFX, value, onEnableSFX); }
    public static bool EnableNotification { get => Get(ENABLE_NOTIFICATION); set => Set(ENABLE_NOTIFICATION, value, onEnableNotification); }

    public static string SyncedUserId
    {
        get => SimpleSaver.instance.Get(SYNCED_USER_ID, "");
        set
        {
            SimpleSaver.instance.Set(SYNCED_USER_ID, value);
            SimpleSaver.instance.Save();
        }
    }

    private static FreeData Current => World.Current.Singleton(static () => new FreeData());

    /// <summary>
    /// A switch that has never been stored reads as true, so music, sound effects and notifications
    /// start switched on.
    /// </summary>
    private static bool Get(string key) => SimpleSaver.instance.GetBool(key, true);

    /// <summary>
    /// Old and new value are not compared, so setting a switch to what it already is still calls
    /// the listener and saves.
    /// </summary>
    private static void Set(string key, bool value, Action<bool>? changed)
    {
        SimpleSaver.instance.Set(key, value);
        changed?.Invoke(value);
        SimpleSaver.instance.Save();
    }
}
