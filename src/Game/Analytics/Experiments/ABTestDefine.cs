/*
 * Holds the names and limits that the experiment classes share.
 */
namespace Game.Analytics.Experiments;

static class ABTestDefine
{
    public const int GroupIdMax = 1000000000;
    public const string LocalCacheConfigName = "abtest_cache_config_v4";
    public const string PlayerGroupIdKey = "abtest-v4-groupId";
    /// <summary>
    /// Sent to the phone as the default config file name in the settings JSON.
    /// </summary>
    public const string ABTestConfigPathRelativeToAssets = "abTest/abTestConfig.json";
    public const string LogPrefixTag = "[ABTestLib]:";
    /// <summary>
    /// ABTestManager creates its PhoneReceiver under this name.
    /// </summary>
    public const string GameObjectName = "ABTestManager";

    /// <summary>
    /// These keys are read from the phone's JSON messages, so they have to match what it sends.
    /// </summary>
    public const string EventNameKey = "eventNameKey";
    public const string UserPropertyKey = "userPropertyKey";
    public const string UserPropertyValue = "userPropertyValue";
    public const string EventPropertyKey = "eventPropertyKey";
    public const string EventPropertyValue = "eventPropertyValue";
}
