namespace Game.Analytics.Bridge;

/// <summary>Stores the install attribution reported by the phone and passes it to a single listener.</summary>
public static class AFConversionDataListener
{
    sealed class Memory
    {
        public Dictionary<string, object?>? SavedData;
        public string? FailData;
        public Action<Dictionary<string, object?>> Action = static _ => { };
    }

    static readonly PerRun<Memory> run = new(static () => new());

    public static Dictionary<string, object?>? GetData() => run.Value.SavedData;

    public static string? FailData => run.Value.FailData;

    public static void Init(string afData)
    {
        AnalyticsEngineHelper.Create();
        SetupAfSuccessData(afData);
    }

    public static void SetupAfSuccessData(string data)
    {
        if (string.IsNullOrEmpty(data))
            return;
        try
        {
            run.Value.SavedData = Json.ReadMap(data);
            run.Value.Action(run.Value.SavedData);
        }
        catch (Exception e)
        {
            App.Current.Log.Error(e, "[Analytics] Conversion data");
        }
    }

    public static void SetupAfFailData(string data) => run.Value.FailData = data;

    /// <summary>Replaces the previous listener. The new one is called at once if the data is already known.</summary>
    public static void SetListener(Action<Dictionary<string, object?>> action)
    {
        run.Value.Action = action;
        if (GetData() is { Count: > 0 } known)
            action(known);
    }
}
