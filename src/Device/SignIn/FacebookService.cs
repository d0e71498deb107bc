using System.Net;
using Token = (string Text, System.DateTime ExpiresUtc);

namespace Device.SignIn;

/// <summary>
/// The player's account on the game's server: the sign-in panel, the access token and the profile query. Refusing, it
/// fails to start and cancels whatever it is asked.
/// </summary>
public sealed class FacebookService : DeviceService<FacebookService>
{
    const string TokenEntry = "access-token";
    const string ExpiryEntry = "access-token-expires";

    bool initialized;

    sealed record Grant(string AccessToken, int ExpiresIn);

    public int Activations { get; private set; }
    public bool AdvertiserTracking { get; private set; }

    /// <summary>Null while the player is not signed in.</summary>
    internal string? AccessToken => LoadToken()?.Text;

    protected override void OnWake() =>
        App.Phone.Add(
            new("FacebookSdk")
            {
                ["init"] = Init,
                ["isInitialized"] = () => initialized,
                ["activateApp"] = void () => Activations++,
                ["setAdvertiserTrackingEnabled"] = void (bool enabled) => AdvertiserTracking = enabled,
                ["getCurrentAccessToken"] = LoadToken,
                ["setCurrentAccessToken"] = SaveToken,
                ["refreshCurrentAccessToken"] = Refresh,
                ["logInWithReadPermissions"] = LogIn,
                ["api"] = Query,
            }
        );

    /// <summary>Drops a token that the server no longer accepts, so that the next sign-in asks for the password.</summary>
    internal void Forget(string token)
    {
        if (LoadToken()?.Text == token)
            SaveToken(null);
    }

    void Init(Action done) =>
        Responder.Later(() =>
        {
            initialized = !Responder.Refuses;
            done();
        });

    /// <param name="done">Told whether the player cancelled, and any error. The panel shows its errors itself.</param>
    void LogIn(IReadOnlyList<string> permissions, Action<bool, string?> done) =>
        Responder.Later(() =>
        {
            if (Responder.Refuses)
                done(true, null);
            else
                App.SystemLayer.Add(new SignInPanel(RequestToken, token => Finish(token, done)));
        });

    void Finish(Token? token, Action<bool, string?> done)
    {
        if (token != null)
            SaveToken(token);
        App.Post(() => done(token == null, null));
    }

    async Task<Token> RequestToken(string operation, object request)
    {
        var grant = await AccountServer.Post<Grant>($"accounts/{operation}", request);
        return (grant.AccessToken, App.Clock.UtcNow.AddSeconds(grant.ExpiresIn));
    }

    async void Refresh(Action<Token?> done)
    {
        Token? fresh = null;
        var kept = LoadToken();
        if (!Responder.Refuses && kept is var (old, _))
        {
            try
            {
                fresh = await RequestToken("refresh", new { AccessToken = old });
            }
            catch (HttpRequestException e)
            {
                App.Log.Info($"[Account] The sign-in could not be renewed: {e.Message}");
                if (e.StatusCode == HttpStatusCode.BadRequest)
                    Forget(old);
            }
        }
        Responder.Later(() => done(LoadToken() == kept ? fresh : null)); // the player may have signed out meanwhile
    }

    /// <param name="done">Told whether the query was cancelled, any error, and the reply's text.</param>
    async void Query(string query, Action<bool, string?, string> done)
    {
        var reply = Responder.Refuses ? null : await AccountServer.Get($"accounts/{query}");
        Responder.Later(() => done(reply == null, reply?.Error, reply?.Text ?? ""));
    }

    Token? LoadToken() =>
        Keychain.Instance.Get(TokenEntry) is { } text
        && long.TryParse(Keychain.Instance.Get(ExpiryEntry), out var ticks)
            ? (text, new DateTime(ticks, DateTimeKind.Utc))
            : null;

    void SaveToken(Token? token)
    {
        Keychain.Instance.Set(TokenEntry, token?.Text);
        Keychain.Instance.Set(ExpiryEntry, token?.ExpiresUtc.Ticks.ToString());
    }
}
