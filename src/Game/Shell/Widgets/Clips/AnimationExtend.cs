namespace Game.Shell.Widgets.Clips;

/// <summary>Passes clip events, with their time, to all listeners on its node.</summary>
public sealed class AnimBridge : Component
{
    public Action<float>? Callback { get; set; }

    public void Dispatch(float time) => Callback?.Invoke(time);
}

public static class AnimationExtend
{
    /// <summary>
    /// Every listener on a node receives all of that node's events, so check the time if there are several.
    /// </summary>
    public static void AddEventAt(this Clip clip, Node on, float time, Action<float> action)
    {
        var bridge = on.Get<AnimBridge>() ?? on.Add(new AnimBridge());
        bridge.Callback += action;
        clip.Add(time, () => bridge.Dispatch(time));
    }

    public static void AddFinishEvent(this Clip clip, Node on, Action<float> action) =>
        clip.AddEventAt(on, clip.Length, action);

    public static void RemoveEvent(Node on, Action<float> action)
    {
        if (on.Get<AnimBridge>() is { } bridge)
            bridge.Callback -= action;
    }
}
