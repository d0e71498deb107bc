/*
 * Keeps a grid of flags, one for each tile, that tells which parts of a surface were marked. Reset
 * sizes and clears the grid and has to come before the first Add; Touches and RowsWithin read the
 * flags directly. Rects and Region turn them into rectangles, which are worked out at the first
 * request after a change and kept until the next Add or Reset.
 */
using System.Runtime.InteropServices;

namespace Engine.Drawing.Repainting;

/// <summary>The pixels that must be drawn again, rounded up to tiles so that they make few rectangles.</summary>
public sealed class Damage
{
    const int Tile = 16;

    readonly List<SKRectI> rects = [];
    readonly SKRegion region = new();
    bool[] tiles = [];
    int columns;
    int rows;
    bool rectsKnown;

    internal SKSizeI Size { get; private set; }
    public bool IsEmpty { get; private set; } = true;

    /// <summary>The damage as rectangles that do not overlap.</summary>
    public ReadOnlySpan<SKRectI> Rects
    {
        get
        {
            if (!rectsKnown)
                FindRects();
            // The span looks into the list itself, so it holds only until the rectangles are
            // worked out again.
            return CollectionsMarshal.AsSpan(rects);
        }
    }

    internal SKRegion Region
    {
        get
        {
            region.SetRects(Rects);
            return region;
        }
    }

    internal void Reset(SKSizeI size)
    {
        Size = size;
        // Rounded up, so that a partial tile at the edge counts: 100 pixels give 115 / 16 = 7
        // columns.
        columns = (size.Width + Tile - 1) / Tile;
        rows = (size.Height + Tile - 1) / Tile;
        // While IsEmpty is true no flag is set, so a grid of the same length needs no clearing.
        if (tiles.Length != columns * rows)
            tiles = new bool[columns * rows];
        else if (!IsEmpty)
            Array.Clear(tiles);
        IsEmpty = true;
        rectsKnown = false;
    }

    internal void Add(SKRect pixels)
    {
        var span = TilesUnder(pixels);
        for (var row = span.Top; row < span.Bottom; row++)
            tiles.AsSpan(row * columns + span.Left, span.Width).Fill(true);
        IsEmpty = false;
        rectsKnown = false;
    }

    internal bool Touches(SKRect pixels)
    {
        var span = TilesUnder(pixels);
        for (var row = span.Top; row < span.Bottom; row++)
            if (tiles.AsSpan(row * columns + span.Left, span.Width).Contains(true))
                return true;
        return false;
    }

    /// <summary>The rows of pixels from the first to the last damage within a rectangle.</summary>
    internal (int Top, int Bottom) RowsWithin(SKRect pixels)
    {
        var span = TilesUnder(pixels);
        bool IsClean(int row) => !tiles.AsSpan(row * columns + span.Left, span.Width).Contains(true);
        // If no row is damaged, Top meets Bottom and the result has no height.
        while (span.Top < span.Bottom && IsClean(span.Top))
            span.Top++;
        while (span.Top < span.Bottom && IsClean(span.Bottom - 1))
            span.Bottom--;
        return (span.Top * Tile, span.Bottom * Tile);
    }

    /// <summary>
    /// Left and top round down, right and bottom up: pixels 10 to 40 give tiles 0, 1 and 2.
    /// Clamping leaves an empty span for a rectangle outside the grid.
    /// </summary>
    SKRectI TilesUnder(SKRect pixels) =>
        new(
            Math.Clamp((int)(pixels.Left / Tile), 0, columns),
            Math.Clamp((int)(pixels.Top / Tile), 0, rows),
            Math.Clamp((int)MathF.Ceiling(pixels.Right / Tile), 0, columns),
            Math.Clamp((int)MathF.Ceiling(pixels.Bottom / Tile), 0, rows)
        );

    void FindRects()
    {
        rects.Clear();
        rectsKnown = true;
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
        {
            var first = column;
            while (column < columns && tiles[row * columns + column])
                column++;
            // The last tiles can stick out beyond the surface, so each run is cut to Size.
            if (column > first)
                AddRun(
                    SKRectI.Intersect(
                        new(first * Tile, row * Tile, column * Tile, (row + 1) * Tile),
                        SKRectI.Create(Size)
                    )
                );
        }
    }

    // A run of tiles lengthens the rectangle right above it, if that is as wide.
    void AddRun(SKRectI run)
    {
        // Rows come from top to bottom, so a rectangle that ends where this run begins can still
        // grow: columns 2 to 4 in rows 0 and 1 become one, 32 to 80 across and 0 to 32 down.
        foreach (ref var rect in CollectionsMarshal.AsSpan(rects))
            if (rect.Bottom == run.Top && rect.Left == run.Left && rect.Right == run.Right)
            {
                rect.Bottom = run.Bottom;
                return;
            }
        rects.Add(run);
    }
}
