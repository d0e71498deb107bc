namespace Game.Platform.SignIn;

/// <summary>The start of the phone's sign-in and crash-reporting services.</summary>
public static class FirebaseApp
{
    /// <param name="done">Told on a worker thread whether the services are available.</param>
    public static void CheckAndFixDependencies(Action<bool> done)
    {
        var log = App.Current.Log;
        var firebase = App.Current.Phone.Class("FirebaseApp");
        var defaultAppName = firebase.Method<Func<string>>("getDefaultAppName");
        firebase.Method<Action<Action<bool>>>("checkAndFixDependencies")(available =>
        {
            if (available)
                log.Info($"[Firebase] The app {defaultAppName()} is ready.");
            done(available);
        });
    }
}
