namespace Engine.Scene;

/// <summary>A named factory for nodes: a screen, a widget or an effect.</summary>
public sealed class Template(string name, Func<Node> build)
{
    public string Name => name;

    /// <summary>Set when the template's bundle is unloaded. Nodes already created from it are unaffected.</summary>
    public bool Destroyed { get; private set; }

    public Node Create(Node parent) => parent.Add(build());

    public void Destroy() => Destroyed = true;

    public override string ToString() => name;
}
