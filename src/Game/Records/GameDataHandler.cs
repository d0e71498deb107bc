using Game.Board;
using Game.Board.Generation;
using Game.Progression.Bests;

namespace Game.Records;

/// <summary>
/// Gives a controller access to its mode's save, tracks changes and writes the file. Nothing is stored before
/// <see cref="Init"/>.
/// </summary>
public sealed class GameDataHandler : IScoreSource
{
    public const int GRID_SIZE = 10;
    const float RetryDelay = 30;

    BaseGameDataManager? manager;
    ProtoGameData game = new();
    double retryTime;

    DashStorage Dash => game.DashStorage;

    /// <summary>The running game as it was last saved, except that its scores are always current.</summary>
    public GameSnapshot SnapShot => game.GameSnapShot;

    /// <summary>True when there are unsaved changes or the last write failed.</summary>
    public bool IsDirty { get; private set; }

    /// <summary>
    /// Like <see cref="IsDirty"/>, but a failed write is due again only after a delay or the next change.
    /// </summary>
    public bool IsSaveDue => IsDirty && App.Current.Clock.Time >= retryTime;

    /// <summary>Binds the save of a mode, taking a score from its preference where that is higher.</summary>
    public void Init(BaseGameDataManager manager)
    {
        this.manager = manager;
        game = manager.GameData;
        manager.SyncScore();
    }

    public int CurScore
    {
        get => SnapShot.Score;
        set
        {
            if (value == CurScore)
                return;
            SnapShot.Score = value;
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

    // Whatever their names say, these four read the save that is bound.
    public int NormalCurScore => CurScore;
    public int NormalBestScore => BestScore;
    public int HellCurScore => CurScore;
    public int HellBestScore => BestScore;

    // Setting these does not mark the save dirty; they are written with the next other change.
    public int PrevBestScore
    {
        get => SnapShot.PrevBestScore;
        set => SnapShot.PrevBestScore = value;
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
        get => ToTuple(Dash.BestScoreInfoOfDay);
        set => Dash.BestScoreInfoOfDay = MarkDirty(ToRecord(value));
    }
    public (int score, DateTime date) BestScoreInfoOfWeek
    {
        get => ToTuple(Dash.BestScoreInfoOfWeek);
        set => Dash.BestScoreInfoOfWeek = MarkDirty(ToRecord(value));
    }
    public (int score, DateTime date) BestScoreInfoOfMonth
    {
        get => ToTuple(Dash.BestScoreInfoOfMonth);
        set => Dash.BestScoreInfoOfMonth = MarkDirty(ToRecord(value));
    }
    public (int score, DateTime date) BestScoreInfoOfYear
    {
        get => ToTuple(Dash.BestScoreInfoOfYear);
        set => Dash.BestScoreInfoOfYear = MarkDirty(ToRecord(value));
    }
    public DashType BestDashTypeInThisGame
    {
        get => Dash.BestDashTypeInThisGame;
        set => Dash.BestDashTypeInThisGame = MarkDirty(value);
    }
    public DashType DashTypeOfTieTheRecord
    {
        get => Dash.DashTypeOfTieTheRecord;
        set => Dash.DashTypeOfTieTheRecord = MarkDirty(value);
    }
    public int ScoreOfTieTheRecord
    {
        get => Dash.ScoreOfTieTheRecord;
        set => Dash.ScoreOfTieTheRecord = MarkDirty(value);
    }

    /// <summary>Marks the save dirty and returns the value, for a setter to store.</summary>
    T MarkDirty<T>(T value)
    {
        SetDirty();
        return value;
    }

    static (int, DateTime) ToTuple(BestScoreInfo info) => (info.Score, new(info.DateTicks));

    static BestScoreInfo ToRecord((int score, DateTime date) best) =>
        new() { Score = best.score, DateTicks = best.date.Ticks };

    public void SetDirty()
    {
        IsDirty = true;
        retryTime = 0;
    }

    public void ClearDirty() => IsDirty = false;

    /// <summary>Writes the save with this snapshot; does nothing unless it is dirty.</summary>
    public void SaveData(GameSnapshot snapshot)
    {
        if (!IsDirty || manager == null)
            return;
        CopyTo(snapshot, SnapShot);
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

    /// <summary>Resets the saved snapshot for a new game and returns it.</summary>
    public GameSnapshot ResetSnapShot()
    {
        SnapShot.Reset();
        SaveCurrentScore();
        return SnapShot;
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
