using Game.BrickBoard.Control;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>Shows an entity as a tile, and ends every task at once.</summary>
[Unbuilt]
public sealed class BlockAniController : Node, ICubeAniController
{
    IBoardView boardView = null!;

    public BlockAniController() => Add(SelfBlockEffect);

    public BlockEffect SelfBlockEffect { get; } = new();

    public void Init(Block block, IBoardView boardView)
    {
        this.boardView = boardView;
        SelfBlockEffect.Size = new Vector2(block.SizeX, block.SizeY) * 96;
        SelfBlockEffect.SetDefaultImage();
    }

    public void SetState(CubeAniTask aniTask)
    {
        if (aniTask.BehaviorRet is CubeAniMovementData move)
        {
            Position = boardView.GetLocalPositionInBoard(move.To);
            boardView.UpdateBlockPos(move.Id, move.To);
        }
        aniTask.CollectCallBack?.Invoke();
        aniTask.FinishCallBack?.Invoke();
    }

    public void Clear() => SetGray(false, 0);

    public bool CheckHasAnim() => false;

    public void SetGray(bool isShowGray, float delayTime) => SelfBlockEffect.Grey = isShowGray ? 1 : 0;
}
