using Game.Ads.Offers;
using Game.Tutorials;
using Game.Tutorials.Overlay;
using Mark = Game.Ads.Offers.RewardAdButton.State;

namespace Game.Props.Magnet;

/// <summary>The looks of the magnet button. <see cref="MagnetPropUI"/> chooses between them.</summary>
public sealed class MagnetPropButton : Node
{
    // The second half of a double click must not act on the state that the first half led to.
    public readonly PropButton Button = new(Sprites.Magnet) { clickCd = .5 };
    public readonly GuideTip DangerHintBubble = new();

    readonly RewardAdButton videoMark;
    readonly DangerLight light = new();
    readonly Image coolDownFill = new(Sprites.ButtonRotateOn)
    {
        Anchor = Anchor.Fill,
        FillFrom = FillFrom.Bottom,
        BlocksPointer = false,
    };
    readonly PageText timeLeft = new("", Theme.BodyFont) { Position = new(120, -16) };
    Tween? iconSway;

    public MagnetPropButton()
    {
        Size = Button.Size;
        Button.Add(coolDownFill).Index = Button.Picture.Index;
        videoMark = RewardAdButton.InCorner(Button);
        this.With(light, Button, timeLeft, DangerHintBubble);
        IdleStateEnter(0);
    }

    /// <summary>The button takes clicks either way, because those that do nothing are reported too.</summary>
    public bool Clickable { get; private set; }

    public void IdleStateEnter(int count) => Show(Mark.NoAd, count);

    public void VideoStateEnter() => Show(Mark.Video, clickable: true);

    public void LoadStateEnter() => Show(Mark.Loading);

    public void ClickStateEnter(int count)
    {
        Show(Mark.NoAd, count, clickable: true);
        Button.Picture.Grey = 0;
    }

    public void CdStateEnter(int count)
    {
        Show(Mark.NoAd, count);
        coolDownFill.Active = timeLeft.Active = true;
    }

    void Show(Mark mark, int count = 0, bool clickable = false)
    {
        videoMark.SetState(mark);
        Button.Count.Active = mark == Mark.NoAd;
        Button.ShowCount(count);
        Button.Picture.Grey = 1;
        coolDownFill.Active = timeLeft.Active = false;
        SetBtnClickable(clickable);
    }

    public void SetBtnClickable(bool clickable)
    {
        Clickable = Button.playClickSound = clickable;
        Button.Picture.Alpha = clickable ? 1 : .6f;
    }

    public void SetCdProgress(float progress, int secondsLeft)
    {
        coolDownFill.FillAmount = progress;
        timeLeft.Value = $"{secondsLeft / 60}:{secondsLeft % 60:00}";
    }

    /// <summary>Shakes the button to say that the magnet has nothing to pull.</summary>
    public void ShowRefusal() => Button.Shake(new(10, 0), .3f, times: 3);

    public void ShowDangerHint()
    {
        light.Active = true;
        iconSway = Button.Picture.RotateTo(10, .6f, Ease.InOutSine, from: -10).Loop(-1, yoyo: true);
    }

    public void ShowFirstTip()
    {
        // Inside the HUD the tray would cover the bubble.
        TutorialUI.MaskParent.Add(DangerHintBubble);
        DangerHintBubble.Show($"{TextString.ui_magnet_name}\n{TextString.ui_magnet_desc}");
        DangerHintBubble.PointAt(this);
    }

    public void CloseDangerHint()
    {
        light.Active = false;
        iconSway?.Kill();
        Button.Picture.Rotation = 0;
        CloseHintBubble();
    }

    public void CloseHintBubble() => DangerHintBubble.Active = false;

    public void AddLoadFailAction(Action action) => videoMark.LoadFailAction += action;

    public void RemoveLoadFailAction(Action action) => videoMark.LoadFailAction -= action;

    public void Clear() => videoMark.StopLoading();
}
