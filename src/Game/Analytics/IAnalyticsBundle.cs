namespace Game.Analytics;

/// <summary>An analytics event that can write its own pairs into a transaction.</summary>
public interface IAnalyticsBundle
{
    string Name { get; }
    bool MakeTransaction(long tid);
}
