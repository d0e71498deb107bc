namespace Game.Shell.Ui;

/// <summary>
/// The logic of a screen. It is attached to the screen's view, holds the arguments that the screen was opened with, and
/// plays the view's motions "in" and "out". A new screen animates in by itself; a cached one that is shown again calls
/// <see cref="PlayInAnimation"/>.
/// </summary>
public abstract class BaseUI : Component
{
    readonly List<Tween> inAnims = [];
    readonly List<Tween> outAnims = [];

    /// <summary>Covers the screen while it animates out, so that it cannot be answered twice.</summary>
    HotArea? inputBlocker;

    /// <summary>A view may have the clips "show" and "close" instead of motions.</summary>
    Animator? AnimatorWith(string clip) => Node.Get<Animator>() is { } animator && animator.Has(clip) ? animator : null;

    public UIType Type { get; internal set; } = UIType.Unknown;
    protected object? Arg { get; set; }
    protected UISourceType Source { get; private set; }
    protected UIActiveType ActiveType { get; private set; }

    /// <summary>True from the end of a show until the next close.</summary>
    protected bool IsActive { get; private set; }

    /// <summary>True while the screen animates out. What comes next may already open.</summary>
    public bool IsLeaving => inputBlocker != null;

    protected virtual void OnCreate() { }

    /// <summary><paramref name="reshow"/> is true when a cached screen is shown again.</summary>
    protected virtual void OnShow(bool reshow) { }

    protected virtual void OnClose() { }

    protected virtual void OnClearUp() { }

    /// <summary>Returns true to consume the back key. By default a screen consumes it and does nothing.</summary>
    protected virtual bool OnBackClicked() => true;

    /// <summary>Called at every show, before <see cref="OnShow"/>. Undo it in <see cref="RemoveEvents"/>.</summary>
    protected virtual void AddEvents() { }

    protected virtual void RemoveEvents() { }

    protected virtual void OnInAnimationFinished() { }

    protected virtual void OnOutAnimationFinished() { }

    protected virtual void OnShowSubCanvas() { }

    protected virtual void OnCloseSubCanvas() { }

    /// <summary>Returns a widget that guides and tutorials may point at.</summary>
    public virtual Node? GetExposedTrans(UIExposeTransType type) => null;

    protected sealed override void OnWake()
    {
        var motions = new List<Motion>();
        Node.FindAll(motions);
        Motion? longestIn = null;
        Motion? longestOut = null;
        motions.RemoveAll(static m => m.Tween.Loops < 0);
        foreach (var motion in motions)
            if (motion.Id == "in")
            {
                inAnims.Add(motion.Tween);
                if (longestIn == null || motion.Tween.Length > longestIn.Tween.Length)
                    longestIn = motion;
            }
            else if (motion.Id == "out")
            {
                outAnims.Add(motion.Tween);
                if (longestOut == null || motion.Tween.Length > longestOut.Tween.Length)
                    longestOut = motion;
            }
        longestIn?.AddCompleteCallback(OnInAnimationFinished);
        longestOut?.AddCompleteCallback(FinishOutAnimation);
        AnimatorWith("show")?.Play("show");
        Prepare();
        OnCreate();
        // A part that is switched off comes in later, when the screen calls for it.
        foreach (var motion in motions)
            if (motion is { Id: "in", Node.ActiveInTree: true })
                motion.Tween.Restart();
    }

    /// <summary>Lets a base class set up before its subclass's <see cref="OnCreate"/>.</summary>
    private protected virtual void Prepare() { }

    protected sealed override void OnDestroy() => OnClearUp();

    public void ProcessShow(
        bool reshow,
        object? arg,
        UISourceType source,
        UIActiveType activeType,
        GameAudioType openAudio
    )
    {
        Arg = arg;
        Source = source;
        ActiveType = activeType;
        foreach (var tween in outAnims)
            tween.Pause();
        UnblockInput();
        AddEvents();
        OnShow(reshow);
        OnShowSubCanvas();
        AudioPlayer.PlayAudio(openAudio);
        IsActive = true;
    }

    public void ProcessClose()
    {
        OnClose();
        RemoveEvents();
        OnCloseSubCanvas();
        IsActive = false;
    }

    public bool ProcessBackClicked() => IsLeaving || OnBackClicked();

    protected void PlayInAnimation()
    {
        if (inAnims.Count == 0)
            OnInAnimationFinished();
        foreach (var tween in inAnims)
            tween.Restart();
        AnimatorWith("show")?.Play("show");
    }

    protected void PlayOutAnimation()
    {
        if (IsLeaving)
            return;
        inputBlocker = Node.Add(new HotArea { Anchor = Anchor.Fill, IgnoresLayout = true });
        // An ad or a prompt that follows the arrival must not follow a player who has left already.
        foreach (var tween in inAnims)
            tween.Pause();
        if (outAnims.Count == 0)
        {
            if (AnimatorWith("close") is { } animator)
                Run(PlayCloseClip(animator));
            else
                FinishOutAnimation();
        }
        foreach (var tween in outAnims)
            tween.Restart();
    }

    IEnumerator<Wait> PlayCloseClip(Animator animator)
    {
        animator.Play("close");
        yield return Wait.Seconds(.5f);
        FinishOutAnimation();
    }

    void FinishOutAnimation()
    {
        UnblockInput();
        OnOutAnimationFinished();
    }

    void UnblockInput()
    {
        inputBlocker?.Destroy();
        inputBlocker = null;
    }
}

/// <summary>The logic of a screen, with typed access to its view.</summary>
public abstract class BaseUI<TView> : BaseUI
    where TView : Node
{
    protected TView UI => (TView)Node;
}
