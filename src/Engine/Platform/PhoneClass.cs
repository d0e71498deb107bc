namespace Engine.Platform;

/// <summary>
/// Methods by name. The delegate's type is the signature, on both sides:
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
