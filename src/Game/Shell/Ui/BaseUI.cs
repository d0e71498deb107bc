namespace Game.Shell.Ui;

/// <summary>
/// The logic of a screen. It sits on the screen's view, keeps what the screen was opened with, and plays the view's motions
/// "in" and "out" when it says so.
/// </summary>
public abstract class BaseUI : Component
{
    readonly List<Tween> inAnims = [];
    readonly List<Tween> outAnims = [];

    /// <summary>Lies over a screen that is leaving: what is tapped then has been answered already.</summary>
    HotArea? inputBlocker;

    /// <summary>A view may have the clips "show" and "close" instead of motions.</summary>
    Animator? Animator => Node.Get<Animator>() is { } animator && animator.Has("close") ? animator : null;

    public UIType Type { get; internal set; } = UIType.Unknown;
    protected object? Arg { get; set; }
    protected UISourceType Source { get; private set; }
    protected UIActiveType ActiveType { get; private set; }

    /// <summary>From a show until the next close.</summary>
    protected bool IsActive { get; private set; }

    protected virtual void OnCreate() { }

    /// <summary>True when a cached screen comes back.</summary>
    protected virtual void OnShow(bool reshow) { }

    protected virtual void OnClose() { }

    protected virtual void OnClearUp() { }

    /// <summary>True when the back key goes no further. A screen that does not answer keeps it and does nothing.</summary>
    protected virtual bool OnBackClicked() => true;

    /// <summary>At every show, before <see cref="OnShow"/>; <see cref="RemoveEvents"/> at every close.</summary>
    protected virtual void AddEvents() { }

    protected virtual void RemoveEvents() { }

    protected virtual void OnInAnimationFinished() { }

    protected virtual void OnOutAnimationFinished() { }

    protected virtual void OnShowSubCanvas() { }

    protected virtual void OnCloseSubCanvas() { }

    /// <summary>What guides and tutorials may point at.</summary>
    public virtual Node? GetExposedTrans(UIExposeTransType type) => null;

    protected sealed override void OnWake()
    {
        var motions = new List<Motion>();
        Node.FindAll(motions);
        Tween? longestIn = null,
            longestOut = null;
        motions.RemoveAll(static m => m.Tween.Loops < 0);
        foreach (var motion in motions)
            if (motion.Id == "in")
            {
                inAnims.Add(motion.Tween);
                if (longestIn == null || motion.Tween.Length > longestIn.Length)
                    longestIn = motion.Tween;
            }
            else if (motion.Id == "out")
            {
                outAnims.Add(motion.Tween);
                if (longestOut == null || motion.Tween.Length > longestOut.Length)
                    longestOut = motion.Tween;
            }
        longestIn?.Then(OnInAnimationFinished);
        longestOut?.Then(FinishOutAnimation);
        Prepare();
        OnCreate();
    }

    /// <summary>For what all screens of a kind have in common.</summary>
    private protected virtual void Prepare() { }

    protected sealed override void OnDestroy() => OnClearUp();

    internal void ProcessShow(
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

    internal void ProcessClose()
    {
        OnClose();
        RemoveEvents();
        OnCloseSubCanvas();
        IsActive = false;
    }

    internal bool ProcessBackClicked() => inputBlocker != null || OnBackClicked();

    protected void PlayInAnimation()
    {
        if (inAnims.Count == 0)
            OnInAnimationFinished();
        foreach (var tween in inAnims)
            tween.Restart();
        if (Animator is { } animator)
            animator.Play("show");
    }

    protected void PlayOutAnimation()
    {
        if (inputBlocker != null)
            return;
        inputBlocker = Node.Add(new HotArea { Anchor = Anchor.Fill, IgnoresLayout = true });
        if (outAnims.Count == 0)
        {
            if (Animator is { } animator)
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

/// <summary>A screen whose view has widgets to offer.</summary>
public abstract class BaseUI<TView> : BaseUI
    where TView : Node
{
    protected TView UI => (TView)Node;
}
