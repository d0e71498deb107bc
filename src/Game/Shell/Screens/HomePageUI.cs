/*
 * Lays out the home page and exposes its buttons, badges and widgets for other code to wire and
 * fill. The constructor only builds the tree. After that the page moves its middle column by
 * itself, depending on whether the mode toggle is shown and the dock has content. RotateCount is
 * the small counter in the top row, set through its Count.
 */
using Game.Modes;
using Game.Shell.Kit;
using Game.Shell.Rtl;
using Game.Shell.Widgets;
using Game.Surveys;

namespace Game.Shell.Screens;

public sealed class HomePageUI : Page
{
    public readonly UIButton Settings = Corner(92, 100, new UIButton(Sprites.IconSettings));
    public readonly UIButton Leaderboard = Corner(216, 100, new UIButton(Sprites.IconLeaderboard));
    public readonly UIButton TotalScore = Corner(340, 100, new UIButton(Sprites.IconStatistics));
    public readonly RotateCount RotateItems = Corner(504, 100, new RotateCount());
    public readonly UIButton Medals = Corner(-92, 250, new UIButton(Sprites.IconMedal));
    public readonly UIButton Start = new(TextString.ui_home_play, Glaze.Honey, Sprites.IconPlay, Look.PageTitle) { Position = At(540, 1330), Size = new(640, 172) };
    public readonly HellToggleWidget ModeToggle = new() { Position = At(540, 1510) };
    public readonly HomeDock Dock = new() { Position = At(540, 1742) };
    /// <summary>
    /// Starts hidden and is not switched on by this class.
    /// </summary>
    public readonly SurveyIcon SurveyIcon = Corner(92, 250, new SurveyIcon { Active = false });
    public readonly Badge LeaderboardNew = Badge.News();
public readonly Badge MedalNew = Badge.News();
    public readonly Node Logo = Picture(Sprites.Logo, At(540, 450), 1.12f);
public readonly Node Board = new HomePicture { Position = At(540, 892) };
    /// <summary>
    /// The room that the current positions already account for: 0, 120, 300 or 420.
    /// </summary>
    float lower;

    public HomePageUI() : base(Sprites.PageClassic)
    {
        Leaderboard.Add(LeaderboardNew);
        Medals.Add(MedalNew);
        // Later children lie in front of earlier ones, so the branch comes first to stay behind
        // everything and the logo follows the board.
        this.With(new Branch(.86f), Settings, Leaderboard, TotalScore, RotateItems, Medals, SurveyIcon, Board, Logo, Start, ModeToggle, Dock);
    }

    /// <summary>What has nothing to offer leaves its room to the others.</summary>
    protected override void OnLateUpdate()
    {
        // A hidden toggle frees 120 units and an empty dock 300.
        var room = (ModeToggle.Active ? 0 : 120) + (Dock.Empty ? 300 : 0);
        if (room == lower) return;
        // Only the change since the last pass is applied, so the nodes return to their places when
        // room falls back to 0. With just the toggle hidden, room is 120: the logo sinks by 20.4,
        // the board by 33.6 and the start button by 54.
        foreach (var (node, share) in (ReadOnlySpan<(Node, float)>)[(Logo, .17f), (Board, .28f), (Start, .45f), (ModeToggle, .5f)])
            node.Position -= new Vector2(0, (room - lower) * share);
        lower = room;
    }
}

/// <summary>How many turns are left, and whether a free one waits.</summary>
public sealed class RotateCount : Graphic
{
    readonly PageText count = new("0", Look.Button) { Position = new(40, 0) };
    public readonly Badge FreePoint = new("+", Look.Leaf) { Anchor = Anchor.TopRight, Position = new(-10, -8), Active = false };

    public RotateCount()
    {
        Size = new(184, 104);
Solid = false;
        Add(new Image(Sprites.MarkRotate) { Position = new(-40, 0), Size = new(96), Solid = false });
        Add(count);
        Add(FreePoint);
    }

    /// <summary>
    /// The same text that Count writes. Setting it here bypasses the cap.
    /// </summary>
    public Text Number => count;
    /// <summary>
    /// 99 is shown as "99", 100 and above as "99+". The invariant culture keeps the number's form
    /// independent of the device's language.
    /// </summary>
    public int Count { set => count.Value = value < 100 ? value.ToString(System.Globalization.CultureInfo.InvariantCulture) : "99+"; }

    protected override void Draw(Painter on, SKRect r) => on.Box(r, 40, Look.OnPage);
}
