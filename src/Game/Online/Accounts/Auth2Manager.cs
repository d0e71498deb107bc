using Game.Platform.Identifier;
using Game.Platform.Startup;

namespace Game.Online.Accounts;

/// <summary>Signs the player in as soon as the phone's services are ready, and serves those who need a session.</summary>
public sealed class Auth2Manager : Manager<Auth2Manager>
{
    public const string SpKeyAuthHandler = "sp-key-auth-handler";

    readonly AuthCallbackContainer requests = new();

    public enum EHandler
    {
        Luid,
        Firebase,
    }

    public EHandler CurrentHandler { get; private set; }
    public Auth2Handler? CurrentHandlerObj { get; private set; }
    public Auth2User? User => CurrentHandlerObj?.User;

    public static EHandler GetHandlerFromOlderVersion() => EHandler.Firebase;

    protected override void OnWake()
    {
        Init();
        if (SDKManager.Instance.FirebaseSDKCanUse)
            OnFireBaseInit(); // it became ready before there was a manager to tell
    }

    public void Init()
    {
        CurrentHandler = (EHandler)App.Prefs.GetInt(SpKeyAuthHandler, (int)EHandler.Firebase);
        CreateHandler(CurrentHandler, null);
    }

    public void CreateHandler(EHandler kind, Auth2Handler? handler)
    {
        CurrentHandlerObj = kind == EHandler.Firebase ? handler ?? new FirebaseAuth2Handler() : null;
        if (kind == EHandler.Luid && LuidManager.GetLuid() is { Length: > 0 } luid)
            SignInWithLuid(luid);
    }

    public void OnLUIDCreated(string luid)
    {
        if (CurrentHandler == EHandler.Luid && CurrentHandlerObj == null)
            SignInWithLuid(luid);
    }

    void SignInWithLuid(string luid)
    {
        CurrentHandlerObj = new LUIDAuth2Handler(luid);
        CurrentHandlerObj.DoAuth();
    }

    /// <summary>May be called on any thread.</summary>
    public void OnFireBaseInit() => App.Post(SignInWithFirebase);

    void SignInWithFirebase()
    {
        if (CurrentHandler != EHandler.Firebase)
        {
            App.Prefs.SetInt(SpKeyAuthHandler, (int)EHandler.Firebase);
            CurrentHandler = EHandler.Firebase;
            CreateHandler(CurrentHandler, null);
        }
        if (CurrentHandlerObj is not FirebaseAuth2Handler firebase)
            return;
        firebase.SetFirebaseDependencyValid();
        firebase.DoAuth();
    }

    public bool IsFacebookMode() =>
        CurrentHandlerObj is FirebaseAuth2Handler { LastLoginType: FirebaseAuth2Handler.Facebook };

    /// <summary>Whether every silent sign-in will fail until the player has signed in to the account again.</summary>
    public bool NeedsPlayer => User == null && IsFacebookMode() && FirebaseSignIn.ValidToken == null;

    /// <summary>Runs the action once the player is signed in, unless a newer request of the same type replaces it.</summary>
    public void WithAuth(EAuthWithType type, Action<Auth2User>? action, Action<FailedReason>? failed = null)
    {
        if (CurrentHandlerObj == null)
        {
            failed?.Invoke(new($"Handler not ready, {CurrentHandler}"));
            return;
        }
        requests.Add(new(type, action, failed));
        CurrentHandlerObj.DoAuth(requests.OnAuthSuccess, requests.OnAuthFailed);
    }

    public void UpdateUserInfo(string? userName, string? avatar) => CurrentHandlerObj?.Update(userName, avatar);

    /// <inheritdoc cref="Auth2Handler.Update(Auth2User)"/>
    public void UpdateUser(Auth2User user) => CurrentHandlerObj?.Update(user);

    public void Notify400() => CurrentHandlerObj?.SetTokenInvalid();

    public void Notify401() => CurrentHandlerObj?.SetAuthInvalid();

    public void Logout() => CurrentHandlerObj?.SetAuthInvalid();
}
