using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public static class AnalyticsIDFA
{
    /// <summary>Reports the answer to the request for the advertising id.</summary>
    public static void BtnClick(string state) =>
        GameAnalytics.SendEvent(
            new IdfaBtnClick
            {
                Source = "idfa_dlg",
                BtnName = "idfa_btn",
                Result = state is "allow" or "not_allow" ? state : "unknow",
            }
        );
}
