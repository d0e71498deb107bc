namespace Game.Online.Ranks.Dialogs;

/// <summary>The leaderboard, which covers the whole page.</summary>
public sealed class RankBoardDialog : Page
{
    public readonly UIButton Close = PinToCorner(-88, 196, new UIButton(Sprites.IconClose, Theme.TouchSize));

    /// <summary>Selected stands for the classic mode.</summary>
    public readonly UITextToggle ModeToggle = new(TextString.ui_home_classic, TextString.ui_home_hard, selected: true)
    {
        Position = At(540, 320),
    };
    public readonly RankBoardWidget WorldBoard = new() { Anchor = Anchor.Fill, Size = new(0, -64) };
    public readonly Spinner Loading = new(96) { Active = false };
    public readonly UIButton SignIn = Footer(TextString.ui_leaderboard_loginfb);
    public readonly UIButton Invite = Footer(TextString.ui_leaderboard_invite);

    readonly Surface panel = new(Panel.Style(64)) { Pivot = new(.5f, 0), Position = At(540, 1644) };

    public RankBoardDialog()
        : base(Sprites.PageClassic)
    {
        this.With(
            new Motion("in", static n => n.FadeTo(1, .24f, from: 0)),
            new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)),
            new HotArea { Anchor = Anchor.Fill },
            new PageText(TextString.ui_leaderboard_title, Theme.PageTitleFont)
            {
                Position = At(540, 196),
                Size = new(760, 120),
            },
            ModeToggle,
            panel.With(new Motion("in", static n => n.ScaleTo(1, .24f, Ease.OutBack, from: .96f)), WorldBoard, Loading),
            SignIn,
            Invite,
            Close
        );
    }

    /// <summary>Without the toggle, the list takes its room.</summary>
    public void ShowModeToggle(bool shown)
    {
        ModeToggle.Active = shown;
        panel.Size = new(1000, shown ? 1250 : 1330);
    }

    static UIButton Footer(string caption) =>
        new(caption, ButtonStyle.Secondary, fontSize: Theme.BodyFont)
        {
            Position = At(540, 1732),
            Size = new(480, Theme.TouchSize),
            Active = false,
        };
}
