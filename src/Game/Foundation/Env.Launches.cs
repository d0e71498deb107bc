using static Game.Foundation.VersionTools;

namespace Game.Foundation;

// Launches, versions and days played. A day begins at noon here as in all daily counts.
static partial class Env
{
    public static string FirstLaunchVersion
    {
        get => Prefs.GetText(Const.SP_KEY_FIRST_LAUNCH_VERSION, Const.LAUNCH_VERSION_NOT_SET);
        set => Prefs.SetText(Const.SP_KEY_FIRST_LAUNCH_VERSION, value);
    }

    public static GameVersion FirstGameVersion => state.Value.FirstVersion;

    public static bool IsSameOrLaterLaunchVersion(GameVersion version) => IsSameOrLater(FirstGameVersion, version);

    /// <summary>Whoever came before the guides had everything open from the start.</summary>
    public static bool Is200OrLater() => IsSameOrLaterLaunchVersion(new(2, 0, 0));

    public static bool Is304OrLater() => IsSameOrLaterLaunchVersion(new(3, 0, 4));

    public static bool Is310OrLater() => IsSameOrLaterLaunchVersion(new(3, 1, 0));

    public static bool VersionIsLater1_03() =>
        FirstLaunchVersion is not (Const.LAUNCH_VERSION_NOT_SET or Const.LAUNCH_VERSION_EARLY_1_04);

    public static int FirstLaunchDateInSecond
    {
        get => Prefs.GetInt(Const.SP_KEY_FIRST_LAUNCH_DATE, Const.LAUNCH_DATE_NOT_SET);
        set => Prefs.SetInt(Const.SP_KEY_FIRST_LAUNCH_DATE, value);
    }

    /// <summary>The launch before this one.</summary>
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

    /// <summary>On how many days the game was played.</summary>
    public static int PlayDayCount
    {
        get => Prefs.GetInt(Const.SP_KEY_PLAY_DAYS, 1);
        set => Prefs.SetInt(Const.SP_KEY_PLAY_DAYS, value);
    }

    /// <summary>On which day of its life this installation is.</summary>
    public static int LifeDayCount
    {
        get => Prefs.GetInt(Const.SP_KEY_LIFE_DAYS, 1);
        set => Prefs.SetInt(Const.SP_KEY_LIFE_DAYS, value);
    }

    public static void ModifyLivingDay(int day) => LifeDayCount = day;

    /// <summary>At each start and whenever the day turns.</summary>
    public static void UpdatePlayDayCount()
    {
        var today = Now.GetJulianDay();
        var first = FirstLaunchDateInSecond;
        LifeDayCount =
            first == Const.LAUNCH_DATE_NOT_SET
                ? 1
                : Math.Max(LifeDayCount, today - first.ConvertToDateTime().GetJulianDay() + 1);

        var last = Prefs.GetInt(Const.SP_KEY_LAST_LOGIN, today);
        var run = Prefs.GetInt(Const.SP_KEY_CONTINUOUS);
        if (today != last)
            PlayDayCount++;
        Prefs.SetInt(Const.SP_KEY_LAST_LOGIN, today);
        Prefs.SetInt(
            Const.SP_KEY_CONTINUOUS,
            (today - last) switch
            {
                1 => run + 1,
                <= 0 => run,
                _ => 0,
            }
        );
    }
}
