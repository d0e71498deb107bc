namespace Game.Ads.Offers;

/// <summary>
/// The mark on a button that offers a video: a video icon, a spinner while the video loads, or nothing. The button's
/// owner binds the click and sets the state.
/// </summary>
public sealed class RewardAdButton : Node
{
    public enum State
    {
        None,
        NoAd,
        Video,
        Loading,
    }

    public const int Endless = -1;

    public readonly UIButton button;

    /// <summary>Runs when loading times out, and is then forgotten.</summary>
    public Action? LoadFailAction;

    /// <summary>The one-second turns of the spinner after which loading times out, or <see cref="Endless"/>.</summary>
    public int loopTimes = 7;

    readonly Image videoImg;
    readonly Spinner loadingImg;
    Tween? timeOut;

    RewardAdButton(UIButton button, Image icon, Spinner spinner)
    {
        this.button = button;
        Size = icon.Size;
        videoImg = Add(icon);
        loadingImg = Add(spinner);
        videoImg.BlocksPointer = false;
        loadingImg.Active = false;
    }

    public State CurState { get; private set; }

    /// <summary>Puts the mark before the caption of a button that has no icon of its own.</summary>
    public static RewardAdButton BeforeCaption(UIButton button)
    {
        var size = button.FontSize * 1.15f;
        var icon = new Image(Sprites.IconVideo) { Size = new(size), Tint = button.TextColor };
        var mark = new RewardAdButton(button, icon, new(size * .75f) { Color = button.TextColor });
        button.AddBeforeCaption(mark);
        return mark;
    }

    /// <summary>Puts the mark as a seal on the button's top right corner.</summary>
    public static RewardAdButton InCorner(UIButton button)
    {
        const float SealSize = 58;
        var mark = new RewardAdButton(button, new(Sprites.SealVideo) { Size = new(SealSize) }, new(SealSize / 2))
        {
            Anchor = Anchor.TopRight,
            Position = new(-10, -8),
        };
        mark.Add(new Box(Theme.Porcelain, SealSize / 2) { Size = new(SealSize - 6), BlocksPointer = false })
            .MoveToBack();
        return button.Add(mark);
    }

    public void SetState(State state)
    {
        if (state == CurState)
            return;
        CurState = state;
        if (state == State.None)
            return;
        StopLoading();
        Active = state != State.NoAd;
        videoImg.Active = state == State.Video;
        loadingImg.Active = state == State.Loading;
        if (state == State.Loading)
            StartLoading();
    }

    public void SetLoopTimes(int times) => loopTimes = times;

    public void Apply() { }

    public void DisApply() => StopLoading();

    /// <summary>Stops the spinner and its time-out. The look stays.</summary>
    public void StopLoading()
    {
        loadingImg.Stop();
        timeOut?.Kill();
        timeOut = null;
    }

    void StartLoading()
    {
        loadingImg.Spin();
        if (loopTimes != Endless)
            timeOut = new Sequence(this).AppendDelay(loopTimes).Then(OnLoadFail);
    }

    void OnLoadFail()
    {
        loadingImg.Stop();
        var action = LoadFailAction;
        LoadFailAction = null;
        action?.Invoke();
        UIManager.Instance.Toast(TextString.ad_load_fail_desc);
    }
}
