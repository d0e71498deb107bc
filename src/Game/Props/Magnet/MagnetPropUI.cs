using Game.Board.Grid;
using Game.Modes;

namespace Game.Props.Magnet;

/// <summary>
/// The magnet button below the board. It is hidden until the magnet is unlocked and its guide was shown.
/// </summary>
[Unbuilt]
public sealed class MagnetPropUI : Node
{
    readonly PropButton button = new(Sprites.Magnet);

    public MagnetPropUI()
    {
        Size = button.Size;
        Add(button);
        button.actionClick = static () => GameMode.Instance.GetCurrentGameController()?.UseMagnet();
    }

    /// <summary>True while a bubble warns that pieces no longer fit.</summary>
    public bool HintBubbleShowing => false;

    public void Init(EGameMode mode, bool force)
    {
        Active =
            force || PropManager.Instance.IsUnLocked(PropType.Magnet) && PropManager.Instance.IsGuided(PropType.Magnet);
        InitState();
    }

    public void InitState()
    {
        var count = PropManager.Instance.GetPropCount(PropType.Magnet);
        button.Count.Value = $"{count}";
        SetBtnClickable(count > 0);
    }

    public void SetBtnClickable(bool clickable) => button.Interactable = clickable;

    public void Tick() { }

    public void TryShowDangerHint() { }

    public void CloseDangerHint() { }

    public void CloseHintBubble() { }

    public void StartTutorial() { }

    public void Clear() { }
}
