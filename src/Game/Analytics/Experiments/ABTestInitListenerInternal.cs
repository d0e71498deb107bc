namespace Game.Analytics.Experiments;

/// <summary>Receives the phone's message that the experiment values are ready.</summary>
public sealed class ABTestInitListenerInternal(IABTestInitListener? listener) : IABTestInitListenerInternal
{
    public void SetListner(IABTestInitListener? value) => listener = value;

    public void OnInitResult(string isRemote)
    {
        ABTestManager.Instance.IsInited = true;
        listener?.OnInitResult(bool.TryParse(isRemote, out var remote) && remote);
    }
}
