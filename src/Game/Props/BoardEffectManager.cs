/*
 * Accepts effect requests without playing anything, and reports that no record effect is running.
 */
namespace Game.Props;

[Unbuilt]
public sealed class BoardEffectManager : Manager<BoardEffectManager>
{
    public bool IsPlayingBreakRecord => false;
    public void LoadEffect(Node parent) { }
    public void PlayEffect(CoolEffectType type) { }
    public void PlayCombRewardEffect(int count, Node? target) { }
}
