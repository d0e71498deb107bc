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
    /// <summary>Previews where a piece dragged to this position would land and what it would clear.</summary>
    void TryFill(SlotView slotView, BlockSlot blockSlot, Vector2 position);

    /// <summary>Drops the piece on the board if it fits, else into the holder, else back into its slot.</summary>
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

    /// <summary>Called when the play page becomes visible again.</summary>
    void RestartModeEnterAnim() { }
    void StartNewGame(StartGameSource source, bool soft);

    /// <summary>Returns false, and spends nothing, when no cell would fall or the game has ended.</summary>
    /// <param name="source">
    /// Where the player found the magnet, for the analytics; the play page of the mode when not given.
    /// </param>
    bool UseMagnet(string? source = null);

    IBlockBoard GetBlockBoardUI();
    BoardPanel GetBoardPanel();
    BlockSlotDataManager GetBlockSlotDataManager();
    BlockSlotHandler GetBlockSlotHandler();

    /// <summary>Null for puzzle levels, which have no session.</summary>
    GameSessionInfoManager? GetGameSessionInfoManager();
    BlockStateHandler GetBlockStateHandler();
    SlotsContainer GetSlotsContainer();

    /// <summary>Null for puzzle levels, which keep no score.</summary>
    GameDataHandler? GetGameDataHandler();
    GameGridHandler GetGameGridHandler();
    Node? GetExposedTrans(UIExposeTransType type);

    /// <summary>Sets a callback for every piece placed on the board; null removes it.</summary>
    void SetOnTutorialFillSuccess(Action? action);
}
