namespace Game.Shell.Dialogs;

/// <summary>
/// Brings a dialog in that no screen manager keeps, and takes it away for good. It plays the motions "in" and "out", or else lets
/// the node "Content" grow and shrink.
/// </summary>
public class BaseDialog : Component
{
    protected override void OnStart() => PlayInAnimation();

    public virtual void Close() => PlayOutAnimation(Node.Destroy);

    public void PlayInAnimation(Action? then = null) =>
        Play(Node.PlayMotions("in") ?? Node.FindByPath("Content")?.ScaleTo(1, .3f, from: 0), then);

    public void PlayOutAnimation(Action? then = null) =>
        Play(Node.PlayMotions("out") ?? Node.FindByPath("Content")?.ScaleTo(0, .2f), then);

    void Play(Tween? tween, Action? then)
    {
        if (tween == null)
            then?.Invoke();
        else if (then != null)
            Run(After(tween, then));
    }

    static IEnumerator<Wait> After(Tween tween, Action then)
    {
        yield return tween;
        then();
    }
}
