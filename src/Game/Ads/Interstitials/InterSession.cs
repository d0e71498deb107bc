namespace Game.Ads.Interstitials;

/// <summary>The interstitial in progress.</summary>
/// <param name="CloseAction">Given the placement when the interstitial closes.</param>
/// <param name="HasReward">Whether closing it pays the pending reward.</param>
public sealed record InterSession(
    string PlacementId,
    string Position,
    Action<string>? CloseAction = null,
    bool HasReward = false
)
{
    public void Close()
    {
        try
        {
            CloseAction?.Invoke(PlacementId);
        }
        catch (Exception e)
        {
            D.Error("{0}", e);
        }
    }
}
