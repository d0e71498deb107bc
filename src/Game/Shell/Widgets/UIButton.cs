using Game.Shell.Audio;
using Game.Shell.Kit;

namespace Game.Shell.Widgets;

/// <summary>
/// The button of nearly every screen: click with a pause before the next, long press, double and multiple clicks.
/// Callbacks are single fields; whoever assigns one replaces the earlier.
/// </summary>
public class UIButton : Graphic, IPress, IClick, IHover
{
    /// <summary>What the caption leaves free at both sides together.</summary>
    const float Rim = 56;
    /// <summary>Between icon and caption, as a share of the letters' size.</summary>
    const float Gap = .225f;

    readonly Ware? face;
    readonly Text? caption;
    readonly Image? icon;
    readonly Glaze glaze = Glaze.Plain;
    double prevClickTime;
    bool isPress;
bool isLongPress;
bool sunk;
bool interactable = true;

    /// <summary>An area that only takes the touch; its look is what stands in it.</summary>
    public UIButton() { }

    public UIButton(string caption, Glaze glaze, Sprite? icon = null, float letters = Look.Button)
    {
        this.glaze = glaze;
        Size = new(400, 128);
        face = Add(new Ware(glaze.Finish()) { Anchor = Anchor.Fill, Solid = false });
        this.caption = new Text(caption, letters) { Color = glaze.Letters, Fit = Look.Smallest };
        if (icon != null) this.icon = new Image(icon) { Size = new(letters * 1.15f), Solid = false, Tint = glaze.Letters };
        var row = face.Add(new Row(gap: letters * Gap) { Anchor = Anchor.Across, Size = new(-Rim, 0) });
        if (this.icon != null) row.Add(this.icon);
        row.Add(this.caption);
    }

    /// <summary>A small porcelain key with a picture.</summary>
    public UIButton(Sprite icon, float size = 104)
    {
        Size = new(size);
        face = Add(new Ware(glaze.Finish(size * .34f)) { Anchor = Anchor.Fill, Solid = false });
        this.icon = face.Add(new Image(icon) { Size = new(size * .62f), Solid = false });
    }

    /// <summary>A thing of porcelain that can be pressed; what it says is added to it.</summary>
    protected UIButton(Finish finish) => face = Add(new Ware(finish) { Anchor = Anchor.Fill, Solid = false });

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
            if (interactable == value) return;
            interactable = value;
            if (face != null && caption != null) face.Finish = value ? glaze.Finish() : Glaze.Grey.Flat();
            if (caption != null) caption.Alpha = value ? 1 : .7f;
            if (icon != null && caption == null) icon.Alpha = value ? 1 : .4f;
        }
    }

    public string Caption
    {
        get => caption?.Value ?? "";
        set => caption!.Value = value;
    }

    public Sprite Icon { set => icon!.Sprite = value; }

    /// <summary>Of the caption, while it fits.</summary>
    public float Letters { get => caption!.FontSize; set => caption!.FontSize = value; }

    /// <summary>How large the letters may be in a button of that width.</summary>
    public float LettersFor(float width)
    {
        var beside = icon == null ? 0 : icon.Size.X * 1.2f;
        return (width - Rim - beside) / caption!.PreferredWidth * caption.FontSize;
    }

    public void Press()
    {
        if (Living && Enabled && interactable) onClick?.Invoke();
    }

    public void OnDown(Pointer pointer)
    {
        if (interactable)
        {
            isPress = true;
isLongPress = false;
            if (actionLongPress != null) Run(LongPress());
            actionPress?.Invoke();
        }
        Show(pressed: true);
    }

    IEnumerator<Wait> LongPress()
    {
        var start = App.Clock.Real;
        actionLongPressEnter?.Invoke();
        while (isPress)
        {
            var elapsed = App.Clock.Real - start;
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
            if (pointer.ClickCount == 2) actionDoubleClick?.Invoke();
            else if (pointer.ClickCount > 2) actionMultiClick?.Invoke(pointer.ClickCount);
            actionRelease?.Invoke();
            if (isLongPress) actionLongPressEnd?.Invoke();
        }
        Show(pressed: false);
    }

    public void OnClick(Pointer pointer)
    {
        Press();
        if (isLongPress) isLongPress = false;                                // this click only ends the long press
        else if (interactable && App.Clock.Real - prevClickTime > clickCd)
        {
            prevClickTime = App.Clock.Real;
            if (playClickSound) AudioPlayer.PlayAudio(GameAudioType.AudioClick);
            actionClick?.Invoke();
        }
    }

    public void OnEnter(Pointer pointer)
    {
        if (interactable) actionEnter?.Invoke();
    }

    public void OnExit(Pointer pointer)
    {
        if (!interactable) return;
        actionExit?.Invoke();
        isPress = isLongPress = false;
    }

    // A finger on a button that goes away is lifted without a word.
    protected override void OnDisable()
    {
        isPress = false;
        if (sunk) Show(pressed: false);
    }

    protected virtual void Show(bool pressed)
    {
        sunk = pressed;
        if (face == null) return;
        face.ScaleTo(pressed ? .95f : 1, pressed ? .06f : .18f, pressed ? Ease.OutQuad : Ease.OutBack);
        face.Finish.Sink = pressed ? 8 : 0;
    }

    protected override void Draw(Painter on, SKRect r) { }
}

/// <summary>Shrinks with all that stands in it while it is held.</summary>
public class UIButtonScale : UIButton
{
    Vector2 scaleOnClick = Vector2.One;

    protected override void Show(bool pressed)
    {
        if (pressed) scaleOnClick = Scale;
        Scale = pressed ? Scale * .95f : scaleOnClick;
        base.Show(pressed);
    }
}
