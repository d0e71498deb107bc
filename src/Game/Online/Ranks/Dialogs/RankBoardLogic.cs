/*
 * Drives the leaderboard page from opening to close. OnShow sets the mode toggle, then after a
 * short wait either loads the board or opens the account dialog, whose success leads to the same
 * DoLoad. Requests go out through RankLogicHandler and results return through its listeners, held
 * from AddEvents to RemoveEvents. A load guard bounds the wait for a board and falls back to what
 * is known locally. Signing in with Facebook reloads the board and, the first time, offers to
 * replace the player's name.
 */
using Game.Analytics.Senders;
using Game.Modes.Hard;
using Game.Online.Accounts;
using Game.Online.Http;
using Game.Platform.DeviceTools;
using Game.Platform.SignIn;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks.Dialogs;

/// <summary>
/// Shows the world board of the classic or the hard mode. A player without an account is asked for one first.
/// </summary>
public sealed class RankBoardLogic : BaseUI<RankBoardDialog>
{
    const string ScreenName = "leaderboard_scr";
    const float PatienceSeconds = 5;

    Routine? loadGuard;
    /// <summary>
    /// The board last drawn from a reply or the cache; OnFetchDataListener compares with it to
    /// avoid needless redraws.
    /// </summary>
    RankBoardData? shownBoard;
    /// <summary>
    /// Kept from the sign-in until OnFbLoginCallback hands it to the profile question.
    /// </summary>
    Auth2User? account;
    /// <summary>
    /// True while the account dialog or the Facebook sign-in is open. It blocks the back button and
    /// a second sign-in.
    /// </summary>
    bool showingLogins;
    /// <summary>
    /// Tells a renewed sign-in from a first one: when already true, OnFbLoginCallback only reloads
    /// and doesn't offer the profile.
    /// </summary>
    bool isFbMode;

    /// <summary>
    /// A hidden toggle counts as the classic mode, whatever its Selected value.
    /// </summary>
    RankType ShownType => UI.ModeToggle is { Active: true, Selected: false } ? RankType.Hell : RankType.Normal;

    protected override void OnCreate()
    {
        UI.Close.actionClick = Leave;
        UI.SignIn.actionClick = OnFBLoginClicked;
        UI.Invite.actionClick = OnFbInviteClicked;
        UI.ModeToggle.StateChangeEvent += OnModeStateChange;
    }

    protected override void AddEvents()
    {
        RankLogicHandler.FacebookLoginListener += OnFbLoginCallback;
        RankLogicHandler.FetchDataListener += OnFetchDataListener;
        RankLogicHandler.UpdateFriendsListener += OnUpdateFriendsListener;
        RankLogicHandler.ApplyFbUserInfoListener += OnApplyFbUserInfoListener;
        RankLogicHandler.RejectApplyFbUserInfoListener += OnRejectFbUserInfoListener;
    }

    protected override void RemoveEvents()
    {
        RankLogicHandler.FacebookLoginListener -= OnFbLoginCallback;
        RankLogicHandler.FetchDataListener -= OnFetchDataListener;
        RankLogicHandler.UpdateFriendsListener -= OnUpdateFriendsListener;
        RankLogicHandler.ApplyFbUserInfoListener -= OnApplyFbUserInfoListener;
        RankLogicHandler.RejectApplyFbUserInfoListener -= OnRejectFbUserInfoListener;
    }

    protected override void OnShow(bool reshow)
    {
        showingLogins = false;
        RankManager.Instance.TakeNewRankTask();
        // Has to come before the load, because ShownType reads the toggle to choose which board to
        // fetch.
        FreshModeToggle();
        PlayInAnimation();
        Run(LoadOrAskForAccount());
        AnalyticsCommon.SendScrShow(ScreenName, Source);
        (Arg as BaseUiArg)?.OnShowed?.Invoke();
    }

    void FreshModeToggle()
    {
        var hasHardMode = HellManager.Instance.IsUnlocked;
        // The current type alone isn't enough: with the home page open, the board starts in the
        // classic mode even if that type is still Hell.
        var inHardGame = RankManager.CurrentType == RankType.Hell && !UIManager.Instance.IsUIOpened(UIType.HomePage);
        UI.ShowModeToggle(hasHardMode);
        UI.ModeToggle.Selected = !(hasHardMode && inHardGame);
    }

