namespace Varrow.Rules;

/// <summary>Who plays. A desktop asks for no account: whoever uses the machine is signed in.</summary>
public sealed class ServicesHelper
{
    private const string LocalUser = "local";

    public static ServicesHelper instance => World.Current.Singleton(static () => new ServicesHelper());

    /// <summary>The sign-in has not answered yet.</summary>
    public bool WaitForGPGS => false;
    public bool Logged { get; private set; }
    public string? UserId { get; private set; }
    public string? UserName { get; private set; }

    /// <summary>Another user signs in; the last one is still to be read.</summary>
    public Action? onUserLoggedIn { get; set; }

    public void Initialize() => SetAccountInfo(LocalUser, World.Current.Services.Platform.UserName);

    public void SetAccountInfo(string userId, string userName)
    {
        if (UserId != userId) onUserLoggedIn?.Invoke();
        (UserId, UserName, Logged) = (userId, userName, true);
        FirebaseManager.SetUser(userId, userName);
    }

    /// <summary>Looks for a copy of the game. Never answers where none can be kept.</summary>
    public void CheckCloudData(Action<bool> onFinished) => FirebaseManager.CheckConnection(isOnline =>
    {
        if (isOnline) FirebaseManager.DownloadGameData(onFinished);
    });
}
