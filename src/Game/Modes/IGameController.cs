using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Modes.Boards;
using Game.Modes.Tray;
using Game.Records;

namespace Game.Modes;

/// <summary>How the rest of the game reaches the board in play without knowing its mode.</summary>
public interface IGameController
{
    /// <summary>A dragged piece hangs over this place: show where it would land and what it would clear.</summary>
    void TryFill(SlotView slotView, BlockSlot blockSlot, Vector2 position);

    /// <summary>The piece was let go: it goes on the board, else into the holder, else home to its slot.</summary>
    void Fill(SlotView slotView, BlockSlot blockSlot, Vector2 shapePosition);
    bool IsHolderEmpty();
    void RotateBlock(SlotView slotView, BlockSlot blockSlot);
    void NewTutorialGame(
        int[]? blocks,
        int targetIndex,
        IntVector2 targetPosition,
        int[,] data,
        bool needRefreshBoard,
        Dictionary<IntVector2, int>? blockReward,
        bool needClearScore
    );

    /// <summary>The play page has come to light again.</summary>
    void RestartModeEnterAnim() { }
    void StartNewGame(StartGameSource source, bool soft);

    /// <param name="source">Where the player found the magnet, for the analytics; the play page of the mode when not given.</param>
    void UseMagnet(string? source = null);

    IBlockBoard GetBlockBoardUI();
    BoardPanel GetBoardPanel();
    BlockSlotDataManager GetBlockSlotDataManager();
    BlockSlotHandler GetBlockSlotHandler();

    /// <summary>Puzzle levels have no session.</summary>
    GameSessionInfoManager? GetGameSessionInfoManager();
    BlockStateHandler GetBlockStateHandler();
    SlotsContainer GetSlotsContainer();

    /// <summary>Puzzle levels have no score to keep.</summary>
    GameDataHandler? GetGameDataHandler();
    GameGridHandler GetGameGridHandler();
    Node? GetExposedTrans(UIExposeTransType type);

    /// <summary>Runs after every piece that finds its place on the board; null ends it.</summary>
    void SetOnTutorialFillSuccess(Action? action);
}
