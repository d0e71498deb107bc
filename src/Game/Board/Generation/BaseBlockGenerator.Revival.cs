using Game.Foundation.Rolls;

namespace Game.Board.Generation;

/// <summary>What a revived player gets.</summary>
public abstract partial class BaseBlockGenerator
{
    /// <summary>The piece of the last <see cref="GenRevivalBlocks"/> that was to clear most.</summary>
    public int LastRevivalComboId { get; private set; }

    void GenRevivalFixBlock()
    {
        Set.Clear();
        for (var i = 0; i < SetSize; i++)
            Add(BlockGenerateDefine.FallbackPiece);
        PostGen();
    }

    /// <summary>Kinder than three single cells: the greatest clear that the board has room for, and two pieces that fit.</summary>
    public void GenRevivalBlocks()
    {
        var clearing = Solver.GetComboBlockListMoreThan3();
        if (clearing.Length == 0)
            clearing = [.. Solver.GetUsingBlockId().Where(Solver.IsPossibleClear)];
        if (clearing.Length == 0)
            clearing = [.. Solver.GetUsingBlockId().Where(Solver.IsPossibleFillWithoutClear)];
        LastRevivalComboId = clearing.Length == 0 ? BlockGenerateDefine.FallbackPiece : IntVector2Roll.Roll(clearing);

        Set.Clear();
        Add(LastRevivalComboId);
        SetEqualChoices([.. Solver.GetUsingBlockId().Where(Solver.IsPossibleFill)]);
        while (Set.Count < SetSize)
            Add(Choices.Draw(otherwise: BlockGenerateDefine.FallbackPiece));
        PostGen();
    }
}