    IEnumerator<Wait> LoadOrAskForAccount()
    {
        yield return Wait.Seconds(.5f);
        if (RankManager.Instance.AccountCreated)
            DoLoad();
        else
        {
            showingLogins = true;
            var args = new LoginBoardArgs(OnSuccess: DoLoad, OnFailure: Leave);
            UIManager.Instance.Show(UIType.LoginBoard, args, Source, UIActiveType.Unknown, GameAudioType.AudioDlgShow);
        }
        SendShowBoardEvent();
    }

    /// <summary>
    /// Runs directly for a player with an account, or as the account dialog's OnSuccess, which is
    /// why it clears showingLogins.
    /// </summary>
    void DoLoad()
    {
        showingLogins = false;
        isFbMode = Auth2Manager.Instance.IsFacebookMode();
        var signedIn = isFbMode && Auth2Manager.Instance.User != null; // the account's token may have run out
        ShowFuncButtons(signedIn);
        LoadBoard();
        if (signedIn)
            RankLogicHandler.UpdateFriends(isDaily: true);
    }

    void LoadBoard()
    {
        // When the player has to sign in again, the hint takes the place of the rows, and neither
        // the request nor its guard starts.
        UI.SignInHint.Active = Auth2Manager.Instance.NeedsPlayer;
        if (UI.SignInHint.Active)
            return;
        // Started before the fetch, so that a reply arriving during that call finds the guard and
        // can stop it.
        StartLoadGuard();
        RankLogicHandler.FetchRankData(ShownType, isCd: true);
    }

    void ShowFuncButtons(bool signedIn)
    {
        // Both footer buttons sit in the same spot, so at most one may be active. Without a public
        // store page, a signed-in player sees neither.
        UI.SignIn.Active = !signedIn;
        UI.Invite.Active = signedIn && LocalService.HasPublicStorePage;
    }

    void OnModeStateChange(bool classic)
    {
        // Until there is an account nothing is loaded; DoLoad later reads the toggle's state at
        // that time.
        if (!RankManager.Instance.AccountCreated)
            return;
        // Emptying the list also makes HasRows false, so the next reply is drawn even if its board
        // equals shownBoard.
        UI.WorldBoard.Clear();
        SendShowBoardEvent();
        LoadBoard();
    }

    /// <summary>
    /// Draws the best board at hand: the one that arrived, else the cached one of the shown mode,
    /// else a single row with the player's own name and best score in place 1. A null world means
    /// that no new board came.
    /// </summary>
    void OnFetchDataListener(RankBoardData? world, RankBoardData? friend)
    {
        // The player may have switched the mode since this board was asked for.
        if (world != null && world.Type != ShownType)
            return;
        var ranks = RankManager.Instance;
        // A board without rows fails this pattern as well and leads to the single-row fallback; an
        // empty new board isn't replaced by the cached one.
        if ((world ?? ranks.CachedWorld(ShownType)) is { Rank.Count: > 0 } board)
        {
            // A failed request brings the same board again, which the player may have scrolled.
            if (board != shownBoard || !UI.WorldBoard.HasRows)
                UI.ShowPlayers([
                    .. board.Rank.Select(row => new RankPlayerData(
                        row.user_name,
                        row.rank + 1,
                        row.highest_score,
                        row.avatar,
                        row.rank == board.Self?.rank
                    )),
                ]);
            shownBoard = board;
            StopLoadGuard();
        }
        else
            UI.ShowPlayers([new(ranks.UserName, 1, RankManager.BestScoreOf(ShownType), ranks.AvatarUrl, IsSelf: true)]);
    }

    /// <summary>
    /// Restarts the wait, so only the latest load can time out.
    /// </summary>
    void StartLoadGuard()
    {
        StopLoadGuard();
        loadGuard = Run(GiveUpLater());
    }

    IEnumerator<Wait> GiveUpLater()
    {
        UI.Loading.Active = true;
        yield return Wait.Seconds(PatienceSeconds);
        // Null passes the mode check and makes the handler use the cached board or the player's
        // own row.
        OnFetchDataListener(null, null); // the card must not stay empty
        UI.Loading.Active = false;
        UIManager.Instance.Toast(TextString.ad_load_fail_desc);
    }

    void StopLoadGuard()
    {
        loadGuard?.Stop();
        UI.Loading.Stop();
        UI.Loading.Active = false;
    }

