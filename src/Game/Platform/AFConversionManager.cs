/*
 * Answers as if no attribution has arrived: the record is null, listeners are dropped uncalled and
 * no campaign is low.
 */
namespace Game.Platform;

/// <summary>Provides the install attribution.</summary>
[Unbuilt]
public sealed class AFConversionManager
{
    static readonly PerRun<AFConversionManager> instance = new(static () => new());

    public static AFConversionManager Get() => instance.Value;

    public AfData? AfData => null;

    public void AddListener(Action<AfData> listener) { }

    public static bool IsLowCampaign => false;
}
