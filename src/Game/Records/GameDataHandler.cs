using Game.Board;
using Game.Progression.Bests;

namespace Game.Records;

/// <summary>
/// Through it a game for scores reads and changes what is saved of it, and through it the file is written when something changed.
/// Until it is given a manager it keeps its scores to itself.
/// </summary>
public sealed class GameDataHandler
{
    public const int GRID_SIZE = 10;
    const float RetryDelay = 30;

    BaseGameDataManager? manager;
    ProtoGameData game = new();
    double retryTime;

    DashStorage Dash => game.DashStorage;

    /// <summary>Something changed that is not in the file, or the disk refused the last write.</summary>
    public bool IsDirty { get; private set; }

    /// <summary>For whoever looks in every frame: what the disk refused is due again after half a minute or with the next change.</summary>
    public bool IsSaveDue => IsDirty && App.Current.Clock.Time >= retryTime;

    /// <summary>Binds the save of a mode. Scores that its preferences know better are taken from there.</summary>
    public void Init(BaseGameDataManager manager)
    {
        this.manager = manager;
        game = manager.GameData;
        manager.SyncScore();
    }

    public int CurScore
    {
        get => game.GameSnapShot.Score;
        set
        {
            if (value == CurScore)
                return;
            game.GameSnapShot.Score = value;
            SaveCurrentScore();
            SetDirty();
        }
    }

    public int BestScore
    {
        get => game.BestScore;
        set
        {
            if (value == BestScore)
                return;
            game.BestScore = value;
            SaveBestScore();
            SetDirty();
        }
    }

    // These reach the file with the next change of something else.
    public int PrevBestScore
    {
        get => game.GameSnapShot.PrevBestScore;
        set => game.GameSnapShot.PrevBestScore = value;
    }
    public bool AlreadyPlayBestEffect
    {
        get => game.AlreadyPlayBestEffect;
        set => game.AlreadyPlayBestEffect = value;
    }
    public bool CreateBestRecord
    {
        get => game.CreateBestRecord;
        set => game.CreateBestRecord = value;
    }
    public bool HasRevival
    {
        get => game.HasRevivaled;
        set => game.HasRevivaled = value;
    }
    public int GameMode
    {
        get => game.GameMode;
        set => game.GameMode = value;
    }
    public int RetryCount
    {
        get => game.RetryCount;
        set => game.RetryCount = value;
    }

    public (int score, DateTime date) BestScoreInfoOfDay
    {
        get => Best(Dash.BestScoreInfoOfDay);
        set
        {
            Dash.BestScoreInfoOfDay = Best(value);
            SetDirty();
        }
    }
    public (int score, DateTime date) BestScoreInfoOfWeek
    {
        get => Best(Dash.BestScoreInfoOfWeek);
        set
        {
            Dash.BestScoreInfoOfWeek = Best(value);
            SetDirty();
        }
    }
    public (int score, DateTime date) BestScoreInfoOfMonth
    {
        get => Best(Dash.BestScoreInfoOfMonth);
        set
        {
            Dash.BestScoreInfoOfMonth = Best(value);
            SetDirty();
        }
    }
    public (int score, DateTime date) BestScoreInfoOfYear
    {
        get => Best(Dash.BestScoreInfoOfYear);
        set
        {
            Dash.BestScoreInfoOfYear = Best(value);
            SetDirty();
        }
    }
    public DashType BestDashTypeInThisGame
    {
        get => Dash.BestDashTypeInThisGame;
        set
        {
            Dash.BestDashTypeInThisGame = value;
            SetDirty();
        }
    }
    public DashType DashTypeOfTieTheRecord
    {
        get => Dash.DashTypeOfTieTheRecord;
        set
        {
            Dash.DashTypeOfTieTheRecord = value;
            SetDirty();
        }
    }
    public int ScoreOfTieTheRecord
    {
        get => Dash.ScoreOfTieTheRecord;
        set
        {
            Dash.ScoreOfTieTheRecord = value;
            SetDirty();
        }
    }

    static (int, DateTime) Best(BestScoreInfo info) => (info.Score, new(info.DateTicks));

    static BestScoreInfo Best((int score, DateTime date) best) =>
        new() { Score = best.score, DateTicks = best.date.Ticks };

    public void SetDirty()
    {
        IsDirty = true;
        retryTime = 0;
    }

    public void ClearDirty() => IsDirty = false;

    /// <summary>Writes the game as it stands, when something changed.</summary>
    public void SaveData(GameSnapshot snapshot)
    {
        if (!IsDirty || manager == null)
            return;
        CopyTo(snapshot, game.GameSnapShot);
        SaveCurrentScore();
        IsDirty = false;
        manager.SaveData(written =>
        {
            if (written)
                return;
            if (!IsDirty)
                retryTime = App.Current.Clock.Time + RetryDelay;
            IsDirty = true;
        });
    }

    /// <summary>Clears the game for a new one.</summary>
    public GameSnapshot ResetSnapShot()
    {
        game.GameSnapShot.Reset();
        SaveCurrentScore();
        return game.GameSnapShot;
    }

    public static void ResetGameSnapShot(GameSnapshot? snapshot) => snapshot?.Reset();

    public static void CopyTo(GameSnapshot? source, GameSnapshot? destination)
    {
        if (source == null || destination == null || source == destination)
            return;
        destination.Score = source.Score;
        destination.GridSize = source.GridSize;
        destination.Round = source.Round;
        destination.Holder = source.Holder;
        destination.PrevBestScore = source.PrevBestScore;
        destination.GridData.Clear();
        destination.GridData.AddRange(source.GridData);
        destination.Slots.Clear();
        destination.Slots.AddRange(source.Slots);
    }

    public void ClearBest() => BestScore = 0;

    public void SaveBestScore() => manager?.SaveBestScore();

    public void SaveCurrentScore() => manager?.SaveCurrentScore();

    public DashStorage GetDashStorage() => Dash;

    public void SetDashStorage(DashStorage storage) => game.DashStorage = storage;
}
