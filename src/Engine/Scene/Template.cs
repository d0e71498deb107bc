namespace Engine.Scene;

/// <summary>Makes nodes that are alike: screens, widgets, effects.</summary>
public sealed class Template(string name, Func<Node> build)
{
    public string Name => name;

    /// <summary>Set when the bundle that it came from is let go. What it made lives on.</summary>
    public bool Destroyed { get; private set; }

    public Node Create(Node parent) => parent.Add(build());

    public void Destroy() => Destroyed = true;

    public override string ToString() => name;
}
