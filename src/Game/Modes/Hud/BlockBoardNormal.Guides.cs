/*
 * Holds the HUD's guidance for new players: hiding and restoring parts of the page, finger hints
 * that lead a piece to the board or the holder, the first-gift highlight and the magnet lesson.
 * The finger belongs to the shared TutorialUI, so each hint keeps a flag for whether it is
 * showing, and its stop method does nothing while that flag is false. The magnet lesson is a
 * pending request: it is tried when asked for and again whenever a screen closes, until its
 * conditions hold.
 */
using Game.Board.Grid;
using Game.Modes.Tray;
using Game.Props;
using Game.Shell.Widgets.Pictures;
using Game.Tutorials;

namespace Game.Modes.Hud;

// The first games: what is hidden until it has been explained, and the finger that shows where to go.
public partial class BlockBoardNormal
{
    /// <summary>
    /// Nodes lifted by Raise, kept so that HideFirstGiftTutorial can undo exactly those.
    /// </summary>
    readonly List<Node> raised = [];
    bool showDragToHolderTutorial;
    bool showDragToBoardTutorial;
    /// <summary>
    /// Stays true until the lesson has started, so a request made under an open screen is not lost.
    /// </summary>
    bool shouldShowMagnetTutorial;

    /// <summary>
    /// Pairs with StopTutorial, which brings back the information area, the score widget and the
    /// normal rotate state.
    /// </summary>
    public void StartTutorial()
    {
        infoObj.Active = false;
        ScoreWidget.StartTutorial();
        UpdateRotateFunctionState(tutorial: true);
    }

    public void StopTutorial()
    {
        // Made active before the fade, which then starts from fully transparent.
        infoObj.Active = true;
        infoObj.FadeTo(1, .3f, from: 0);
        ScoreWidget.StopTutorial();
        UpdateRotateFunctionState(tutorial: false);
    }

    /// <summary>A tutorial that is about turning.</summary>
    public void StartTutorialWithRotate(MainTutorialWithRotateItemStage? stage)
    {
        infoObj.Active = false;
        ScoreWidget.StartTutorial();
        // Rotation is switched on and unlocked for the lesson, while the item count stays hidden
        // until StopTutorialWithRotate.
        rotatePropPanel.SetRotateActive(true);
        UnlockRotate();
        rotatePropPanel.SetCountTextActive(false);
    }

    /// <summary>
    /// Brings back the count alone; the information area and the score widget return through
    /// StopTutorial.
    /// </summary>
    public void StopTutorialWithRotate(MainTutorialWithRotateItemStage? stage) =>
        rotatePropPanel.SetCountTextActive(true);

    void StartDragToBoardTutorial()
    {
        // Without a piece to point at, the flag stays false and nothing is subscribed, so there is
        // nothing to stop later.
        if (slotWidgetUI.GetDraggableInZoneList(out _) is not { } zone)
            return;
        ShowFinger(zone, new(50, 420), speed: 250, small: false);
        // The event is raised for pieces in general, so taking any of them ends the hint.
        // StopDragToBoardTutorial must remove this handler, or it would outlive the hint.
        Draggable.OnDraggableClickDown += OnPieceTaken;
        showDragToBoardTutorial = true;
    }

    static void ShowFinger(Node zone, Vector2 to, float speed, bool small)
    {
        zone.MoveToFront(); // on its way it passes over the other zones
        TutorialUI.Instance.ShowFinger(zone, new(10, 10), to, speed, showLight: false, sortOrder: 0, small);
    }

    void OnPieceTaken(Draggable piece) => StopDragToBoardTutorial();

    void StopDragToBoardTutorial()
    {
        // Without this guard, a call with no hint showing would hide a finger that another
        // tutorial had put up.
        if (!showDragToBoardTutorial)
            return;
        showDragToBoardTutorial = false;
        TutorialUI.Instance.HideFinger();
        Draggable.OnDraggableClickDown -= OnPieceTaken;
    }

    /// <summary>A finger leads the first piece to the holder. Its zone comes back, or null when there is no piece to lead.</summary>
    public Node? StartDragToHolderTutorial(bool useHint, out int slotIndex)
    {
        if (useHint)
            holder.HolderUI.SetHintActive(true);
        if (slotWidgetUI.GetDraggableInZoneList(out slotIndex) is not { } zone)
            return null;
        // ShowFinger expects its destination relative to the zone, so the holder's world position
        // is converted first.
        ShowFinger(zone, zone.ToLocal(holder.WorldPosition), speed: 300, small: true);
        showDragToHolderTutorial = true;
        return zone;
    }

    void StopDragToHolderTutorial()
    {
        if (!showDragToHolderTutorial)
            return;
        showDragToHolderTutorial = false;
        holder.HolderUI.SetHintActive(false);
        TutorialUI.Instance.HideFinger();
    }

    /// <summary>
    /// Safe to call at any time, since each stop method checks its own flag.
    /// </summary>
    void StopFingerHints()
    {
        StopDragToBoardTutorial();
        StopDragToHolderTutorial();
    }

    public void OnPutToHolder() => StopDragToHolderTutorial();

    public void ShowFirstGiftTutorial()
    {
        if (StartDragToHolderTutorial(useHint: false, out var slotIndex) is not { } zone)
            return;
        // The rotate image goes one step higher than its zone, 12 against 11, so it stays on top
        // of it.
        Raise(zone, 11);
        Raise(slotWidgetUI.ZoneList[slotIndex].Zone.RotateImage, 12);
    }

    void Raise(Node node, int by)
    {
        node.Add(new CanvasSortingRaiser { raiseSortings = by });
        raised.Add(node);
    }

    public void HideFirstGiftTutorial()
    {
        // Stops the finger first, then removes the raisers. A node whose raiser is already gone is
        // skipped, and clearing the list lets the next highlight start afresh.
        StopDragToHolderTutorial();
        foreach (var node in raised)
            node.Get<CanvasSortingRaiser>()?.Destroy();
        raised.Clear();
    }

    public void ShowFirstGiftHolderTutorial() => holder.HolderUI.SetHolderRootOrderRaise(9);

    public void HideFirstGiftHolderTutorial() => holder.HolderUI.ResetHolderRootOrderRaise();

    public void OnGenNewBlocks() => TryShowDangerHint();

    public void TryShowDangerHint() => magnetPropUI.TryShowDangerHint();

    public void CloseDangerHint() => magnetPropUI.CloseDangerHint();

    public void CloseDangerHintBubble() => magnetPropUI.CloseHintBubble();

    public void OnStartMagnetGuide()
    {
        // Recorded before the check, so if a screen is open now, OnUIClose can try again. With two
        // screens above the page, the lesson starts after the second one closes.
        shouldShowMagnetTutorial = true;
        CheckMagnetTutorial();
    }

    /// <summary>It waits until no screen stands above the page.</summary>
    void CheckMagnetTutorial()
    {
        if (!shouldShowMagnetTutorial || PropManager.Instance.IsGuided(PropType.Magnet) || allAboveUiCount != 0)
            return;
        // Takes down the holder hint first, so its finger does not stay up during the magnet
        // lesson.
        StopDragToHolderTutorial();
        // The panel is set up before the props are arranged, and the lesson starts once both are
        // in place.
        magnetPropUI.Init(GetGameMode(), force: true);
        magnetAndRotate.Arrange();
        magnetPropUI.StartTutorial();
        shouldShowMagnetTutorial = false;
    }
}
