/*
 * Draws a 4 by 4 board with three empty cells and a three-cell piece that floats beside the gap it
 * would fill. The constructor builds board, shadow and piece once; OnEnable starts the endless
 * floating motion, which also gives the piece its place.
 */
using Game.Shell.Kit;

namespace Game.Shell.Screens;

/// <summary>A small board in the making: the last piece hovers over its place and is about to settle.</summary>
public sealed class HomePicture : Node
{
    const float Cell = 116;
    static readonly string[] laid = ["XXXX", "XXXX", "XX..", "XXX."];
    static readonly Vector2[] piece = [new(0, 0), new(1, 0), new(1, -1)];

    /// <summary>
    /// An exact fit would be one cell right and one down, at (116, -116); this holds the piece 45
    /// units further right and 4 higher.
    /// </summary>
    static readonly Vector2 rest = new(161, -112);

    readonly Node hand = new() { Rotation = -7 };

    public HomePicture()
    {
        Add(new Rings());
        // Row 0 is the top row. Tiles on the same diagonal share a sprite, with indices from 1 to
        // 6 for the pattern above.
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 4; column++)
                Add(Tile(laid[row][column] == 'X' ? Sprites.TileClassic[row + column + 1] : Sprites.TileShadow, new(column - 1.5f, 1.5f - row), laid[row][column] == 'X' ? 1 : .5f));
        // Rectangles count y downwards while nodes count it upwards, hence the minus sign. Added
        // before the tiles, the shadow lies behind them.
        hand.Add(new Silhouette(Array.ConvertAll(piece, static cell => SKRect.Create((cell.X - 1) * Cell, -(cell.Y + 1) * Cell, Cell, Cell)), 30, 32) { Color = Look.Shadow.Clear(.53f), Position = new(0, -36) });
        foreach (var cell in piece) hand.Add(Tile(Sprites.TilePorcelain, cell - new Vector2(.5f, -.5f), 1));
        Add(hand);
    }

    static Image Tile(Sprite sprite, Vector2 cell, float alpha) => new(sprite) { Position = cell * Cell, Size = new(Cell), Alpha = alpha, Solid = false };

    protected override void OnEnable() => hand.MoveTo(rest + new Vector2(0, 18), 2.4f, Ease.InOutSine, from: rest).Loop(-1, swing: true);
}
