namespace Game.Shell.Kit.Controls;

/// <summary>The eye on a result, which shows the board for as long as it is held, and says so.</summary>
public sealed class ReviewButton : UIButton
{
    const float Length = 156;

    public ReviewButton()
        : base(ButtonStyle.Plain.Raised(Length * .34f))
    {
        Size = new(Length);
        this.With(
            new Image(Sprites.IconEye)
            {
                Position = new(0, 20),
                Size = new(96),
                BlocksPointer = false,
            },
            new Caption(TextString.ui_result_hold, Theme.BadgeFont)
            {
                Position = new(0, -36),
                Size = new(Length - 24, 0),
                Wrap = false,
            }
        );
    }
}
