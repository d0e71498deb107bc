using Device.SignIn;

namespace Device.Identifier;

/// <summary>Gives the install an identifier that outlasts the game's own data. Refusing, it answers with none.</summary>
public sealed class LuidService : DeviceService<LuidService>
{
    const string LuidKey = "luid";

    bool started;

    protected override void OnWake() =>
        App.Phone.Add(
            new("com.harvolt.engine.luid.LuidHelper")
            {
                ["init"] = void (bool isDebug, string uuid) => started = true,
                ["generate"] = Generate,
            }
        );

    void Generate(string receiver) =>
        Responder.Send(receiver, "OnGenerate", started && !Responder.Refuses ? GetOrCreateLuid() : "");

    string GetOrCreateLuid()
    {
        // The identifier signs the player in, so one that can be guessed is replaced.
        if (!Guid.TryParseExact(App.DevicePrefs.GetText(LuidKey), "N", out _))
            App.DevicePrefs.SetText(LuidKey, Keychain.NewSecret());
        return App.DevicePrefs.GetText(LuidKey);
    }
}
