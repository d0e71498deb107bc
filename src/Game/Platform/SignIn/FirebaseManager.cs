namespace Game.Platform.SignIn;

/// <summary>Starts Firebase for whoever wants to be told the outcome. Listeners are called on a worker thread.</summary>
public sealed class FirebaseManager
{
    event Action<bool>? InitCompleted;

    public bool SDKAvailable { get; private set; }

    public static FirebaseManager Create() => new();

    public void AddInitCompleteListener(Action<bool> listener) => InitCompleted += listener;

    public void Init()
    {
        SDKAvailable = false;
        FirebaseApp.CheckAndFixDependencies(available =>
        {
            SDKAvailable = available;
            InitCompleted?.Invoke(available);
        });
    }
}
