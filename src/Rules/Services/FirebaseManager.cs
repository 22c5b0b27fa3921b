using System.Globalization;

namespace Varrow.Rules;

/// <summary>
/// Keeps a copy of the game among the player's documents, which most people's own cloud takes along, and would count what
/// happens: nothing is ever sent.
/// </summary>
public sealed class FirebaseManager
{
    private const string Folder = "Varrow Backup/", Newest = Folder + "Varrow.json";
    private const string SkippedBackup = "skippedBackup";

    /// <summary>Documents can lie on a drive that is gone, or in a cloud out of reach. Nobody is kept from his game by them.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(20);

    private StorageGameData? mCloudGameData;

    /// <summary>What lies there is no sound copy. Somebody may still get something out of it: it is kept when the next one takes its place.</summary>
    private bool isDamaged;
    private string? userId, userName;

    /// <summary>The copy that was last made or found.</summary>
    public static StorageGameData? cloudGameData => Current.mCloudGameData;

    private static FirebaseManager Current => World.Current.Singleton(static () => new FirebaseManager());
    private static IDocuments? Documents => World.Current.Services.Documents;

    public static void SetUser(string pUserId, string pUserName) => (Current.userId, Current.userName) = (pUserId, pUserName);

    public static bool CanBackUp() => Documents != null;
    public static bool CanRestore() => cloudGameData != null;

    public static void CheckConnection(Action<bool>? pOnConnected) => pOnConnected?.Invoke(CanBackUp());

    /// <summary>Saves the game and copies it.</summary>
    public static void UploadLocalGameData(Action<bool>? onFinished)
    {
        GameData.getInstance().saveGame();
        WriteNewest(GetLocalStorageData(), onFinished);
    }

    /// <summary>Looks for the newest copy: another machine may have made it.</summary>
    /// <param name="onFinished">Told whether the place could be seen, with a copy in it or without.</param>
    public static void DownloadGameData(Action<bool> onFinished)
    {
        if (Documents is not { } documents)
        {
            onFinished(false);
            return;
        }
        WaitTask(documents.Read(Newest), read =>
        {
            if (read.IsCompletedSuccessfully)
            {
                Current.mCloudGameData = StorageGameData.Read(read.Result);
                Current.isDamaged = !CanRestore() && read.Result is { Length: > 0 };
            }
            onFinished(read.IsCompletedSuccessfully);
        });
    }

    /// <summary>Before another game takes the place of this one. Each has a file of its own, which nothing writes over.</summary>
    public static void KeepReplacedGameData(Action<bool> onFinished)
    {
        GameData.getInstance().saveGame();
        var now = TimeHelper.ConvertToLocalTime(GetServerTime()).ToString("yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture);
        Write($"{Folder}Before restore {now}.json", GetLocalStorageData(), keepsOld: false, onFinished);
    }

    /// <summary>Goes on with the copy. This game takes its place, so that the same way leads back; only a copy that has come further stays.</summary>
    /// <returns>False when the copy is damaged: then nothing has changed.</returns>
    public static bool ExchangeGameData()
    {
        if (cloudGameData is not { } copy) return false;
        GameData.getInstance().saveGame();
        var (replaced, copyStays) = (GetLocalStorageData(), IsCloudFurther());
        if (!GameData.getInstance().ImportData(copy.gameData)) return false;
        // Not before the copy is safe as the saved game: the program may end at any moment.
        if (!copyStays && StoreWriter.Try(World.Current.Services.Store.Flush)) WriteNewest(replaced, static isWritten =>
        {
            if (isWritten) SkipCloudGameData();
        });
        return true;
    }

    /// <summary>The copy has come further than this game: what is in it would be lost with it.</summary>
    public static bool IsCloudFurther() => cloudGameData?.shortData is { } there && GetShortLocalData() is var here && there.IsNewerThan(here) && !here.IsNewerThan(there);

    /// <summary>The copy has come further than this game, and the player has not refused it yet.</summary>
    public static bool IsCloudAhead() => IsCloudFurther() && SimpleSaver.instance.Get(SkippedBackup, "") != cloudGameData!.updatedDate;

    public static void SkipCloudGameData()
    {
        SimpleSaver.instance.Set(SkippedBackup, cloudGameData?.updatedDate);
        SimpleSaver.instance.Save();
    }

    public static StorageGameData GetLocalStorageData() => new()
    {
        gameData = GameData.getInstance().GetStoredData(),
        userId = Current.userId,
        userName = Current.userName,
        updatedDate = LocalServer.Format(GetServerTime()),
        shortData = GetShortLocalData(),
    };

    public static ShortDataToCompare GetShortLocalData()
    {
        var data = GameData.getInstance();
        var game = data.gamePlayGroup.GameModeManager.NormalGame;
        return new ShortDataToCompare(game.currentStage, game.highestStage, data.playTrackingGroup.PrestigateCount);
    }

    /// <summary>Counts what happened.</summary>
    /// <param name="needLogin">Only for players who have signed in to the cloud.</param>
    /// <returns>Whether it was sent. Developers find it in their log.</returns>
    public static bool LogEvent(string pEventName, bool needLogin = false) => LogEvent(pEventName, [], [], needLogin);

    public static bool LogEvent(string pEventName, string[] pParamNames, int[] pParamValues, bool needLogin = false)
    {
        Debug.Log($"Event {pEventName}{string.Concat(pParamNames.Zip(pParamValues, static (name, value) => $" {name}={value}"))}");
        return false;
    }

    private static void WriteNewest(StorageGameData copy, Action<bool>? onFinished) => Write(Newest, copy, Current.isDamaged, isWritten =>
    {
        if (isWritten) (Current.mCloudGameData, Current.isDamaged) = (copy, false);
        onFinished?.Invoke(isWritten);
    });

    private static void Write(string file, StorageGameData data, bool keepsOld, Action<bool>? onFinished)
    {
        if (Documents is { } documents) WaitTask(documents.Write(file, data.ToJson(), keepsOld), written => onFinished?.Invoke(written.IsCompletedSuccessfully));
        else onFinished?.Invoke(false);
    }

    /// <summary>Goes on in a frame of the game when work elsewhere is done, well or not, or has taken too long.</summary>
    private static void WaitTask<T>(T pTask, Action<T> pOnTaskFinished) where T : Task
    {
        var time = World.Current.Services.RealTime;
        var end = time.SinceStart + LongestWait;
        WaitUtil.Start(() =>
        {
            if (!pTask.IsCompleted) PlatformLog.Warning("The documents do not answer.");
            if (pTask.Exception is { } e) PlatformLog.Warning(e.InnerException!.Message);
            pOnTaskFinished(pTask);
        }, () => pTask.IsCompleted || time.SinceStart >= end);
    }

    /// <summary>One zone for all machines. A server inside the game has the player's own.</summary>
    private static DateTime GetServerTime() =>
        (DevSetting.Server == DevSetting.ServerType.Localhost ? null : ServerManager.GetCurrentTime()) ?? TimeHelper.ConvertToServerTime(World.Current.Services.RealTime.Utc);
}
