/*
 * Turns a phone identity into a session on the game server in three stages: a Firebase user, that
 * user's ID token, and the server's reply. GetFacebookTokenAsync supplies the token that
 * LoginFirebaseWithToken and BindToFacebook take; the anonymous way needs none. Those three meet
 * in OnFirebaseResultInMainThread, which fetches the ID token and passes it to SignInToServer.
 * WhenDone links the stages and brings each finished task back to the main thread. The only state
 * kept between sign-ins is TokenExpired.
 */
using Game.Online.Http;
using Game.Platform.SignIn;

namespace Game.Online.Accounts;

/// <summary>
/// The steps from the phone's services to a session on the game server. Each reports exactly one outcome, on the
/// game's thread.
/// </summary>
public sealed class FirebaseSignIn
{
    static readonly IReadOnlyList<string> Permissions = ["public_profile", "email"];

    /// <summary>Set once the server has rejected a token. Every ID token is then fetched anew.</summary>
    public bool TokenExpired { get; set; }

    /// <summary>The account's token, or null when only the player can get a new one.</summary>
    public static string? ValidToken =>
        FB.CurrentAccessToken is { } token && token.ExpirationTime > App.Current.Clock.UtcNow
            ? token.TokenString
            : null;

    /// <summary>
    /// A token that is still valid is handed over before this method returns, without a panel even
    /// if withUI is true. The panel opens only when withUI is true and ValidToken is null.
    /// </summary>
    public static void GetFacebookTokenAsync(Action<string> success, Action<FailedReason> fail, bool withUI)
    {
        if (!FB.IsInitialized)
            fail(new("facebook not initialized"));
        else if (ValidToken is { } token)
            success(token);
        else if (!withUI)
            fail(new("invalidate token"));
        else
            FB.LogInWithReadPermissions(Permissions, LoggedIn);

        void LoggedIn(bool cancelled, string? error)
        {
            if (cancelled)
                fail(new CancelledReason());
            else if (FB.CurrentAccessToken is { } granted)
                success(granted.TokenString);
            else
                fail(new($"facebook login error: {error}"));
        }
    }

    public void LoginFirebaseAnonymously(Action<Auth2User> success, Action<FailedReason> fail) =>
        WithService(
            fail,
            auth => WhenDone(auth.SignInAnonymouslyAsync(), task => OnFirebaseResultInMainThread(task, success, fail))
        );

    public void LoginFirebaseWithToken(string token, Action<Auth2User> success, Action<FailedReason> fail) =>
        WithService(
            fail,
            auth =>
                WhenDone(
                    auth.SignInWithCredentialAsync(token),
                    task => OnFirebaseResultInMainThread(task, success, fail)
                )
        );

    /// <summary>
    /// Adds the account to the current Firebase user instead of switching users. A failure here
    /// need not end the sign-in: FirebaseAuth2Handler answers it by signing in with the same token.
    /// </summary>
    public void BindToFacebook(string token, Action<Auth2User> success, Action<FailedReason> fail)
    {
        WithService(fail, Link);

        void Link(FirebaseAuth auth)
        {
            if (auth.CurrentUser == null)
                fail(new("current is null or not anonymous"));
            else
                WhenDone(auth.LinkWithCredentialAsync(token), Linked);
        }

        void Linked(Task<FirebaseUser?> task)
        {
            if (task.IsCanceled)
                fail(new("SignInWithCredentialAsync was canceled."));
            else if (task.IsFaulted)
                fail(new($"SignInWithCredentialAsync encountered an error: {task.Exception}"));
            else
                OnFirebaseResultInMainThread(task, success, fail);
        }
    }

    public void OnFirebaseResultInMainThread(
        Task<FirebaseUser?> task,
        Action<Auth2User> success,
        Action<FailedReason> fail
    )
    {
        // The failure is tested first because reading Result of a canceled or faulted task throws.
        if (FailureOf(task) is { } failure)
            fail(new($"firebase failed: {failure}"));
        else if (task.Result is not { } user)
            fail(new("new user is null"));
        else
            WithService(
                fail,
                auth => WhenDone(auth.TokenAsync(TokenExpired), token => SignInToServer(user, token, success, fail))
            );
    }

    static void SignInToServer(
        FirebaseUser identity,
        Task<string> idToken,
        Action<Auth2User> success,
        Action<FailedReason> fail
    )
    {
        if (FailureOf(idToken) is { } failure)
        {
            fail(new($"tokenTask failed: {failure}"));
            return;
        }
        // Every identity that is not anonymous counts as Facebook.
        var method = identity.IsAnonymous
            ? FirebaseAuth2User.LoginMethod.Anonymous
            : FirebaseAuth2User.LoginMethod.Facebook;
        AuthService.Default.SignIn(
            idToken.Result,
            "firebase",
            (_, message, reply) =>
            {
                // The user in the reply decides the outcome, not the state, which is ignored.
                if (reply?.user is { } user)
                    success(new FirebaseAuth2User(user.user_name, user.avatar, method, user.all_score));
                else
                    fail(new(message ?? "The reply names no user"));
            }
        );
    }

    /// <summary>
    /// Looks up the service anew for each step, so that a missing instance ends in fail and not in
    /// an exception.
    /// </summary>
    static void WithService(Action<FailedReason> fail, Action<FirebaseAuth> step)
    {
        if (FirebaseAuth.DefaultInstance is { } auth)
            step(auth);
        else
            fail(new("firebase auth is null"));
    }

    /// <summary>
    /// Null means success. Cancellation needs its own test, since a canceled task has a null
    /// Exception and would pass as successful. GetBaseException unwraps the AggregateException: one
    /// around an error "offline" gives "offline".
    /// </summary>
    static string? FailureOf(Task task) => task.IsCanceled ? "canceled" : task.Exception?.GetBaseException().Message;

    /// <summary>
    /// Calls next however the task ended, so next must check for failure before it reads the
    /// result.
    /// </summary>
    static void WhenDone<T>(Task<T> task, Action<Task<T>> next)
    {
        // Fetched on the caller's thread, because the continuation may run on whichever thread
        // completes the task.
        var scheduler = SchedulerHelper.Instance;
        task.ContinueWith(
            _ => scheduler.RunOnMainThread(() => next(task)),
            TaskContinuationOptions.ExecuteSynchronously
        );
    }
}
