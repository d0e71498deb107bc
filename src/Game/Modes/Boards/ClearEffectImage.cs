using Game.Board.Grid;

namespace Game.Modes.Boards;

/// <summary>
/// Draws animated tiles over the board: cleared lines, the magnet's fall and celebrations. A cell plays one animation
/// at a time.
/// </summary>
sealed class ClearEffectImage : Graphic
{
    const int CellsPerSide = BoardImage.CellsPerSide;
    const int PetalEvery = 3;
    const float DelayPerRing = 1 / 15f;

    struct Playback
    {
        public TileAnimation? Animation;
        public double Start;

        /// <summary>True while the board still draws the tile because the animation has not started.</summary>
        public bool OnBoard;

        /// <summary>How many cells the tile falls.</summary>
        public int Depth;
    }

    readonly SpriteBatch batch = new(CellsPerSide * CellsPerSide, layers: 2);
    readonly Playback[] playbacks = new Playback[CellsPerSide * CellsPerSide];
    readonly BoardImage board;
    readonly BoardTheme theme;
    readonly Particles petals;
    readonly Particles sparkles;
    readonly float cellSize;
    int running;

    public ClearEffectImage(BoardImage board, BoardTheme theme, float cellSize, Particles petals, Particles sparkles)
    {
        this.board = board;
        this.theme = theme;
        this.cellSize = cellSize;
        this.petals = petals;
        this.sparkles = sparkles;
        BlocksPointer = false;
    }

    /// <summary>Clears one cell of a full line; x is the column and y the row.</summary>
    public void PlayClearEffectAnim(int x, int y, float delay)
    {
        board.Show(BoardMark.Clearing, x, y);
        Begin(y, x, TileAnimation.Sink, delay, onBoard: true);
    }

    public void PlayClearBoardEffect() => PlayFromCenter(TileAnimation.Bloom);

    public void PlayBreakRecordEffect() => PlayFromCenter(TileAnimation.Swell);

    void PlayFromCenter(TileAnimation animation)
    {
        for (var i = 0; i < playbacks.Length; i++)
        {
            var (row, column) = Math.DivRem(i, CellsPerSide);
            var fromCenter = Vector2.Abs(BoardImage.CellCenter(row, column));
            var ring = Math.Max(fromCenter.X, fromCenter.Y) - .5f;
            Begin(row, column, animation, ring * DelayPerRing);
        }
    }

    /// <summary>Draws every tile, falling or not, so the board image must be hidden meanwhile.</summary>
    public void PlayMagnetFallEffect(MagnetResult result)
    {
        for (var row = 0; row < CellsPerSide; row++)
        for (var column = 0; column < CellsPerSide; column++)
        {
            if (result.GridSnapshot[row, column] <= 0)
                continue;
            var (toRow, _) = result.DownByMagnet.GetValueOrDefault((row, column), (row, column));
            Begin(row, column, TileAnimation.Drop, depth: toRow - row);
        }
    }

    /// <summary>Clears the rows that the magnet filled and drops the tiles above them.</summary>
    public void PlayFallEffect(MagnetResult result)
    {
        StopAllAnimations();
        foreach (var row in result.ClearRows)
            for (var column = 0; column < CellsPerSide; column++)
                Begin(row, column, TileAnimation.Sink);
        foreach (var ((row, column), (to, _)) in result.DownAfterClear)
            Begin(row, column, TileAnimation.Settle, depth: to - row);
    }

    void Begin(int row, int column, TileAnimation animation, float delay = 0, bool onBoard = false, int depth = 0)
    {
        ref var playback = ref playbacks[row * CellsPerSide + column];
        if (playback.Animation == null)
            running++;
        playback = new()
        {
            Animation = animation,
            Start = App.Clock.Time + delay,
            OnBoard = onBoard,
            Depth = depth,
        };
    }

    /// <summary>Ends the animation of a cell, for instance because a new piece has landed on it.</summary>
    public void Stop(int row, int column) => End(row * CellsPerSide + column);

    public void StopAllAnimations()
    {
        for (var i = 0; i < playbacks.Length; i++)
            End(i);
    }

    void End(int i)
    {
        if (playbacks[i].Animation == null)
            return;
        TakeTileFromBoard(i);
        playbacks[i].Animation = null;
        batch.Hide(i);
        batch.Hide(i, layer: 1);
        running--;
    }

    void TakeTileFromBoard(int i)
    {
        if (!playbacks[i].OnBoard)
            return;
        playbacks[i].OnBoard = false;
        board.Clear(BoardMark.Clearing, i % CellsPerSide, i / CellsPerSide);
        board.RemoveItem(i % CellsPerSide, i / CellsPerSide);
    }

    // In the late update, so that an animation started by a routine shows in the same frame.
    protected override void OnLateUpdate()
    {
        for (var i = 0; running > 0 && i < playbacks.Length; i++)
        {
            if (playbacks[i].Animation is not { } animation || App.Clock.Time < playbacks[i].Start)
                continue;
            if (playbacks[i].OnBoard)
                ReleaseTile(i);
            var age = (float)(App.Clock.Time - playbacks[i].Start);
            if (age > animation.Seconds)
                End(i);
            else
                Paint(i, animation, age);
        }
    }

    /// <summary>Takes the tile over from the board and emits its particles.</summary>
    void ReleaseTile(int i)
    {
        TakeTileFromBoard(i);
        var position = BoardImage.CellCenter(i / CellsPerSide, i % CellsPerSide) * cellSize;
        if (i % PetalEvery == 0)
            petals.Burst(1, position);
        sparkles.Burst(1, new Rect(position - new Vector2(cellSize / 2), new(cellSize)));
    }

    void Paint(int i, TileAnimation animation, float age)
    {
        var row = i / CellsPerSide + playbacks[i].Depth * At(animation.Fall, age, 0);
        var position = BoardImage.CellCenter(row, i % CellsPerSide) * cellSize;
        var width = At(animation.Scale, age, 1) * cellSize;
        var alpha = At(animation.Alpha, age, 1);
        batch.Set(i, theme.Tile((int)(row + .5f), i % CellsPerSide), position, width, alpha: alpha);
        if (animation.Flash != null)
            batch.Set(i, Sprites.TilePorcelain, position, width, alpha: alpha * At(animation.Flash, age, 0), layer: 1);
    }

    static float At(Curve? curve, float age, float otherwise) => curve?.At(age).X ?? otherwise;

    protected override void Draw(Painter on, SKRect r) => batch.Draw(on);
}
