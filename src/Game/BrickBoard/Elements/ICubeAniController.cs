using Game.BrickBoard.Control;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>Shows one entity of the brick board and plays its animations, one after another.</summary>
public interface ICubeAniController
{
    /// <summary>Views are pooled, so this is called again for every entity that the view shows.</summary>
    void Init(Block block, IBoardView boardView);

    /// <summary>Plays the task now, or after those that came before it.</summary>
    void SetState(CubeAniTask aniTask);

    /// <summary>Stops all animations and drops the tasks without calling their callbacks.</summary>
    void Clear();
    bool CheckHasAnim();
    void SetGray(bool isShowGray, float delayTime);
}
