/*
 * Lays out the home page and holds the widgets that HomePageLogic fills and wires. The constructor
 * hangs the badges on their buttons and adds the parts from back to front. After that the view
 * acts by itself only in OnLateUpdate, which shifts the middle of the page when the mode toggle or
 * the dock leaves room.
 */
using Game.Modes.Hard;
using Game.Surveys;
using Game.Tutorials.Overlay;

namespace Game.Home;

public sealed class HomePageUI : Page
{
    public readonly UIButton Settings = PinToCorner(92, 100, new UIButton(Sprites.IconSettings));
    public readonly UIButton Leaderboard = PinToCorner(216, 100, new UIButton(Sprites.IconLeaderboard));
    public readonly UIButton TotalScore = PinToCorner(340, 100, new UIButton(Sprites.IconStatistics));
    public readonly UIButton Feedback = PinToCorner(464, 100, new UIButton(Sprites.IconFeedback));
    public readonly RotateCount RotateItems = PinToCorner(628, 100, new RotateCount());
    public readonly UIButton Medals = PinToCorner(-92, 250, new UIButton(Sprites.IconMedal));
    public readonly UIButton Start = new(
        TextString.ui_home_play,
        ButtonStyle.Primary,
        Sprites.IconPlay,
        Theme.PageTitleFont
    )
    {
        Position = At(540, 1230),
        Size = new(640, 172),
    };
    public readonly HellToggleWidget ModeToggle = new() { Position = At(540, 1404) };
    public readonly HomeDock Dock = new() { Position = At(540, 1636) };
    /// <summary>
    /// Starts inactive because HomePageLogic.ShowSurveyIcon compares against Active, and the first
    /// request to show must count as a change.
    /// </summary>
    public readonly SurveyIcon SurveyIcon = PinToCorner(92, 250, new SurveyIcon { Active = false });
    public readonly Badge LeaderboardNew = Badge.Alert();
    public readonly Badge MedalNew = Badge.Alert();
    public readonly Badge FeedbackNew = Badge.Alert();

    /// <summary>Blocks the page while a guide's finger points at it.</summary>
    public readonly FingerMask FingerMask = new() { Active = false };
    public readonly Node Logo = Decoration(Sprites.Logo, At(540, 430), 1.12f);
    public readonly Node Board = new HomeIllustration { Position = At(540, 836) };
    /// <summary>
    /// The room already worked into the positions, 0 at first. It must change only together with
    /// them.
    /// </summary>
    float shiftedBy;

    public HomePageUI()
        : base(Sprites.PageClassic)
    {
        Leaderboard.Add(LeaderboardNew);
        Medals.Add(MedalNew);
        Feedback.Add(FeedbackNew);
        // Order matters: later nodes lie above earlier ones, so FingerMask stays last to cover the
        // page.
        this.With(
            new BlossomBranch(.7f),
            Settings,
            Leaderboard,
            TotalScore,
            RotateItems,
            Feedback,
            Medals,
            SurveyIcon,
            Board,
            Logo,
            Start,
            ModeToggle,
            Dock,
            FingerMask
        );
    }

    /// <summary>Moves the content down into the room of a hidden mode toggle or an empty dock.</summary>
    protected override void OnLateUpdate()
    {
        // Gives 0, 120, 300 or 420, as both gaps can occur together.
        var room = (ModeToggle.Active ? 0 : 120) + (Dock.Empty ? 300 : 0);
        if (room == shiftedBy)
            return;
        // Only the difference is applied, so the positions return when the room closes. Hiding the
        // toggle gives 120 and lowers Start by 54; showing it again gives -120 and raises it by
        // 54.
        var shift = new Vector2(0, room - shiftedBy);
        Logo.Position -= shift * .17f;
        Board.Position -= shift * .28f;
        Start.Position -= shift * .45f;
        ModeToggle.Position -= shift * .5f;
        shiftedBy = room;
    }
}
