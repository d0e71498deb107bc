using Game.Board;

namespace Game.Props;

/// <summary>The magnet below the board. It is out of sight for whoever has not been shown what it does.</summary>
[Unbuilt]
public sealed class MagnetPropUI : Node
{
    readonly PropKey key = new(Sprites.Magnet);

    public MagnetPropUI()
    {
        Size = key.Size;
        Add(key);
        key.actionClick = static () => GameMode.Instance.GetCurrentGameController()?.UseMagnet();
    }

    /// <summary>It points out that pieces have no place left.</summary>
    public bool HintBubbleShowing => false;

    public void Init(EGameMode mode, bool force)
    {
        Active = force || PropManager.Instance.IsUnlocked(PropType.Magnet) && PropManager.Instance.IsGuided(PropType.Magnet);
        InitState();
    }

    public void InitState()
    {
        var count = PropManager.Instance.GetCount(PropType.Magnet);
        key.Count.Value = $"{count}";
        SetBtnClickable(count > 0);
    }

    public void SetBtnClickable(bool clickable) => key.Interactable = clickable;
    public void Tick() { }
    public void TryShowDangerHint() { }
    public void CloseDangerHint() { }
    public void CloseHintBubble() { }
    public void StartTutorial() { }
    public void Clear() { }
}
