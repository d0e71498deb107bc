namespace Game.Progression.RewardAnims;

/// <summary>One step of a reward animation. It calls its manager's <c>DoNext</c> when it has ended.</summary>
public class BaseAnimation : Component
{
    public BaseAnimManager? AnimManager { get; private set; }

    /// <summary>For the step's own use: the manager never runs it.</summary>
    public Action? AnimCompleteCallback { get; private set; }
    public string Name { get; private set; } = "";

    public void Init(BaseAnimManager manager) => AnimManager = manager;

    public void SetAnimCompleteCallback(Action callback) => AnimCompleteCallback += callback;

    public void SetName(string name) => Name = name;

    public string GetName() => Name;

    public virtual void Play() { }

    public virtual void Stop() { }
}

/// <summary>A step that is one timeline, and ends with it.</summary>
public abstract class TimelineAnimation : BaseAnimation
{
    Tween? playing;

    public override void Stop() => playing?.Kill();

    /// <summary>Returns the manager as the step's parameter. Without a manager it logs an error and returns null.</summary>
    protected T? Parameter<T>(string? name = null)
        where T : class
    {
        if (AnimManager == null)
            D.Error($"{name ?? typeof(T).Name} is not implemented!");
        return (T?)(object?)AnimManager;
    }

    /// <param name="cleanUp">Runs when the timeline ends or is stopped.</param>
    protected void PlayTimeline(Tween timeline, Action? cleanUp = null) =>
        playing = timeline
            .Then(() => AnimManager?.DoNext())
            .Finally(() =>
            {
                if (!Destroyed)
                    cleanUp?.Invoke();
            });
}
