/*
 * Gathers constants for game modes, combos, launch records, ending screens and ads, plus version
 * objects. It has no logic; other code compares against these values or uses the texts as keys.
 * The const members are compiled into the code that uses them, so a separately built assembly
 * keeps the old value until it is rebuilt, while the fields of Versions are read at run time.
 */
using static Game.Foundation.VersionTools;

namespace Game.Foundation;

/// <summary>Numbers, preference names and versions that several areas share.</summary>
public static class Const
{
    /// <summary>The game's id at the online services.</summary>
    public const string ProductionId = "5f0c3a9e7b21d4868ac0e152";

    /// <summary>The least time, in seconds, that the loading screen shows its slogan.</summary>
    public const float WAITING_SLOGAN_TIME = 1.5f;

    /// <summary>A finished rotate tutorial whose guide is older than this clears the best score.</summary>
    public const int NEW_GUIDE_ID = 3;

    /// <summary>
    /// Zero is also what an unset int holds, so a mode that nothing assigned reads as normal.
    /// </summary>
    public const int GAME_MODE_NORMAL = 0;
    public const int GAME_MODE_HELL = 1;

    public const int COMBO_2_COUNT = 2;
    public const int COMBO_3_COUNT = 3;
    public const int COMBO_4_COUNT = 4;
    public const int COMBO_5_COUNT = 5;
    public const int COMBO_6_COUNT = 6;
    public const int COMBO_7_COUNT = 7;
    public const int COMBO_8_COUNT = 8;

    /// <summary>
    /// A preference is found by its exact text, so changing one of these makes a value saved under
    /// the old text unreachable.
    /// </summary>
    public const string SP_KEY_FIRST_LAUNCH_VERSION = "first-launch-version";
    public const string SP_KEY_FIRST_LAUNCH_DATE = "first-launch-date";
    public const string SP_KEY_LAST_LAUNCH_DATE = "last-launch-date";
    public const string SP_KEY_SRC_SPLASH_SEND_COUNT = "src-splash-send-count";
    public const string SP_KEY_ACT_LOGIN_SEND_COUNT = "act-login-send-count";
    /// <summary>
    /// The value is 1.0.3, although the name carries 1_04.
    /// </summary>
    public const string LAUNCH_VERSION_EARLY_1_04 = "1.0.3";
    /// <summary>
    /// Not a version number, so compare with this marker before parsing the text as one.
    /// </summary>
    public const string LAUNCH_VERSION_NOT_SET = "[not-set]";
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

    public const string SCREEN_ENDING_SHOW_TYPE_MAIN = "main";
    public const string SCREEN_ENDING_SHOW_TYPE_CONTINUE = "continue";
    public const string SCREEN_ENDING_SHOW_TYPE_MENU = "menu";
    /// <summary>
    /// The other three texts repeat the end of their names; this one has a prefix as well.
    /// </summary>
    public const string SCREEN_ENDING_SHOW_TYPE_GUIDE = "ending_guide";

    public const int LOW_SCORE_THRESHOLD = 700;
    /// <summary>
    /// The two limits are independent, so changing one leaves the other platform at 10.
    /// </summary>
    public const int FREE_ROTATE_LIMIT_ANDROID = 10;
    public const int FREE_ROTATE_LIMIT_IOS = 10;

    public const string PRIVACY_POLICY_KEY_CCPA = "privacypolicy-ccpa";
    public const string IOS_IDFA_REQUEST_KEY = "ios_idfa_request_key";

    public const string SLOGAN_ANDROID = "slogan_challenge_your_mind";
    public const string SLOGAN_IOS = "slogan_relaxing_challenging";
    public const string SLOGAN_JP_B = "slogan_jp1";
    public const string SLOGAN_JP_C = "slogan_jp2";
    public const string SLOGAN_JP_D = "slogan_jp3";

    /// <summary>
    /// These two flags are spelled greator and the totals below greater; keys match by exact text,
    /// so each must keep its own spelling for stored values to be found.
    /// </summary>
    public const string FLAG_TODAY_INTER_GREATER_5 = "flag-today-inter-greator-5";
    public const string FLAG_TODAY_INTER_GREATER_8 = "flag-today-inter-greator-8";
    public const string KEY_TOTAL_DAYS_MEET_INTER_GREATER_5 = "key-total-days-meet-inter-greater-5";
    public const string KEY_TOTAL_DAYS_MEET_INTER_GREATER_8 = "key-total-days-meet-inter-greater-8";
    public const string CLASSICAL_INTER_SHOW_EVERY = "classical_inter_show_every";
    public const string CLASSICAL_INTER_SHOW40_EVERY = "classical_inter_show40_every";
    public const string CLASSICAL_INTER_SHOW50_EVERY = "classical_inter_show50_every";
    public const string CLASSICAL_INTER_SHOW6_5_EVERY = "classical_inter_show6p5_every";

    public const string AnalyticsConfig = "Config/android_analytics_config";

    /// <summary>The releases that changed a feature for those who installed from then on.</summary>
    public static class Versions
    {
        /// <summary>
        /// An object built with new cannot be const, so these versions cannot serve as case labels
        /// or default arguments.
        /// </summary>
        public static readonly GameVersion V1_3_0 = new(1, 3, 0);
        public static readonly GameVersion V1_9_7 = new(1, 9, 7);
        public static readonly GameVersion V2_0_0 = new(2, 0, 0);
        public static readonly GameVersion V2_2_4 = new(2, 2, 4);
        public static readonly GameVersion V2_4_5 = new(2, 4, 5);
        public static readonly GameVersion V2_5_0 = new(2, 5, 0);
    }
}
