namespace Device.SignIn;

/// <summary>Says, from another thread, whether the sign-in and crash services are available.</summary>
public sealed class FirebaseService : DeviceService<FirebaseService>
{
    protected override void OnWake() =>
        App.Phone.Add(
            new("FirebaseApp")
            {
                ["checkAndFixDependencies"] = (Action<bool> done) =>
                    Responder.FromWorker(() => done(!Responder.Refuses)),
                ["getDefaultAppName"] = static () => "Vorlet",
            }
        );
}
