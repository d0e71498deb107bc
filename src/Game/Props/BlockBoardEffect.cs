using Game.Shell.Audio;

namespace Game.Props;

/// <summary>Gathers what one move deserves, and plays it one after another.</summary>
[Unbuilt]
public sealed class BlockBoardEffect : Component
{
    public void PlayNewRecordEffect() { }
    public void AddForWaitingToPlayEffectListByCoolEffectType(CoolEffectType type) { }
    public void PlayClearEffect(int len) => AudioPlayer.PlayAudio(len is >= 2 and <= 8 ? GameAudioType.AudioCombo1 + (len - 1) : GameAudioType.AudioCombo1);
    public void OnFillEnd() { }
}
