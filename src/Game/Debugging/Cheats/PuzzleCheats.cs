/*
 * Ends puzzles and tests their logic from the console. The result commands settle the active
 * puzzle and then open the matching dialog through ShowResult. ActivePuzzle throws when there is
 * no puzzle, so neither dialog opens without one.
 */
using Game.Debugging.Commands;
using Game.Modes.Puzzle;

namespace Game.Debugging.Cheats;

/// <summary>Commands for the puzzles.</summary>
static class PuzzleCheats
{
    /// <summary>
    /// Looked up again at each use, so the puzzle must still be the active one after Success or
    /// Fail for its dialog to get it.
    /// </summary>
    static PuzzleData ActivePuzzle =>
        PuzzleManager.Instance.GetActivePuzzle() ?? throw new InvalidOperationException("Start a puzzle first.");

    /// <summary>Types 0 and 1 win the puzzle; 2 only shows the result.</summary>
    [DebugConsoleCheatCommand("PuzzleResultSucc", "谜题结算成功")]
    static void PuzzleResultSucc(int type)
    {
        // Any other type ends here quietly, before the puzzle is touched.
        if (type is < 0 or > 2)
            return;
        if (type != 2)
            ActivePuzzle.Success();
        ShowResult(UIType.Puzzle_ResultSucceed, new PuzzleResultSucceedArgs(ActivePuzzle, PlayAnimation: true));
    }

    [DebugConsoleCheatCommand("PuzzleResultFail", "谜题结算失败")]
    static void PuzzleResultFail()
    {
        ActivePuzzle.Fail();
        ShowResult(UIType.Puzzle_ResultFailed, ActivePuzzle);
    }

    [DebugConsoleCheatCommand("EnterPuzzle", "进入谜题")]
    static void EnterPuzzle(int cfgId) { }

    [DebugConsoleCheatCommand("CleanPuzzle", "清空谜题")]
    static void CleanPuzzle() { }

    [DebugConsoleCheatCommand("TestAddPuzzle", "测试谜题的出题")]
    static void TestAddPuzzle(int t) => PuzzleManager.Instance.TestPuzzleAddLogic(t);

    [DebugConsoleCheatCommand("TestPuzzleDailyGuide", "测试谜题首次解锁引导")]
    static void TestPuzzleDailyGuide() => PuzzleManager.Instance.TestDailyGuide();

    static void ShowResult(UIType dialog, object arg) =>
        UIManager.Instance.Show(dialog, arg, audioType: GameAudioType.AudioDlgShow);
}
