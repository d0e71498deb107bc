namespace Game.Progression.RewardAnims;

/// <summary>Plays a chain of steps one after another. A subclass answers the parameters that its steps ask for.</summary>
public class BaseAnimManager
{
    readonly List<BaseAnimation> anims = [];
    int nextIndex;
    Action? completeCallback;

    public void AppendAnimToSequence(BaseAnimation step)
    {
        step.Init(this);
        anims.Add(step);
    }

    /// <summary>Adds a handler for the end of the chain.</summary>
    public void SetSequenceCompleteCallback(Action callback) => completeCallback += callback;

    public void ClearSequence()
    {
        anims.Clear();
        nextIndex = 0;
        completeCallback = null;
    }

    public void PlayAnimSequence()
    {
        nextIndex = 0;
        if (anims.Count == 0)
            D.Error("[AnimManager] No anim in sequence to play!");
        else
            DoNext();
    }

    /// <summary>Called by a step that has ended.</summary>
    public void DoNext()
    {
        if (nextIndex < anims.Count)
        {
            anims[nextIndex++].Play();
            return;
        }
        nextIndex = 0;
        completeCallback?.Invoke();
    }

    /// <summary>Stops the running step, if there is one. The completion handlers do not run.</summary>
    public void StopAnimSequence()
    {
        if (nextIndex > 0)
            anims[nextIndex - 1].Stop();
        nextIndex = 0;
    }
}

/// <summary>A chain whose number of items arrives as the text of an event.</summary>
public sealed class NoRotateRewardAnimManager
    : BaseAnimManager,
        IScaleInAndFadeOutParameter,
        IFlySingleCoinParameter,
        IAddRotateTextParameter
{
    int lastReceivedRotateCount;

    public void SetLastReceivedRotateCount(object? sender, object eventData) =>
        lastReceivedRotateCount = int.Parse($"{eventData}");

    public int GetReceivedRotateCount() => lastReceivedRotateCount;
}