    void OnFBLoginClicked()
    {
        // Ignores the click while another login is open, or when the current sign-in handler isn't
        // the Firebase one.
        if (showingLogins || Auth2Manager.Instance.CurrentHandlerObj is not FirebaseAuth2Handler handler)
            return;
        showingLogins = true;
        UI.Loading.Active = true;
        handler.LoginWithFaceBookUI(
            user =>
            {
                // Stored before the login is announced, because OnFbLoginCallback passes it on to
                // OfferProfile.
                account = user;
                Auth2Manager.Instance.UpdateUser(user);
                RankLogicHandler.OnFacebookLogin(true);
            },
            OnFbLoginFailed,
            saveLastLoginStatus: true
        );
    }

    void OnFbLoginFailed(FailedReason reason)
    {
        // Cancelling was the player's choice, so it ends here without the error toast that other
        // failures lead to.
        if (reason is CancelledReason)
            EndFbLogin(success: false);
        else
            RankLogicHandler.OnFacebookLogin(false);
    }

    void EndFbLogin(bool success)
    {
        showingLogins = false;
        UI.Loading.Active = false;
        AnalyticsLeaderBoard.ClickFbLoginBtn(success);
    }

    void OnFbLoginCallback(bool success)
    {
        EndFbLogin(success);
        if (!success)
        {
            UIManager.Instance.Toast(TextString.ad_load_fail_desc);
            return;
        }
        if (isFbMode)
            LoadBoard();
        else
        {
            OfferProfile(account); // until it is answered, the account must not get this machine's name
            RankLogicHandler.FetchRankData(ShownType, isCd: false);
        }
        // Set only after the branch above, which needs the value from before this sign-in.
        isFbMode = true;
        ShowFuncButtons(signedIn: true);
        RankLogicHandler.UpdateFriends(isDaily: false);
    }

    static void OfferProfile(Auth2User? account) =>
        UIManager.Instance.Show(
            UIType.FacebookTip,
            new FaceBookTipArg(
                TextString.ui_leaderboard_replacename,
                SureCallback: static () => RankLogicHandler.ApplyFacebookInfo(FB.CurrentAccessToken?.TokenString),
                RejectCallback: () => KeepName(account)
            )
        );

    /// <summary>The account's own name wins over this machine's, which may be another player's.</summary>
    static void KeepName(Auth2User? account)
    {
        // With no account, or one whose name is empty, the local name stays. The rejection is sent
        // in either case.
        if (account is { UserName: not "" })
            RankManager.Instance.OnUpdateUserInfo(success: true, account.UserName, account.Avatar);
        RankLogicHandler.RejectApplyFacebookInfo();
    }

    void OnApplyFbUserInfoListener(string? message, bool success) =>
        ReloadOrLog(success, "Apply Facebook User info fail:" + message);

    void OnRejectFbUserInfoListener(string? message, bool success) =>
        ReloadOrLog(success, "Reject Apply Facebook User info fail:" + message);

    /// <summary>
    /// Shared end of both answers to the profile question: success fetches the board again, failure
    /// is logged and leaves the rows as they are.
    /// </summary>
    void ReloadOrLog(bool success, string failure)
    {
        if (success)
            RankLogicHandler.FetchRankData(ShownType, isCd: false);
        else
        {
            App.Log.Warn(failure);
            UIManager.Instance.Toast(TextString.ui_leaderboard_loginfail);
        }
    }

    static void OnUpdateFriendsListener(string? message, bool success)
    {
        if (!success)
            App.Current.Log.Warn("update friend fail:" + message);
    }

    static void OnFbInviteClicked()
    {
        LocalService.ShareWithText("");
        AnalyticsBtnClick.Click("fb_invite_btn", ScreenName);
    }

    void SendShowBoardEvent() =>
        AnalyticsLeaderBoard.LeaderBoardShow(
            Source == UISourceType.HomeScr ? "home_scr" : "setting_dlg",
            ShownType == RankType.Normal ? "classic" : "hard",
            "world"
        );

    protected override bool OnBackClicked()
    {
        // Returns false and stays open while a login is showing, so the board isn't closed from
        // under it.
        if (showingLogins)
            return false;
        Leave();
        return true;
    }

    void Leave()
    {
        StopRoutines(); // the account dialog must not open over a board that is leaving
        PlayOutAnimation();
    }

    /// <summary>
    /// Leave only starts the animation; the page is really closed here, which leads to the cleanup
    /// in OnClose.
    /// </summary>
    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    protected override void OnClose()
    {
        StopRoutines();
        StopLoadGuard();
        // Leaves HasRows false, so a later show of this page draws its board again even if it
        // hasn't changed.
        UI.WorldBoard.Clear();
        Callbacks.Tell((Arg as BaseUiArg)?.OnClosed);
    }
}
