using Game.Board;
using Game.Props;

namespace Game.Modes.Boards;

public sealed partial class BoardPanel
{
    public void Apply() { }
    public void PlayNoMovesGrayAnim() { }
    public void HideNoMovesGrayAnim() { }
    public void ClearTutorialBlock() { }
    public void PlayClearEffect(int count, bool[] efx, bool[] efy, Dictionary<IntVector2, int> blockItemReward, bool isBoardClear, bool hasObstacle, int[,] gridData) { }
    public void PlayFallEffect(MagnetResult result) { }
}
