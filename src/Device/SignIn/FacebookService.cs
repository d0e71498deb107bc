using Token = (string Text, System.DateTime ExpiresUtc);

namespace Device.SignIn;

/// <summary>Holds the player's access token. Refusing, it fails to start and cancels a refresh.</summary>
public sealed class FacebookService : DeviceService<FacebookService>
{
    const string TokenKey = "facebook-token";
    const string ExpiryKey = "facebook-token-expires";
    const int TokenDays = 60;

    bool initialized;

    public int Activations { get; private set; }
    public bool AdvertiserTracking { get; private set; }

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
                ["refreshCurrentAccessToken"] = (Action<Token?> done) => Responder.Later(() => done(RefreshedToken())),
            }
        );

    void Init(Action done) =>
        Responder.Later(() =>
        {
            initialized = !Responder.Refuses;
            done();
        });

    Token? LoadToken()
    {
        var text = App.DevicePrefs.GetText(TokenKey);
        var ticks = Math.Clamp(App.DevicePrefs.GetLong(ExpiryKey), 0, DateTime.MaxValue.Ticks);
        return text == "" ? null : (text, new DateTime(ticks, DateTimeKind.Utc));
    }

    void SaveToken(Token? token)
    {
        App.DevicePrefs.SetText(TokenKey, token?.Text ?? "");
        App.DevicePrefs.SetLong(ExpiryKey, token?.ExpiresUtc.Ticks ?? 0);
    }

    Token? RefreshedToken() =>
        !Responder.Refuses && LoadToken() is var (text, _) ? (text, App.Clock.UtcNow.AddDays(TokenDays)) : null;
}
