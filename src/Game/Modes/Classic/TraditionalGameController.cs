using Game.Ads;
using Game.Analytics.Counters;
using Game.Analytics.Growth;
using Game.Board;
using Game.Board.Generation;
using Game.Board.Grid;
using Game.Modes.Boards;
using Game.Modes.Results;
using Game.Modes.Tray;
using Game.Progression.Bests;
using Game.Props.Markers;
using Game.Props.Rotate;
using Game.Records;
using Game.Surveys;

namespace Game.Modes.Classic;

/// <summary>The classic game: it also keeps the bests of the week, the month and the year, and boards may carry markers.</summary>
public sealed partial class TraditionalGameController : ScoreGameController
{
    readonly BlockItemRewardManager markers = new();
    TraditionalBoardView view = null!;

    public TraditionalGameController(ProtoGameData game)
        : base(
            new(
                new NormalGameSessionInfo(),
                new TraditionalGameDataManager(GameDataHandler.GRID_SIZE, GameConst.Tradition.GameDataPath, game),
                new(
                    Config<BlockTypeConfig>.Instance.GetDataList(),
                    Config<BlockTypeExtendConfig>.Instance.GetDataList(),
                    Config<CheatHellBlockTypeExtendConfig>.Instance.GetDataList()
                ),
                Config<NormalBlockConfig>.Instance.GetDataList(),
                static (slots, _) => new NormalBlockGenerator(slots)
            )
        )
    {
        markers.Init(
            new EmptyTraditionBlockItemData(GetBlockSlotDataManager(), GetBlockStateHandler(), GetGameDataHandler())
        );
        Dash = new(GetGameDataHandler());
    }

    protected override EGameMode Mode => EGameMode.Tradition;
    protected override UIType Page => UIType.NormalPlayPage;
    protected override string MagnetSource => "main_scr";

    public DashHandler Dash { get; }
    public BlockItemRewardManager BlockItemRewardManager => markers;

    public override void InitUI(BoardView boardView, IReadOnlyList<SlotView> slotViews, HolderView holder)
    {
        view = (TraditionalBoardView)boardView;
        base.InitUI(boardView, slotViews, holder);
    }

    protected override void OnGameEntered() => Dash.OnStartGame();

    protected override void Describe(FillScore score) =>
        (score.DashData.DashType, score.DashData.DashScore) = Dash.TargetInfo;

    public override void Update()
    {
        base.Update();
        if (Dash.TickDashInfo())
            ShowTarget();
    }

    public override void OnDataUpdate()
    {
        Dash.UpdateTargetDashInfo();
        ShowTarget();
    }

    void ShowTarget() => view.UpdateDashInfo(Dash.TargetInfo.type, Dash.TargetInfo.score);

    public override void RestartModeEnterAnim()
    {
        view.RestartModeEnterAnim();
        base.RestartModeEnterAnim();
    }

    public override void SaveGameData()
    {
        markers.SaveData();
        base.SaveGameData();
    }

    protected override void BeforeNewGame() => markers.BeforeNewGame();

    protected override void OnNewBoard() => view.RefreshItemStatus(markers.GetBlockItemGridData());

    protected override void LoadMarkers(Dictionary<IntVector2, int>? board) => markers.LoadGrid(board);

    protected override void AfterNewGame()
    {
        Dash.ResetBestDashType();
        Dash.OnStartGame();
        markers.AfterNewGame();
        OnNewBoard();
    }

    protected override void OnNewGameShown()
    {
        SurveyManager.Instance.OnStartGame(GameInfo.Instance.NewGameCount);
        RoundEndAdHandler.OnGameStart();
    }

    protected override void OnTrayFilled(bool gen)
    {
        markers.OnGenBlocks(gen, 1 - GetGameGridHandler().FillRate());
        if (!IsEnding)
            RotateManager.Instance.CheckTutorial();
    }

    protected override void OnRoundStart() => Analyze.Get<ActionFirstDay>().OnRoundStart();

    protected override void OnRoundStepStart() =>
        RoundStepInfo.OnRoundStart(GetBlockSlotDataManager().Slots, GetBlockSlotDataManager().Holder);

    protected override void OnRoundEnded(bool hasFloatVideo) =>
        RoundEndAdHandler.OnGameRoundEnd(
            GetGameDataHandler().CurScore,
            hasFloatVideo,
            GetGameGridHandler().FillCount()
        );

    protected override void OnLost()
    {
        Dash.TryUpdateDashScore(GetGameDataHandler().CurScore);
        FirstWeekDaysInfoHandler.OnFinishNormalGame();
    }

    protected override void ShowResult(ResultInfo result)
    {
        result.WorldPosition = view.GetBoardPanel().GetBoardWorldCorners();
        result.DashType = Dash.GetBestDashTypeInThisGame();
        result.BestDashScore = Dash.GetBestScoreByDashType(result.DashType);
        result.ScoreLevel = GetScoreLevel(result.CurScore);
        UIManager.Instance.Show(UIType.NewResult, result);
        SurveyManager.Instance.OnEndGame(GameInfo.Instance.NewGameCount);
    }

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
