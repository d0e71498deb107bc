using Game.Board.Grid;
using Game.Props;
using Game.Props.Magnet;

namespace Game.Modes.Hud;

/// <summary>
/// Holds the magnet tutorial back until no screen covers the play page, and closes the magnet's tip at a press.
/// </summary>
/// <param name="buttonRow">The row that holds the magnet button; the tutorial needs it laid out at once.</param>
sealed class HudMagnetGuide(MagnetPropUI magnet, Row buttonRow, FingerHints fingerHints)
{
    EGameMode? pendingMode;

    public void Request(EGameMode mode) => pendingMode = mode;

    public void Tick()
    {
        StartPendingTutorial();
        // The tip lies over the tray and lets the pointer through, so a press on it closes it too.
        if (magnet.App.Pointer.WentDown && magnet.HintBubbleShowing && ScorePageUI.IsInFront)
            magnet.CloseHintBubble();
    }

    // The request itself cannot start it: at launch the request comes just before the home page opens.
    void StartPendingTutorial()
    {
        if (pendingMode is not { } mode || PropManager.Instance.IsGuided(PropType.Magnet))
            return;
        if (!ScorePageUI.IsInFront)
            return;
        fingerHints.StopDragToHolderTutorial();
        magnet.Init(mode, force: true);
        buttonRow.Arrange();
        magnet.StartTutorial();
        pendingMode = null;
    }
}
