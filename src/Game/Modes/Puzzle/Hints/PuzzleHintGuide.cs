/*
 * Leads the player through a stored answer one piece at a time. Run lists the pieces by slot,
 * listens to drags and fills, and starts the first step; NextStep finds the slot and cell of the
 * next piece, and Show points at them. A fill that matches moves on, while a different one closes
 * the guide and calls onExit. All endings go through Close, which clears the board's marks and the
 * listeners before it calls back.
 */
using System.Globalization;
using Game.Board;
using Game.Modes.Tray;
using Game.Props.Markers;
using Game.Tutorials;

namespace Game.Modes.Puzzle.Hints;

/// <summary>
/// Walks the player through a level's answer: a finger carries each piece to its place. Any other move ends it.
/// </summary>
public sealed class PuzzleHintGuide
{
    const float FingerSpeed = 300;
    const int LastStep = GameConst.Puzzle.SlotsCount - 1;

    /// <summary>
    /// Pieces still to be placed, with the slot each started in. Entries are removed one by one, so
    /// equal pieces keep separate slots.
    /// </summary>
    readonly List<(int Piece, int Slot)> unplayed = [];
    PuzzleConfig.Answer[] answers = [];
    Action? onExit;
    Action? onFinish;
    int step;
    int fromSlot;
    IntVector2 toCell;

    public bool Running { get; private set; }

    static IGameController Game => PuzzleManager.Instance.gameController!;

    /// <param name="onExit">Called when the player leaves the answer.</param>
    /// <param name="onFinish">Called after the last step.</param>
    public void Run(PuzzleData data, Action? onExit, Action? onFinish)
    {
        // A second call while running is ignored, and its callbacks are dropped with it.
        if (Running)
            return;
        answers = data.Board.answer;
        if (answers.Length == 0)
        {
            D.Error("错误, 该配置没有答案 {0}", data.cfg_id);
            return;
        }
        this.onExit = onExit;
        this.onFinish = onFinish;
        unplayed.Clear();
        unplayed.AddRange(data.Board.shapes.Select(static (piece, slot) => (piece, slot)));
        EventBus.Register(this, EventDef.OnBeginDrag, drag => Show(heldSlot: ((DragEvent)drag!).SlotIndex));
        EventBus.Register(this, EventDef.OnEndDrag, _ => Show(heldSlot: null));
        EventBus.Register(this, EventDef.OnFill, fill => OnFill((FillEvent)fill!));
        Running = true;
        // NextStep counts up before it reads, so -1 makes it begin with answer 0.
        step = -1;
        NextStep();
    }

    /// <param name="notify">Counts as leaving the answer.</param>
    public void Stop(bool notify)
    {
        if (Running)
            DoClose(notify);
    }

    /// <inheritdoc cref="Stop"/>
    public void DoClose(bool notify) => Close(notify ? onExit : null);

    void NextStep()
    {
        if (++step == answers.Length)
        {
            Close(onFinish);
            return;
        }
        var answer = answers[step];
        // Compares the piece as text with the answer's sid and takes the first match. With pieces
        // 5, 7, 5, the first answer "5" takes slot 0 and the next "5" takes slot 2.
        var index = unplayed.FindIndex(left => left.Piece.ToString(CultureInfo.InvariantCulture) == answer.sid);
        if (index < 0)
        {
            D.Error("答案出现错误");
            DoClose(notify: true);
            return;
        }
        fromSlot = unplayed[index].Slot;
        toCell = new(answer.x, answer.y);
        unplayed.RemoveAt(index);
        Show(heldSlot: null);
    }

    void OnFill(FillEvent fill)
    {
        // Only fills that are marked Modify and have a result of 0 or more count as moves.
        if (!fill.Modify || fill.FillResult < 0)
            return;
        // Here the step alone decides, without a look at slot or cell. Shorter answers end in
        // NextStep instead.
        if (step == LastStep)
            Close(onFinish);
        else if (fill.BlockSlot.SlotIndex == fromSlot && fill.Position == toCell)
            NextStep();
        else
            DoClose(notify: true);
    }

    /// <summary>The finger shows while no piece is held, the target also while the right one is.</summary>
    void Show(int? heldSlot)
    {
        Hide();
        var slot = Game.GetSlotsContainer().GetSlotView(fromSlot);
        if (slot.DraggableView is not { } piece)
            return;
        var board = Game.GetBoardPanel();
        if (heldSlot == null)
            TutorialUI.Instance.ShowFinger(slot, piece, board.GetBlockWorldPosition(toCell.x, toCell.y), FingerSpeed);
        // With fromSlot 1, holding nothing shows finger and target, holding slot 1 shows the
        // target alone, and holding slot 0 shows neither.
        if (heldSlot == null || heldSlot == fromSlot)
            board.ShowTutorialBlock(
                toCell,
                piece.BlockShape.offsetList,
                useOnlyPossibleSprite: true,
                hasAnimation: false,
                withBreath: false
            );
    }

    static void Hide()
    {
        TutorialUI.Instance.HideFinger();
        Game.GetBoardPanel().ClearTutorialBlock();
    }

    void Close(Action? then)
    {
        Hide();
        // Cleared before the callback runs, because the callback may read Running, as the refresh
        // of the hint button does, or start the guide again.
        Running = false;
        EventBus.Unregister(this);
        then?.Invoke();
    }
}
