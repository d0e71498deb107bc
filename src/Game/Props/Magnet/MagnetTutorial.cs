using Game.Analytics.Senders;
using Game.Modes;
using Game.Tutorials.Overlay;

namespace Game.Props.Magnet;

/// <summary>Dims the page and points at the magnet button, which raises itself above it.</summary>
public sealed class MagnetPropTutorialUI : Box
{
    readonly Node content = new() { Size = new(PropButton.Length) };
    readonly GuideTip tip = new();

    public MagnetPropTutorialUI()
        : base(Theme.Scrim)
    {
        Anchor = Anchor.Fill;
        // The hand comes from the side, because the banner is right under the button, and leaves the magnet in sight.
        var finger = new TapFinger(light: null) { Rotation = 90, Position = new(42, -8) }.With(new Layer { Order = 3 });
        this.With(
            new Motion("in", static n => n.FadeTo(1, .18f, from: 0)),
            new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)),
            tip,
            content.With(finger)
        );
    }

    public void PointAt(Vector2 worldPosition)
    {
        content.WorldPosition = worldPosition;
        tip.Show($"{TextString.ui_magnet_name}\n{TextString.ui_magnet_guide}");
        tip.PointAt(content);
    }
}

/// <summary>Opened with the magnet button's world position. The button closes it.</summary>
public sealed class MagnetTutorialLogic : BaseUI<MagnetPropTutorialUI>
{
    protected override void OnShow(bool reshow)
    {
        if (Arg is Vector2 position)
            UI.PointAt(position);
        AnalyticsRv.SendRvButtonShow("magnet_btn", MagnetVideo.ScreenName(GameMode.Instance.CurGameMode), "first");
    }

    public void Close() => PlayOutAnimation();

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
