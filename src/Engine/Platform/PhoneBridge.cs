namespace Engine.Platform;

/// <summary>
/// The bridge to the phone's services. The game calls a <see cref="PhoneClass"/> by name; the service answers later, on
/// the game's thread, by sending a string to a <see cref="PhoneReceiver"/>.
/// </summary>
public sealed class PhoneBridge(App app)
{
    readonly Dictionary<string, PhoneClass> classes = [];
    readonly Dictionary<string, PhoneReceiver> receivers = [];

    /// <summary>Shows a web page and returns whether there is a browser for it. The window sets this.</summary>
    public Func<string, bool> OpenInBrowser { get; set; } = static _ => false;

    /// <summary>Opens the system's file dialog, which answers on any thread. The window or a script sets this.</summary>
    public Action<Action<FileChoice>> ChoosePicture { get; set; } = static answer => answer(FileChoice.NoDialog);

    /// <summary>Registers a class, replacing an earlier one of the same name.</summary>
    public void Add(PhoneClass added) => classes[added.Name] = added;

    public bool Has(string name) => classes.ContainsKey(name);

    /// <summary>Returns the class of that name, and throws if there is none.</summary>
    public PhoneClass Class(string name) =>
        classes.GetValueOrDefault(name)
        ?? throw new InvalidOperationException($"The phone has no class {name}. Give it one with Phone.Add.");

    /// <summary>
    /// Delivers a message at the start of the next frame, never inside this call. Any thread may call this.
    /// </summary>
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
