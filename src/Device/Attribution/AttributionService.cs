namespace Device.Attribution;

/// <summary>Finds out where the install came from. Refusing, it reports a failure and tries again at the next launch.</summary>
public sealed class AttributionService : DeviceService<AttributionService>
{
    const string KnownKey = "attribution";
    const string ReceiverName = "AnalyticsEngineHelper";

    /// <summary>The JSON that the service will find.</summary>
    public string ConversionData { get; set; } = """{"af_status":"Organic"}""";

    /// <summary>Empty on the first launch: the data then arrives later, as a message.</summary>
    public string GetConversionData()
    {
        var known = App.DevicePrefs.GetText(KnownKey);
        if (known == "")
            Deliver();
        return known;
    }

    void Deliver()
    {
        if (Responder.Refuses)
        {
            Responder.Send(ReceiverName, "OnAppsflyerConversionDataFail", "The install could not be attributed.");
            return;
        }
        Responder.Later(() => App.DevicePrefs.SetText(KnownKey, ConversionData));
        Responder.Send(ReceiverName, "OnAppsflyerConversionDataSucceed", ConversionData);
    }
}
