namespace Game.Platform.Identifier;

/// <summary>Asks the phone for the LUID, the identifier of this install.</summary>
public static class LuidManager
{
    sealed class Memory
    {
        public ILuid? Platform;
        public string? CurrentLuid;
    }

    static readonly PerRun<Memory> run = new(static () => new());

    /// <summary>Null until the phone has answered.</summary>
    public static string? GetLuid() => run.Value.CurrentLuid;

    public static void Init(LuidSettings settings)
    {
        run.Value.Platform = new AndroidLuid();
        run.Value.Platform.Init(settings.IsDebug(), settings.GetUuid());
    }

    /// <param name="onGenerate">Called on every answer of the phone. It replaces the previous callback.</param>
    public static void Generate(Action<string>? onGenerate)
    {
        if (run.Value.Platform is not { } platform)
        {
            D.Error("LuidManager need init first.");
            return;
        }
        platform.Generate(luid =>
        {
            run.Value.CurrentLuid = luid;
            onGenerate?.Invoke(luid);
        });
    }
}
