using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Modes;
using Game.Tutorials;
using static Game.Analytics.AnalyticsPlatform;

namespace Game.Analytics.Growth;

/// <summary>
/// Sends the growth milestones of a player's first days, and a few that repeat. Those driven by a counter are listed in
/// <see cref="Milestones"/>; the others are in this class.
/// </summary>
public sealed class GlobalAnalyze : Analyze
{
    const int TwoHoursInSeconds = 7200;
    const int ScoreStep = 3000;
    const string ScoreThresholdKey = "score_every_3000";

    int day;

    // The first day ends at the first noon, when the day number may still be 1.
    bool firstDay;

    /// <summary>Called once per launch. Installs older than the milestones send none of them.</summary>
    public void Init()
    {
        day = Env.DaysSinceFirstLaunch();
        firstDay = day == 1;
        if (!Env.VersionIsLater1_03())
            return;
        if (day is 2 or 4 or 8)
            EmitOnce($"grt_{day - 1}r");
        if (firstDay)
            StartFirstDay();
        GameStatistics.Instance.DataEvent += OnData;
        EventBus.Register(this, TimeManager.DAY_CHANGED, _ => OnDayChanged());
    }

    void StartFirstDay()
    {
        DontDestory.Instance.Run(AfterTwoHours(TwoHoursInSeconds - Env.SecondsSinceFirstLaunch()));
        PlayerLifeCycle.AddGameEndListener(game =>
        {
            if (game.GameTime >= 250)
                EmitAtTimes("grt_1r_time250_ending3", 3);
            if (game.GameTime >= 300)
                EmitAtTimes("grt_1r_time300_ending2", 2);
            if (game.GameTime >= 500)
                EmitAtTimes("grt_1r_time500_ending1", 1);
        });
        PlayerLifeCycle.AddRoundEndListener(round =>
        {
            if (round.RountTime >= 36)
                EmitAtTimes("grt_1r_time36_round3", 3);
            if (round.RountTime >= 40)
                EmitAtTimes("grt_1r_time40_round2", 2);
            if (round.RountTime >= 60)
                EmitAtTimes("grt_1r_time60_round1", 1);
        });
    }

    IEnumerator<Wait> AfterTwoHours(int left)
    {
        if (left > 0)
            yield return Wait.Seconds(left);
        EmitOnce("grt_1r_1_2h");
    }

    void OnDayChanged()
    {
        day = Env.DaysSinceFirstLaunch();
        firstDay = false;
    }

    /// <summary>Makes the milestones behave as on another day since the install.</summary>
    public void DebugChangeDay(int newDay) => day = newDay;

    void OnData(DataKind kind, int value, int parameter)
    {
        if (kind == DataKind.SCORE)
            RaiseScoreThreshold(value);
        if (kind == DataKind.WATCH_INTER && day <= 7)
        {
            CountDaysWithInter(5);
            CountDaysWithInter(8);
        }
        foreach (var milestone in Milestones.Table)
        {
            var isInTime = milestone.LastDay == 1 ? firstDay : day <= milestone.LastDay;
            if (milestone.On != kind || !isInTime || !milestone.When(value, parameter))
                continue;
            if (milestone.Repeats)
                SendGrowth(milestone.Name, milestone.To);
            else
                EmitOnce(milestone.Name, milestone.To);
        }
    }

    /// <summary>Keeps the next multiple of 3000 that the all-time score has to reach. No event is tied to it.</summary>
    static void RaiseScoreThreshold(int total)
    {
        var threshold = App.Current.Prefs.GetInt(ScoreThresholdKey, ScoreStep);
        if (total >= threshold)
            App.Current.Prefs.SetInt(ScoreThresholdKey, threshold + ScoreStep);
    }

    /// <summary>Counts the days on which the player saw at least this many interstitial ads.</summary>
    void CountDaysWithInter(int count)
    {
        var todayKey = $"flag-today-inter-greator-{count}_{day}";
        var totalKey = $"key-total-days-meet-inter-greater-{count}";
        if (GameStatistics.Instance.Query(GameStatistics.Group.DAY, DataKind.WATCH_INTER) < count || Env.Flag(todayKey))
            return;
        Env.Mark(todayKey);
        var prefs = App.Current.Prefs;
        prefs.SetInt(totalKey, prefs.GetInt(totalKey) + 1);
        for (var days = 2; days <= Math.Min(3, prefs.GetInt(totalKey)); days++)
            EmitOnce($"grt_7d_daycount{days}_inter_{count}", All);
    }

