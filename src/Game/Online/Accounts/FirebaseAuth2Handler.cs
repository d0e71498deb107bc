using Game.Platform.Startup;

namespace Game.Online.Accounts;

/// <summary>
/// Signs in with the phone's identity: silently, or with the player's account through the phone's panel. Sign-ins take
/// turns, because each sets the session and the later one must win.
/// </summary>
public sealed class FirebaseAuth2Handler : Auth2Handler
{
    public const string SpKeyLastLoginType = "sp-key-last-login-type";
    public const bool IsEnableAuthInEditor = false;

    public const int Anonymous = 0;
    public const int Facebook = 1;
    public const int PlayGames = 2;
    public const int Apple = 4;

    readonly FirebaseSignIn steps = new();
    readonly Queue<Attempt> attempts = []; // the first is running
    bool dependencyValid = SDKManager.Instance.FirebaseSDKCanUse;

    sealed record Attempt(Action Start, Action<Auth2User>? Success, Action<FailedReason>? Fail);

    /// <summary>The login type that the silent sign-in uses.</summary>
    public int LastLoginType
    {
        get => App.Current.Prefs.GetInt(SpKeyLastLoginType, Anonymous);
        set => App.Current.Prefs.SetInt(SpKeyLastLoginType, value);
    }

    public void SetFirebaseDependencyValid() => dependencyValid = true;

    public override void SetTokenInvalid()
    {
        base.SetTokenInvalid();
        steps.TokenExpired = true;
    }

    /// <summary>Opens the phone's panel unless it holds a valid token. The cached user is left as it is.</summary>
    public void LoginWithFaceBookUI(Action<Auth2User>? success, Action<FailedReason>? fail, bool saveLastLoginStatus)
    {
        FirebaseSignIn.GetFacebookTokenAsync(
            token => Enqueue(new(() => SignInWithAccount(token), Succeed, fail)),
            reason => Callbacks.Tell(() => fail?.Invoke(reason)),
            withUI: true
        );

        void Succeed(Auth2User user)
        {
            Callbacks.Tell(() => success?.Invoke(user));
            if (saveLastLoginStatus)
                LastLoginType = Facebook;
        }
    }

    /// <summary>Always fails: the phone has no source of such tokens.</summary>
    public void LoginWithGooglePlayUI(
        Action<Auth2User>? success,
        Action<FailedReason>? fail,
        bool saveLastLoginStatus
    ) => fail?.Invoke(NotOffered(PlayGames));

    protected override void RealDoAuth(Action<Auth2User> success, Action<FailedReason> fail) =>
        Enqueue(new(SignInSilently, success, fail));

    void SignInSilently()
    {
        if (!dependencyValid)
            OnFailure(new("Firebase dependency not checked ..."));
        else if (LastLoginType == Anonymous)
            steps.LoginFirebaseAnonymously(OnSuccess, OnFailure);
        else if (LastLoginType == Facebook)
            FirebaseSignIn.GetFacebookTokenAsync(SignInWithToken, OnFailure, withUI: false);
        else
            OnFailure(NotOffered(LastLoginType));
    }

    void SignInWithAccount(string token)
    {
        if (LastLoginType == Facebook)
            SignInWithToken(token);
        else
            steps.BindToFacebook(token, OnSuccess, _ => SignInWithToken(token));
    }

    void SignInWithToken(string token) => steps.LoginFirebaseWithToken(token, OnSuccess, OnFailure);

    static FailedReason NotOffered(int loginType) => new($"login type {loginType} is not offered");

    void Enqueue(Attempt attempt)
    {
        attempts.Enqueue(attempt);
        if (attempts.Count == 1)
            attempt.Start();
    }

    void OnSuccess(Auth2User user) => EndAttempt(attempt => attempt.Success?.Invoke(user));

    void OnFailure(FailedReason reason) => EndAttempt(attempt => attempt.Fail?.Invoke(reason));

    void EndAttempt(Action<Attempt> answer)
    {
        Callbacks.Tell(() => answer(attempts.Peek()));
        attempts.Dequeue();
        if (attempts.TryPeek(out var next))
            next.Start();
    }
}
