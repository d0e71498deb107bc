using static Game.Foundation.VersionTools;

namespace Game.Foundation;

// Launch dates, versions and days played. A played day begins at noon, as in all daily counters.
static partial class Env
{
    public static string FirstLaunchVersion
    {
        get => Prefs.GetText(Const.SP_KEY_FIRST_LAUNCH_VERSION, Const.LAUNCH_VERSION_NOT_SET);
        set => Prefs.SetText(Const.SP_KEY_FIRST_LAUNCH_VERSION, value);
    }

    public static GameVersion FirstGameVersion => state.Value.FirstVersion;

    public static bool IsSameOrLaterLaunchVersion(GameVersion version) => IsSameOrLater(FirstGameVersion, version);

    /// <summary>False for players who installed before the guides existed; they have every feature unlocked.</summary>
    public static bool Is200OrLater() => IsSameOrLaterLaunchVersion(Const.Versions.V2_0_0);

    public static bool Is304OrLater() => IsSameOrLaterLaunchVersion(new(3, 0, 4));

    public static bool Is310OrLater() => IsSameOrLaterLaunchVersion(new(3, 1, 0));

    public static bool VersionIsLater1_03() =>
        FirstLaunchVersion is not (Const.LAUNCH_VERSION_NOT_SET or Const.LAUNCH_VERSION_EARLY_1_04);

    public static int FirstLaunchDateInSecond
    {
        get => Prefs.GetInt(Const.SP_KEY_FIRST_LAUNCH_DATE, Const.LAUNCH_DATE_NOT_SET);
        set => Prefs.SetInt(Const.SP_KEY_FIRST_LAUNCH_DATE, value);
    }

    /// <summary>The time of the previous launch.</summary>
    public static int LastLaunchDateInSecond => state.Value.LastLaunch;
    static bool LaunchedBefore => LastLaunchDateInSecond != Const.LAUNCH_DATE_NOT_SET;

    public static void UpdateaLastLaunchDate()
    {
        state.Value.LastLaunch = Prefs.GetInt(Const.SP_KEY_LAST_LAUNCH_DATE, Const.LAUNCH_DATE_NOT_SET);
        Prefs.SetInt(Const.SP_KEY_LAST_LAUNCH_DATE, (int)Now.TimestampSecond());
    }

    static TimeSpan SinceFirstLaunch => Now - FirstLaunchDateInSecond.ConvertToDateTime();

    static int CalendarDaysSince(int launch) => (Now.Date - launch.ConvertToDateTime().Date).Days;

    /// <summary>The day of the first launch is day 1.</summary>
    public static int DaysSinceFirstLaunch() => LaunchedBefore ? CalendarDaysSince(FirstLaunchDateInSecond) + 1 : 1;

    public static int DaysSinceLastLaunch() => LaunchedBefore ? CalendarDaysSince(LastLaunchDateInSecond) : -1;

    public static int HoursSinceFirstLaunch() => (int)Math.Floor(SinceFirstLaunch.TotalHours);

    public static int SecondsSinceFirstLaunch() => (int)Math.Floor(SinceFirstLaunch.TotalSeconds);

    /// <summary>The number of days on which the game was played.</summary>
    public static int PlayDayCount
    {
        get => Prefs.GetInt(Const.SP_KEY_PLAY_DAYS, 1);
        set => Prefs.SetInt(Const.SP_KEY_PLAY_DAYS, value);
    }

    /// <summary>The age of this installation in days, counted from 1.</summary>
    public static int LifeDayCount
    {
        get => Prefs.GetInt(Const.SP_KEY_LIFE_DAYS, 1);
        set => Prefs.SetInt(Const.SP_KEY_LIFE_DAYS, value);
    }

    public static void ModifyLivingDay(int day) => LifeDayCount = day;

    /// <summary>Called at start-up and whenever the day changes.</summary>
    public static void UpdatePlayDayCount()
    {
        var today = Now.GetJulianDay();
        var last = Prefs.GetInt(Const.SP_KEY_LAST_LOGIN, today);
        var streak = Prefs.GetInt(Const.SP_KEY_CONTINUOUS);
        if (today != last)
            PlayDayCount++;
        Prefs.SetInt(Const.SP_KEY_LAST_LOGIN, today);
        streak = (today - last) switch
        {
            1 => streak + 1,
            <= 0 => streak,
            _ => 0,
        };
        Prefs.SetInt(Const.SP_KEY_CONTINUOUS, streak);

        var first = FirstLaunchDateInSecond;
        var age = first == Const.LAUNCH_DATE_NOT_SET ? 1 : today - first.ConvertToDateTime().GetJulianDay() + 1;
        // The first launch lies ahead if the player's clock was wrong then. The days played count instead.
        LifeDayCount = Math.Max(LifeDayCount, age > 0 ? age : PlayDayCount);
    }
}
