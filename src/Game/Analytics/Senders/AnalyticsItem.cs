/*
 * Reports props gained and used, along with clicks on the rotate chest. Gains go through
 * SendPropGet. The usage methods each fix some of the fields, such as prop, screen or pieces, and
 * end in Send, which formats the piece ids and fills in the game id. AnalyticsBombBlock calls Send
 * directly.
 */
using Game.Analytics.Catalogue;
using Game.Modes;
using Game.Records;
using static Game.Analytics.Catalogue.PropUse.PropNameEnum;
using static Game.Analytics.Catalogue.PropUse.SourceEnum;
using static Game.Analytics.Senders.AnalyticsSharedProperties;

namespace Game.Analytics.Senders;

/// <summary>Reports the rotate items, keys and magnets that the player gains and uses.</summary>
public static class AnalyticsItem
{
    /// <summary>
    /// A null or empty gameId is replaced by the current game's id.
    /// </summary>
    public static void SendPropGet(
        PropGet.PropNameEnum name,
        PropGet.SourceEnum source,
        int num,
        int left,
        string? gameId = null
    ) =>
        GameAnalytics.SendEvent(
            new PropGet
            {
                PropName = name,
                Source = source,
                PropNum = num,
                PropLeft = left,
                GameId = string.IsNullOrEmpty(gameId) ? GetGameId() : gameId,
            }
        );

    /// <summary>
    /// Passes no game id, so the event carries the one from GetGameId.
    /// </summary>
    public static void SendActivityPropGet(PropGet.PropNameEnum name, PropGet.SourceEnum source, int num, int left) =>
        SendPropGet(name, source, num, left);

    /// <summary>The event includes the last placed piece and the lines it cleared.</summary>
    public static void SendPropUse(PropUse.PropNameEnum name, PropUse.SourceEnum source, int num, int left) =>
        SendPropUse(name, source, num, left, DropInfo.Instance.Result);

    /// <summary>
    /// Reads the piece ids from LastFillHelper at the moment of the call, so call it before another
    /// placement replaces them. The origin id is sent as the piece before the change, the other as
    /// the piece after it.
    /// </summary>
    public static void SendPropUse(
        PropUse.PropNameEnum name,
        PropUse.SourceEnum source,
        int num,
        int left,
        int crushNum
    ) =>
        Send(
            name,
            source,
            num,
            left,
            LastFillHelper.LastFilledBlockIdOrigin,
            LastFillHelper.LastFilledBlockId,
            crushNum
        );

    /// <summary>
    /// Only Hell is reported as the hard screen; any other mode counts as the main screen. The
    /// piece ids come from the caller, not from LastFillHelper.
    /// </summary>
    public static void SenRotatePropUse(
        EGameMode mode,
        int num,
        int left,
        int preBlockId,
        int postBlockId,
        int crushNum
    ) =>
        Send(
            PropNameRotate,
            mode == EGameMode.Hell ? SourceHardMainScr : SourceMainScr,
            num,
            left,
            preBlockId,
            postBlockId,
            crushNum
        );

    /// <summary>
    /// Prop and screen are fixed to rotate and the event screen, and the caller's game id takes the
    /// place of the current one.
    /// </summary>
    public static void SendActivityPropUse(
        string gameId,
        int num,
        int left,
        int preBlockId,
        int postBlockId,
        int crushNum
    ) => Send(PropNameRotate, SourceEventMainScr, num, left, preBlockId, postBlockId, crushNum, gameId);

    public static void SendRotateChestBtnClick(RotateChestBtnClick.ChestStateEnum chestState) =>
        GameAnalytics.SendEvent(
            new RotateChestBtnClick
            {
                ChestState = chestState,
                BtnName = "rotate_chest_btn",
                Source = "home_scr",
            }
        );

    /// <summary>
    /// Only a null gameId falls back to the current game; unlike in SendPropGet, an empty one is
    /// sent as given. preBlockId and postBlockId are neighbouring ints, so a swap would compile and
    /// reverse the meaning of the event.
    /// </summary>
    internal static void Send(
        PropUse.PropNameEnum name,
        PropUse.SourceEnum source,
        int num,
        int left,
        int preBlockId,
        int postBlockId,
        int crushNum,
        string? gameId = null
    ) =>
        GameAnalytics.SendEvent(
            new PropUse
            {
                PropName = name,
                Source = source,
                PropNum = num,
                PropLeft = left,
                GameId = gameId ?? GetGameId(),
                PostBlockId = FormatPieceId(postBlockId),
                PreBlockId = FormatPieceId(preBlockId),
                CrushNum = crushNum,
            }
        );
}
