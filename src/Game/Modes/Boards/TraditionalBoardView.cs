/*
 * Adds the classic mode's own calls to the shared score view: dash targets, keys, cell markers and
 * the rotate tutorial. Nearly all pass straight to the HUD or the panel.
 */
using Game.Board;
using Game.Board.Grid;
using Game.Modes.Hud;

namespace Game.Modes.Boards;

public sealed class TraditionalBoardView(BoardPanel panel, BlockBoardNormal hud) : ScoreBoardView(panel, hud)
{
    public void RestartModeEnterAnim() => Hud.RestartEnterAnim();

    public void RefreshItemStatus(Dictionary<IntVector2, int> gridStars) => Panel.RefreshItemStatus(gridStars);

    public void UpdateDashInfo(DashType type, int score) => Hud.UpdateTargetDashInfo(type, score);

    public void ShowKey(int row, int column, Action? callback) => Panel.ShowKey(row, column, callback);

    public void PlayPostRecordEffect(Action? onFinish) => Panel.PlayPostRecordEffect(onFinish);

    public void StopRotateTutorial() => Hud.StopRotateTutorial();

    /// <summary>
    /// Leaves word on the result that the reward was offered, for code that handles the move
    /// afterwards.
    /// </summary>
    protected override void OnFloatWindow(FillResult result) => result.ShowFloatWindow = true;
}
