namespace Game.Ads;

[Unbuilt]
public sealed class GameAdManager : Manager<GameAdManager>
{
    public void UpdateBannerAdWhenDayChange() { }
}
