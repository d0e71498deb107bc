using Engine.Platform;
using PhoneToken = (string Text, System.DateTime ExpiresUtc);

namespace Game.Platform.SignIn;

/// <summary>The phone's Facebook service. Its callbacks come in a later frame, on the game's thread.</summary>
public static class FB
{
    static PhoneClass Service => App.Current.Phone.Class("FacebookSdk");

    public static bool IsInitialized => Service.Method<Func<bool>>("isInitialized")();

    public static AccessToken? CurrentAccessToken
    {
        get => FromPhone(Service.Method<Func<PhoneToken?>>("getCurrentAccessToken")());
        set =>
            Service.Method<Action<PhoneToken?>>("setCurrentAccessToken")(
                value == null ? null : (value.TokenString, value.ExpirationTime)
            );
    }

    /// <param name="done">Also called when the start has failed; see <see cref="IsInitialized"/>.</param>
    public static void Init(Action done) => Service.Method<Action<Action>>("init")(done);

    public static void ActivateApp() => Service.Method<Action>("activateApp")();

    public static void SetAdvertiserTrackingEnabled(bool enabled) =>
        Service.Method<Action<bool>>("setAdvertiserTrackingEnabled")(enabled);

    /// <param name="done">Gets the new token, or null when the refresh was cancelled.</param>
    public static void RefreshCurrentAccessToken(Action<AccessToken?> done) =>
        Service.Method<Action<Action<PhoneToken?>>>("refreshCurrentAccessToken")(token => done(FromPhone(token)));

    /// <param name="done">Told whether the player cancelled, and any error.</param>
    public static void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<bool, string?> done) =>
        Service.Method<Action<IReadOnlyList<string>, Action<bool, string?>>>("logInWithReadPermissions")(
            permissions,
            done
        );

    /// <summary>Sends a GET query. It holds the access token, so it must not be logged.</summary>
    public static void API(string query, Action<GraphResult> done) =>
        Service.Method<Action<string, Action<bool, string?, string>>>("api")(
            query,
            (cancelled, error, text) => done(new(cancelled, error, text))
        );

    static AccessToken? FromPhone(PhoneToken? token) => token is var (text, expires) ? new(text, expires) : null;
}

/// <param name="ExpirationTime">In UTC.</param>
public sealed record AccessToken(string TokenString, DateTime ExpirationTime)
{
    // A record prints its members, and the token must not reach a log.
    public override string ToString() => nameof(AccessToken);
}
