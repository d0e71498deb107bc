/*
 * Lets the game controller run without any drawing, by giving it a board and a tray that answer at
 * once. Calls that mark something are kept in lists and flags for the caller to read, and the
 * others do nothing. The two share one space of points, in which a board point is its cell and the
 * holder has a point of its own off the board.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;

namespace Dev.Bricks;

/// <summary>A board that draws nothing and only remembers its marks. Its world points are cells.</summary>
public class HeadlessBoard : IBoardDisplay
{
    public List<IntVector2> CanPut { get; } = [];
    public List<IntVector2> Tip { get; } = [];
    public List<int> Hinted { get; } = [];
    /// <summary>
    /// Set by the caller: while true, the board reports its animations as unfinished.
    /// </summary>
    public bool IsAnimating { get; set; }

    public virtual void Init(
        Dictionary<int, Brick> bricks,
        Dictionary<int, BrickAttach> brickAttaches,
        Dictionary<int, Block> outBoardBlocks,
        GameRecord gameRecord,
        IActivityPlayer player
    ) { }

    /// <summary>
    /// Virtual like the other empty methods here, so that a derived board can observe the calls.
    /// </summary>
    public virtual void PlayFillAnim(FillResult ret) { }

    public virtual void PlayBehaviorResult(BehaviorResult ret) { }

    /// <summary>
    /// Replaces the earlier marks with a copy, so later changes to the caller's list don't show
    /// here.
    /// </summary>
    public void SetBlocksCanPut(List<IntVector2> canPutPos) => Copy(canPutPos, CanPut);

    public void SetBlocksHint(List<int> blocksId) => Copy(blocksId, Hinted);

    public void SetBlocksTip(List<IntVector2> tipPos) => Copy(tipPos, Tip);

    /// <summary>
    /// Leaves the tips alone, which only ClearTipEffect and a new SetBlocksTip remove.
    /// </summary>
    public void ClearBlocksEffect()
    {
        CanPut.Clear();
        Hinted.Clear();
    }

    public void ClearTipEffect() => Tip.Clear();

    public virtual void SetBlocksGray() { }

    public bool CheckAllBlockAnimFinish() => !IsAnimating;

    /// <summary>
    /// The point (3, 4) is the cell (3, 4). No bounds are checked, so points off the board give
    /// cells off the board.
    /// </summary>
    public IntVector2 GetRowColWithWorldPos(Vector2 worldPos) => new(worldPos);

    public virtual void ClearBoard() { }

    static void Copy<T>(List<T> from, List<T> to)
    {
        // The two lists must differ, as clearing a shared one would lose the content before it is
        // copied.
        to.Clear();
        to.AddRange(from);
    }
}

/// <summary>A tray that draws nothing.</summary>
public sealed class HeadlessTray : ISlotsWidget
{
    /// <summary>The world point of the holder.</summary>
    public static readonly IntVector2 Holder = new(-5, -5);

    /// <summary>
    /// One past the indices 0 to SlotCount - 1.
    /// </summary>
    public int HolderIndex => ActivityGameData.SlotCount;
    public List<int> SentBack { get; } = [];
    public bool IsGuiding { get; private set; }
    public bool IsHolderLit { get; private set; }

    /// <summary>
    /// Only the exact point counts, not its surroundings, so a parking move must be dropped
    /// precisely on Holder.
    /// </summary>
    public bool IsInHolder(Vector2 worldPos) => worldPos == (Vector2)Holder;

    /// <summary>
    /// Adds to the list each time, and OnGameStart doesn't empty it, so it can span several games.
    /// </summary>
    public void MoveBack(int index) => SentBack.Add(index);

    public void GuideToHolder(int index) => IsGuiding = true;

    public void TryCancelGuideToHolder() => IsGuiding = false;

    public void ShowHolderHighLight() => IsHolderLit = true;

    public void TryCancelHolderHighLight() => IsHolderLit = false;

    public void OnGameStart() => IsGuiding = IsHolderLit = false;

    public void OnGameExit() { }

    public void SetGamePlay(IGameController controller) { }

    public void SetSlot(int index, int id, bool canPut, bool canRotate) { }

    public void SetBlock(int index, int id) { }

    public void AppendElements(int index, Dictionary<VectorInt2, int> elements) { }

    public void RotateSlot(int index, SlotData slotData, bool preCanPut) { }

    public void FreshSlot(int index, SlotData slotData) { }

    public void RemoveSlot(int index) { }

    public void MoveToHolder(int index, SlotData slotData) { }

    public void ShowTips(int index, List<IntVector2> tips) { }

    public void ClearTips(int index, bool canPut) { }
}
