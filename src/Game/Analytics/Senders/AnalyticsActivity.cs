/*
 * Turns moments in a timed event's life into EventState events that differ in their state. Each
 * public method picks one state and hands it to Send, which builds the event, so a new field needs
 * setting in one place.
 */
using Game.Analytics.Catalogue;
using static Game.Analytics.Catalogue.EventState.StateEnum;

namespace Game.Analytics.Senders;

/// <summary>Reports the life of a timed event, from the download of its pack to its end.</summary>
public static class AnalyticsActivity
{
    public static void SendDownloadSuccess(int activityId, long costTime) =>
        Send(activityId, StateDownloadSuccess, costTime);

    /// <summary>
    /// The error is reported by its enum member name, so renaming a member changes the reported
    /// value.
    /// </summary>
    public static void SendDownloadFailed(int activityId, Enum error, long costTime) =>
        Send(activityId, StateDownloadFailed, costTime, error.ToString());

    public static void SendMatch(int id) => Send(id, StateMatchEvent);

    public static void SendGuide(int id) => Send(id, StateStart);

    public static void SendTimeOver(int id) => Send(id, StateClose);

    /// <summary>
    /// States other than the two download results keep the defaults, a cost of 0 and a null error.
    /// </summary>
    static void Send(int id, EventState.StateEnum state, long costTime = 0, string? error = null) =>
        GameAnalytics.SendEvent(
            new EventState
            {
                ActivityId = $"{id}",
                Error = error,
                State = state,
                CostTime = (int)costTime,
            }
        );
}
