using Game;
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Views;
using Game.BrickBoard.Views.Tray;
using Game.Legacy;
using Game.Legacy.Boards;
using Game.Legacy.Generation;
using Game.Legacy.Grid;
using Game.Legacy.Play;
using Game.Legacy.Tweens;

namespace Dev.Legacy;

/// <summary>A page that drives the earlier core, which the game itself never does, for tests and the gallery.</summary>
public sealed class LegacyPage : Page, IGameController
{
    /// <summary>The tray reports the centre of a cell, and the earlier board wants its lower right corner.</summary>
    static readonly Vector2 ToCorner = new Vector2(1, -1) * ChessBoard.CellSize / 2;

    public readonly ActivityGameBoard Board = new() { Position = At(540, 876) };
    public readonly SlotsWidget Tray = new(new HolderWidget()) { Position = At(540, 1544) };

    // A flow names no rate levels, so the events' own generator would deal it nothing but single cells.
    public readonly GamePlay Play = GamePlayBuilder.Wire(new BaseBlockGenerator(3));

    public LegacyPage()
        : base(Sprites.PageEvent)
    {
        var emptyWells = new ChessBoard { Position = Board.Position };
        this.With(emptyWells, Board, Tray, new GridBlockAnimComponent());
        Tray.SetGamePlay(this);
        Play.SetGameBoard(Board).SetSlotWidget(Tray);
    }

    /// <summary>A saved game from rows of text: a digit is a cell's value, and a, b, c are ice of 1, 2, 3 hit points.</summary>
    public static GameData Saved(int[] pieces, params string[] rows)
    {
        var game = new GameData();
        for (var i = 0; i < pieces.Length; i++)
            game.Slots[i].OrignId = pieces[i];
        var cells = string.Concat(rows.Select(static row => row.PadRight(GridData.Side, '.')))
            .Select(
                static (sign, index) =>
                    new SerializedGridEleData
                    {
                        Index = index,
                        Element =
                            sign == '.' ? 0
                            : char.IsDigit(sign) ? sign - '0'
                            : GridData.Plain,
                        Obstacle = char.IsLetter(sign) ? sign - 'a' + 1 : 0,
                    }
            );
        game.Grid.CopyFrom(new SerializedGridData(GridData.Side, GridData.Side, [.. cells]));
        return game;
    }

    /// <summary>Where the pointer must be for the piece of a slot to have its cell (0, 0) on a cell of the board.</summary>
    public Vector2 PointerFor(int slotIndex, int row, int column)
    {
        var cells = Pieces.Cells(Play.Slots.GetSlot(slotIndex)!.Id);
        var middle =
            new Vector2(cells.Min(c => c.x) + cells.Max(c => c.x), -cells.Min(c => c.y) - cells.Max(c => c.y)) / 2;
        var lift = App.Pointer.Kind == PointerKind.Touch ? Tray.GetBlocks()[slotIndex].GetPopHeight() : 0;
        // A little up and to the left, since the corners of the last row and column lie on the board's very edge.
        return Board.GetWorldPos(row, column) + middle * ChessBoard.CellSize - new Vector2(0, lift) - ToCorner / 4;
    }

    void IGameController.StartFill(int index) => Play.StartFill(index);

    void IGameController.ExitFill(int index) => Play.ExitFill(index);

    void IGameController.TryFill(int index, Vector2 pos, Vector2 geoPos) => Play.TryFill(index, pos + ToCorner, geoPos);

    void IGameController.Fill(int index, Vector2 pos, Vector2 geoPos) => Play.Fill(index, pos + ToCorner, geoPos);

    void IGameController.UpdateSlot(int index, SlotHandler.UpdateMethod method) => Play.UpdateSlot(index, method);
}
