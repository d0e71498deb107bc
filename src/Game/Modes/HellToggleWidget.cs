using Game.Board;

namespace Game.Modes;

/// <summary>Classic or hard.</summary>
[Unbuilt]
public sealed class HellToggleWidget : Node
{
    public void AddChangeModeAction(Action<EGameMode> callback) { }
    public void Apply() => Active = false;
    public void DisApply() { }
}
