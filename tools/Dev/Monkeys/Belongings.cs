using Game.Board.Grid;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Rotate;

namespace Dev.Monkeys;

/// <summary>What the player has earned, by name.</summary>
static class Belongings
{
    public static Dictionary<string, int> Count() =>
        Monkey.IsLoaded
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
