namespace Game.Analytics.Experiments;

public interface IABTestInitListener
{
    /// <summary>Called when the experiment values can be read.</summary>
    void OnInitResult(bool isRemote);
}

/// <summary>The same result as the phone sends it, as text.</summary>
public interface IABTestInitListenerInternal
{
    void OnInitResult(string isRemote);
}
