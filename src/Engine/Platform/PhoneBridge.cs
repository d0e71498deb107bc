namespace Engine.Platform;

/// <summary>
/// The phone that the game grew up on. The game calls its classes by name; they answer later, between two frames,
/// with one text for an object of the game.
/// </summary>
public sealed class PhoneBridge(App app)
{
    readonly Dictionary<string, PhoneClass> classes = [];
    readonly Dictionary<string, PhoneReceiver> receivers = [];

    /// <summary>A later class takes the place of an earlier one of the same name.</summary>
    public void Add(PhoneClass added) => classes[added.Name] = added;

    public bool Has(string name) => classes.ContainsKey(name);

    public PhoneClass Class(string name) =>
        classes.GetValueOrDefault(name)
        ?? throw new InvalidOperationException($"The phone has no class {name}. Give it one with Phone.Add.");

    /// <summary>Delivered before the next frame, never inside this call. May be called from any thread.</summary>
    public void Send(string receiver, string method, string text = "") =>
        app.Post(() => Deliver(receiver, method, text));

    void Deliver(string receiver, string method, string text)
    {
        if (receivers.GetValueOrDefault(receiver)?.Find(method) is { } handler)
            handler(text);
        else
            app.Log.Warn($"[Phone] Nobody takes {receiver}.{method}: {text}");
    }

    internal void Register(PhoneReceiver receiver) => receivers[receiver.Name] = receiver;

    internal void Unregister(PhoneReceiver receiver)
    {
        if (receivers.GetValueOrDefault(receiver.Name) == receiver)
            receivers.Remove(receiver.Name);
    }
}
