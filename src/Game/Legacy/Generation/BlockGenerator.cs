using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Generation;
using Game.BrickBoard.Rules;

namespace Game.Legacy.Generation;

/// <summary>The state of the game for which a set is generated.</summary>
public struct BlockGenerateParam
{
    public int Score;
    public int FillCount;
    public int EmptyCount;
    public int PreBestScore;

    // Only the generator of event levels reads these three; the other takes them from its score rules.
    public float AhaRate;
    public int TypeRateLevel;
    public int BlockRateLevel;

    public readonly float EmptyShare => (float)EmptyCount / (FillCount + EmptyCount);
}

/// <summary>Chooses the pieces of a round in the earlier play core.</summary>
public abstract class BlockGenerator(int capacity)
{
    /// <summary>The pieces of the set that is being drawn.</summary>
    protected List<int> Result { get; } = new(capacity);
    protected IBlockStateHandler StateHandler { get; private set; } = null!;
    protected SlotHandler? SlotHandler { get; private set; }

    public BlockGenerator SetStateHandler(IBlockStateHandler handler)
    {
        StateHandler = handler;
        return this;
    }

    public BlockGenerator SetSlotHandler(SlotHandler handler)
    {
        SlotHandler = handler;
        return this;
    }

    public abstract BlockGenerateResult Gen(BlockGenerateParam param);
}
