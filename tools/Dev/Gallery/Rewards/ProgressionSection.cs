/*
 * Shows the dashboard with one set of sample scores, filled directly through Show for the page and
 * passed as the argument when the game opens the screen.
 */
using Game.Progression.Bests;

namespace Dev.Gallery.Rewards;

/// <summary>The dashboard of best scores.</summary>
sealed class ProgressionSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [new("dashboard", DashBoard, GalleryPage.WritingSystems)];

    public IEnumerable<ScreenSample> Screens => [new(UIType.DashBoard, BestScores)];

    static DashBoardArgs BestScores() => new(0, 1284, 12480, 12480, 1203968);

    static Node DashBoard()
    {
        var board = new DashBoardUI();
        board.Show(BestScores());
        return board;
    }
}
