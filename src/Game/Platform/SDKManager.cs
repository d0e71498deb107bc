/*
 * Creates the ad manager on the first step of the Init iterator, which then completes without
 * waiting.
 */
using Game.Ads;

namespace Game.Platform;

[Unbuilt]
public sealed class SDKManager : Manager<SDKManager>
{
    public void InitLuid() { }

    public void InitAnalyze() { }

    public void InitPushSDK() { }

    public IEnumerator<Wait> Init()
    {
        GameAdManager.Create();
        yield break;
    }
}
