using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Online.Accounts;
using Game.Online.Http;
using Game.Online.Ranks.Simulated;
using Game.Platform.SignIn;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks;

/// <summary>Keeps the player's name and avatar, uploads the best scores and fetches the boards.</summary>
public sealed class RankManager : Manager<RankManager>
{
    public const string FlagNewRank = "flag-new-rank";
    public const int USER_INFO_NO_SET = 0;
    public const int USER_INFO_UPLOADING = -1;
    public const int USER_INFO_COMPLETED = 1;

    const float ScorePatienceSeconds = 1;
    const string BuiltInAvatar = "0";
    const string AccountCreatedKey = "server_account_created";
    const string UserNameKey = "rank_user_name";
    const string UserAvatarKey = "rank_user_avatar";
    const string FbInfoSyncKey = "fb_info_synced";
    const string FriendsDayKey = "fb_update_friends";
    const string UserInfoStateKey = "user_info_update";
    const string DisownedBestKey = "rank_disowned_best_"; // and the mode

    readonly Cooldown dirtyChecks = new(seconds: 30);
    readonly int[] scoresUnderWay = new int[2]; // by mode
    readonly BoardCache hardBoards = new(RankType.Hell);
    BoardCache classicBoards = new(RankType.Normal);
    string userName = "";
    int recordsUntilUpload;
    int namesUnderWay;
    bool showsBadge;

    public static RankType CurrentType =>
        GameMode.Instance.CurGameMode == EGameMode.Hell ? RankType.Hell : RankType.Normal;

    public bool AccountCreated
    {
        get => userName != "" && HasAccountFlag;
        set
        {
            if (value && !HasAccountFlag)
                classicBoards = new(RankType.Normal); // invented rivals must not stand in for the server's
            App.Prefs.SetInt(AccountCreatedKey, value ? 1 : 0);
        }
    }

    public bool FbInfoSync
    {
        get => App.Prefs.GetInt(FbInfoSyncKey) == 1;
        set => App.Prefs.SetInt(FbInfoSyncKey, value ? 1 : 0);
    }

    public string UserName => userName == "" ? TextString.ui_leaderboard_you : userName;

    /// <summary>The index of a built-in avatar or the address of a picture; empty without an account.</summary>
    public string AvatarUrl { get; set; } = "";

    bool ServerLacksName =>
        userName != ""
        && (
            App.Prefs.GetInt(UserInfoStateKey) == USER_INFO_UPLOADING
            || Auth2Manager.Instance.User is { UserName: null or "" }
        );

    /// <summary>Whether a name that the server lacks is on its way there.</summary>
    bool IsSendingName => namesUnderWay > 0 && ServerLacksName;

    bool HasAccountFlag => App.Prefs.GetInt(AccountCreatedKey) == 1;

    protected override void OnWake() => Init();

    public void Init()
    {
        showsBadge = !Env.Flag(FlagNewRank);
        SyncUserInfo();
        RestartCountdown();
    }

    public bool HasNewRankFlag() => showsBadge;

    public void TakeNewRankTask()
    {
        if (!showsBadge)
            return;
        showsBadge = false;
        Env.Mark(FlagNewRank);
    }

    public static bool IsRemoteAvatar(string? url) => url?.StartsWith("http", StringComparison.Ordinal) == true;

    public static Sprite GetAvatar(string id) => Sprites.AvatarNamed[Math.Max(0, AvatarConst.All.IndexOf(id)) + 1];

    public void SyncUserInfo()
    {
        if (userName == "")
            userName = App.Prefs.GetText(UserNameKey, "");
        if (AvatarUrl == "")
            AvatarUrl = App.Prefs.GetText(UserAvatarKey, "");
    }

    public void SaveUserInfo()
    {
        if (userName == "")
            return;
        App.Prefs.SetText(UserNameKey, userName);
        App.Prefs.SetText(UserAvatarKey, AvatarUrl);
    }

    /// <summary>The name and the avatar are kept only once the server has accepted them, in the form it returns.</summary>
    public void UpdateUserInfo(
        string? name,
        string? avatar,
        int normalBestScore,
        int hellBestScore,
        OutcomeCallback callback
    )
    {
        if (string.IsNullOrEmpty(name) || string.IsNullOrEmpty(avatar))
        {
            callback(Error.USER_INFO_ERROR, false);
            return;
        }
        WhenSignedIn(
            EAuthWithType.UserInfo,
            () =>
            {
                namesUnderWay++;
                AuthService.Default.PostUserInfo(name, avatar, normalBestScore, hellBestScore, OnReply);
            },
            callback
        );

        void OnReply(EState state, string? message, User? user)
        {
            namesUnderWay--;
            OnAnswered(state, RankType.Normal, normalBestScore);
            OnAnswered(state, RankType.Hell, hellBestScore);
            if (state == EState.HttpError && IsFromAnotherServer(avatar))
            {
                UpdateUserInfo(name, BuiltInAvatar, normalBestScore, hellBestScore, callback);
                return;
            }
            OnUpdateUserInfo(state == EState.Success, user?.user_name, user?.avatar);
            callback(message, state == EState.Success);
        }
    }

