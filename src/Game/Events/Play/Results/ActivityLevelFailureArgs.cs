/*
 * Carries the result of a lost level to the failure dialog. Of picks one of three setters by the
 * level's type; the collect and catcher setters first call SetSourceArgs and then overwrite what
 * differs, so that order matters.
 */
using Game.BrickBoard.Control;
using Game.Events.Packs;

namespace Game.Events.Play.Results;

public sealed class ActivityLevelFailureArgs
{
    public string CurLevelName = "";
    public bool IsScoreLevel;
    public int CurSocre;
    public int TargetScore;
    public int CatcherScore;
    public List<CollectItem> Items = [];
    public ActivityPlayer? Player;

    /// <summary>Tells only score and catcher levels apart.</summary>
    public EActivityLevelType LevelType;

    public sealed record CollectItem(Sprite sprite, int curNum, int targetNum);

    public static ActivityLevelFailureArgs Of(LevelOutcome lost, ActivityPlayer player)
    {
        var args = new ActivityLevelFailureArgs();
        // LevelIndex counts from 0, so index 4 is shown as "5".
        var level = $"{lost.LevelIndex + 1}";
        // Evaluated lazily: the sprites are looked up only if the collect branch below spreads it
        // into a list.
        var items = lost.Targets.Select(static target => new CollectItem(
            ActivitySprites.TotemOf(target.Id),
            target.Collected,
            target.NeedCount
        ));
        if (lost.Type == EActivityLevelType.Score)
            args.SetSourceArgs(level, lost.Score, lost.TargetScore, player);
        else if (lost.Type == EActivityLevelType.Catcher)
            args.SetCatchArgs(level, lost.Score, lost.TargetScore, player, lost.CatchScore);
        else
            args.SetCollectArgs(level, [.. items], player);
        return args;
    }

    public void SetSourceArgs(string curLevelName, int curScore, int targetScore, ActivityPlayer player)
    {
        Player = player;
        CurLevelName = curLevelName;
        LevelType = EActivityLevelType.Score;
        IsScoreLevel = true;
        CurSocre = curScore;
        TargetScore = targetScore;
        Items = [];
    }

    /// <summary>
    /// LevelType stays Score here, so a collect level is recognised by IsScoreLevel being false.
    /// The two scores of -1 mean that there is none.
    /// </summary>
    public void SetCollectArgs(string curLevelName, List<CollectItem> items, ActivityPlayer player)
    {
        SetSourceArgs(curLevelName, curScore: -1, targetScore: -1, player);
        IsScoreLevel = false;
        Items = items;
    }

    public void SetCatchArgs(
        string curLevelName,
        int curScore,
        int targetScore,
        ActivityPlayer player,
        int catcherScore
    )
    {
        // Sets LevelType to Score, so the line below must come after it. IsScoreLevel stays true,
        // which makes the dialog show a score panel for catcher levels too.
        SetSourceArgs(curLevelName, curScore, targetScore, player);
        LevelType = EActivityLevelType.Catcher;
        CatcherScore = catcherScore;
    }
}
