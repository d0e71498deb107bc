/*
 * Runs the classic game on top of the shared score game, adding dash targets, markers, slogans,
 * surveys and loss counting. The constructor wires these helpers to the game data, and OnEnterMode
 * loads the save, enters the view and resumes or restarts. Points go through UpdateScore, which
 * raises the best score before it updates the dash. A finished game passes through OnLost, which
 * counts it once, and ShowResultOrRate, which fills in the result page.
 */
using Game.Ads.Interstitials;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Board;
using Game.Board.Generation;
using Game.Board.Grid;
using Game.Modes.Boards;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Modes.Results;
using Game.Modes.ScoreGame;
using Game.Progression.Bests;
using Game.Progression.Statistics;
using Game.Props.Markers;
using Game.Records;
using Game.Surveys;
using Game.Tutorials;

namespace Game.Modes.Classic;

/// <summary>
/// The classic game, which also keeps the bests of the day, week, month and year and may show markers.
/// </summary>
public sealed class TraditionalGameController : ScoreGameController
{
    /// <summary>
    /// Keeps the latest counted loss in the preferences, so it survives a restart of the app.
    /// </summary>
    const string LastLossKey = "last_lost_game";

    /// <summary>The games started since the mode was entered.</summary>
    int gameCount;

    public TraditionalGameController(ProtoGameData game)
        : base(CreateSetup(game))
    {
        BlockItemRewardManager.Init(
            new EmptyTraditionBlockItemData(GetBlockSlotDataManager(), GetBlockStateHandler(), Data)
        );
        Dash = new(Data);
        // The view is looked up when the callback runs, so it need not exist during construction.
        Markers = new(BlockItemRewardManager, cells => ClassicView.RefreshItemStatus(cells));
        Reporter = new ClassicMoveReporter(GetGameGridHandler(), GetBlockSlotHandler(), Saved.Session);
    }

    /// <summary>
    /// Static because it supplies the argument of the base constructor, when the instance cannot be
    /// used yet.
    /// </summary>
    static ScoreGameSetup CreateSetup(ProtoGameData game) =>
        new(
            EGameMode.Tradition,
            UIType.NormalPlayPage,
            ScreenName: "main_scr",
            new NormalGameSessionInfo(),
            new TraditionalGameDataManager(GameDataHandler.GRID_SIZE, GameConst.Tradition.GameDataPath, game),
            new BlockGenerateDataManager(
                Config<BlockTypeConfig>.Instance.GetDataList(),
                Config<BlockTypeExtendConfig>.Instance.GetDataList(),
                Config<CheatHellBlockTypeExtendConfig>.Instance.GetDataList()
            ),
            Config<NormalBlockConfig>.Instance.GetDataList(),
            static (slots, _) => new NormalBlockGenerator(slots)
        );

    public DashHandler Dash { get; }
    public BlockItemRewardManager BlockItemRewardManager { get; } = new();
    TraditionalBoardView ClassicView => (TraditionalBoardView)View;

    protected override void OnEnterMode()
    {
        // Hell mode is left before the classic save is loaded and the board is shown.
        HellManager.Instance.ExitHellGame();
        Saved.Load();
        Dealer.OnRoundStepStart();
        Dash.OnStartGame();
        WithCurrentScore(View.EnterMode);
        Dealer.FillSlot();
        // Rotation is left alone here until all guides are completed.
        if (GuideManager.Instance.IsAllCompleted)
            Rotation.RefreshRotateState();
        ResumeOrRestart();
        Magnet.UpdateAvailability();
        UpdateSlotsState();
        Magnet.CheckMagnetGuide();
    }

    public override void RestartModeEnterAnim()
    {
        ClassicView.RestartModeEnterAnim();
        base.RestartModeEnterAnim();
    }

    public override void Update()
    {
        base.Update();
        // Asks the dash handler on each update and redraws the target just when it reports a
        // change.
        if (Dash.TickDashInfo())
            ShowDashTarget();
    }

    /// <summary>Called after a backup has replaced the best scores.</summary>
    public void OnDataUpdate()
    {
        Dash.UpdateTargetDashInfo();
        ShowDashTarget();
    }

    void ShowDashTarget() => ClassicView.UpdateDashInfo(Dash.TargetInfo.type, Dash.TargetInfo.score);

    /// <summary>
    /// Gives an opening score the current target, so it is known before any points are made.
    /// UpdateDashScore fills the same two fields later.
    /// </summary>
    protected override void GetInitFillScore(FillScore score)
    {
        base.GetInitFillScore(score);
        (score.DashData.DashType, score.DashData.DashScore) = Dash.TargetInfo;
    }

    public override void StartNewGame(StartGameSource source, bool soft)
    {
        base.StartNewGame(source, soft);
        SurveyManager.Instance.OnStartGame(GameInfo.Instance.NewGameCount);
        RoundEndAdHandler.OnGameStart();
    }

    protected override void InnerStartNewGame(StartGameSource source)
    {
        base.InnerStartNewGame(source);
        // Clears the best dash type of the previous game before the dash starts on the new one.
        Dash.ResetBestDashType();
        Dash.OnStartGame();
    }

    protected override void ReportNewGame(StartGameSource source)
    {
        // Counted before the slogan is picked, so the first game has count 1 and is greeted only
        // if rotation is unlocked. The count starts again with each new controller.
        gameCount++;
        // Null tells analytics that the slogan experiment is off, whereas None means it is on but
        // no slogan was shown.
        var sloganId = GameABTest.IsShowSlogan() ? ShowSlogan() : null;
        AnalyticsGame.SendNewGameStart(source, EGameMode.Tradition, sloganId: sloganId);
    }

