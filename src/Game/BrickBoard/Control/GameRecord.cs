/*
 * Works directly on the ActivityGameData that Init is given, so each change is already in the
 * object that gets saved. Init takes the goal from the level's row and, for a new attempt, resets
 * the saved values. During play OnFill adds score and collectables, OnRoundEnd moves the catcher
 * on, and UpdateBoard and UpdateSlot store the layout. IsSuccess and IsFailure only compare these
 * values. After Clear, the members that use GameData throw until the next Init.
 */
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Control;

/// <summary>Keeps the progress of the running level in its saved record, and knows when the goal is reached.</summary>
public sealed class GameRecord
{
    /// <summary>A clear level has nothing to measure its progress by.</summary>
    const float ClearLevelProgress = .3f;

    ActivityGameData? gameData;
    int startScore;
    /// <summary>
    /// Stays 0 outside catcher levels, so OnRoundEnd can add it in each mode.
    /// </summary>
    int catchSpeed;

    public ActivityGameData GameData => gameData ?? throw new InvalidOperationException("No level is running.");
    public EActivityLevelType LevelType { get; private set; }
    public int LevelId { get; private set; }
    public int TargetScore { get; private set; }
    public EFailureReason FailureReason { get; private set; }
    public int Round => GameData.RoundData.Round;

    /// <summary>Every piece scores at least its cells.</summary>
    public bool HasPlacedPiece => GameData.Score > startScore;

    /// <param name="reloadFromMap">Starts a new attempt, instead of resuming the saved one.</param>
    public void Init(ActivityGameData data, ActivityLevelConfig cfg, bool reloadFromMap)
    {
        var goal = new LevelGoal(cfg);
        gameData = data;
        LevelType = goal.Type;
        LevelId = cfg.id;
        TargetScore = goal.TargetScore;
        startScore = goal.StartScore;
        catchSpeed = goal.CatchSpeed;
        FailureReason = EFailureReason.NoFailure;
        // A resumed attempt keeps its saved score, targets and layout; only the goal's values
        // above are read anew from the row.
        if (!reloadFromMap)
            return;
        // The new board info stays bare until UpdateBoard stores the loaded map in it. BestScore
        // and FailTimes are not reset here, so they outlast the attempt.
        data.Board = new();
        UpdateSlot([], holder: null);
        data.Score = startScore;
        data.CatchScore = 0;
        data.RoundData.Reset();
        data.Collections.Clear();
        data.Collections.AddRange(goal.NewTargets());
    }

    public void Clear() => gameData = null;

    public void UpdateBoard(BoardHandler board)
    {
        GameData.FillCount = board.GetFillCount();
        GameData.BlankCount = board.GetTotalCount() - GameData.FillCount;
        board.StoreTo(GameData.Board);
    }

    public void UpdateSlot(IReadOnlyList<SlotData> slots, SlotData? holder)
    {
        // Goes over the saved slots, not the given list, and passes null where the list has ended:
        // with three saved slots and one given, the second and third get null.
        for (var i = 0; i < GameData.Slots.Length; i++)
            GameData.Slots[i].CopyUnturned(i < slots.Count ? slots[i] : null);
        GameData.Holder.CopyUnturned(holder);
    }

    /// <summary>Counts the score and the collectables of a pass, and writes the totals into it for the views.</summary>
    public void OnFill(FillResult result)
    {
        var data = GameData;
        data.Score += result.AddedScore;
        data.RoundData.Score += result.AddedScore;
        if (data.BestScore < data.Score)
            (data.PreBestScore, data.BestScore) = (data.BestScore, data.Score);
        foreach (var hurt in result.BlockHurts.Values)
            if (hurt is { CollectCount: > 0, CollectId: > 0 })
                AddCollect(hurt.CollectId, hurt.CollectCount);
        result.Score = data.Score;
        result.CatcherScore = data.CatchScore;
        result.TargetScore = TargetScore;
    }

    void AddCollect(int id, int count)
    {
        // An id that is no target changes nothing. Collected is not capped at NeedCount, which is
        // why IsSuccess compares with >=.
        foreach (var target in GameData.Collections)
            if (target.Id == id)
                target.Collected += count;
    }

    public void OnRoundStart() => RoundDataExtend.Reset(GameData.RoundData);

    public void OnRoundEnd()
    {
        GameData.RoundData.Round++;
        // With a start score of 100 and a speed of 30, a player who scores nothing is still ahead
        // after three rounds (90) and caught after four (120).
        GameData.CatchScore += catchSpeed;
    }

    public void SetGenType(int type) => GameData.RoundData.Type = type;

    public void SetFailureReason(EFailureReason reason) => FailureReason = reason;

    public bool IsSuccess(BoardHandler board)
    {
        switch (LevelType)
        {
            case EActivityLevelType.Score or EActivityLevelType.Catcher:
                return GameData.Score >= TargetScore;
            case EActivityLevelType.Collect or EActivityLevelType.DynamicCollect:
                // TrueForAll is also true for an empty list, so a level without targets would be
                // won at once.
                return GameData.Collections.TrueForAll(static target => target.Collected >= target.NeedCount);
            case EActivityLevelType.Clear:
                return board.CheckAllStaticBrickCLear();
            default:
                D.Error("Unknown activity type:" + LevelType);
                return false;
        }
    }

    /// <summary>Whether the catcher has caught up.</summary>
    public bool IsFailure() => LevelType == EActivityLevelType.Catcher && GameData.CatchScore >= GameData.Score;

    /// <summary>The progress towards the goal, where 1 is reached.</summary>
    public float GetProcess() =>
        LevelType switch
        {
            EActivityLevelType.Score or EActivityLevelType.Catcher => (float)GameData.Score / TargetScore,
            EActivityLevelType.Collect or EActivityLevelType.DynamicCollect => (float)
                GameData.Collections.Sum(target => target.Collected)
                / GameData.Collections.Sum(target => target.NeedCount),
            EActivityLevelType.Clear => ClearLevelProgress,
            _ => 1,
        };
}
