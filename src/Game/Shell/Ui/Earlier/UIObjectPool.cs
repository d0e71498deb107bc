/*
 * Creates a screen at its first request and hands out the same instance afterwards. OnCreate
 * therefore runs once per class, while OnDestroy can run each time the screen is left.
 */
namespace Game.Shell.Ui.Earlier;

/// <summary>Keeps one screen of each class.</summary>
public sealed class UIObjectPool(UISetting setting)
{
    readonly Dictionary<Type, BaseLogic> cache = new(128);

    /// <summary>Returns null when the class has no template.</summary>
    public T? Get<T>()
        where T : BaseLogic, new()
    {
        if (cache.TryGetValue(typeof(T), out var known))
            return (T)known;
        if (!setting.Attributes.TryGetValue(typeof(T), out var attribute))
            return null;
        // A loader must have been set by now, or this throws.
        var logic = setting.ObjectLoader!.Load(attribute.PrefabPath).Add(new T());
        UILifeCycleHelper.Create(logic);
        cache[typeof(T)] = logic;
        return logic;
    }

    /// <summary>
    /// The instance stays in the cache for the next Get.
    /// </summary>
    public void Return(BaseLogic logic) => UILifeCycleHelper.Destroy(logic);
}