    public void OnScoreUpdate(int score)
    {
        if (day != 1 || GameTutorial.IsPlayingTutorial)
            return;
        if (score >= 200)
            EmitOnce("grt_7r_score200");
        if (score >= 700)
            EmitOnce("grt_7r_score700");
    }

    public void EnterHomePage()
    {
        if (day == 1)
            EmitOnce("grt_3r_homepage_1");
    }

    public void OnAhaHappy()
    {
        if (day == 1)
            EmitOnce("grt_1r_firstahamode");
    }

    public void OnLoginSuccess()
    {
        if (day == 1)
            EmitOnce("grt_1r_login_success");
    }

    /// <summary>Sends a milestone, whether or not it was sent before.</summary>
    public static void Emit(string name, bool hasAf = false) => SendGrowth(name, Receivers(hasAf, hasFacebook: true));

    /// <summary>Sends a milestone once per install. Returns whether it was sent now.</summary>
    public static bool EmitOnce(string name, bool hasAf = false, bool hasFacebook = true) =>
        EmitOnce(name, Receivers(hasAf, hasFacebook));

    static bool EmitOnce(string name, AnalyticsPlatform to)
    {
        var flag = "once_env_" + name;
        if (Env.Flag(flag))
            return false;
        Env.Mark(flag);
        SendGrowth(name, to);
        SendFacebookStandardEvent(name);
        return true;
    }

    /// <summary>Sends a milestone on that call for its name, and on no other. Returns whether it was sent now.</summary>
    public static bool EmitAtTimes(string name, int number, bool hasAf = false)
    {
        var counter = "times_env_" + name;
        var isDue = Env.IsCountOut(counter, number);
        if (isDue)
            Emit(name, hasAf);
        Env.CountDown(counter, number);
        return isDue;
    }

    static AnalyticsPlatform Receivers(bool hasAf, bool hasFacebook) =>
        GameAnalytics.DefaultReceivers | (hasAf ? AppsFlyer : None) | (hasFacebook ? Facebook : None);

    /// <summary>Some milestones are also sent under the network's own standard event name.</summary>
    static void SendFacebookStandardEvent(string milestone)
    {
        Action<string>? send = milestone switch
        {
            "grt_1r_combo3_3" => FBLogCompleteTutorialEvent,
            "grt_1r_combo4_1" => FBLogAchieveLevelEvent,
            "grt_1r_combo3_play_main_3" => FBAchievementUnlock,
            "grt_1r_endplaycount_4" => FBRegistrationCompleteEvent,
            "grt_1r_splash_3_5" => FBContentViewEvent,
            "grt_1r_splash_2_classic" => FBLogAddToWishlistEvent,
            "grt_7r_score700" => FBLogRateEvent,
            _ => null,
        };
        send?.Invoke(milestone);
    }

    public static void FBRegistrationCompleteEvent(string contentId) =>
        SendToFacebook("fb_mobile_complete_registration", contentId);

    public static void FBLogCompleteTutorialEvent(string contentId) =>
        SendToFacebook("fb_mobile_tutorial_completion", contentId, ("fb_success", 1));

    public static void FBLogAchieveLevelEvent(string level) => SendToFacebook("fb_mobile_level_achieved", level);

    public static void FBAchievementUnlock(string contentId) =>
        SendToFacebook("fb_mobile_achievement_unlocked", contentId);

    public static void FBLogAddToWishlistEvent(string contentId) =>
        SendToFacebook("fb_mobile_add_to_wishlist", contentId);

    public static void FBContentViewEvent(string contentId) => SendToFacebook("fb_mobile_content_view", contentId);

    public static void FBLogRateEvent(string contentId) =>
        SendToFacebook("fb_mobile_rate", contentId, ("fb_max_rating_value", 5));

    static void SendToFacebook(string name, string contentId, (string Key, int Value)? extra = null)
    {
        var pairs = new Dictionary<string, object?> { ["fb_content_id"] = contentId };
        if (extra is var (key, value))
            pairs[key] = value;
        GameAnalytics.SendEvent(name, pairs, Facebook);
    }
}
