using Engine.Platform;

namespace Game.Platform.Identifier;

/// <summary>Receives the LUID from the phone and passes it to a single listener.</summary>
public sealed class LuidCallbackListener : Manager<LuidCallbackListener>
{
    const string ReceiverName = "LuidCallbackListener";

    Action<string>? listener;

    /// <summary>Creates the receiver if necessary.</summary>
    public static string GetListenerObjectName()
    {
        Create();
        return ReceiverName;
    }

    public static void SetListener(Action<string>? listener) => Instance.listener = listener;

    public void OnGenerate(string luid) => listener?.Invoke(luid);

    protected override void OnWake() => Node.Add(new PhoneReceiver(ReceiverName) { ["OnGenerate"] = OnGenerate });
}
