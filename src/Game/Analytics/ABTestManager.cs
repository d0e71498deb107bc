namespace Game.Analytics;

[Unbuilt]
public static class ABTestManager
{
    /// <summary>Two letters, or nothing when it is not known.</summary>
    public static string? GetCountry() => App.Current.Device.Country;
}
