/*
 * Reports whether a rewarded video was ready when an offer checked for it, whether it became ready
 * later, and the buttons that offer it. The short overloads convert or fill in arguments and pass
 * them to the full ones, which build the events.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

/// <summary>Reports the readiness of rewarded videos and the buttons that offer them.</summary>
public static class AnalyticsRv
{
    /// <summary>Reports what an offer's first check found.</summary>
    public static void SendRvTimeLoad(RvTimeLoad.TimingEnum timing, RvTimeLoad.LoadStateEnum loadState) =>
        GameAnalytics.SendEvent(new RvTimeLoad { Timing = timing, LoadState = loadState });

    /// <summary>
    /// Maps the flag to success or failed; callers with another load state use the enum overload.
    /// </summary>
    public static void SendRvTimeLoad(RvTimeLoad.TimingEnum timing, bool isReady) =>
        SendRvTimeLoad(
            timing,
            isReady ? RvTimeLoad.LoadStateEnum.LoadStateSuccess : RvTimeLoad.LoadStateEnum.LoadStateFailed
        );

    /// <summary>Reports a video that became ready while its offer was open.</summary>
    public static void SendRvAfterTimeLoad(RvAftertimeLoad.TimingEnum timing) =>
        GameAnalytics.SendEvent(
            new RvAftertimeLoad { Timing = timing, LoadState = RvAftertimeLoad.LoadStateEnum.LoadStateSuccess }
        );

    /// <summary>
    /// The four nulls leave out the ad show id, placement, position and placement type.
    /// </summary>
    public static void SendRvButtonShow(
        RvBtnShow.BtnNameEnum btnName,
        RvBtnShow.SourceEnum source,
        RvBtnShow.BtnStateEnum btnState
    ) => SendRvButtonShow(null, null, null, null, btnName, source, btnState);

    /// <summary>
    /// An omitted btnState is sent as the default value of its type. The leading four strings can
    /// be swapped without a compile error.
    /// </summary>
    public static void SendRvButtonShow(
        string? adShowId,
        string? placement,
        string? position,
        string? placementType,
        RvBtnShow.BtnNameEnum btnName,
        RvBtnShow.SourceEnum source,
        RvBtnShow.BtnStateEnum btnState = default
    ) =>
        GameAnalytics.SendEvent(
            new RvBtnShow
            {
                BtnName = btnName,
                Source = source,
                BtnState = btnState,
                PlacementType = placementType,
                Placement = placement,
                AdShowId = adShowId,
                Position = position,
            }
        );
}
