using Game.Online.Http;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks;

/// <summary>Starts the leaderboard's requests for the screens, and raises one event for each kind of result.</summary>
public static class RankLogicHandler
{
    static readonly PerRun<Listeners> listeners = new(static () => new());

    public static event BoardsCallback FetchDataListener
    {
        add => listeners.Value.FetchData += value;
        remove => listeners.Value.FetchData -= value;
    }

    public static event Action<bool> FacebookLoginListener
    {
        add => listeners.Value.FacebookLogin += value;
        remove => listeners.Value.FacebookLogin -= value;
    }

    public static event OutcomeCallback UpdateFriendsListener
    {
        add => listeners.Value.UpdateFriends += value;
        remove => listeners.Value.UpdateFriends -= value;
    }

    public static event OutcomeCallback ApplyFbUserInfoListener
    {
        add => listeners.Value.ApplyFbUserInfo += value;
        remove => listeners.Value.ApplyFbUserInfo -= value;
    }

    public static event OutcomeCallback RejectApplyFbUserInfoListener
    {
        add => listeners.Value.RejectApplyFbUserInfo += value;
        remove => listeners.Value.RejectApplyFbUserInfo -= value;
    }

    public static event OutcomeCallback UpdateUserInfoListener
    {
        add => listeners.Value.UpdateUserInfo += value;
        remove => listeners.Value.UpdateUserInfo -= value;
    }

    static RankManager Ranks => RankManager.Instance;
    static int ClassicBest => RankManager.BestScoreOf(RankType.Normal);
    static int HardBest => RankManager.BestScoreOf(RankType.Hell);

    public static void FetchRankData(RankType type, bool isCd)
    {
        if (isCd)
            Ranks.FetchRankDataWithCd(type, OnFetchData);
        else
            Ranks.FetchRankData(type, OnFetchData);
    }

    public static void FetchRankDataInResult(RankType type) => Ranks.FetchRankDataInResult(type, OnFetchData);

    public static void ApplyFacebookInfo(string? token) =>
        Ranks.ApplyFbUserInfo(token, ClassicBest, HardBest, OnApplyFbInfo);

    /// <summary>Sends the present name and avatar again, because the sign-in may have changed the account.</summary>
    public static void RejectApplyFacebookInfo()
    {
        if (RankManager.Exists)
            Ranks.UpdateUserInfo(Ranks.UserName, Ranks.AvatarUrl, ClassicBest, HardBest, OnRejectApplyFbInfo);
    }

    public static void UpdateFriends(bool isDaily)
    {
        if (isDaily)
            Ranks.UpdateFbFriendDaily(OnUpdateFriends);
        else
            Ranks.UpdateFbFriends(OnUpdateFriends);
    }

    public static void UpdateUserInfo(string pName, string pAvatar, int bestScore, int hellBest) =>
        Ranks.UpdateUserInfo(pName, pAvatar, bestScore, hellBest, OnUpdateUserInfo);

    public static void OnFetchData(RankBoardData? world, RankBoardData? friend) =>
        listeners.Value.FetchData?.Invoke(world, friend);

    public static void OnFacebookLogin(bool success) => listeners.Value.FacebookLogin?.Invoke(success);

    public static void OnUpdateFriends(string? message, bool success) =>
        listeners.Value.UpdateFriends?.Invoke(message, success);

    public static void OnApplyFbInfo(string? message, bool success) =>
        listeners.Value.ApplyFbUserInfo?.Invoke(message, success);

    public static void OnRejectApplyFbInfo(string? message, bool success) =>
        listeners.Value.RejectApplyFbUserInfo?.Invoke(message, success);

    public static void OnUpdateUserInfo(string? message, bool success) =>
        listeners.Value.UpdateUserInfo?.Invoke(message, success);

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
