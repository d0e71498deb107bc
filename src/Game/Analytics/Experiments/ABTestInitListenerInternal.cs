namespace Game.Analytics.Experiments;

/// <summary>Hears from the phone that the experiments are ready.</summary>
public sealed class ABTestInitListenerInternal(IABTestInitListener? listener)
{
    public void OnInitResult(string isRemote)
    {
        ABTestManager.Instance.IsInited = true;
        listener?.OnInitResult(bool.TryParse(isRemote, out var remote) && remote);
    }
}
