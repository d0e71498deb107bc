/*
 * Holds the session id and start time and announces each new session with a SesStart event.
 * InitSesId and an expired CheckSendSesStart both go through Begin, which renews the time, then
 * the id, then sends.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Sessions;

/// <summary>Starts a session at launch, and again when the player returns to one older than half an hour.</summary>
public static class AnalyticsSes
{
    const int SesMinMinutes = 30;

    sealed class Session
    {
        public string Id = "NotSet";
        public DateTime StartTime;
    }

    static readonly PerRun<Session> run = new(static () => new());

    public static string GetSesId() => run.Value.Id;

    public static void InitSesId() => Begin(isLaunch: true);

    public static void CheckSendSesStart(bool isLaunch)
    {
        // Strictly greater: a session aged exactly 30 minutes goes on. Before the first Begin,
        // StartTime is the default date, so this check starts a session.
        if ((App.Current.Clock.UtcNow - run.Value.StartTime).TotalMinutes > SesMinMinutes)
            Begin(isLaunch);
    }

    static void Begin(bool isLaunch)
    {
        run.Value.StartTime = App.Current.Clock.UtcNow;
        GenerateSesId();
        SendSesStart(isLaunch);
    }

    /// <summary>
    /// Changes the id alone; the start time stays and no event is sent, unlike Begin.
    /// </summary>
    public static void GenerateSesId() => run.Value.Id = App.Current.NewId();

    public static void SendSesStart(bool isLaunch) =>
        GameAnalytics.SendEvent(
            new SesStart
            {
                StartType = isLaunch
                    ? SesStart.StartTypeEnum.StartTypeNormal
                    : SesStart.StartTypeEnum.StartTypeBackground,
            }
        );
}
