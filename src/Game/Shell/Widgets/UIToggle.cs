using Game.Shell.Rtl;

namespace Game.Shell.Widgets;

/// <summary>A knob that slides along a track with a choice at each end.</summary>
public class UIToggle : Graphic, IClick
{
    readonly Node slider;
    readonly float duration;
    bool selected;
    Tween? slide;

    public UIToggle(Node slider, bool selected = false, float duration = .2f)
    {
        this.slider = slider;
        this.selected = selected;
        this.duration = duration;
        slider.Anchor = Anchor.Left;
        slider.Pivot = new(0, .5f);
        Add(slider);
    }

    public event Action<bool>? StateChangeEvent;
    public event Action<UIToggle>? AnimationFinishedEvent;

    /// <summary>Raised for every accepted click, with the state after it.</summary>
    public event Action<bool>? ClickEvent;

    /// <summary>When false, clicks are reported but do not change the state.</summary>
    public bool CanStateChange { get; set; } = true;

    public bool Selected
    {
        get => selected;
        set
        {
            if (selected == value)
                return;
            SetStateWithoutAnim(value);
        }
    }

    /// <summary>The selected state is on the left, or on the right in right-to-left languages.</summary>
    Vector2 PlaceOf(bool state) =>
        new(state ^ RTLManager.IsRtl() ? 0 : Rect.Size.X - slider.Rect.Size.X, slider.Position.Y);

    protected override void OnWake() => SetStateWithoutAnim(selected);

    public void SetStateWithoutAnim(bool state)
    {
        selected = state;
        slide?.Finish();
        slider.Position = PlaceOf(state);
        ShowState(state);
        StateChangeEvent?.Invoke(state);
    }

    public void SetStateWithAnim(bool state)
    {
        selected = state;
        ShowState(state);
        StateChangeEvent?.Invoke(state);
        slide = slider
            .MoveXTo(PlaceOf(selected).X, duration, Ease.InFlash)
            .Then(() => AnimationFinishedEvent?.Invoke(this));
    }

    public void OnClick(Pointer pointer)
    {
        if (slide is { Over: false })
            return;
        if (CanStateChange)
            SetStateWithAnim(!selected);
        ClickEvent?.Invoke(selected);
    }

    protected virtual void ShowState(bool state) { }

    protected override void Draw(Painter on, SKRect r) { }
}
