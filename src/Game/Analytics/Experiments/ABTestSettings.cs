/*
 * Collects the options for ABTestManager.Init, either through the long constructor or through
 * chained setters on an empty object. Each setter changes this object and returns it, so a chain
 * makes no copies. The manager keeps the object and reads the listeners from it, while
 * SerializeToJSON passes the other options to the phone.
 */
namespace Game.Analytics.Experiments;

public sealed class ABTestSettings()
{
    /// <summary>
    /// Has to chain to the empty primary constructor, as C# requires. All defaults are then
    /// overwritten.
    /// </summary>
    public ABTestSettings(
        string productId,
        IABTestEventListener? eventListener,
        bool isDebug,
        bool isShowLog,
        bool stainingEnabled,
        ABTestResultMode resultMode,
        IABTestInitListener? initListener
    )
        : this()
    {
        ProductId = productId;
        EventListener = eventListener;
        IsDebug = isDebug;
        IsShowLog = isShowLog;
        StainingEnabled = stainingEnabled;
        ResultMode = resultMode;
        InitListener = initListener;
    }

    public string ProductId { get; private set; } = "";
    public IABTestEventListener? EventListener { get; private set; }
    public bool IsDebug { get; private set; }
    public bool IsShowLog { get; private set; }

    /// <summary>Enables tracking of the experiments that the player was exposed to.</summary>
    public bool StainingEnabled { get; private set; }
    /// <summary>
    /// Local mode is the default, so settings without a result mode do not wait for a server.
    /// </summary>
    public ABTestResultMode ResultMode { get; private set; } = ABTestResultMode.CreateLocalMode();
    public IABTestInitListener? InitListener { get; private set; }

    public ABTestSettings SetProductId(string value)
    {
        ProductId = value;
        return this;
    }

    /// <summary>
    /// Has to be called before ABTestManager.Init, which reads the listener once and hands it to
    /// its message handler. The same holds for SetInitListner.
    /// </summary>
    public ABTestSettings SetEventListener(IABTestEventListener? value)
    {
        EventListener = value;
        return this;
    }

    /// <summary>
    /// Also takes effect after Init for the checks in ABTestManager, which holds this same object.
    /// The JSON already sent to the phone does not change.
    /// </summary>
    public ABTestSettings SetDebug(bool value)
    {
        IsDebug = value;
        return this;
    }

    public ABTestSettings SetShowLog(bool value)
    {
        IsShowLog = value;
        return this;
    }

    public ABTestSettings SetStainingEnabled(bool value)
    {
        StainingEnabled = value;
        return this;
    }

    public ABTestSettings SetResultMode(ABTestResultMode value)
    {
        ResultMode = value;
        return this;
    }

    public ABTestSettings SetInitListner(IABTestInitListener? value)
    {
        InitListener = value;
        return this;
    }

    public static string GetFixedDefaultConfigPath() => ABTestDefine.ABTestConfigPathRelativeToAssets;

    /// <summary>
    /// The property names become the JSON keys that the phone receives, and some differ from the C#
    /// names, such as productionId and isDyeing. The listeners are left out because they are called
    /// from C#. The result mode is a nested object, {"mode":1,"waitTime":0} by default.
    /// </summary>
    public string SerializeToJSON() =>
        Json.Text(
            new
            {
                productionId = ProductId,
                defaultConfigFileName = GetFixedDefaultConfigPath(),
                isDebug = IsDebug,
                isShowLog = IsShowLog,
                isDyeing = StainingEnabled,
                abResultMode = ResultMode.SerializeToJSON(),
            }
        );
}
