namespace Game.Props.Effects;

/// <summary>What the <see cref="BoardEffectManager"/> asks of the layer that shows its celebrations.</summary>
public interface IBoardEffectComponent
{
    bool IsPlayingBreakRecord { get; }
    Action? playBreakRecordFinishCallBack { get; set; }

    void PlayEffect(CoolEffectType type);
    void PlayScoreEffect(int num);
    void OnPlayBreakRecordFinish();
}
