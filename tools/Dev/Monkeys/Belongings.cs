using Game.Board.Grid;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Tutorials;

namespace Dev.Monkeys;

/// <summary>What the player has earned, by name.</summary>
static class Belongings
{
    /// <summary>The first magnet is lent by its guide, which lends it again if it starts over.</summary>
    static int OwnMagnets =>
        PropManager.Instance.IsGuided(PropType.Magnet) ? PropManager.Instance.GetPropCount(PropType.Magnet) : 0;

    // After a restart a guide repeats the moves since it last saved.
    public static Dictionary<string, int> Count() =>
        Monkey.IsLoaded && !GuideManager.Instance.IsTutorialRunning
            ? new()
            {
                ["keys"] = HolderManager.Instance.GetKeyCount(),
                ["rotate items"] = RotateManager.Instance.ItemCount,
                ["magnets"] = OwnMagnets,
                ["best score"] = TraditionalManager.Instance.GetBestScore(),
                ["best score in hard mode"] = HellManager.Instance.GetBestScore(),
            }
            : [];
}
