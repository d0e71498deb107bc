/*
 * Brings up the Facebook service and tells listeners when it is ready. Init either finishes at
 * once or waits for the service's callback, and both paths meet in OnFaceBookInited.
 */
namespace Game.Platform.SignIn;

/// <summary>Starts the Facebook service, activates the app there and refreshes the player's token.</summary>
public sealed class FacebookManager
{
    event Action? Inited;

    public bool IsInit { get; private set; }

    public static FacebookManager Create() => new();

    /// <summary>
    /// Past starts are not replayed, so add listeners before Init; if the service is already
    /// running, they are called before Init returns.
    /// </summary>
    public void AddInitListener(Action listener) => Inited += listener;

    public void Init(bool warnsOnFailure = true)
    {
        IsInit = false;
        if (FB.IsInitialized)
            OnFaceBookInited();
        else
            FB.Init(() => FBInitCallback(warnsOnFailure));
    }

    void FBInitCallback(bool warnsOnFailure)
    {
        // The callback also comes after a failed start, so the state is checked again.
        if (FB.IsInitialized)
        {
            OnFaceBookInited();
            RefreshFbLoginToken();
        }
        else if (warnsOnFailure)
            App.Current.Log.Warn("Failed to Initialize the Facebook SDK");
    }

    void OnFaceBookInited()
    {
        FB.ActivateApp();
        FB.SetAdvertiserTrackingEnabled(true);
        IsInit = true;
        Inited?.Invoke();
    }

    public static void RefreshFbLoginToken()
    {
        if (FB.IsInitialized && FB.CurrentAccessToken != null)
            FB.RefreshCurrentAccessToken(OnCurrentTokenFreshResult);
    }

    static void OnCurrentTokenFreshResult(AccessToken? refreshed)
    {
        // A cancelled refresh gives null, and the old token is then kept.
        if (refreshed != null)
            FB.CurrentAccessToken = refreshed;
    }
}
