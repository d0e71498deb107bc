/*
 * Holds constants and no behaviour: keys, launch markers and the values of environment flags.
 * Constants are compiled into the code that uses them, so other assemblies must be rebuilt after a
 * change.
 */
namespace Game.Shell;

[Unbuilt]
public static class Const
{
    /// <summary>The game's name at the services.</summary>
    public const string ProductionId = "5f0c3a9e7b21d4868ac0e152";

    public const string SP_KEY_FIRST_LAUNCH_VERSION = "first-launch-version";
    public const string SP_KEY_FIRST_LAUNCH_DATE = "first-launch-date";
    public const string SP_KEY_LAST_LAUNCH_DATE = "last-launch-date";
    public const string LAUNCH_VERSION_EARLY_1_04 = "1.0.3";
    /// <summary>
    /// This marker is not empty, so a test for an empty string does not find it.
    /// </summary>
    public const string LAUNCH_VERSION_NOT_SET = "[not-set]";
    /// <summary>
    /// Being -1, it stays distinct from a date stored as 0.
    /// </summary>
    public const int LAUNCH_DATE_NOT_SET = -1;
    public const string SP_KEY_LAST_LOGIN = "last-login";
    public const string SP_KEY_CONTINUOUS = "continuous";
    public const string SP_KEY_PLAY_DAYS = "play-days";
    public const string SP_KEY_LIFE_DAYS = "life-days";
    public const string SP_KEY_USER_ID = "user-id";
    public const string SP_KEY_REVIVAL_COUNT = "revival-count";
    public const string ENV_FLAG_PREFIX = "env";
    public const int ENV_FLAG_VALUE_MARKED = 1;
    public const int ENV_FLAG_VALUE_NOT_MARK = 0;
}
