using Game.Foundation.Rolls;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.Board.Generation;

/// <summary>The sets that are dealt after a revival.</summary>
public abstract partial class BaseBlockGenerator
{
    /// <summary>The piece that the last <see cref="GenRevivalBlocks"/> chose for its clear.</summary>
    public int LastRevivalComboId { get; private set; }

    void GenRevivalFixBlock()
    {
        Set.Clear();
        for (var i = 0; i < SetSize; i++)
            Add(FallbackPiece);
        PostGen();
    }

    /// <summary>Deals a piece that clears lines, three or more if possible, and two more pieces that fit.</summary>
    public void GenRevivalBlocks()
    {
        var clearing = Solver.GetComboBlockListMoreThan3();
        if (clearing.Length == 0)
            clearing = [.. Solver.GetUsingBlockId().Where(Solver.IsPossibleClear)];
        if (clearing.Length == 0)
            clearing = [.. Solver.GetUsingBlockId().Where(Solver.IsPossibleFillWithoutClear)];
        LastRevivalComboId = clearing.Length == 0 ? FallbackPiece : IntVector2Roll.Roll(clearing);

        Set.Clear();
        Add(LastRevivalComboId);
        SetEqualChoices([.. Solver.GetUsingBlockId().Where(Solver.IsPossibleFill)]);
        while (Set.Count < SetSize)
            Add(Choices.Draw(otherwise: FallbackPiece));
        PostGen();
    }
}
