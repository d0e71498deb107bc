namespace Game.Shell.Dialogs;

/// <summary>
/// Animates a dialog that the UI manager does not own, and destroys it on close. It plays the motions "in" and "out",
/// or without them scales the child "Content".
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
