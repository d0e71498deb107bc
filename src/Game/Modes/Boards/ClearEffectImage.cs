using Game.Board.Grid;

namespace Game.Modes.Boards;

/// <summary>The last moments of tiles: they sink with their line, fall to the magnet, or bloom when the board is empty. A cell has one at a time.</summary>
sealed class ClearEffectImage : Graphic
{
    const int CellsPerSide = BoardImage.CellsPerSide;
    const int PetalEvery = 3;
    const float DelayPerRing = 1 / 15f;

    struct Playback
    {
        public TileAnimation? Effect;
        public double Start;

        /// <summary>The board shows the tile until its moment comes.</summary>
        public bool Waits;

        /// <summary>Cells.</summary>
        public int Depth;
    }

    readonly SpriteBatch grid = new(CellsPerSide * CellsPerSide, layers: 2);
    readonly Playback[] playbacks = new Playback[CellsPerSide * CellsPerSide];
    readonly BoardImage board;
    readonly BoardTheme theme;
    readonly Particles petals;
    readonly Particles sparkles;
    readonly float cellSize;
    int running;

    public ClearEffectImage(BoardImage board, BoardTheme theme, float cell, Particles petals, Particles sparkles)
    {
        this.board = board;
        this.theme = theme;
        this.cellSize = cell;
        this.petals = petals;
        this.sparkles = sparkles;
        BlocksPointer = false;
    }

    /// <summary>One cell of a full line, column first.</summary>
    public void PlayClearEffectAnim(int x, int y, float delay)
    {
        board.Show(BoardMark.Clearing, x, y);
        Begin(y, x, TileAnimation.Sink, delay, waits: true);
    }

    public void PlayClearBoardEffect() => PlayFromCenter(TileAnimation.Bloom);

    public void PlayBreakRecordEffect() => PlayFromCenter(TileAnimation.Swell);

    /// <summary>From the middle outwards.</summary>
    void PlayFromCenter(TileAnimation effect)
    {
        for (var i = 0; i < playbacks.Length; i++)
        {
            var away = Vector2.Abs(BoardImage.CellCenter(i / CellsPerSide, i % CellsPerSide));
            Begin(i / CellsPerSide, i % CellsPerSide, effect, (Math.Max(away.X, away.Y) - .5f) * DelayPerRing);
        }
    }

    /// <summary>The whole board, in place of what the board itself would show.</summary>
    public void PlayMagnetFallEffect(MagnetResult result)
    {
        for (var row = 0; row < CellsPerSide; row++)
        for (var column = 0; column < CellsPerSide; column++)
            if (result.GridSnapshot[row, column] > 0)
                Begin(
                    row,
                    column,
                    TileAnimation.Drop,
                    depth: result.DownByMagnet.GetValueOrDefault((row, column), (row, column)).Item1 - row
                );
    }

    /// <summary>What is left sinks after the rows that have gone.</summary>
    public void PlayFallEffect(MagnetResult result)
    {
        StopAllAnimations();
        foreach (var row in result.ClearRows)
            for (var column = 0; column < CellsPerSide; column++)
                Begin(row, column, TileAnimation.Sink);
        foreach (var ((row, column), (to, _)) in result.DownAfterClear)
            Begin(row, column, TileAnimation.Settle, depth: to - row);
    }

    void Begin(int row, int column, TileAnimation effect, float delay = 0, bool waits = false, int depth = 0)
    {
        ref var moment = ref playbacks[row * CellsPerSide + column];
        if (moment.Effect == null)
            running++;
        moment = new()
        {
            Effect = effect,
            Start = App.Clock.Time + delay,
            Waits = waits,
            Depth = depth,
        };
    }

    /// <summary>Something else lies there now.</summary>
    public void Stop(int row, int column) => End(row * CellsPerSide + column);

    public void StopAllAnimations()
    {
        for (var i = 0; i < playbacks.Length; i++)
            End(i);
    }

    void End(int i)
    {
        if (playbacks[i].Effect == null)
            return;
        TakeTileFromBoard(i);
        playbacks[i].Effect = null;
        grid.Hide(i);
        grid.Hide(i, layer: 1);
        running--;
    }

    void TakeTileFromBoard(int i)
    {
        if (!playbacks[i].Waits)
            return;
        playbacks[i].Waits = false;
        board.Clear(BoardMark.Clearing, i % CellsPerSide, i / CellsPerSide);
        board.RemoveItem(i % CellsPerSide, i / CellsPerSide);
    }

    // Late, so that what a routine begins is seen in the same frame.
    protected override void OnLateUpdate()
    {
        for (var i = 0; running > 0 && i < playbacks.Length; i++)
        {
            if (playbacks[i].Effect is not { } effect || App.Clock.Time < playbacks[i].Start)
                continue;
            if (playbacks[i].Waits)
                ReleaseTile(i);
            var age = (float)(App.Clock.Time - playbacks[i].Start);
            if (age > effect.Seconds)
                End(i);
            else
                Paint(i, effect, age);
        }
    }

    /// <summary>The tile is no longer the board's.</summary>
    void ReleaseTile(int i)
    {
        TakeTileFromBoard(i);
        var place = BoardImage.CellCenter(i / CellsPerSide, i % CellsPerSide) * cellSize;
        if (i % PetalEvery == 0)
            petals.Burst(1, place);
        sparkles.Burst(1, new Rect(place - new Vector2(cellSize / 2), new(cellSize)));
    }

    void Paint(int i, TileAnimation effect, float age)
    {
        var row = i / CellsPerSide + playbacks[i].Depth * At(effect.Fall, age, 0);
        var place = BoardImage.CellCenter(row, i % CellsPerSide) * cellSize;
        var width = At(effect.Scale, age, 1) * cellSize;
        var alpha = At(effect.Alpha, age, 1);
        grid.Set(i, theme.Tile((int)(row + .5f), i % CellsPerSide), place, width, alpha: alpha);
        if (effect.Flash != null)
            grid.Set(i, Sprites.TilePorcelain, place, width, alpha: alpha * At(effect.Flash, age, 0), layer: 1);
    }

    static float At(Curve? curve, float age, float otherwise) => curve?.At(age).X ?? otherwise;

    protected override void Draw(Painter on, SKRect r) => grid.Draw(on);
}
