namespace Engine.Platform;

/// <summary>
/// A phone service's methods by name. Caller and service must use the same delegate type:
/// <code>
/// phone.Add(new("torch.Lamp") { ["setLevel"] = (int level) => lamp.Level = level });
/// phone.Class("torch.Lamp").Method&lt;Action&lt;int&gt;&gt;("setLevel")(3);
/// </code>
/// </summary>
public sealed class PhoneClass(string name)
{
    readonly Dictionary<string, Delegate> methods = [];

    public string Name => name;

    public Delegate this[string method]
    {
        set => methods[method] = value;
    }

    /// <summary>Returns the method, and throws if it is missing or has another signature.</summary>
    public T Method<T>(string method)
        where T : Delegate =>
        methods.GetValueOrDefault(method) switch
        {
            T found => found,
            null => throw new MissingMethodException(name, method),
            var other => throw new ArgumentException($"{name}.{method} is {Signature(other)}, not {Signature<T>()}."),
        };

    static string Signature(Delegate d) => d.Method.ToString()!;

    static string Signature<T>() => typeof(T).GetMethod("Invoke")!.ToString()!;
}
