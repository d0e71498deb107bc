using Game.Modes;
using Game.Shell.Kit;
using Game.Shell.Rtl;
using Game.Shell.Widgets;
using Game.Surveys;

namespace Game.Shell.Screens;

public sealed class HomePageUI : Page
{
    public readonly UIButton Settings = new(Sprites.IconSettings) { Position = At(92, 100) };
    public readonly UIButton Leaderboard = new(Sprites.IconLeaderboard) { Position = At(216, 100) };
    public readonly UIButton TotalScore = new(Sprites.IconStatistics) { Position = At(340, 100) };
    public readonly RotateCount RotateItems = new() { Position = At(504, 100) };
    public readonly UIButton Medals = new(Sprites.IconMedal) { Position = At(988, 250) };
    public readonly UIButton Start = new(TextString.ui_home_play, Glaze.Honey, Sprites.IconPlay, Look.PageTitle) { Position = At(540, 1330), Size = new(640, 172) };
    public readonly HellToggleWidget ModeToggle = new() { Position = At(540, 1510) };
    public readonly HomeDock Dock = new() { Position = At(540, 1742) };
    public readonly SurveyIcon SurveyIcon = new() { Position = At(92, 250), Active = false };
    public readonly Badge LeaderboardNew = Badge.News(), MedalNew = Badge.News();
    readonly Node logo = Picture(Sprites.Logo, At(539, 450), 1.12f), picture = new HomePicture { Position = At(540, 892) };
    readonly Image branch = Picture(Sprites.Branch, At(859, 123), .86f);
    float lower;

    public HomePageUI() : base(Sprites.PageClassic)
    {
        (branch.Anchor, branch.Pivot, branch.Position) = (Anchor.TopRight, Vector2.One, new(20, 6));
        Leaderboard.Add(LeaderboardNew);
        Medals.Add(MedalNew);
        branch.Add(new RtlTag(RtlSide.Right, turns: true));
        foreach (var node in (ReadOnlySpan<Node>)[Settings, Leaderboard, TotalScore, RotateItems, Medals, SurveyIcon]) node.Add(new RtlTag(RtlSide.Fill));
        Add(new RtlAdapter());
        foreach (var node in (ReadOnlySpan<Node>)[branch, Settings, Leaderboard, TotalScore, RotateItems, Medals, SurveyIcon, picture, logo, Start, ModeToggle, Dock])
            Add(node);
    }

    protected override void OnEnable() => branch.TurnTo(2, 3, Ease.InOutSine, from: -1).Loop(-1, swing: true);

    /// <summary>What has nothing to offer leaves its room to the others.</summary>
    protected override void OnLateUpdate()
    {
        var room = (ModeToggle.Active ? 0 : 120) + (Dock.Empty ? 300 : 0);
        if (room == lower) return;
        foreach (var (node, share) in (ReadOnlySpan<(Node, float)>)[(logo, .17f), (picture, .28f), (Start, .45f), (ModeToggle, .5f)])
            node.Position -= new Vector2(0, (room - lower) * share);
        lower = room;
    }
}

/// <summary>How many turns are left, and whether a free one waits.</summary>
public sealed class RotateCount : UIButton
{
    readonly PageText count = new("0", Look.Button) { Position = new(40, 0) };
    public readonly Badge FreePoint = new("+", Look.Leaf) { Anchor = Anchor.TopRight, Position = new(-10, -8), Active = false };

    public RotateCount()
    {
        Size = new(184, 104);
        Add(new Image(Sprites.MarkRotate) { Position = new(-40, 0), Size = new(96), Solid = false });
        Add(count);
        Add(FreePoint);
    }

    public Text Number => count;
    public int Count { set => count.Value = value < 100 ? value.ToString(System.Globalization.CultureInfo.InvariantCulture) : "99+"; }

    protected override void Draw(Painter on, SKRect r) => on.Box(r, 40, Look.OnPage);
}
