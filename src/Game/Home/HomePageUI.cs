using Game.Modes.Hard;
using Game.Surveys;

namespace Game.Home;

public sealed class HomePageUI : Page
{
    public readonly UIButton Settings = PinToCorner(92, 100, new UIButton(Sprites.IconSettings));
    public readonly UIButton Leaderboard = PinToCorner(216, 100, new UIButton(Sprites.IconLeaderboard));
    public readonly UIButton TotalScore = PinToCorner(340, 100, new UIButton(Sprites.IconStatistics));
    public readonly RotateCount RotateItems = PinToCorner(504, 100, new RotateCount());
    public readonly UIButton Medals = PinToCorner(-92, 250, new UIButton(Sprites.IconMedal));
    public readonly UIButton Start = new(
        TextString.ui_home_play,
        ButtonStyle.Primary,
        Sprites.IconPlay,
        Theme.PageTitleFont
    )
    {
        Position = At(540, 1330),
        Size = new(640, 172),
    };
    public readonly HellToggleWidget ModeToggle = new() { Position = At(540, 1510) };
    public readonly HomeDock Dock = new() { Position = At(540, 1742) };
    public readonly SurveyIcon SurveyIcon = PinToCorner(92, 250, new SurveyIcon { Active = false });
    public readonly Badge LeaderboardNew = Badge.Alert();
    public readonly Badge MedalNew = Badge.Alert();
    public readonly Node Logo = Decoration(Sprites.Logo, At(540, 450), 1.12f);
    public readonly Node Board = new HomeIllustration { Position = At(540, 892) };
    float shiftedBy;

    public HomePageUI()
        : base(Sprites.PageClassic)
    {
        Leaderboard.Add(LeaderboardNew);
        Medals.Add(MedalNew);
        this.With(
            new BlossomBranch(.86f),
            Settings,
            Leaderboard,
            TotalScore,
            RotateItems,
            Medals,
            SurveyIcon,
            Board,
            Logo,
            Start,
            ModeToggle,
            Dock
        );
    }

    /// <summary>What has nothing to offer leaves its room to the others.</summary>
    protected override void OnLateUpdate()
    {
        var room = (ModeToggle.Active ? 0 : 120) + (Dock.Empty ? 300 : 0);
        if (room == shiftedBy)
            return;
        foreach (
            var (node, share) in (ReadOnlySpan<(Node, float)>)
                [(Logo, .17f), (Board, .28f), (Start, .45f), (ModeToggle, .5f)]
        )
            node.Position -= new Vector2(0, (room - shiftedBy) * share);
        shiftedBy = room;
    }
}

/// <summary>How many turns are left, and whether a free one waits.</summary>
public sealed class RotateCount : Graphic
{
    readonly PageText count = new("0", Theme.ButtonFont) { Position = new(40, 0) };
    public readonly Badge FreePoint = new("+", Theme.Leaf)
    {
        Anchor = Anchor.TopRight,
        Position = new(-10, -8),
        Active = false,
    };

    public RotateCount()
    {
        Size = new(184, 104);
        BlocksPointer = false;
        Add(
            new Image(Sprites.MarkRotate)
            {
                Position = new(-40, 0),
                Size = new(96),
                BlocksPointer = false,
            }
        );
        Add(count);
        Add(FreePoint);
    }

    public Text Number => count;
    public int Count
    {
        set => count.Value = value < 100 ? value.ToString(System.Globalization.CultureInfo.InvariantCulture) : "99+";
    }

    protected override void Draw(Painter on, SKRect r) => on.Box(r, 40, Theme.PagePlate);
}
