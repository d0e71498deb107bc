namespace Engine.Platform;

/// <summary>An object of the game that the phone knows by name, for as long as it lives: what to do with the text that each method is sent.</summary>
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
