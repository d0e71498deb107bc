namespace Game.Shell.Widgets;

/// <summary>
/// The button of nearly every screen: click with a pause before the next, long press, double and multiple clicks.
/// Callbacks are single fields; whoever assigns one replaces the earlier.
/// </summary>
public class UIButton : Graphic, IPress, IClick, IHover
{
    /// <summary>What the caption leaves free at both sides together.</summary>
    const float Padding = 56;

    /// <summary>Between icon and caption, as a share of the letters' size.</summary>
    const float IconGap = .225f;

    readonly Surface? face;
    readonly Text? caption;
    readonly Image? icon;
    readonly ButtonStyle style = ButtonStyle.Plain;
    double prevClickTime;
    bool isPress;
    bool isLongPress;
    bool looksPressed;
    bool interactable = true;

    /// <summary>An area that only takes the touch; its look is what stands in it.</summary>
    public UIButton() { }

    public UIButton(string caption, ButtonStyle glaze, Sprite? icon = null, float letters = Theme.ButtonFont)
    {
        this.style = glaze;
        Size = new(400, 128);
        face = Add(new Surface(glaze.Raised()) { Anchor = Anchor.Fill, BlocksPointer = false });
        this.caption = new Text(caption, letters) { Color = glaze.TextColor, MinFontSize = Theme.MinFont };
        if (icon != null)
            this.icon = new Image(icon)
            {
                Size = new(letters * 1.15f),
                BlocksPointer = false,
                Tint = glaze.TextColor,
            };
        var row = face.Add(new Row(gap: letters * IconGap) { Anchor = Anchor.FillWidth, Size = new(-Padding, 0) });
        if (this.icon != null)
            row.Add(this.icon);
        row.Add(this.caption);
    }

    /// <summary>A small porcelain key with a picture.</summary>
    public UIButton(Sprite icon, float size = 104)
    {
        Size = new(size);
        face = Add(new Surface(style.Raised(size * .34f)) { Anchor = Anchor.Fill, BlocksPointer = false });
        this.icon = face.Add(new Image(icon) { Size = new(size * .62f), BlocksPointer = false });
    }

    /// <summary>A thing of porcelain that can be pressed; what it says is added to it.</summary>
    protected UIButton(SurfaceStyle finish) =>
        face = Add(new Surface(finish) { Anchor = Anchor.Fill, BlocksPointer = false });

    public double longPressTime { get; set; } = 1;

    /// <summary>Seconds in which a further click does not count.</summary>
    public double clickCd { get; set; }
    public bool playClickSound { get; set; } = true;

    /// <summary>Every click while the button can be used, whatever the pause says.</summary>
    public Action? onClick;
    public Action? actionPress;
    public Action? actionRelease;
    public Action? actionClick;
    public Action? actionEnter;
    public Action? actionExit;
    public Action? actionDoubleClick;

    /// <summary>With more than two quick clicks, their number.</summary>
    public Action<int>? actionMultiClick;
    public Action? actionLongPress;
    public Action? actionLongPressEnter;
    public Action? actionLongPressBrake;
    public Action? actionLongPressEnd;

    /// <summary>Each frame of a hold that is not yet long, with the seconds so far.</summary>
    public Action<double>? actionLongPressThresholdTick;

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            if (face != null && caption != null)
                face.Style = value ? style.Raised() : ButtonStyle.Disabled.Flat();
            if (caption != null)
                caption.Alpha = value ? 1 : .7f;
            if (icon != null && caption == null)
                icon.Alpha = value ? 1 : .4f;
        }
    }

    public string Caption
    {
        get => caption?.Value ?? "";
        set => caption!.Value = value;
    }

    public Sprite Icon
    {
        set => icon!.Sprite = value;
    }

    /// <summary>Of the caption, while it fits.</summary>
    public float FontSize
    {
        get => caption!.FontSize;
        set => caption!.FontSize = value;
    }

    /// <summary>How large the letters may be in a button of that width.</summary>
    public float MaxFontSizeFor(float width)
    {
        var beside = icon == null ? 0 : icon.Size.X * 1.2f;
        return (width - Padding - beside) / caption!.PreferredWidth * caption.FontSize;
    }

    public void Press()
    {
        if (ActiveInTree && Enabled && interactable)
            onClick?.Invoke();
    }

    public void OnDown(Pointer pointer)
    {
        if (interactable)
        {
            isPress = true;
            isLongPress = false;
            if (actionLongPress != null)
                Run(LongPress());
            actionPress?.Invoke();
        }
        ShowPressed(pressed: true);
    }

    IEnumerator<Wait> LongPress()
    {
        var start = App.Clock.RealTime;
        actionLongPressEnter?.Invoke();
        while (isPress)
        {
            var elapsed = App.Clock.RealTime - start;
            if (elapsed > longPressTime)
            {
                isLongPress = true;
                actionLongPress?.Invoke();
                yield break;
            }
            actionLongPressThresholdTick?.Invoke(elapsed);
            yield return Wait.Frame;
        }
        actionLongPressBrake?.Invoke();
    }

    public void OnUp(Pointer pointer)
    {
        if (interactable)
        {
            isPress = false;
            if (pointer.ClickCount == 2)
                actionDoubleClick?.Invoke();
            else if (pointer.ClickCount > 2)
                actionMultiClick?.Invoke(pointer.ClickCount);
            actionRelease?.Invoke();
            if (isLongPress)
                actionLongPressEnd?.Invoke();
        }
        ShowPressed(pressed: false);
    }

    public void OnClick(Pointer pointer)
    {
        Press();
        if (isLongPress)
            isLongPress = false; // this click only ends the long press
        else if (interactable && App.Clock.RealTime - prevClickTime > clickCd)
        {
            prevClickTime = App.Clock.RealTime;
            if (playClickSound)
                AudioPlayer.PlayAudio(GameAudioType.AudioClick);
            actionClick?.Invoke();
        }
    }

    public void OnEnter(Pointer pointer)
    {
        if (interactable)
            actionEnter?.Invoke();
    }

    public void OnExit(Pointer pointer)
    {
        if (!interactable)
            return;
        actionExit?.Invoke();
        isPress = isLongPress = false;
    }

    // A finger on a button that goes away is lifted without a word.
    protected override void OnDisable()
    {
        isPress = false;
        if (looksPressed)
            ShowPressed(pressed: false);
    }

    protected virtual void ShowPressed(bool pressed)
    {
        looksPressed = pressed;
        if (face == null)
            return;
        face.ScaleTo(pressed ? .95f : 1, pressed ? .06f : .18f, pressed ? Ease.OutQuad : Ease.OutBack);
        face.Style.PressDepth = pressed ? 8 : 0;
    }

    protected override void Draw(Painter on, SKRect r) { }
}

/// <summary>Shrinks with all that stands in it while it is held.</summary>
public class UIButtonScale : UIButton
{
    Vector2 scaleOnClick = Vector2.One;

    protected override void ShowPressed(bool pressed)
    {
        if (pressed)
            scaleOnClick = Scale;
        Scale = pressed ? Scale * .95f : scaleOnClick;
        base.ShowPressed(pressed);
    }
}
