namespace Game.Shell.Widgets.Clips;

/// <summary>Plays an in clip and an out clip, each with a callback. Neither starts while one is playing.</summary>
public sealed class CoupleNativeAnimation(Clip inClip, Clip outClip) : Component
{
    readonly Animator transAnimation = new(inClip, outClip);
    Action? inAction;
    Action? outAction;

    protected override void OnWake() => Node.Add(transAnimation);

    public void Apply(Action? inAction, Action? outAction)
    {
        this.inAction = inAction;
        this.outAction = outAction;
    }

    public void DisApply() => Apply(null, null);

    public void PlayInAnim() => Play(inClip, () => inAction?.Invoke());

    public void PlayOutAnim() => Play(outClip, () => outAction?.Invoke());

    void Play(Clip clip, Action then)
    {
        if (transAnimation.Current() is not { Playing: true })
            transAnimation.Play(clip).Then(then);
    }
}
