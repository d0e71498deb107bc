using System.Text.Json.Serialization;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Board.Generation;
using Game.Modes;
using Game.Progression.Jigsaw;
using Game.Progression.Today;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Tutorials;

namespace Game.Records;

/// <summary>
/// The main record of this installation: which game is running, how the last one ended, and what several areas keep in the same file.
/// The order of the members is the order in the file.
/// </summary>
public sealed class GameInfo : ISerializableData
{
    const string FileName = "gameInfo";
    const int NoGame = -1;

    static readonly PerRun<GameInfo> instance = new(LoadData);

    public static GameInfo Instance => instance.Value;
    public static string gamePath => App.Current.Files.PathOf(FileName);

    public string gameId { get; set; } = "";

    /// <summary>Seconds that the game just ended was played. Only the listeners of its end see them.</summary>
    public float GameTime { get; set; }

    /// <summary>The next game is a fast one.</summary>
    public bool IsFastMode { get; set; }

    /// <summary>From the time before each mode had a session of its own.</summary>
    public int lastGenType { get; set; }

    /// <summary>Games ever begun, this one included.</summary>
    public int NewGameCount { get; set; }
    public JigsawData JigsawData { get; set; } = new();
    public TodayScoreData todayScoreData { get; set; } = new();
    public HolderData holderData { get; set; } = new();
    public RotateData rotateData { get; set; } = new();

    /// <summary>By days since the first launch.</summary>
    public Dictionary<int, FirstWeekDaysInfo> FirstWeekDaysInfoDic { get; set; } = [];

    /// <summary>Rounds dealt in this game; -1 while none is running.</summary>
    public int RoundCount { get; set; } = NoGame;

    [JsonIgnore]
    public int score { get; set; }

    [JsonIgnore]
    public int bestScore { get; set; }

    /// <summary>Offered pieces that fitted nowhere when the game ended.</summary>
    [JsonIgnore]
    public int GraySlotCountOnFail { get; set; }

    /// <summary>How far the old session has moved into the sessions of the modes; 2 is all the way.</summary>
    public int syncVersion { get; set; }

    /// <summary>Kinds of sets that came later have no name here.</summary>
    public string RoundType =>
        lastGenType <= BlockGenerateDefine.LAST_GEN_TYPE_DIE
            ? RoundInfo.RoundTypeOf(lastGenType)
            : RoundInfo.COMMON_ROUND;
    public bool IsDirty { get; private set; }

    public static void LoadGame() => _ = Instance;

    public static GameInfo LoadData()
    {
        Json.Prepare<GameInfo>();
        return Json.Load<GameInfo>(FileName) ?? new();
    }

    public void SetDirty() => IsDirty = true;

    public void SaveData() => SaveGame();

    /// <summary>Nothing is written while the first game is guided: what changed then waits for the next save.</summary>
    public void SaveGame()
    {
        if (GameTutorial.IsPlayingTutorial)
        {
            if (RotateManager.Exists)
                RotateManager.Instance.SaveDataFailed();
            return;
        }
        IsDirty = false;
        Json.Save(FileName, this, written => IsDirty |= !written);
    }

    public void StartGame(bool fromMenu, BaseGameSessionInfo? gameSessionInfo)
    {
        NewGameCount = GetAllNewGameCount() + 1;
        SetAllNewGameCount(NewGameCount);
        RoundCount = 0;
        gameSessionInfo?.StartSession();
        gameId = gameSessionInfo?.gameId ?? App.Current.NewId();
        SetDirty();
    }

    /// <summary>A game that has ended already, or is guided, only leaves its scores.</summary>
    public void EndGame(int score, int bestScore, EndGameSource source)
    {
        this.score = score;
        this.bestScore = bestScore;
        if (GameTutorial.IsPlayingTutorial || RoundCount < 0)
            return;

        SetGraySlotCount();
        var session = GameMode.Instance.GetCurrentGameController()?.GetGameSessionInfoManager()?.GameSessionInfo;
        if (session != null)
        {
            gameId = session.gameId;
            GameTime = session.gameTime;
        }
        if (source != EndGameSource.Result)
            AnalyticsGame.SendGameEnd(source, this, session?.lastGenType ?? 0);
        GameStatistics.Instance.Report(DataKind.GAME_TIMES_END, 1, bestScore);
        PlayerLifeCycle.GameEnd(this);
        if (session != null)
        {
            session.EndSession();
            IsFastMode = session.isFastMode;
        }
        GameTime = 0;
        RoundCount = NoGame;
        SetDirty();
    }

    public void SetGraySlotCount()
    {
        if (
            GameABTest.IsRoundEndEvent()
            && GameMode.Instance.CurGameMode == EGameMode.Tradition
            && GameMode.Instance.GetCurrentGameController() is { } game
        )
            GraySlotCountOnFail = game.GetBlockSlotHandler().GetOriginGraySlotCount();
    }

    public static int GetAllNewGameCount() => PrefsTool.GetKey(PlayerPrefsKeys.AllNewGameCount, 0);

    public static void SetAllNewGameCount(int count) => PrefsTool.SetKey(PlayerPrefsKeys.AllNewGameCount, count);
}
