namespace Game.Shell.Widgets;

/// <summary>A progress bar that rises to its target by a step each frame, and drops to a lower one at once.</summary>
public sealed class DelaySlider(bool onPanel = false) : ProgressBar(onPanel)
{
    float step;
    float target;
    bool active;

    public DelaySlider SetActive(bool active)
    {
        this.active = active;
        return this;
    }

    public DelaySlider SetStep(float step)
    {
        this.step = step;
        return this;
    }

    public DelaySlider ResetProcess()
    {
        SetTarget(0);
        return this;
    }

    public void SetTarget(float target)
    {
        this.target = target;
        Value = Math.Min(Value, target);
    }

    protected override void OnUpdate()
    {
        if (active)
            Value = Math.Min(Value + step, target);
    }
}
