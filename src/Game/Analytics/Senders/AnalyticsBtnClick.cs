/*
 * Reports button clicks, with a separate event type for the magnet button. Each event has a plain
 * form and a form that also carries rewarded-video details. The magnet's plain form delegates to
 * its detailed one, while Click builds its own event.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public static class AnalyticsBtnClick
{
    /// <summary>
    /// Leaves the placement, ad and position fields unset, which sets a plain click apart from one
    /// sent by RvClick.
    /// </summary>
    public static void Click(BtnClick.BtnNameEnum btnName, BtnClick.SourceEnum source) =>
        GameAnalytics.SendEvent(new BtnClick { BtnName = btnName, Source = source });

    public static void RvClick(AnalyticsRvBtnParam param) =>
        GameAnalytics.SendEvent(
            new BtnClick
            {
                BtnName = param.btnName,
                Source = param.source,
                PlacementType = param.placementType,
                Placement = param.placementId,
                AdShowId = param.adShowId,
                Position = param.positionId,
            }
        );

    /// <summary>
    /// The four nulls stand for the ad show id, placement, position and placement type.
    /// </summary>
    public static void MagnetClick(MagnetBtnClick.SourceEnum source, MagnetBtnClick.ResultEnum result) =>
        MagnetRvClick(null, null, null, null, source, result);

    /// <summary>
    /// The first four parameters are neighbouring nullable strings, so swapped arguments would
    /// still compile; check their order at each call.
    /// </summary>
    public static void MagnetRvClick(
        string? adShowId,
        string? placement,
        string? position,
        string? placementType,
        MagnetBtnClick.SourceEnum source,
        MagnetBtnClick.ResultEnum result
    ) =>
        GameAnalytics.SendEvent(
            new MagnetBtnClick
            {
                BtnName = MagnetBtnClick.BtnNameEnum.BtnNameMagnetBtn,
                Source = source,
                Result = result,
                PlacementType = placementType,
                AdShowId = adShowId,
                Placement = placement,
                Position = position,
            }
        );
}
