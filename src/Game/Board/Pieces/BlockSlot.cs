/*
 * Tracks the piece a slot shows, the piece as dealt and the turns since. Rotate, Reset and Clear
 * all go through Update, which also looks up the next rotation. The constructor sets only BlockId,
 * so the origin and next piece count only after an Update.
 */
namespace Game.Board.Pieces;

/// <summary>A place for one offered piece, or the holder.</summary>
public sealed class BlockSlot(int slotIndex, bool holder, int blockId)
{
    public const int ID_EMPTY = GameConst.EmptyBlockId;

    public int SlotIndex { get; } = slotIndex;
    public bool InHolder { get; } = holder;
    public int BlockId { get; private set; } = blockId;

    /// <summary>The piece as it was dealt, before any rotation.</summary>
    public int OriginBlockId { get; private set; }

    /// <summary>The piece that the next rotation gives.</summary>
    public int NextBlockId { get; private set; }
    /// <summary>
    /// Keeps rising through a full turn, so it can exceed 0 while IsRotated is false.
    /// </summary>
    public int RotateCount { get; private set; }

    public bool IsEmpty => BlockId == ID_EMPTY;
    public bool CanRotate => !IsEmpty && NextBlockId != ID_EMPTY && NextBlockId != BlockId;
    public bool IsRotated => !IsEmpty && BlockId != OriginBlockId;

    public void Update(int blockId, int originBlockId, int rotateCount)
    {
        BlockId = blockId;
        OriginBlockId = originBlockId;
        RotateCount = rotateCount;
        // Comes after BlockId is set, because the lookup reads it.
        UpdateNextBlock();
    }

    public void Rotate() => Update(NextBlockId, OriginBlockId, RotateCount + 1);

    public void Reset() => Update(OriginBlockId, OriginBlockId, 0);

    public void Clear() => Update(ID_EMPTY, ID_EMPTY, 0);

    /// <summary>
    /// An id without a shape entry gives ID_EMPTY, which turns CanRotate off.
    /// </summary>
    public void UpdateNextBlock() =>
        NextBlockId = Config<BlockShapeConfig>.Instance.GetData(BlockId)?.block_rotate ?? ID_EMPTY;
}
