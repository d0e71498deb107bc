/*
 * Spends a magnet on the board and decides when the player is introduced to it. UseMagnet goes on
 * only if the grid answers with a MagnetResult, and may end the game. CheckMagnetGuide follows a
 * placement that did not lose.
 */
using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Props;
using Game.Tutorials;

namespace Game.Modes;

public abstract partial class ScoreGameController
{
    public void UseMagnet(string? source = null)
    {
        if (IsEnding || grid.ResponseToProp(PropType.Magnet) is not MagnetResult result)
            return;
        // The board has changed, so the solver looks again before UpdateSlotsState asks it what
        // fits.
        solver.UpdateBlockState(false);
        PropManager.Instance.OnUseMagnet();
        UpdateSlotsState();
        view.OnUseMagnet(result, grid.GetBoardData());
        data.SetDirty();
        if (CheckFailure())
            ProcessFailure();
        AnalyticsItem.SendPropUse("magnet", source ?? MagnetSource, 1, PropManager.Instance.GetCount(PropType.Magnet));
    }

    protected abstract string MagnetSource { get; }

    /// <summary>The magnet offers itself only where it would help.</summary>
    void UpdateMagnetCase() => PropManager.Instance.isMeetCase = grid.IsFit(PropType.Magnet);

    void CheckMagnetGuide()
    {
        var props = PropManager.Instance;
        // At a fill rate of .59 the guide waits; from .6 on it may start.
        if (
            IsEnding
            || props.IsGuided(PropType.Magnet)
            || !GuideManager.Instance.IsAllCompleted
            || !props.IsUnlocked(PropType.Magnet)
            || grid.FillRate() < .6f
            || !grid.IsFit(PropType.Magnet)
        )
            return;
        props.StartMagnetGuide();
        view.OnStartMagnetGuide();
    }
}
