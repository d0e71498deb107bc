/*
 * Keeps a fixed set of blocks, one for each cell and layer, and advances them in the late update.
 * The play methods first stop whatever the cell was showing, then spawn blocks and let a handler
 * add their tracks. A block counts as live from its spawn, even while its delay still runs; once
 * started it is painted into the sprite batch, and after its duration it is hidden. For cleared
 * lines the board goes on drawing a tile until its effect starts.
 */
using Game.Board.Grid;

namespace Game.Modes.Boards.Clearing;

/// <summary>
/// Draws animated tiles over the board: cleared lines, the magnet's fall and celebrations. A cell plays one effect at a
/// time.
/// </summary>
public sealed class ClearEffectImage : Graphic
{
    const int CellsPerSide = BoardImage.CellsPerSide;
    const int CellCount = CellsPerSide * CellsPerSide;
    const int PetalEvery = 3;
    const float DelayPerRing = 1 / 15f;

    public static readonly SKColor SingClearColor = new(253, 196, 92);
    public static readonly SKColor Combo2ClearColor = new(247, 159, 66);

    enum BlockLayer
    {
        Glint,
        Tile,
        Flash,
    }

    const int LayerCount = (int)BlockLayer.Flash + 1;

    readonly SinkCEffectHandler sink = new(isFlash: false);
    readonly SinkCEffectHandler flash = new(isFlash: true);
    readonly SClearCEffectHandler glint = new();
    readonly CBoardCEffectHandler clearBoard = new();
    readonly BRecordCEffectHandler breakRecord = new();
    readonly FallCEffectHandler fall = new();

    readonly SpriteBatch sprites = new(CellCount, LayerCount);
    readonly ClearEffectBlock[,] blocks = new ClearEffectBlock[CellCount, LayerCount];

    /// <summary>The cells whose tile the board still draws because their effect has not started.</summary>
    readonly bool[] onBoard = new bool[CellCount];
    readonly BoardImage board;
    readonly BoardTheme theme;
    readonly Particles petals;
    readonly Particles sparkles;
    readonly float cellSize;
    /// <summary>
    /// Counts the live blocks, including those still waiting for their delay. Spawn raises it and
    /// DeSpawn lowers it, and the late update skips its scan at zero.
    /// </summary>
    int playing;

    public ClearEffectImage(BoardImage board, BoardTheme theme, float cellSize, Particles petals, Particles sparkles)
    {
        this.board = board;
        this.theme = theme;
        this.cellSize = cellSize;
        this.petals = petals;
        this.sparkles = sparkles;
        BlocksPointer = false;
        for (var cell = 0; cell < CellCount; cell++)
        for (var layer = 0; layer < LayerCount; layer++)
            blocks[cell, layer] = new();
    }

    /// <summary>Clears one cell of a full line; x is the column and y the row.</summary>
    /// <inheritdoc cref="CEffectHandler.PlayAnim" path="/param"/>
    public void PlayClearEffectAnim(EffectType effectType, int batch, int indexInBatch, int x, int y, float delay)
    {
        var cell = y * CellsPerSide + x;
        // This must come first: it stops the cell, which would end a flash or glint spawned
        // earlier and, with the flag below already set, take the tile off the board.
        PlayTile(sink, y, x, delay);
        flash.PlayAnim(Spawn(cell, BlockLayer.Flash, delay), batch, indexInBatch);
        var glintBlock = Spawn(cell, BlockLayer.Glint, delay);
        glintBlock.Type = effectType;
        glint.PlayAnim(glintBlock, batch, indexInBatch);
        board.ShowCacheFillEffect(x, y);
        onBoard[cell] = true;
    }

    public void PlayClearBoardEffect() => PlayFromCenter(clearBoard);

    public void PlayBreakRecordEffect() => PlayFromCenter(breakRecord);

    void PlayFromCenter(CEffectHandler handler)
    {
        for (var row = 0; row < CellsPerSide; row++)
        for (var column = 0; column < CellsPerSide; column++)
        {
            // Half a cell is added to measure from the cell's centre. On a side of 8, column 3
            // gives |3.5 - 4| - .5 = 0 and column 0 gives 3, so an edge cell starts 3 / 15 = .2
            // seconds after the middle.
            var ring = GetDistanceToMiddle(column + .5f, row + .5f, CellsPerSide, CellsPerSide);
            PlayTile(handler, row, column, ring * DelayPerRing);
        }
    }

    /// <summary>The ring around the middle in which a point lies, measured in cells from the board's corner.</summary>
    public static float GetDistanceToMiddle(float column, float row, int totalColumn, int totalRow) =>
        Math.Max(Math.Abs(column - totalColumn * .5f), Math.Abs(row - totalRow * .5f)) - .5f;

    public void SetFallEffectDuration(float duration) => fall.SetDuration(duration);

    public void SetFallEffectEase(Ease ease) => fall.SetEase(ease);

    /// <summary>Draws every tile, falling or not, so the board image must be hidden meanwhile.</summary>
    public void PlayMagnetFallEffect(MagnetResult result)
    {
        for (var row = 0; row < CellsPerSide; row++)
        for (var column = 0; column < CellsPerSide; column++)
        {
            if (result.GridSnapshot[row, column] <= 0)
                continue;
            // A tile missing from the map keeps its own row and so falls 0 rows; one that goes
            // from row 2 to row 5 falls 3.
            var (toRow, _) = result.DownByMagnet.GetValueOrDefault((row, column), (row, column));
            PlayTile(fall, row, column, rowsToFall: toRow - row);
        }
    }

