namespace Game.Ads;

[Unbuilt]
public static class RoundEndAdHandler
{
    public static void Init() { }
}
