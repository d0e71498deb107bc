/*
 * Passes the screens' requests on to RankManager, together with the On... method that matches the
 * kind of request. That method invokes the delegate held in Listeners, so a result reaches whoever
 * is subscribed when it arrives, not just the screen that asked. With no subscriber the result is
 * dropped. Some requests end without an answer, so a screen must not depend on getting one.
 */
using Game.Online.Http;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks;

/// <summary>Starts the leaderboard's requests for the screens, and raises one event for each kind of result.</summary>
public static class RankLogicHandler
{
    /// <summary>
    /// The properties below return references to the fields of this object, so += and -= change the
    /// stored delegate itself.
    /// </summary>
    static readonly PerRun<Listeners> listeners = new(static () => new());

    // Screens subscribe to these with += and leave with -=.
    public static ref BoardsCallback? FetchDataListener => ref listeners.Value.FetchData;
    public static ref Action<bool>? FacebookLoginListener => ref listeners.Value.FacebookLogin;
    public static ref OutcomeCallback? UpdateFriendsListener => ref listeners.Value.UpdateFriends;
    public static ref OutcomeCallback? ApplyFbUserInfoListener => ref listeners.Value.ApplyFbUserInfo;
    public static ref OutcomeCallback? RejectApplyFbUserInfoListener => ref listeners.Value.RejectApplyFbUserInfo;
    public static ref OutcomeCallback? UpdateUserInfoListener => ref listeners.Value.UpdateUserInfo;

    static RankManager Ranks => RankManager.Instance;
    static int ClassicBest => RankManager.BestScoreOf(RankType.Normal);
    static int HardBest => RankManager.BestScoreOf(RankType.Hell);

    public static void FetchRankData(RankType type, bool isCd)
    {
        // With isCd, a repeated look within the cooldown may be answered from the cached boards
        // before this method returns.
        if (isCd)
            Ranks.FetchRankDataWithCd(type, OnFetchData);
        else
            Ranks.FetchRankData(type, OnFetchData);
    }

    /// <summary>
    /// Without an account the answer is a simulated board. With one, the score is uploaded first,
    /// and a failed upload answers with two nulls.
    /// </summary>
    public static void FetchRankDataInResult(RankType type) => Ranks.FetchRankDataInResult(type, OnFetchData);

    /// <summary>
    /// The best scores are read now, before Facebook replies, so a record made meanwhile is not in
    /// this upload.
    /// </summary>
    public static void ApplyFacebookInfo(string? token) =>
        Ranks.ApplyFbUserInfo(token, ClassicBest, HardBest, OnApplyFbInfo);

    /// <summary>Sends the present name and avatar again, because the sign-in may have changed the account.</summary>
    public static void RejectApplyFacebookInfo()
    {
        // Without a manager nothing is sent and no listener is called. Without a stored avatar
        // AvatarUrl is empty, and UpdateUserInfo reports USER_INFO_ERROR without a request.
        if (RankManager.Exists)
            Ranks.UpdateUserInfo(Ranks.UserName, Ranks.AvatarUrl, ClassicBest, HardBest, OnRejectApplyFbInfo);
    }

    public static void UpdateFriends(bool isDaily)
    {
        // The daily form stays silent when it has already run today, so UpdateFriendsListener is
        // not called then.
        if (isDaily)
            Ranks.UpdateFbFriendDaily(OnUpdateFriends);
        else
            Ranks.UpdateFbFriends(OnUpdateFriends);
    }

    public static void UpdateUserInfo(string pName, string pAvatar, int bestScore, int hellBest) =>
        Ranks.UpdateUserInfo(pName, pAvatar, bestScore, hellBest, OnUpdateUserInfo);

    public static void OnFetchData(RankBoardData? world, RankBoardData? friend) =>
        FetchDataListener?.Invoke(world, friend);

    public static void OnFacebookLogin(bool success) => FacebookLoginListener?.Invoke(success);

    public static void OnUpdateFriends(string? message, bool success) =>
        UpdateFriendsListener?.Invoke(message, success);

    public static void OnApplyFbInfo(string? message, bool success) =>
        ApplyFbUserInfoListener?.Invoke(message, success);

    public static void OnRejectApplyFbInfo(string? message, bool success) =>
        RejectApplyFbUserInfoListener?.Invoke(message, success);

    public static void OnUpdateUserInfo(string? message, bool success) =>
        UpdateUserInfoListener?.Invoke(message, success);

    sealed class Listeners
    {
        public BoardsCallback? FetchData;
        public Action<bool>? FacebookLogin;
        public OutcomeCallback? UpdateFriends;
        public OutcomeCallback? ApplyFbUserInfo;
        public OutcomeCallback? RejectApplyFbUserInfo;
        public OutcomeCallback? UpdateUserInfo;
    }
}
