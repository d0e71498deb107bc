namespace Engine.Platform;

/// <summary>
/// Receives the phone's messages for one name, with a handler for each method, from waking until it is destroyed. A
/// later receiver of the same name takes over.
/// </summary>
public sealed class PhoneReceiver(string name) : Component
{
    readonly Dictionary<string, Action<string>> methods = [];

    public string Name => name;

    public Action<string> this[string method]
    {
        set => methods[method] = value;
    }

    internal Action<string>? Find(string method) => methods.GetValueOrDefault(method);

    protected internal override void OnWake() => App.Phone.Register(this);

    protected internal override void OnDestroy() => App.Phone.Unregister(this);
}