    // No server takes such a picture, but the player must still get a name there.
    bool IsFromAnotherServer(string avatar) =>
        IsRemoteAvatar(avatar) && !avatar.StartsWith(App.Network.ServerAddress + "/", StringComparison.Ordinal);

    public void OnUpdateUserInfo(bool success, string? name, string? avatar)
    {
        if (!success)
            return;
        userName = name ?? "";
        AvatarUrl = avatar ?? "";
        SaveUserInfo();
        UpdateUserInfoFlag(USER_INFO_COMPLETED);
    }

    public void UpdateUserInfoFlag(int flag) => App.Prefs.SetInt(UserInfoStateKey, flag);

    public void CheckDirtyState()
    {
        if (dirtyChecks.TryStart())
            ProcessDirtyData();
    }

    /// <summary>Sends again what the server may have missed.</summary>
    public void ProcessDirtyData()
    {
        if (ServerLacksName)
            UpdateUserInfo(
                userName,
                AvatarUrl,
                BestScoreOf(RankType.Normal),
                BestScoreOf(RankType.Hell),
                (_, success) => OnUpdateUserInfo(success, userName, AvatarUrl)
            );
        RankType[] due = [.. Enum.GetValues<RankType>().Where(ServerLacksScore)];
        if (due.Length > 0)
            UploadBestScores(due);
    }

    bool ServerLacksScore(RankType type) =>
        BestScoreOf(type) is var best
        && best > (Auth2Manager.Instance.User?.Scores.Of(type) ?? -1)
        && best != App.Prefs.GetInt(DisownedBestKey + type, -1);

    bool IsSendingScore(RankType type) => scoresUnderWay[(int)type] > 0 && ServerLacksScore(type);

    /// <summary>
    /// Called when an account of another name has signed in. The present best scores may be somebody else's, so a look at
    /// the boards leaves them out. What is played here from now on still sends the best of its mode.
    /// </summary>
    internal void DisownBestScores()
    {
        foreach (var type in Enum.GetValues<RankType>())
            App.Prefs.SetInt(DisownedBestKey + type, BestScoreOf(type));
    }

    public static int BestScoreOf(RankType type) =>
        type == RankType.Hell ? HellManager.Instance.GetBestScore() : TraditionalManager.Instance.GetBestScore();

    public int GetBestScore() => BestScoreOf(CurrentType);

    public int GetPrevBestScore() =>
        CurrentType == RankType.Hell
            ? HellManager.Instance.GetPrevBestScore()
            : TraditionalManager.Instance.GetPrevBestScore();

    public void UpdateBestScore() => UploadBestScores(CurrentType);

    // All wait for one sign-in, because a second request of this kind would replace the first.
    void UploadBestScores(params RankType[] types)
    {
        if (!GameManager.Exists || GameMode.Instance.CurGameMode == EGameMode.Puzzle)
            return;
        WhenSignedIn(
            EAuthWithType.BestScore,
            () =>
            {
                foreach (var type in types)
                    UpdateBestScore(type, BestScoreOf(type), static (_, _) => { });
            }
        );
    }

    public void UpdateBestScore(OutcomeCallback callback) => UpdateBestScore(CurrentType, GetBestScore(), callback);

    public void UpdateBestScore(RankType type, int best, OutcomeCallback callback) =>
        WhenSignedIn(
            EAuthWithType.BestScore,
            () =>
            {
                scoresUnderWay[(int)type]++;
                RankService.Default.UpdateScore(
                    type,
                    best,
                    (state, message, _) =>
                    {
                        scoresUnderWay[(int)type]--;
                        OnAnswered(state, type, best);
                        callback(message, state == EState.Success);
                    }
                );
            },
            callback
        );

    void OnAnswered(EState state, RankType type, int score)
    {
        if (state == EState.Success)
            Auth2Manager.Instance.User?.Scores.Raise(type, score);
        else if (state == EState.NetworkError)
            dirtyChecks.Reset(); // the next look may reach the server, while a refusal would only be repeated
    }

    public void OnUpdateScoreListener(string? message, bool success)
    {
        if (success)
            Auth2Manager.Instance.User?.Scores.Raise(CurrentType, GetBestScore());
    }

    /// <summary>Called for each round that breaks the record; every third to seventh is uploaded.</summary>
    public void UpdateBestScoreRandom()
    {
        if (GameMode.Instance.CurGameMode is not (EGameMode.Tradition or EGameMode.Hell) || --recordsUntilUpload > 0)
            return;
        RestartCountdown();
        UpdateBestScore();
    }

    void RestartCountdown() => recordsUntilUpload = App.CosmeticRandom.Next(3, 8);

    public RankBoardData? CachedWorld(RankType type) => BoardsOf(type).World;

