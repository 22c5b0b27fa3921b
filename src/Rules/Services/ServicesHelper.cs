namespace Varrow.Rules;

/// <summary>Signs the player in. Nobody is signed in yet.</summary>
public sealed class ServicesHelper
{
    public static ServicesHelper instance => World.Current.Singleton(static () => new ServicesHelper());

    /// <summary>The sign-in has not answered yet.</summary>
    public bool WaitForGPGS => false;
    public bool Logged => false;
    public string UserId => "";
    public string UserName => "";

    /// <summary>Another user has signed in.</summary>
    public Action? onUserLoggedIn { get; set; }

    public void Initialize() { }

    /// <summary>Downloads the cloud save; it never answers while the cloud cannot be reached.</summary>
    public void CheckCloudData(Action<bool> pOnFinished) { }
}
