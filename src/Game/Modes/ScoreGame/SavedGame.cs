using Game.Analytics.Counters;
using Game.Modes.Results;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

/// <summary>A game's scores and session, and the snapshot that carries its board to the disk and back.</summary>
sealed class SavedGame
{
    readonly PlayField board;
    readonly ScoreGameSetup setup;
    readonly GameSnapshot snapshot = new();

    public SavedGame(PlayField board, ScoreGameSetup setup)
    {
        this.board = board;
        this.setup = setup;
        Sessions = new(setup.Session);
        Data.Init(setup.Save);
    }

    public GameDataHandler Data { get; } = new();
    public GameSessionInfoManager Sessions { get; }
    public BaseGameSessionInfo Session => Sessions.GameSessionInfo;

    /// <summary>The number of piece sets dealt in this game.</summary>
    public int Round { get; set; }

    public void Load()
    {
        LoadData(setup.Save.GameData.GameSnapShot);
        LoadSession();
    }

    public void LoadSession()
    {
        Session.LoadData();
        // Both modes share this record, and the last game that it knows may be the other mode's.
        GameInfo.Instance.gameId = Session.gameId;
        GameInfo.Instance.RoundCount = Session.alive ? Round : GameInfo.NoGame;
    }

    /// <summary>Empties the board, the tray and the score, and starts the next game's session.</summary>
    public void StartGame(StartGameSource source)
    {
        Data.HasRevival = false;
        Data.GameMode = setup.Mode == EGameMode.Hell ? 1 : 0;
        GameStatistics.Instance.Report(DataKind.GAME_TIMES, 1);
        var fresh = Data.ResetSnapShot();
        Data.PrevBestScore = Data.BestScore;
        Data.CreateBestRecord = false;
        Data.AlreadyPlayBestEffect = false;
        LoadData(fresh);
        GameInfo.Instance.StartGame(source == StartGameSource.Menu, Session);
    }

    public void EndGame(EndGameSource source) => GameInfo.Instance.EndGame(Data.CurScore, Data.BestScore, source);

    public ResultInfo ToResult() =>
        new()
        {
            CurScore = Data.CurScore,
            BestScore = Data.BestScore,
            PrevBestScore = Data.PrevBestScore,
            CreateBestRecord = Data.CreateBestRecord,
            AlreadyPlayBestEffect = Data.AlreadyPlayBestEffect,
            GameMode = setup.Mode,
        };

    /// <summary>Saves a changed game together with all that its move has earned, and counts the time played.</summary>
    public void Update()
    {
        if (Data.IsSaveDue && !GuideManager.Instance.IsTutorialRunning)
        {
            Data.SaveData(Snapshot());
            Sessions.SaveGame();
            RoundStepInfo.SaveData();
            SerializeDataManager.Instance.SaveNow();
            GameStatistics.Instance.Flush();
        }
        Session.gameTime += App.Current.Clock.Delta;
        Session.roundTime += App.Current.Clock.Delta;
    }

    public void Save()
    {
        if (!GameTutorial.IsPlayingTutorial && GuideManager.Instance.CanSaveData)
            Data.SaveData(Snapshot());
        Sessions.SaveGame();
    }

    /// <summary>Rotations are not saved: a rotated piece comes back as it was dealt.</summary>
    GameSnapshot Snapshot()
    {
        snapshot.Score = Data.CurScore;
        snapshot.Round = Round;
        snapshot.PrevBestScore = Data.PrevBestScore;
        snapshot.Holder = board.Slots.GetHolderOriginBlock();
        board.Grid.Snapshot().WriteData(snapshot);
        board.Slots.Snapshot().WriteSlot(snapshot);
        return snapshot;
    }

    void LoadData(GameSnapshot game)
    {
        Round = game.Round;
        board.Grid.SetGridData(DataAdapter.TransferToIntData(game.GridData, game.GridSize));
        board.Tray.Load(game.Slots, game.Holder);
        board.Solver.UpdateBlockState(false);
    }
}