    /// <summary>
    /// First sends what the server may have missed. If that is nothing, and the previous such fetch was within 30 s, it
    /// answers at once with the cached boards.
    /// </summary>
    public void FetchRankDataWithCd(RankType type, BoardsCallback callback) =>
        WhenSignedIn(
            EAuthWithType.RankBoard,
            () =>
            {
                CheckDirtyState();
                if (BoardsOf(type).Fetches.TryStart() || IsSendingName || IsSendingScore(type))
                    FetchRankData(type, callback);
                else
                    BoardsOf(type).Report(callback);
            }
        );

    /// <summary>
    /// A failed request answers with the cached boards; a failed sign-in does not answer. A newer fetch replaces one of the
    /// same mode that has not left yet.
    /// </summary>
    public void FetchRankData(RankType type, BoardsCallback callback) =>
        WhenSignedIn(
            EAuthWithType.RankBoard,
            () =>
            {
                BoardsOf(type).WaitingFetch?.Stop();
                BoardsOf(type).WaitingFetch = Run(FetchAfterNews(type, callback));
            }
        );

    IEnumerator<Wait> FetchAfterNews(RankType type, BoardsCallback callback)
    {
        // A player without a name is on no board, while one whose score is late only stands too low.
        var patienceEnds = App.Clock.RealTime + ScorePatienceSeconds;
        while (IsSendingName || IsSendingScore(type) && App.Clock.RealTime < patienceEnds)
            yield return Wait.Frame;
        if (IsSendingScore(type))
            BoardsOf(type).Fetches.Reset(); // the next look must show it
        if (Auth2Manager.Instance.User != null)
            RequestBoards(type, callback);
        else
            FetchRankData(type, callback); // a refusal has ended the session
    }

    /// <summary>First uploads the best score, and then what else the server may have missed.</summary>
    public void FetchRankDataInResult(RankType type, BoardsCallback callback)
    {
        if (!HasAccountFlag)
        {
            FetchOldRankData(callback);
            return;
        }
        UpdateBestScore(
            (_, success) =>
            {
                if (!success)
                {
                    callback(null, null);
                    return;
                }
                ProcessDirtyData();
                FetchRankData(type, callback);
            }
        );
    }

    /// <summary>Answers at once with simulated boards, and moves the simulated place.</summary>
    public void FetchOldRankData(BoardsCallback callback)
    {
        var best = GetBestScore();
        var world = DummyLeaderBoardManager.Instance.GetResult(best, GetPrevBestScore()).ToBoard(best);
        classicBoards.World = world;
        classicBoards.Friends = world with { Rank = [world.Self!] };
        classicBoards.Report(callback);
    }

    public void SaveRankData(RankType type, ResponseRank reply) => BoardsOf(type).Store(reply);

    void RequestBoards(RankType type, BoardsCallback callback) =>
        RankService.Default.GetRank(
            type,
            (state, _, reply) =>
            {
                if (state == EState.Success && reply != null)
                    SaveRankData(type, reply);
                else if (state == EState.NetworkError)
                    BoardsOf(type).Fetches.Reset();
                BoardsOf(type).Report(callback);
            }
        );

    BoardCache BoardsOf(RankType type) => type == RankType.Hell ? hardBoards : classicBoards;

    /// <summary>Does nothing, and does not answer, if it has already run today.</summary>
    public void UpdateFbFriendDaily(OutcomeCallback callback)
    {
        var today = Env.DaysSinceFirstLaunch();
        if (today == App.Prefs.GetInt(FriendsDayKey))
            return;
        UpdateFbFriends(callback);
        App.Prefs.SetInt(FriendsDayKey, today);
    }

    public void UpdateFbFriends(OutcomeCallback callback) =>
        UpdateFbFriends(FB.CurrentAccessToken?.TokenString, callback);

    public void UpdateFbFriends(string? fbToken, OutcomeCallback callback)
    {
        if (string.IsNullOrEmpty(fbToken))
            callback(Error.TOKEN_IS_NULL, false);
        else
            WhenSignedIn(
                EAuthWithType.FriendsBoard,
                () => AuthService.Default.UpdateFriends(fbToken, ReportTo(callback))
            );
    }

    /// <summary>Makes the Facebook profile's name and picture those of the account.</summary>
    public void ApplyFbUserInfo(string? token, int highest, int hellBest, OutcomeCallback callback) =>
        FacebookProfile.Fetch(
            token,
            profile => UpdateUserInfo(profile.name, profile.picture_url, highest, hellBest, callback),
            error => callback(error, false)
        );

    static void WhenSignedIn(EAuthWithType kind, Action request, OutcomeCallback? failed = null) =>
        Auth2Manager.Instance.WithAuth(kind, _ => request(), reason => failed?.Invoke(reason.ToString(), false));

    static HttpCallback<ResponseEmpty> ReportTo(OutcomeCallback callback) =>
        (state, message, _) => callback(message, state == EState.Success);
}
