namespace Game.Analytics;

/// <summary>An event that knows its name and its pairs.</summary>
public interface IAnalyticsBundle
{
    string Name { get; }
    bool MakeTransaction(long tid);
}
