using Game.Progression.Keys;
using Game.Shell.Widgets.Texts;

namespace Game.Events.LevelPages;

/// <summary>The widgets that all level pages have, in front of a <see cref="Scene"/> that each fills.</summary>
public abstract class LevelPageUI : Page
{
    public readonly PageText title = new("", Theme.PageTitleFont) { Position = At(540, 92), Size = new(740, 104) };
    public readonly CountDownText leftTime = new() { Enabled = false };
    public readonly UIButton backButton = BackArrow();
    public readonly UIButton collectButton = new(Sprites.IconMedal);
    public readonly Badge collectionNewTag = Badge.Alert();
    public readonly UIButton playButton = new("", ButtonStyle.Primary, Sprites.IconPlay, Theme.TitleFont)
    {
        Position = At(540, 1780),
        Size = new(720, 160),
    };

    /// <summary>Takes the play button's place when every level is won.</summary>
    public readonly TextPlate Complete = new(
        new Image(Sprites.IconCheck) { Size = new(64), Tint = Theme.Honey },
        new PageText(TextString.ui_event_end_completed, Theme.TitleFont)
    )
    {
        Position = At(540, 1780),
    };

    public readonly ExchangeAnimation rotateRewardWidget = new();

    protected LevelPageUI()
        : base(Sprites.PageEvent)
    {
        this.With(
            Scene,
            title,
            new TextPlate(new PageText("").With(leftTime)) { Position = At(540, 184) },
            PinToCorner(92, 100, backButton),
            PinToCorner(-92, 100, collectButton.With(collectionNewTag)),
            playButton,
            Complete
        );
    }

    protected Node Scene { get; } = new() { Anchor = Anchor.Fill };
}

/// <summary>A line of text and icons on a dark plate that is as wide as they are.</summary>
public sealed class TextPlate : Row
{
    public TextPlate(params ReadOnlySpan<Component> content)
        : base(Theme.GapSmall, padding: new(40, 8))
    {
        Touchable = false;
        Add(new Box(Theme.PagePlate, radius: 32) { Anchor = Anchor.Fill, IgnoresLayout = true });
        this.With(content);
    }

    // The content decides the width, never the width that it had before.
    protected override Vector2 Arrange(List<Node> children, float width) => base.Arrange(children, 0);
}
