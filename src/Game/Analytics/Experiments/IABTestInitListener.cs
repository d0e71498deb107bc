namespace Game.Analytics.Experiments;

public interface IABTestInitListener
{
    /// <summary>Called when the experiment values can be read.</summary>
    void OnInitResult(bool isRemote);
}
