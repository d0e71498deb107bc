using Game.BrickBoard.Control;
using Game.BrickBoard.Saves;

namespace Game.Events.Play.Panels;

/// <summary>Shows the goal of a level: a score to reach, perhaps ahead of a catcher, or things to collect.</summary>
public abstract class AbsScorePanel : Node, IScorePanel
{
    public abstract void InitScoreMode(int initScore, int maxScore);

    public abstract void InitCatcherScoreMode(int catcherScore, int initScore, int maxScore);

    public abstract void InitCollectMode(IReadOnlyList<Collection> collections);

    public abstract void UpdateScore(int score);

    public virtual void UpdateCatcherScore(int score) { }

    /// <summary>One collectable has arrived.</summary>
    public abstract void CollectItem(int itemId);

    public virtual void OnGameSuccess() { }

    public virtual void OnGameFail(EFailureReason reason) { }

    /// <summary>The world point that a collectable flies to.</summary>
    public abstract Vector2 GetCollectTargetPos(int id);

    public virtual bool IsPlayingAnimation() => false;
}
