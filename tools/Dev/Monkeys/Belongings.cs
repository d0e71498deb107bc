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
    // The first lesson is not saved, and begins anew after a restart.
    public static Dictionary<string, int> Count() =>
        Monkey.IsLoaded && GuideManager.Instance.CanSaveData
            ? new()
            {
                ["keys"] = HolderManager.Instance.GetKeyCount(),
                ["rotate items"] = RotateManager.Instance.ItemCount,
                ["magnets"] = PropManager.Instance.GetPropCount(PropType.Magnet),
                ["best score"] = TraditionalManager.Instance.GetBestScore(),
                ["best score in hard mode"] = HellManager.Instance.GetBestScore(),
            }
            : [];
}
