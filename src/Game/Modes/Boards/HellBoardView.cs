/*
 * Runs the shared new-game steps for board and HUD, then makes the hell HUD's rotate button
 * clickable.
 */
using Game.Board.Grid;
using Game.Modes.Hud;

namespace Game.Modes.Boards;

public sealed class HellBoardView(BoardPanel panel, BlockBoardHell hud) : ScoreBoardView(panel, hud)
{
    public override void OnNewGameEndCall(FillScore fillScore)
    {
        base.OnNewGameEndCall(fillScore);
        hud.SetRotateBtnClickable();
    }
}
