namespace Game.Legacy.Tweens;

/// <summary>Holds all cell tweens. They advance only while some node has a <see cref="GridBlockAnimComponent"/>.</summary>
public static class GridBlockAnimManager
{
    public const float defaultEaseOvershootOrAmplitude = BlockAnimEase.defaultEaseOvershootOrAmplitude;
    public const float defaultEasePeriod = BlockAnimEase.defaultEasePeriod;

    sealed class RunState
    {
        public readonly List<GridBlockAnimation> Animations = new(128);
        public bool SafeMode = true;
    }

    static readonly PerRun<RunState> state = new(() => new());

    /// <summary>Whether an exception in a tween or a handler is logged as a warning instead of thrown.</summary>
    public static bool SafeMode
    {
        get => state.Value.SafeMode;
        set => state.Value.SafeMode = value;
    }

    public static GridBlockAnimation AddAnimation(GridBlockAnimation tween)
    {
        state.Value.Animations.Add(tween);
        return tween;
    }

    public static void Update()
    {
        try
        {
            Advance(state.Value.Animations);
        }
        catch (Exception e) when (SafeMode)
        {
            App.Current.Log.Warn($"A cell tween failed: {e}");
        }
    }

    // Backwards, so that the last tween can take a finished one's place, and handlers can add new ones.
    static void Advance(List<GridBlockAnimation> tweens)
    {
        for (var i = tweens.Count - 1; i >= 0; i--)
        {
            var tween = tweens[i];
            if (tween.State is GridBlockAnimState.None or GridBlockAnimState.Pause)
                continue;
            tween.Update();
            if (tween.State != GridBlockAnimState.Complete)
                continue;
            tweens[i] = tweens[^1];
            tweens.RemoveAt(tweens.Count - 1);
        }
    }
}

/// <summary>Advances all cell tweens every frame. A second one does no harm: tweens follow the clock.</summary>
public sealed class GridBlockAnimComponent : Component
{
    protected override void OnUpdate() => GridBlockAnimManager.Update();
}
