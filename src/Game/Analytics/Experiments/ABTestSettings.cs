namespace Game.Analytics.Experiments;

public sealed record ABTestSettings
{
    public string ProductId { get; init; } = "";
    public IABTestEventListener? EventListener { get; init; }
    public bool IsDebug { get; set; }
    public bool IsShowLog { get; init; }

    /// <summary>Enables tracking of the experiments that the player was exposed to.</summary>
    public bool StainingEnabled { get; init; }
    public ABTestResultMode ResultMode { get; init; } = ABTestResultMode.CreateLocalMode();
    public IABTestInitListener? InitListener { get; init; }

    public static string GetFixedDefaultConfigPath() => ABTestDefine.ABTestConfigPathRelativeToAssets;

    public string SerializeToJSON() =>
        Json.Text(
            new
            {
                productionId = ProductId,
                defaultConfigFileName = GetFixedDefaultConfigPath(),
                isDebug = IsDebug,
                isShowLog = IsShowLog,
                isDyeing = StainingEnabled,
                abResultMode = new { mode = ResultMode.Mode, waitTime = ResultMode.WaitTimeMS },
            }
        );
}
