/*
 * Keeps what the game knows about this installation and player. Values that must survive a restart
 * are read from and written to the preferences, while the rest live in one RunState object that
 * Init fills at start-up. Init needs a host connected through FoundationHost, because it asks it
 * for the country. Until Init has run, the state holds only initial values, such as an empty
 * country and a default first version.
 */
using static Game.Foundation.VersionTools;

namespace Game.Foundation;

/// <summary>Facts about this installation and its player. <see cref="Init"/> is the first step of start-up.</summary>
public static partial class Env
{
    public const bool DEBUG = false;
    public const bool PreRelease = false;
    public const bool Release = true;

    /// <summary>The id of the platform's best-score leaderboard.</summary>
    public const string BoardId = "vorlet_best_score";

    const string TopScoreKey = "LeaderBoard_top-score";
    const string RateUsKey = "rate_us_request_count";

    sealed class RunState
    {
        public bool IsNewUser = true;
        public bool Draging;
        /// <summary>
        /// Null until IsTablet is first read.
        /// </summary>
        public bool? IsTablet;
        public int LastLaunch = Const.LAUNCH_DATE_NOT_SET;
        public int RevivalTutorialCount;
        public GameVersion FirstVersion;
        public string Country = "";
    }

    static readonly PerRun<RunState> state = new(() => new());

    static Prefs Prefs => App.Current.Prefs;
    static DateTime Now => App.Current.Clock.Now;

    public static void Init()
    {
        var current = state.Value;
        // Must read the flag before the next line sets it; in the reverse order no player would
        // ever count as new.
        current.IsNewUser = Prefs.GetInt(PlayerPrefsKeys.NEW_USER_FLAG) == 0;
        Prefs.SetInt(PlayerPrefsKeys.NEW_USER_FLAG, 1);
        // Written only once. A player who is not new but has no stored version gets the early
        // marker instead of the current version, which would wrongly pass checks such as
        // Is200OrLater.
        if (FirstLaunchVersion == Const.LAUNCH_VERSION_NOT_SET)
            FirstLaunchVersion = current.IsNewUser ? App.Current.Setup.Version : Const.LAUNCH_VERSION_EARLY_1_04;
        current.FirstVersion = new(FirstLaunchVersion);
        // Must precede UpdatePlayDayCount, which derives the age of the installation from this
        // date.
        if (FirstLaunchDateInSecond == Const.LAUNCH_DATE_NOT_SET)
            FirstLaunchDateInSecond = (int)Now.TimestampSecond();
        current.RevivalTutorialCount = Prefs.GetInt(Const.SP_KEY_REVIVAL_COUNT);
        UpdatePlayDayCount();
        // Keeps the stored launch time in the run state, then overwrites it with the present. A
        // second call in the same run would lose the time of the previous launch.
        UpdateaLastLaunchDate();
        ModifyTheCountryCode(FoundationHost.Current.Country);
    }

    public static bool IsNewUser => state.Value.IsNewUser;

    /// <summary>The country code in lower case; empty when it is unknown.</summary>
    public static string CountryCode => state.Value.Country;

    public static void ModifyTheCountryCode(string? code) => state.Value.Country = (code ?? "").ToLowerInvariant();

    public static string UserId
    {
        get
        {
            // Creates and stores an id on the first read, so later reads return the same one.
            if (Prefs.GetText(Const.SP_KEY_USER_ID) == "")
                Prefs.SetText(Const.SP_KEY_USER_ID, App.Current.NewId());
            return Prefs.GetText(Const.SP_KEY_USER_ID);
        }
    }

    public static bool IsTablet => state.Value.IsTablet ??= FoundationHost.Current.IsTablet;

    /// <summary>True while no piece is dragged and no tween runs.</summary>
    public static bool Idle => !Draging && App.Current.Tweens.Idle;
    public static bool Draging
    {
        get => state.Value.Draging;
        set => state.Value.Draging = value;
    }

    /// <summary>The best score as notifications show it.</summary>
    public static string TopScore
    {
        get => Prefs.GetText(TopScoreKey, " - ");
        set => Prefs.SetText(TopScoreKey, value);
    }
    public static int RateUsRequestCount
    {
        get => Prefs.GetInt(RateUsKey);
        set => Prefs.SetInt(RateUsKey, value);
    }

    public static int GetRevivalTutorialCount() => state.Value.RevivalTutorialCount;

    /// <summary>
    /// Updates the run state and the preferences together, as the getter reads only the state.
    /// </summary>
    public static void SetRevivalTutorialCount(int count) =>
        Prefs.SetInt(Const.SP_KEY_REVIVAL_COUNT, state.Value.RevivalTutorialCount = count);

    /// <summary>
    /// Flags and counters share these keys, so a name must serve only one of them. A counter with
    /// start 3 is stored as 2, then as 1, where IsCountOut is true, then as 0, where it is false
    /// again.
    /// </summary>
    static string FlagKey(string name) => $"{Const.ENV_FLAG_PREFIX}_{name}";

    public static bool Flag(string name) => Prefs.GetInt(FlagKey(name)) == Const.ENV_FLAG_VALUE_MARKED;

    public static void Mark(string name) => Prefs.SetInt(FlagKey(name), Const.ENV_FLAG_VALUE_MARKED);

    /// <summary>Decrements a stored counter, which begins at <paramref name="start"/>.</summary>
    public static void CountDown(string name, int start) =>
        Prefs.SetInt(FlagKey(name), Prefs.GetInt(FlagKey(name), start) - 1);

    /// <summary>True only while the counter is exactly 1.</summary>
    public static bool IsCountOut(string name, int start) => Prefs.GetInt(FlagKey(name), start) == 1;
}
