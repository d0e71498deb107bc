/*
 * Keeps the current session's id and start time and sends a SesStart event whenever a session
 * begins. InitSesId begins one unconditionally; CheckSendSesStart begins one only when the current
 * session is too old.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

/// <summary>A session begins with the program, and again when the player comes back after it has lasted half an hour.</summary>
public static class AnalyticsSes
{
    const int SesMinMinutes = 30;

    sealed class Session
    {
        public string Id = "NotSet";
        public DateTime Begun;
    }

    static readonly PerRun<Session> run = new(static () => new());

    public static string GetSesId() => run.Value.Id;

    public static void InitSesId() => Begin(isLaunch: true);

    public static void CheckSendSesStart(bool isLaunch)
    {
        // Age counts from the session's beginning, not from the last activity. Exactly 30 minutes
        // keeps the session; 30.5 replaces it.
        if ((App.Current.Clock.UtcNow - run.Value.Begun).TotalMinutes > SesMinMinutes)
            Begin(isLaunch);
    }

    static void Begin(bool isLaunch)
    {
        // Id and time are stored before the send, so GetSesId already returns the new id while the
        // event goes out.
        run.Value.Id = App.Current.NewId();
        run.Value.Begun = App.Current.Clock.UtcNow;
        GameAnalytics.SendEvent(
            new SesStart
            {
                StartType = isLaunch
                    ? SesStart.StartTypeEnum.StartTypeNormal
                    : SesStart.StartTypeEnum.StartTypeBackground,
            }
        );
    }
}
