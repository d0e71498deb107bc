namespace Game.Shell.Widgets;

/// <summary>
/// The standard button: click with a cooldown, long press, double and multiple clicks. Callbacks are plain fields, so
/// assigning one replaces the previous.
/// </summary>
public class UIButton : Graphic, IPress, IClick, IHover
{
    /// <summary>The padding left and right of the caption, together.</summary>
    const float Padding = 80;

    /// <summary>The gap between icon and caption, as a fraction of the font size.</summary>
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

    /// <summary>An invisible button; its children give it a look.</summary>
    public UIButton() { }

    public UIButton(string caption, ButtonStyle style, Sprite? icon = null, float fontSize = Theme.ButtonFont)
    {
        this.style = style;
        Size = new(400, 128);
        face = Add(new Surface(style.Raised()) { Anchor = Anchor.Fill, BlocksPointer = false });
        if (App.Terms.Language == "th" && fontSize > Theme.ButtonFont)
            fontSize *= .8f; // Thai stacks two marks above a letter, which would touch the rim
        this.caption = new Text(caption, fontSize) { Color = style.TextColor, MinFontSize = Theme.MinFont };
        if (icon != null)
            this.icon = new Image(icon)
            {
                Size = new(fontSize * 1.15f),
                BlocksPointer = false,
                Tint = style.TextColor,
            };
        var row = face.Add(new Row(gap: fontSize * IconGap) { Anchor = Anchor.FillWidth, Size = new(-Padding, 0) });
        if (this.icon != null)
            row.Add(this.icon);
        row.Add(this.caption);
    }

    /// <summary>A small square icon button.</summary>
    public UIButton(Sprite icon, float size = 104)
    {
        Size = new(size);
        face = Add(new Surface(style.Raised(size * .34f)) { Anchor = Anchor.Fill, BlocksPointer = false });
        this.icon = face.Add(new Image(icon) { Size = new(size * .62f), BlocksPointer = false });
    }

    /// <summary>A button with a surface, to which a subclass adds the content.</summary>
    protected UIButton(SurfaceStyle surface) =>
        face = Add(new Surface(surface) { Anchor = Anchor.Fill, BlocksPointer = false });

    public double longPressTime { get; set; } = 1;

    /// <summary>Seconds after a click in which further clicks are ignored.</summary>
    public double clickCd { get; set; }
    public bool playClickSound { get; set; } = true;

    /// <summary>Called for every click while the button is interactable, even during the cooldown.</summary>
    public Action? onClick;
    public Action? actionPress;
    public Action? actionRelease;
    public Action? actionClick;
    public Action? actionEnter;
    public Action? actionExit;
    public Action? actionDoubleClick;

    /// <summary>Called from the third quick click on, with the number of clicks.</summary>
    public Action<int>? actionMultiClick;
    public Action? actionLongPress;
    public Action? actionLongPressEnter;
    public Action? actionLongPressBrake;
    public Action? actionLongPressEnd;

    /// <summary>Called each frame until a press becomes a long press, with the seconds held.</summary>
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

    /// <summary>The caption's font size, before it shrinks to fit.</summary>
    public float FontSize
    {
        get => caption!.FontSize;
        set => caption!.FontSize = value;
    }

    /// <summary>False hides the caption and its icon, for a spinner to take their place.</summary>
    public bool ShowsCaption
    {
        set => caption!.Parent!.Active = value;
    }

    /// <summary>The padding left and right of the caption, together, for a button too narrow for the usual.</summary>
    public float CaptionPadding
    {
        init => caption!.Parent!.Size = new(-value, 0);
    }

    public SKColor TextColor => style.TextColor;

    public void AddBeforeCaption(Node node) => caption!.Parent!.Add(node).MoveToBack();

    /// <summary>Returns the largest font size at which the caption fits a button of this width.</summary>
    public float MaxFontSizeFor(float width)
    {
        var iconWidth = icon == null ? 0 : icon.Size.X * 1.2f;
        return (width - Padding - iconWidth) / caption!.PreferredWidth * caption.FontSize;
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

    // A button that is disabled while held is released without calling any action.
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
