using Game.Online.Ranks.Rows;

namespace Game.Online.Ranks.Dialogs;

/// <summary>The leaderboard, which covers the whole page.</summary>
public sealed class RankBoardDialog : Page
{
    const float Width = 1000;
    const float Bottom = 1644;
    const float Padding = 32;

    public readonly UIButton Close = PinToCorner(-88, 196, new UIButton(Sprites.IconClose, Theme.TouchSize));

    /// <summary>Selected stands for the classic mode.</summary>
    public readonly UITextToggle ModeToggle = new(TextString.ui_home_classic, TextString.ui_home_hard, selected: true)
    {
        Position = At(540, 320),
    };
    public readonly RankBoardWidget WorldBoard = new() { Anchor = Anchor.Fill, Size = new(0, -2 * Padding) };
    public readonly Spinner Loading = new(96) { Active = false };

    /// <summary>Stands in for the rows when the player has to sign in again.</summary>
    public readonly Label SignInHint = new(TextString.ui_leaderboard_login2) { Anchor = Anchor.Fill, Active = false };
    public readonly UIButton SignIn = Footer(TextString.ui_leaderboard_loginfb);
    public readonly UIButton Invite = Footer(TextString.ui_leaderboard_invite);

    readonly Node panel = new() { Pivot = new(.5f, 1), Size = new(Width, HeightOf(rows: 1)) };
    float maxHeight;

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
            panel.With(
                new Motion("in", static n => n.ScaleTo(1, .24f, Ease.OutBack, from: .96f)),
                new Surface(Panel.Style(64)) { Anchor = Anchor.Fill }.With(WorldBoard, Loading, SignInHint),
                SignIn,
                Invite
            ),
            new HideWhenCovered(panel),
            Close
        );
    }

    /// <summary>Without the toggle, the list takes its room.</summary>
    public void ShowModeToggle(bool shown)
    {
        ModeToggle.Active = shown;
        maxHeight = shown ? 1250 : 1330;
        panel.Position = At(540, Bottom - maxHeight);
        SetHeight(Math.Min(panel.Size.Y, maxHeight));
    }

    /// <summary>Shows the rows, and lets the panel grow or shrink to fit them.</summary>
    public void ShowPlayers(IReadOnlyList<RankPlayerData> rows)
    {
        SignInHint.Active = false;
        var oldHeight = panel.Size.Y;
        var height = Math.Min(maxHeight, HeightOf(Math.Max(1, rows.Count)));
        SetHeight(height); // the list makes its rows, and finds the player's, for the room that it will have
        WorldBoard.Show(rows);
        App.Tweens.Kill(WorldBoard);
        WorldBoard.TweenFloat(oldHeight, height, .24f, SetHeight);
    }

    static float HeightOf(int rows) => rows * RankRow.Step - RankRow.Gap + 2 * Padding;

    void SetHeight(float height) => panel.Size = new(Width, height);

    static UIButton Footer(string caption) =>
        new(caption, ButtonStyle.Secondary, fontSize: Theme.BodyFont)
        {
            Anchor = Anchor.Bottom,
            Position = new(0, -88),
            Size = new(480, Theme.TouchSize),
            Active = false,
        };
}
