using Game.Board.Grid;
using Game.Props;
using Game.Props.Rotate;
using Game.Tutorials;

namespace Dev.Monkeys;

/// <summary>
/// Checks that a player whom nobody guides any more gains and loses rotate items and magnets only as the game reports
/// it, also when a run is killed. A restored backup replaces the rotate items.
/// </summary>
sealed class PropWatch
{
    readonly PropBooks books = new();
    RotateManager? listened;
    bool isExcused = true;

    /// <summary>Call it after each gesture and before each end of a run.</summary>
    public string? FindGap()
    {
        if (!Monkey.IsLoaded)
            return null;
        ListenForRestore();
        books.Read();
        isExcused |= !AreGuidesDone;
        var gap = Compare("rotate", RotateManager.Instance.ItemCount);
        if (PropManager.Instance.IsGuided(PropType.Magnet))
            gap ??= Compare("magnet", PropManager.Instance.GetPropCount(PropType.Magnet));
        isExcused = !AreGuidesDone;
        return gap;
    }

    static bool AreGuidesDone => GuideManager.Instance is { IsAllCompleted: true, IsTutorialRunning: false };

    void ListenForRestore()
    {
        if (listened == RotateManager.Instance)
            return;
        listened = RotateManager.Instance;
        listened.AddRotateCountListener((source, _) => isExcused |= source == RotateSourceType.DataSync);
    }

    string? Compare(string prop, int owned)
    {
        var due = books[prop];
        books[prop] = owned;
        return isExcused || owned == due
            ? null
            : $"The player has {owned} of the prop {prop}, but {due} by the reports.";
    }
}
