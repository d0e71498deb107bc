using System.Collections.Concurrent;
using Engine.Platform;

namespace Game.Analytics.Bridge;

/// <summary>Receives messages from the phone's analytics and runs work from other threads on the main thread.</summary>
public sealed class AnalyticsEngineHelper : Manager<AnalyticsEngineHelper>
{
    readonly ConcurrentQueue<Action> runOnMainThread = [];

    public static AnalyticsEngineHelper? Get() => Exists ? Instance : null;

    public static new AnalyticsEngineHelper Create() => Get() ?? Manager<AnalyticsEngineHelper>.Create();

    /// <summary>May be called from any thread. An action queued by a running action runs in the same frame.</summary>
    public void RunOnMainThread(Action action) => runOnMainThread.Enqueue(action);

    protected override void OnWake() =>
        Node.Add(
            new PhoneReceiver(nameof(AnalyticsEngineHelper))
            {
                ["OnAppsflyerConversionDataSucceed"] = AFConversionDataListener.SetupAfSuccessData,
                ["OnAppsflyerConversionDataFail"] = AFConversionDataListener.SetupAfFailData,
                ["OnHarvoltIdFetched"] = GameAnalytics.FetchHarvoltId,
            }
        );

    protected override void OnUpdate()
    {
        while (runOnMainThread.TryDequeue(out var action))
            App.RunGuarded(action, "[Analytics] An action from another thread");
    }
}
