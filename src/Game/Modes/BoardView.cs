/*
 * Gives a game for score one object to report to, whatever the view behind it draws. BoardView
 * declares the events of a game as virtual methods with empty bodies, so a subclass overrides just
 * those it shows, and an event it leaves out passes without effect. Finding the cell under a
 * position is passed on to the panel that the subclass supplies through GetBoardPanel.
 * TraditionalBoardView supplies such a panel and adds events for the entrance, the markers and the
 * dash.
 */
using Game.Board;
using Game.Progression;
using Game.Props;

namespace Game.Modes;

/// <summary>Through it a game for score draws: it has the board and what surrounds it, and tells both in a fixed order what happened.</summary>
[Unbuilt]
public abstract class BoardView : Node
{
    public abstract BoardPanel GetBoardPanel();
    public abstract IBlockBoard GetBlockBoardUI();

    public virtual void EnterMode(FillScore fillScore) { }
    public virtual void ExitMode() { }
    public virtual void OnNewGameEndCall(FillScore fillScore) { }
    public virtual void OnNoMoreMove() { }
    public virtual void OnGameOver() { }
    public virtual void RefreshGameGrid(int[,] gridData) { }
    public virtual void OnFill(FillResult fillResult) { }
    public virtual void AddScore(FillScore fillScore) { }
    public virtual void PlayScoreEffect(FillScore fillScore) { }
    public virtual void OnUseMagnet(MagnetResult result, int[,] gridData) { }
    public virtual void ClearTutorialBlock() { }
    public virtual void OnRotateModeChange(bool state) { }
    public virtual void ShowLineClearHint(bool[] xs, bool[] ys, int[,] gridData) { }
    public virtual void HideLineClearHint() { }
    /// <summary>Cells are column first.</summary>
    public virtual void ShowShadow(List<IntVector2> cells) { }
    public virtual void ClearBlockShadow() { }
    public virtual void ShowOnlyPossible(IntVector2 pos, Vector2[] offsets) { }
    public virtual void ClearAllBoardEffect() { }
    /// <summary>Column first: <paramref name="row"/> counts from the left edge; -1 for both outside the board.</summary>
    public virtual void GetRowColWithShapePosition(Vector2 shapePosition, out int row, out int column) => GetBoardPanel().GetCoordinate(shapePosition, out row, out column);
    public virtual void StartDragToHolderTutorial(bool useHint) { }
    public virtual void OnStartMagnetGuide() { }
    public virtual void OnPutToHolder() { }
    public virtual void OnGenNewBlocks() { }
    public virtual void OnFillEnd() { }
    /// <summary>
    /// Null means that this view has no node of the given type to offer; that is the answer until a
    /// subclass overrides it.
    /// </summary>
    public virtual Node? GetExposedTrans(UIExposeTransType type) => null;
}

[Unbuilt]
public class TraditionalBoardView : BoardView
{
    /// <summary>
    /// Made once with the view, so each call of GetBoardPanel returns the same panel and callers
    /// share its state.
    /// </summary>
    readonly BoardPanel panel = new();
    public override BoardPanel GetBoardPanel() => panel;
    public override IBlockBoard GetBlockBoardUI() => null!;
    public virtual void RestartModeEnterAnim() { }
    /// <summary>
    /// Declared here and not on BoardView, so a caller needs a reference of this type to refresh
    /// markers.
    /// </summary>
    public virtual void RefreshItemStatus(Dictionary<IntVector2, int> gridStars) { }
    public virtual void UpdateDashInfo(DashType type, int score) { }
}
