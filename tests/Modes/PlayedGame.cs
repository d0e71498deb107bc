using Game.Analytics.Counters;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Home;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Results;
using Tests.Surveys.Rating;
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

    /// <summary>A board with no full line on which no two empty cells lie side by side.</summary>
    protected static readonly string[] stripes = [.. Enumerable.Repeat("X.X.X.X.X.", 9), ".X.X.X.X.X"];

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

    /// <summary>Clears up to five rows at once with an upright bar of five cells.</summary>
    protected void ClearRows(int count)
    {
        SetBoard([109, 101, 101], [.. Enumerable.Repeat("XXXXXXXXX.", count)]);
        game.Player.Put(0, new(0, 9));
    }

    protected void Lose() => SetBoard([118, 118, 118], stripes);

    /// <summary>Replaces the classic best and saves it, as restoring a backup does.</summary>
    protected static void RestoreBest(int score)
    {
        TraditionalManager.Instance.SetBestScore(score);
        TraditionalManager.Instance.SaveRecords();
    }

    /// <summary>Opens hard mode for good, and skips its announcement.</summary>
    protected static void UnlockHardMode()
    {
        RestoreBest(3072);
        HellManager.Instance.OnScoreChanged(3072);
        HellManager.Instance.OnHellGuideDlgShowed();
    }

    /// <summary>Waits for the result's button and goes on to the next game.</summary>
    protected void ContinueFromResult()
    {
        game.PassRankStrip();
        game.Run(seconds: 5);
        game.DeclineRating();
        game.Tap(game.One<NewResultUI>().ContinueButton);
        game.RunUntil(static () => !UIManager.Instance.IsUIOpened(UIType.NewResult));
    }
}
