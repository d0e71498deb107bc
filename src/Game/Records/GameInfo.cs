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
/// The main save file: the running game, how the last one ended, and data of several features. The order of the members
/// is their order in the file.
/// </summary>
public sealed class GameInfo : ISerializableData
{
    public const string FileName = "gameInfo";
    public const int NoGame = -1;

    static readonly PerRun<GameInfo> instance = new(LoadData);

    public static GameInfo Instance => instance.Value;
    public static string gamePath => App.Current.Files.PathOf(FileName);

    public string gameId { get; set; } = "";

    /// <summary>The seconds played in the game that just ended; set only while the game-end listeners run.</summary>
    public float GameTime { get; set; }

    /// <summary>Whether the next game is a fast game.</summary>
    public bool IsFastMode { get; set; }

    /// <summary>Kept for saves from before each mode had its own session.</summary>
    public int lastGenType { get; set; }

    /// <summary>The number of games ever started, this one included.</summary>
    public int NewGameCount { get; set; }
    public JigsawData JigsawData { get; set; } = new();
    public TodayScoreData todayScoreData { get; set; } = new();
    public HolderData holderData { get; set; } = new();
    public RotateData rotateData { get; set; } = new();

    /// <summary>Keyed by the days since the first launch.</summary>
    public Dictionary<int, FirstWeekDaysInfo> FirstWeekDaysInfoDic { get; set; } = [];

    /// <summary>The number of rounds dealt in this game, or -1 while no game is running.</summary>
    public int RoundCount { get; set; } = NoGame;

    [JsonIgnore]
    public int score { get; set; }

    [JsonIgnore]
    public int bestScore { get; set; }

    /// <summary>The number of pieces that fitted nowhere when the game ended.</summary>
    [JsonIgnore]
    public int GraySlotCountOnFail { get; set; }

    /// <summary>How far the old session fields have been migrated to the modes' sessions; 2 is complete.</summary>
    public int syncVersion { get; set; }

    /// <summary>Generation types newer than this field are reported as common rounds.</summary>
    public string RoundType =>
        lastGenType <= BlockGenerateDefine.LAST_GEN_TYPE_DIE
            ? RoundInfo.RoundTypeOf(lastGenType)
            : RoundInfo.COMMON_ROUND;
    public bool IsDirty { get; private set; }

    public static void LoadGame() => _ = Instance;

    public static GameInfo LoadData() => Json.Load<GameInfo>(FileName) ?? new();

    public void SetDirty() => IsDirty = true;

    public void SaveData() => SaveGame();

    /// <summary>Writes nothing during the main tutorial; those changes wait for the next save.</summary>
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

    /// <summary>
    /// Reports the end of the game. In the tutorial, or if it has ended already, only the scores are kept.
    /// </summary>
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
