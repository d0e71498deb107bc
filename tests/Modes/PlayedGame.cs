using Game.Analytics.Counters;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Home;
using Game.Modes.Classic;
using Vorlet;

namespace Tests.Modes;

/// <summary>A fixture that runs the whole program in a classic game, played through the pointer.</summary>
public abstract class PlayedGame : StartedGame
{
    protected override HeadlessGame Begin()
    {
        var begun = base.Begin();
        begun.Tap(begun.One<HomePageUI>().Start);
        begun.Run(seconds: 1.5f);
        return begun;
    }

    protected static TraditionalGameController Classic => TraditionalManager.Instance.gameController!;
    protected static GameGridHandler Grid => Classic.GetGameGridHandler();
    protected static BlockSlotDataManager Tray => Classic.GetBlockSlotDataManager();
    protected static int Score => Classic.GetGameDataHandler().CurScore;

    protected static int Count(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, kind);

    /// <summary>Sets up the slots (a fourth piece goes into the holder) and the top rows, where a dot is empty.</summary>
    protected void SetBoard(int[] pieces, params string[] rows)
    {
        var cells = new int[10, 10];
        for (var row = 0; row < rows.Length; row++)
        for (var column = 0; column < 10; column++)
            cells[row, column] = rows[row][column] == '.' ? 0 : 1;
        Classic.NewTutorialGame(pieces, -1, BlockSlotDataManager.InvalidPos, cells, false, null, false);
        game.Run(seconds: .1f);
    }
}
