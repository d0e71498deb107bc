/*
 * Carries the result of a won level to whatever presents it: the level's name, the next one's, the
 * goal, and whether there is a reward. Of picks a setter by the level's type; the collect and
 * catcher setters build on SetScoreArgs and then replace the fields that differ.
 */
using Game.BrickBoard.Control;
using Game.Events.Packs;

namespace Game.Events.Play.Results;

public sealed class ActivityLevelSuccessArgs
{
    public string CurLevelName = "";
    public string TargetLevelName = "";
    public bool IsScoreLevel;

    /// <summary>Whether the level has a reward.</summary>
    public bool IsBadgeLevel;
    public int TargetSocre;
    public int CatcherScore;
    public ActivityPlayer? Player;
    public List<CollectItem> Items = [];
    public EActivityLevelType LevelType;

    public sealed record CollectItem(Sprite sprite, int targetNum);

    public static ActivityLevelSuccessArgs Of(LevelOutcome won, ActivityPlayer player)
    {
        var args = new ActivityLevelSuccessArgs();
        // LevelIndex counts from 0: index 4 gives "5" for this level and "6" for the next. The
        // latter comes from the index alone.
        var level = $"{won.LevelIndex + 1}";
        var next = $"{won.LevelIndex + 2}";
        // Lazy, so sprites are looked up only when the collect branch spreads it into a list. Just
        // the needed count is kept, unlike after a loss.
        var items = won.Targets.Select(static target => new CollectItem(
            ActivitySprites.TotemOf(target.Id),
            target.NeedCount
        ));
        // Types other than Score and Catcher, such as DynamicCollect and Clear, take the last
        // branch and are stored as Collect.
        if (won.Type == EActivityLevelType.Score)
            args.SetScoreArgs(player, level, next, won.TargetScore, won.IsBadgeLevel);
        else if (won.Type == EActivityLevelType.Catcher)
            args.SetCatchArgs(player, level, next, won.TargetScore, won.CatchScore, won.IsBadgeLevel);
        else
            args.SetCollectArgs(player, level, next, [.. items], won.IsBadgeLevel);
        return args;
    }

    public void SetScoreArgs(
        ActivityPlayer player,
        string curLevelName,
        string targetLevelName,
        int targetScore,
        bool isBadgeLevel
    )
    {
        Player = player;
        CurLevelName = curLevelName;
        TargetLevelName = targetLevelName;
        IsBadgeLevel = isBadgeLevel;
        LevelType = EActivityLevelType.Score;
        IsScoreLevel = true;
        TargetSocre = targetScore;
        Items = [];
    }

    public void SetCollectArgs(
        ActivityPlayer player,
        string curLevelName,
        string targetLevelName,
        List<CollectItem> items,
        bool isBadgeLevel
    )
    {
        // Must run first, because it sets the type to Score, IsScoreLevel to true and the items to
        // an empty list; the lines below undo that. The target score of -1 stands for none.
        SetScoreArgs(player, curLevelName, targetLevelName, targetScore: -1, isBadgeLevel);
        LevelType = EActivityLevelType.Collect;
        IsScoreLevel = false;
        Items = items;
    }

    public void SetCatchArgs(
        ActivityPlayer player,
        string curLevelName,
        string targetLevelName,
        int targetScore,
        int catcherScore,
        bool isBadgeLevel
    )
    {
        // IsScoreLevel stays true for a catcher level, so only LevelType tells it from a plain
        // score level. CatcherScore is set by this method alone and is otherwise 0.
        SetScoreArgs(player, curLevelName, targetLevelName, targetScore, isBadgeLevel);
        LevelType = EActivityLevelType.Catcher;
        CatcherScore = catcherScore;
    }
}
