using Game.Board;
using Game.Board.Grid;
using Game.Modes.Hud;

namespace Game.Modes.Boards;

public sealed class TraditionalBoardView(BoardPanel panel, BlockBoardNormal hud) : BoardView(panel, hud)
{
    public void RestartModeEnterAnim() => Hud.RestartEnterAnim();

    public void RefreshItemStatus(Dictionary<IntVector2, int> gridStars) => Panel.RefreshItemStatus(gridStars);

    public void UpdateDashInfo(DashType type, int score) => Hud.UpdateTargetDashInfo(type, score);

    protected override void OnFloatWindow(FillResult result) => result.ShowFloatWindow = true;
}
