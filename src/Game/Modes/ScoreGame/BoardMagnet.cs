using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Props;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

/// <summary>Applies the magnet prop to one board and tells the prop manager when it is worth offering.</summary>
/// <param name="defaultSource">The analytics source of a use that names none.</param>
sealed class BoardMagnet(ScoreGameController game, PlayField board, string defaultSource)
{
    const float GuideFillRate = .6f;

    static PropManager Props => PropManager.Instance;
    bool WouldMoveCells => board.Grid.IsFit(PropType.Magnet);

    /// <inheritdoc cref="IGameController.UseMagnet"/>
    public bool Use(string? source)
    {
        if (game.IsEnding || !WouldMoveCells || board.Grid.ResponseToProp(PropType.Magnet) is not MagnetResult result)
            return false;
        board.Solver.UpdateBlockState(false);
        Props.OnUseMagnet();
        board.UpdateSlotsState();
        game.View.OnUseMagnet(result, board.Grid.GetBoardData());
        game.Data.SetDirty();
        game.EndIfStuck();
        AnalyticsItem.SendPropUse("magnet", source ?? defaultSource, 1, Props.GetPropCount(PropType.Magnet));
        return true;
    }

    /// <summary>The magnet is offered only on a board where it would help.</summary>
    public void UpdateAvailability() => Props.UpdateMeetCase(WouldMoveCells);

    /// <summary>Starts the one-time magnet guide if the board is crowded enough to show what the magnet does.</summary>
    public void CheckMagnetGuide()
    {
        if (game.IsEnding || Props.IsGuided(PropType.Magnet) || !GuideManager.Instance.IsAllCompleted)
            return;
        if (!Props.IsUnLocked(PropType.Magnet) || board.Grid.FillRate() < GuideFillRate || !WouldMoveCells)
            return;
        Props.StartMagnetGuide();
        game.View.OnStartMagnetGuide();
    }
}
