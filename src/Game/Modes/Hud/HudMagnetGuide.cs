using Game.Board.Grid;
using Game.Props;
using Game.Props.Magnet;

namespace Game.Modes.Hud;

/// <summary>Holds the magnet tutorial back until no screen covers the play page.</summary>
/// <param name="buttonRow">The row that holds the magnet button; the tutorial needs it laid out at once.</param>
sealed class HudMagnetGuide(MagnetPropUI magnet, Row buttonRow, ScreensAbovePage screensAbove, FingerHints fingerHints)
{
    EGameMode? pendingMode;

    public void Request(EGameMode mode) => pendingMode = mode;

    /// <summary>
    /// Starts a requested tutorial. The request itself cannot: at launch it comes just before the home page opens.
    /// </summary>
    public void Tick()
    {
        if (pendingMode is not { } mode || PropManager.Instance.IsGuided(PropType.Magnet))
            return;
        if (screensAbove.Any || UIManager.Instance.IsUIOpened(UIType.HomePage))
            return;
        fingerHints.StopDragToHolderTutorial();
        magnet.Init(mode, force: true);
        buttonRow.Arrange();
        magnet.StartTutorial();
        pendingMode = null;
    }
}
