using System.Runtime.CompilerServices;

namespace Game.Shell.Dialogs;

/// <summary>
/// Animates a dialog without the UI manager, and destroys it on close. It plays the view's motions "in" and "out", or
/// without them scales <see cref="Content"/>. A view that is a <see cref="Box"/> fades as the backdrop.
/// </summary>
public class BaseDialog : Component
{
    const float InSeconds = .3f;
    const float OutSeconds = .2f;
    const byte BackdropAlpha = 128;

    static readonly PerRun<StrongBox<object[]?>> nextParams = new(static () => new());

    /// <summary>The next dialog to wake takes these as its <see cref="ParamsArray"/>.</summary>
    public static object[]? NextParamsArray
    {
        get => nextParams.Value.Value;
        set => nextParams.Value.Value = value;
    }

    public string? Id { get; set; }
    public object[]? ParamsArray { get; private set; }

    /// <summary>The node that scales; by default the child named "Content".</summary>
    public Node? Content
    {
        get => field ??= Node.FindByPath("Content");
        set;
    }

    protected override void OnWake()
    {
        ParamsArray = NextParamsArray;
        NextParamsArray = null;
    }

    protected override void OnStart() => PlayInAnimation();

    public virtual void Close() => PlayOutAnimation(Node.Destroy);

    public void PlayInAnimation(Action? then = null)
    {
        var tween = Node.PlayMotions("in") ?? Content?.ScaleTo(1, InSeconds, from: 0);
        if (Node is Box backdrop)
        {
            backdrop.Color = backdrop.Color.WithAlpha(0);
            backdrop.ColorTo(backdrop.Color.WithAlpha(BackdropAlpha), tween?.Duration ?? InSeconds);
        }
        RunAfter(tween, then);
    }

    public void PlayOutAnimation(Action? then = null)
    {
        var tween = Node.PlayMotions("out") ?? Content?.ScaleTo(0, OutSeconds);
        if (Node is Box backdrop)
            backdrop.ColorTo(backdrop.Color.WithAlpha(0), tween?.Duration ?? OutSeconds);
        RunAfter(tween, then);
    }

    void RunAfter(Tween? tween, Action? then)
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
