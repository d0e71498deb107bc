namespace Game.Analytics.Experiments;

public interface IABTestInitListener
{
    /// <summary>The values can be read from now on; they may have come from a server.</summary>
    void OnInitResult(bool isRemote);
}