    /// <summary>Returns the id by which analytics know the slogan.</summary>
    string ShowSlogan()
    {
        if (!SloganHandler.TryGetSloganText(gameCount, out var slogan, out var sloganId))
            return AnalyticsSharedProperties.None;
        // A slogan stays up for 3 seconds, so a quick restart may find the last one still open.
        UIManager.Instance.Close(UIType.GameSlogan);
        UIManager.Instance.Show(
            UIType.GameSlogan,
            new StartGameSloganArgs(slogan),
            audioType: GameAudioType.AudioDlgShow
        );
        return sloganId;
    }

    /// <summary>
    /// Adds the points, raises the best if it was passed, then reports the score. During the
    /// tutorial the best is left as it is, but the points still count.
    /// </summary>
    internal override void UpdateScore(int points, FillScore score)
    {
        Scores.Add(points, score);
        if (Scores.IsAboveBest && !GameTutorial.IsPlayingTutorial)
        {
            // Must be read before RaiseBest changes the best. With a best of 0, 30 points raise it
            // without being a record; with 500, reaching 510 is one.
            var isRecord = Data.BestScore != 0;
            if (isRecord)
                Data.BestDashTypeInThisGame = DashType.AllTime;
            Scores.RaiseBest(score, isRecord);
            PuzzleManager.Instance.OnScoreUpdate(Data.BestScore);
        }
        Scores.Report(score);
        if (GuideManager.Instance.IsFirstStateComplete)
            UpdateDashScore(score);
    }

    void UpdateDashScore(FillScore score)
    {
        var current = Data.CurScore;
        var dash = score.DashData;
        dash.MaximumUnitDashType = Dash.GetMaximumUnitDashType(current);
        // Compares against the target handed out here, while TargetInfo, read afterwards, gives
        // the one to show next.
        Dash.OnScoreAdded(current, out var beaten, out var target);
        (dash.DashType, dash.DashScore) = Dash.TargetInfo;
        // Reaching the target is not enough, it must be passed. New trophies and all-time bests
        // keep the flag off, so that the greater success is the one shown.
        dash.IsBreakDashRecord =
            current > target
            && !score.IsNewTrophy
            && beaten != DashType.AllTime
            && Dash.GetBestDashTypeInThisGame() != DashType.AllTime;
    }

    internal override void OnAddScore(FillScore score)
    {
        base.OnAddScore(score);
        AddToTotalScore(score);
    }

    /// <summary>
    /// Unlike OnAddScore, it updates the dash itself, and does so without UpdateScore's check of
    /// the guide.
    /// </summary>
    protected override void OnCheatScore(FillScore score)
    {
        base.OnCheatScore(score);
        AddToTotalScore(score);
        UpdateDashScore(score);
    }

    static void AddToTotalScore(FillScore score) =>
        TotalScoreManager.Instance.AddScore(score.AddedScore, App.Current.Clock.Now);

    /// <summary>Only classic boards decide whether the magnet is offered.</summary>
    internal override void OnBoardChanged() => Magnet.UpdateAvailability();

    internal override void OnPlacementEnd(bool lost) => PuzzleManager.Instance.OnBoardFilled(IsEnding);

    protected override void OnRoundEnded(bool hasFloatVideo) =>
        RoundEndAdHandler.OnGameRoundEnd(Data.CurScore, hasFloatVideo, GetGameGridHandler().FillCount());

    internal override void OnLost()
    {
        // A game that was left before its result is lost again when it comes back, but counts once.
        var loss = $"{Saved.Session.gameId} {Data.HasRevival}";
        // The key joins the game's id and HasRevival, so the same game counts again if HasRevival
        // has changed since its last loss. Only the latest loss is remembered.
        if (PrefsTool.GetKey(LastLossKey, "") == loss)
            return;
        PrefsTool.SetKey(LastLossKey, loss);
        FirstWeekDaysInfoHandler.OnFinishNormalGame();
        Data.SetDirty(); // a loaded game is lost without a move, which would save this
    }

    internal override void ShowResultOrRate(ResultInfo result)
    {
        Dash.TryUpdateDashScore(result.CurScore); // the last move may have been made in an earlier week
        result.WorldPosition = View.GetBoardPanel().GetBoardWorldCorners();
        // Read after TryUpdateDashScore, so that the type and its best score include the final
        // score.
        result.DashType = Dash.GetBestDashTypeInThisGame();
        result.BestDashScore = Dash.GetBestScoreByDashType(result.DashType);
        result.ScoreLevel = GetScoreLevel(result.CurScore);
        UIManager.Instance.Show(UIType.NewResult, result);
        SurveyManager.Instance.OnEndGame(GameInfo.Instance.NewGameCount);
    }

    /// <summary>
    /// Upper bounds are inclusive: 500 is Level1, 501 is Level2 and 4001 is Level5. The negative
    /// case stands first, as the next one would otherwise catch it.
    /// </summary>
    public static ScoreLevel GetScoreLevel(int score) =>
        score switch
        {
            < 0 => ScoreLevel.Level5,
            <= 500 => ScoreLevel.Level1,
            <= 1000 => ScoreLevel.Level2,
            <= 2000 => ScoreLevel.Level3,
            <= 4000 => ScoreLevel.Level4,
            _ => ScoreLevel.Level5,
        };
}
