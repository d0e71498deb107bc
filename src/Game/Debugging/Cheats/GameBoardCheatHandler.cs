/*
 * Keeps one custom board and a flag that says whether it is switched on. SetGameBoard turns a row
 * of the table into a snapshot through ReadGameSnapshot and then sets the flag, and Init adds the
 * buttons that call it with -1 and 0.
 */
using Game.Debugging.Commands;
using Game.Records;
using static Game.Debugging.DebugConsoleDefine;

namespace Game.Debugging.Cheats;

/// <summary>Holds a prepared board from the table of custom boards. No mode reads it.</summary>
public static class GameBoardCheatHandler
{
    sealed class State
    {
        public bool Enabled;
        public GameSnapshot Board = new();
    }

    static readonly PerRun<State> state = new(() => new());

    public static bool EnableCustomBoard => state.Value.Enabled;
    public static GameSnapshot CustomBoard => state.Value.Board;

    public static void Init()
    {
        DebugConsoleManager.AddCheatButton("清除设置版面", "SetGameBoard -1", CheatPage.Page3);
        DebugConsoleManager.AddCheatButton("设定自定义盘面", "SetGameBoard 0", CheatPage.Page3);
    }

    /// <summary>A negative id switches the custom board off.</summary>
    [DebugConsoleCheatCommand("SetGameBoard", "设置游戏版面")]
    public static void SetGameBoard(int boardId)
    {
        // Checked first, so an id past the end changes neither board nor flag: with 3 rows, 2 is
        // the last id and 3 throws.
        if (boardId >= CustomBoardConfig.List.Count)
            throw new ArgumentException($"There is no custom board {boardId}.");
        if (boardId >= 0)
            state.Value.Board = ReadGameSnapshot(CustomBoardConfig.List[boardId]);
        // A negative id clears only the flag and the last board stays in CustomBoard, so check
        // EnableCustomBoard before using it.
        state.Value.Enabled = boardId >= 0;
    }

    public static GameSnapshot ReadGameSnapshot(CustomBoardConfigData row)
    {
        var snapshot = new GameSnapshot { Holder = row.Holder, Round = 1 };
        snapshot.Slots.AddRange([row.S1, row.S2, row.S3]);
        snapshot.GridData.AddRange(row.Gird);
        return snapshot;
    }
}
