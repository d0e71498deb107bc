using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public static class AnalyticsBtnClick
{
    public static void Click(BtnClick.BtnNameEnum btnName, BtnClick.SourceEnum source) =>
        GameAnalytics.SendEvent(new BtnClick { BtnName = btnName, Source = source });
}
