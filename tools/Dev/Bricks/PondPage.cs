/*
 * Shows a level on the real board and tray, with a HeadlessLevel in the place of the event. Each
 * update ticks the controller, which drives the board through a BoardView, and the view reports
 * back to this page, which only records score, combos and arrivals.
 */
using Game;
using Game.BrickBoard.Control;
using Game.BrickBoard.Views;
using Game.BrickBoard.Views.Tray;

namespace Dev.Bricks;

/// <summary>A page with the real board and tray but no event around them, for tests and the gallery.</summary>
public sealed class PondPage : Page, IBoardPage
{
    public readonly ChessBoard Board = new() { Position = At(540, 876) };
    public readonly SlotsWidget Tray = new(new HolderWidget()) { Position = At(540, 1544) };

    public PondPage()
        : base(Sprites.PageEvent)
    {
        // The order matters: the view takes the board and this page, and the level hands view and
        // tray to its controller at once.
        this.With(Board, Tray);
        View = new(Board, this);
        Level = new(View, Tray);
    }

    public BoardView View { get; }
    public HeadlessLevel Level { get; }

    /// <summary>The collectables that have arrived, by target.</summary>
    public Dictionary<int, int> Arrived { get; } = [];
    public int ShownScore { get; private set; }
    public int Combos { get; private set; }

    protected override void OnUpdate() => Level.Controller.Tick();

    /// <summary>
    /// The slot must exist and hold a piece, whose cells decide the offset.
    /// </summary>
    public Vector2 PointerFor(int slotIndex, IntVector2 cell) =>
        Board.PointerFor(Tray.GetBlocks()[slotIndex], Level.Controller.SlotHandler.GetSlot(slotIndex)!.Id, cell);

    void IBoardPage.UpdatePage(GameRecord gameRecord)
    {
        Arrived.Clear();
        ShownScore = gameRecord.GameData.Score;
    }

    void IBoardPage.UpdateScore(int catcher, int current, int target) => ShownScore = current;

    /// <summary>
    /// A missing id counts as 0, so its first arrival stores 1.
    /// </summary>
    void IBoardPage.CollectionItem(int id) => Arrived[id] = Arrived.GetValueOrDefault(id) + 1;

    /// <summary>
    /// All targets share one point, whatever their id.
    /// </summary>
    Vector2 IBoardPage.GetCollectTargetPos(int targetId) => ToWorld(At(180, 256));

    void IBoardPage.PlayLeafComboAnim() => Combos++;

    Template? IBoardPage.LoadFromPack(string path) => null;
}
