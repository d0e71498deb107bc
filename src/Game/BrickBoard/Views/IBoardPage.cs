using Game.BrickBoard.Control;

namespace Game.BrickBoard.Views;

/// <summary>What the board of an event level asks of the page that it lies on.</summary>
public interface IBoardPage
{
    /// <summary>Called when a level starts or is resumed.</summary>
    void UpdatePage(GameRecord gameRecord);
    void UpdateScore(int catcher, int current, int target);

    /// <summary>One collectable has arrived at its target.</summary>
    void CollectionItem(int id);

    /// <summary>The world point that a collectable flies to.</summary>
    Vector2 GetCollectTargetPos(int targetId);
    void PlayLeafComboAnim();

    /// <summary>Loads a template from the pack of the running event; null when the pack has none at that path.</summary>
    Template? LoadFromPack(string path);
}
