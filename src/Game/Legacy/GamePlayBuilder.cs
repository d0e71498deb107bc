using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Saves;
using Game.Legacy.Generation;
using Game.Legacy.Grid;
using Game.Legacy.Play;

namespace Game.Legacy;

public static class GamePlayBuilder
{
    /// <summary>Null for every mode: each has a controller of its own by now.</summary>
    public static GamePlay? Build(EGameMode mode) => mode == EGameMode.Activity ? BuildActivity() : null;

    /// <summary>Wires the rules of an event level and drops them: events are played on the brick board.</summary>
    public static GamePlay? BuildActivity()
    {
        Wire(new ActivityBlockGenerator(ActivityGameData.SlotCount));
        return null;
    }

    /// <summary>A flow with the events' tables. It still needs a game, a board and a tray.</summary>
    public static GamePlay Wire(BaseBlockGenerator generator)
    {
        var pieces = Config<BlockConfig>.Instance[CgVariant.Activity].GetDataList();
        var slots = new BaseSlotHandler();
        var grid = new BaseGridHandler();
        var analyser = new BlockStateHandler().SetGridHandler(grid).SetSlotHandler(slots).SetStateData(new(pieces));
        generator.SetSlotHandler(slots).SetStateHandler(analyser);
        generator
            .SetBlockConfig(pieces)
            .SetBlockType(Config<BlockTypeConfig>.Instance[CgVariant.Activity].GetDataList())
            .SetScoreRule(Config<ScoreRulesConfig>.Instance[CgVariant.Activity].GetDataList())
            .SetBlockExtend(Config<BlockExtendConfig>.Instance[CgVariant.Activity].GetDataList())
            .SetBlockTypeExtend(Config<BlockTypeConfig>.Instance[CgVariant.Extend].GetDataList())
            .SetBlankRate(ConstantsConfig.Instance.blank_mode)
            .SetHappyRate(ConstantsConfig.Instance.happy_mode);
        return new BaseGamePlay()
            .SetGridHandler(grid)
            .SetSlotHandler(slots)
            .SetStateHandler(analyser)
            .SetBlockGenerator(generator);
    }
}
