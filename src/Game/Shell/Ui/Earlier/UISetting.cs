/*
 * Collects what the older screen manager needs to build its screens. Both setters return the
 * setting, so calls can be chained before it is passed to UIManager.Init.
 */
namespace Game.Shell.Ui.Earlier;

public readonly record struct UIAttribute(string PrefabPath);

public interface IUIObjectLoader
{
    Node Load(string path);
}

/// <summary>The template path of each screen class, and the loader for them.</summary>
public sealed class UISetting
{
    public IUIObjectLoader? ObjectLoader { get; private set; }
    public Dictionary<Type, UIAttribute> Attributes { get; } = [];

    public UISetting SetUIObjectLoader(IUIObjectLoader loader)
    {
        ObjectLoader = loader;
        return this;
    }

    public UISetting AddUIAttributes(Type logic, UIAttribute attribute)
    {
        // Registering the same class twice throws, whereas a second loader simply replaces the
        // first.
        Attributes.Add(logic, attribute);
        return this;
    }
}
