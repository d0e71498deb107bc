using Game.BrickBoard.Control;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>Shows one entity of the brick board and plays what happens to it. Views are pooled.</summary>
public interface ICubeAniController
{
    /// <summary>Takes on the entity's current look.</summary>
    void Init(Block block, IBoardView boardView);

    /// <summary>Plays the task now, or after those that came before it.</summary>
    void SetState(CubeAniTask aniTask);

    /// <summary>Stops everything, and drops all tasks without their callbacks.</summary>
    void Clear();

    bool CheckHasAnim();

    void SetGray(bool isShowGray, float delayTime);
}
