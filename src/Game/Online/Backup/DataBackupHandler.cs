using System.Globalization;
using System.Text.Json;
using Game.Board;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Online.Accounts;
using Game.Online.Http;
using Game.Online.Ranks;
using Game.Platform.SignIn;
using Game.Progression.Statistics;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Online.Backup;

/// <summary>Keeps a copy of the progress that matters most on the server, and brings it back.</summary>
public static class DataBackupHandler
{
    public const string SpDataBackupUserName = "sp-data-backup-username";
    public const string SpDataBackupUserAvatar = "sp-data-backup-user-avatar";
    public const string SpDataBackupIsLogin = "sp-data-backup-is-login";

    const int MaxNameLength = 100;
    const string NoClassicMode = "GameController is null";

    static readonly BackupService service = new();
    static readonly CloudFileService cloudService = new();

    public sealed record FailureMessage(EState State, string? ErrorMessage);

    static Prefs Prefs => App.Current.Prefs;

    public static string UserName
    {
        get => Prefs.GetText(SpDataBackupUserName);
        set => Prefs.SetText(SpDataBackupUserName, value[..Math.Min(value.Length, MaxNameLength)]);
    }

    /// <summary>The address of the account's picture.</summary>
    public static string UserAvatar
    {
        get => Prefs.GetText(SpDataBackupUserAvatar);
        set => Prefs.SetText(SpDataBackupUserAvatar, value);
    }

    public static bool IsLogin
    {
        get => Prefs.GetInt(SpDataBackupIsLogin) == 1;
        set => Prefs.SetInt(SpDataBackupIsLogin, value ? 1 : 0);
    }

    public static void Init()
    {
        BackupTransfers.Create();
        UserName = UserName; // shortens one that was stored in full
    }

    /// <summary>Signs in again a player who has done so before. The phone asks only if its token has expired.</summary>
    /// <param name="onFailed">Gets null when there was nothing to try.</param>
    public static void LoginBackupAuto(Action onSuccess, Action<FailedReason?> onFailed)
    {
        var auth = Auth2Manager.Instance;
        if ((IsLogin || auth.IsFacebookMode()) && auth.CurrentHandlerObj is FirebaseAuth2Handler handler)
            Login(handler, _ => onSuccess(), onFailed);
        else
            onFailed(null);
    }

    /// <param name="onSignedIn">Told whether the account's profile could be fetched too.</param>
    public static void Login(FirebaseAuth2Handler handler, Action<bool> onSignedIn, Action<FailedReason> onFailed)
    {
        handler.LoginWithFaceBookUI(OnUser, onFailed, saveLastLoginStatus: false);

        void OnUser(Auth2User user)
        {
            // The account may be another player's. A server that does not know this machine's player gives an empty name.
            var ranks = RankManager.Instance;
            var playerBefore = Auth2Manager.Instance.User is { UserName: not "" and var name } ? name : ranks.UserName;
            Auth2Manager.Instance.UpdateUser(user);
            if (user.UserName == "")
                ranks.ProcessDirtyData(); // the account is not on the leaderboard yet
            else if (user.UserName != playerBefore)
                ranks.DisownBestScores();
            SetUserInfo(FB.CurrentAccessToken?.TokenString, onSignedIn);
        }
    }

    /// <summary>The next sign-in asks for the password. The session on the server stays, for the leaderboard.</summary>
    public static void Logout()
    {
        IsLogin = false;
        FB.CurrentAccessToken = null;
        if (Auth2Manager.Instance.CurrentHandlerObj is FirebaseAuth2Handler handler)
            handler.LastLoginType = FirebaseAuth2Handler.Anonymous;
    }

    /// <summary>Fetches the account's profile and stores it as the backup's user.</summary>
    public static void SetUserInfo(string? token, Action<bool> callback) =>
        FacebookProfile.Fetch(
            token,
            profile =>
            {
                UserName = profile.name;
                UserAvatar = profile.picture_url;
                IsLogin = true;
                callback(true);
            },
            _ => callback(false)
        );

    public static RankData.FbResponseUserInfo? ParseFbUser(GraphResult result) => FacebookProfile.ParseFbUser(result);

    /// <param name="onSuccess">Gets the summary and the file's address: null and empty when there is no backup.</param>
    public static void GetDataInfo(
        Action<ArchiveShortData?, string> onSuccess,
        Action<FailureMessage>? onFailure = null
    ) =>
        service.GetDataInfo<ArchiveShortData>(
            (state, message, record) =>
            {
                if (state == EState.Success)
                    onSuccess(record?.archive_data, record?.archive_url ?? "");
                else
                    onFailure?.Invoke(new(state, message));
            }
        );

    public static ArchiveData GetLocalInfo() =>
        new()
        {
            score_record = Prefs.GetCount(GameConst.Tradition.BestScoreSync),
            rotate_count = RotateManager.Instance.ItemCount,
            key_count = HolderManager.Instance.GetKeyCount(),
            backup_date = App.Current.Clock.Now.ToString(ArchiveData.DateFormat, CultureInfo.InvariantCulture),
            total_score = TotalScoreManager.Instance.GetData(),
            dash_storage = TraditionalManager.Instance.GetDashStorage(),
        };

    public static void Upload(Action onSuccess, Action<FailureMessage> onFailure)
    {
        var archive = GetLocalInfo();
        cloudService.Upload(
            Json.Write(archive),
            (state, message, address) =>
            {
                if (state == EState.Success)
                    service.PostDataInfo(address!, archive.ToShortData(), (end, why, _) => Report(end, why));
                else
                    Report(state, message);
            }
        );

        void Report(EState state, string? message)
        {
            if (state == EState.Success)
                onSuccess();
            else
                onFailure(new(state, message));
        }
    }

    /// <summary>Nothing is applied unless the whole archive is sound.</summary>
    public static void Download(string archiveUrl, Action onSuccess, Action<FailureMessage> onFailure) =>
        cloudService.Download(
            archiveUrl,
            (state, message, file) =>
            {
                if ((state == EState.Success ? Restore(file!) : new(state, message)) is { } failure)
                    onFailure(failure);
                else
                    onSuccess();
            }
        );

    static FailureMessage? Restore(byte[] file)
    {
        try
        {
            return ApplyData(ArchiveData.Parse(file)) ? null : new(EState.ContentError, NoClassicMode);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return new(EState.ContentError, e.Message);
        }
    }

    /// <summary>Replaces the local values, also by lower ones, and saves them. Returns false if it could not.</summary>
    public static bool ApplyData(ArchiveData archive)
    {
        if (!TraditionalManager.Exists)
        {
            App.Current.Log.Error(NoClassicMode);
            return false;
        }
        var classic = TraditionalManager.Instance;
        // The restore also saves what a guide's last moves have earned, and the next start would repeat those moves.
        if (GuideManager.Instance.HasUnsavedEarnings)
        {
            GuideManager.Instance.Abandon();
            classic.gameController?.CheckState(false); // the guide may have left the tray empty
        }
        classic.SetBestScore(archive.score_record);
        RotateManager.Instance.SetItemCount(archive.rotate_count);
        HolderManager.Instance.SetKeyCount(archive.key_count);
        TotalScoreManager.Instance.SetData(archive.total_score);
        classic.SetDashStorage(archive.dash_storage);
        classic.OnDataUpdate();
        HellManager.Instance.OnScoreChanged(archive.score_record);
        PuzzleManager.Instance.OnScoreAdded(addedScore: 0, archive.score_record);

        // All in one frame, so that a kill cannot leave half a restore.
        classic.SaveRecords();
        SerializeDataManager.Instance.SaveNow();
        return true;
    }
}
