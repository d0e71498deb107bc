namespace Game.Shell.Widgets.Clips;

/// <summary>Hands on the moments of clips, with their time, to everyone who asked on this node.</summary>
public sealed class AnimBridge : Component
{
    public Action<float>? Callback { get; set; }

    public void Dispatch(float time) => Callback?.Invoke(time);
}

public static class AnimationExtend
{
    /// <summary>All that listen on a node hear every moment that was asked for there, so look at the time when there are several.</summary>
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
