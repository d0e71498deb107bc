using Game.Modes.Puzzle;

namespace Game.Props.Markers;

/// <summary>Shows each target of a puzzle level as a flower marker on its cell.</summary>
public sealed class PuzzleBlockItemData() : AbstractBlockItemData(slotCount: 4)
{
    public override void Enter() => PuzzleManager.Instance.ReadRewardItem(Grid);

    public override void AfterNewGame() => PuzzleManager.Instance.ReadRewardItem(Grid);

    public override int CheckExist(int x, int y, bool take)
    {
        var kind = base.CheckExist(x, y, take);
        if (kind > 0 && take)
            PuzzleManager.Instance.CollectRewardItem(x, y, needUpdate: false);
        return kind;
    }
}
