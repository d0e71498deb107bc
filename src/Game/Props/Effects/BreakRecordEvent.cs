namespace Game.Props.Effects;

/// <summary>Lets a clip tell that the banner of a new record is over.</summary>
public sealed class BreakRecordEvent : Component
{
    public void OnPlayBreakRecordFinish()
    {
        if (BoardEffectManager.Exists)
            BoardEffectManager.Instance.OnPlayBreakRecordFinish();
    }
}
