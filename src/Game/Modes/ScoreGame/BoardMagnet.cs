using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Board.Solving;
using Game.Props;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

/// <summary>Applies the magnet prop to one board and tells the prop manager when it is worth offering.</summary>
/// <param name="defaultSource">The analytics source of a use that names none.</param>
sealed class BoardMagnet(GameGridHandler grid, BlockStateHandler solver, string defaultSource)
{
    const float GuideFillRate = .6f;

    static PropManager Props => PropManager.Instance;

    /// <summary>Lets the cells fall and charges the prop. Returns null when nothing would move.</summary>
    public MagnetResult? Apply()
    {
        if (!grid.IsFit(PropType.Magnet) || grid.ResponseToProp(PropType.Magnet) is not MagnetResult result)
            return null;
        solver.UpdateBlockState(false);
        Props.OnUseMagnet();
        return result;
    }

    public void ReportUse(string? source) =>
        AnalyticsItem.SendPropUse("magnet", source ?? defaultSource, 1, Props.GetPropCount(PropType.Magnet));

    /// <summary>The magnet is offered only on a board where it would help.</summary>
    public void UpdateAvailability() => Props.UpdateMeetCase(grid.IsFit(PropType.Magnet));

    /// <summary>Starts the one-time magnet guide if the board is crowded enough to show what the magnet does.</summary>
    public bool TryStartGuide()
    {
        if (Props.IsGuided(PropType.Magnet) || !GuideManager.Instance.IsAllCompleted)
            return false;
        if (!Props.IsUnLocked(PropType.Magnet) || grid.FillRate() < GuideFillRate || !grid.IsFit(PropType.Magnet))
            return false;
        Props.StartMagnetGuide();
        return true;
    }
}