    /// <summary>Clears the rows that the magnet filled and drops the tiles above them.</summary>
    public void PlayFallEffect(MagnetResult result)
    {
        // Blocks are stored under the cell where their fall began, so any left from the first fall
        // would be drawn among the new ones.
        StopAllAnimations();
        foreach (var row in result.ClearRows)
            for (var column = 0; column < CellsPerSide; column++)
            {
                PlayTile(sink, row, column);
                flash.PlayAnim(Spawn(row * CellsPerSide + column, BlockLayer.Flash, 0), column, 1);
            }
        foreach (var ((row, column), (to, _)) in result.DownAfterClear)
            PlayTile(fall, row, column, rowsToFall: to - row);
    }

    void PlayTile(CEffectHandler handler, int row, int column, float delay = 0, int rowsToFall = 0)
    {
        Stop(row, column);
        // The two numbers that a handler takes carry the column and the rows to fall here, not a
        // batch and an index.
        handler.PlayAnim(Spawn(row * CellsPerSide + column, BlockLayer.Tile, delay), column, rowsToFall);
    }

    ClearEffectBlock Spawn(int cell, BlockLayer layer, float delay)
    {
        var block = blocks[cell, (int)layer];
        // A delay puts the start time in the future. The block must be idle here, or the counter
        // would rise twice for a single later DeSpawn.
        block.Init(App.Clock.Time + delay);
        playing++;
        return block;
    }

    /// <summary>Ends the effect of a cell, for instance because a new piece has landed on it.</summary>
    public void Stop(int row, int column)
    {
        var cell = row * CellsPerSide + column;
        // If the effect is still waiting, this removes the tile from the board too, so call Stop
        // before placing a new tile in the cell.
        TakeTileFromBoard(cell);
        for (var layer = 0; layer < LayerCount; layer++)
            DeSpawn(cell, layer);
    }

    public void StopAllAnimations()
    {
        for (var cell = 0; cell < CellCount; cell++)
            Stop(cell / CellsPerSide, cell % CellsPerSide);
    }

    void DeSpawn(int cell, int layer)
    {
        // Stop visits idle layers as well, and this keeps them from lowering the counter.
        if (!blocks[cell, layer].IsPlaying)
            return;
        blocks[cell, layer].DeSpawn();
        sprites.Hide(cell, layer);
        playing--;
    }

    void TakeTileFromBoard(int cell)
    {
        if (!onBoard[cell])
            return;
        onBoard[cell] = false;
        var (row, column) = Math.DivRem(cell, CellsPerSide);
        board.RemoveCacheFillEffect(column, row);
        board.RemoveItem(column, row);
    }

    // In the late update, so that an effect started by a routine shows in the same frame.
    protected override void OnLateUpdate()
    {
        for (var cell = 0; playing > 0 && cell < CellCount; cell++)
        for (var layer = 0; layer < LayerCount; layer++)
        {
            var block = blocks[cell, layer];
            var elapsed = (float)(App.Clock.Time - block.StartTime);
            if (!block.IsPlaying || elapsed < 0)
                continue;
            // The first layer to start clears the flag, so the tile is released and its particles
            // are emitted once per clear.
            if (onBoard[cell])
                ReleaseTile(cell);
            if (elapsed > block.Duration)
                DeSpawn(cell, layer);
            else
            {
                block.UpdateAnim(elapsed);
                Paint(block, cell, layer);
            }
        }
    }

    /// <summary>Takes the tile over from the board and emits its particles.</summary>
    void ReleaseTile(int cell)
    {
        TakeTileFromBoard(cell);
        var position = BoardImage.CellCenter(cell / CellsPerSide, cell % CellsPerSide) * cellSize;
        if (cell % PetalEvery == 0)
            petals.Burst(1, position);
        sparkles.Burst(1, new Rect(position - new Vector2(cellSize / 2), new(cellSize)));
    }

    void Paint(ClearEffectBlock block, int cell, int layer)
    {
        var row = cell / CellsPerSide + block.RowsFallen;
        var column = cell % CellsPerSide;
        // Scale and rotation come before the translation, so that the tile shrinks and turns about
        // its own centre and not the board's corner.
        var transform =
            Matrix3x2.CreateScale(block.Scale * cellSize)
            * Matrix3x2.CreateRotation(float.DegreesToRadians(block.Rotation))
            * Matrix3x2.CreateTranslation(BoardImage.CellCenter(row, column) * cellSize);
        // Adding .5 before the cast rounds to the nearest row, so a falling tile takes the next
        // row's look halfway: 2.4 gives row 2 and 2.5 gives row 3.
        var sprite = block.Sprite ?? theme.Tile((int)(row + .5f), column);
        sprites.SetTransformed(cell, sprite, transform, block.Color.WithAlpha((byte)(255 * block.Alpha + .5f)), layer);
    }

    protected override void Draw(Painter on, SKRect r) => sprites.Draw(on);
}
