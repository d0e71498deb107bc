using Game.Props;

namespace Game.Modes.Boards;

/// <summary>The last moments of tiles: they sink with their line, fall to the magnet, or bloom when the board is empty. A cell has one at a time.</summary>
sealed class ClearEffectImage : Graphic
{
    const int Side = BoardImage.Side;
const int PetalEvery = 3;
    const float RingAfterRing = 1 / 15f;

    struct Moment
    {
        public CellEffect? Effect;
        public double Start;
        /// <summary>The board shows the tile until its moment comes.</summary>
        public bool Waits;
        /// <summary>Cells.</summary>
        public int Depth;
    }

    readonly SpriteGrid grid = new(Side * Side, layers: 2);
    readonly Moment[] moments = new Moment[Side * Side];
    readonly BoardImage board;
    readonly BoardTheme theme;
    readonly Particles petals;
readonly Particles sparkles;
    readonly float cell;
    int running;

    public ClearEffectImage(BoardImage board, BoardTheme theme, float cell, Particles petals, Particles sparkles) {
this.board = board;
this.theme = theme;
this.cell = cell;
this.petals = petals;
this.sparkles = sparkles;
Solid = false;
}

    /// <summary>One cell of a full line, column first.</summary>
    public void PlayClearEffectAnim(int x, int y, float delay)
    {
        board.Show(BoardMark.Waiting, x, y);
        Begin(y, x, CellEffect.Sink, delay, waits: true);
    }

    public void PlayClearBoardEffect() => Spread(CellEffect.Bloom);
    public void PlayBreakRecordEffect() => Spread(CellEffect.Swell);

    /// <summary>From the middle outwards.</summary>
    void Spread(CellEffect effect)
    {
        for (var i = 0; i < moments.Length; i++)
        {
            var away = Vector2.Abs(BoardImage.Middle(i / Side, i % Side));
            Begin(i / Side, i % Side, effect, (Math.Max(away.X, away.Y) - .5f) * RingAfterRing);
        }
    }

    /// <summary>The whole board, in place of what the board itself would show.</summary>
    public void PlayMagnetFallEffect(MagnetResult result)
    {
        for (var row = 0; row < Side; row++)
            for (var column = 0; column < Side; column++)
                if (result.GridSnapshot[row, column] > 0) Begin(row, column, CellEffect.Drop, depth: result.DownByMagnet.GetValueOrDefault((row, column), (row, column)).Item1 - row);
    }

    /// <summary>What is left sinks after the rows that have gone.</summary>
    public void PlayFallEffect(MagnetResult result)
    {
        StopAllAnimations();
        foreach (var row in result.ClearRows)
            for (var column = 0; column < Side; column++) Begin(row, column, CellEffect.Sink);
        foreach (var ((row, column), (to, _)) in result.DownAfterClear) Begin(row, column, CellEffect.Settle, depth: to - row);
    }

    void Begin(int row, int column, CellEffect effect, float delay = 0, bool waits = false, int depth = 0)
    {
        ref var moment = ref moments[row * Side + column];
        if (moment.Effect == null) running++;
        moment = new() { Effect = effect, Start = App.Clock.Time + delay, Waits = waits, Depth = depth };
    }

    /// <summary>Something else lies there now.</summary>
    public void Stop(int row, int column) => End(row * Side + column);

    public void StopAllAnimations()
    {
        for (var i = 0; i < moments.Length; i++) End(i);
    }

    void End(int i)
    {
        if (moments[i].Effect == null) return;
        Uncover(i);
        moments[i].Effect = null;
        grid.Hide(i);
        grid.Hide(i, layer: 1);
        running--;
    }

    void Uncover(int i)
    {
        if (!moments[i].Waits) return;
        moments[i].Waits = false;
        board.Clear(BoardMark.Waiting, i % Side, i / Side);
        board.RemoveItem(i % Side, i / Side);
    }

    // Late, so that what a routine begins is seen in the same frame.
    protected override void OnLateUpdate()
    {
        for (var i = 0; running > 0 && i < moments.Length; i++)
        {
            if (moments[i].Effect is not { } effect || App.Clock.Time < moments[i].Start) continue;
            if (moments[i].Waits) LetGo(i);
            var age = (float)(App.Clock.Time - moments[i].Start);
            if (age > effect.Life) End(i);
            else Paint(i, effect, age);
        }
    }

    /// <summary>The tile is no longer the board's.</summary>
    void LetGo(int i)
    {
        Uncover(i);
        var place = BoardImage.Middle(i / Side, i % Side) * cell;
        if (i % PetalEvery == 0) petals.Burst(1, place);
        sparkles.Burst(1, new Rect(place - new Vector2(cell / 2), new(cell)));
    }

    void Paint(int i, CellEffect effect, float age)
    {
        var row = i / Side + moments[i].Depth * At(effect.Fall, age, 0);
        var place = BoardImage.Middle(row, i % Side) * cell;
var width = At(effect.Width, age, 1) * cell;
var alpha = At(effect.Alpha, age, 1);
        grid.Put(i, theme.Tile((int)(row + .5f), i % Side), place, width, alpha: alpha);
        if (effect.Light != null) grid.Put(i, Sprites.TilePorcelain, place, width, alpha: alpha * At(effect.Light, age, 0), layer: 1);
    }

    static float At(Curve? curve, float age, float otherwise) => curve?.At(age).X ?? otherwise;

    protected override void Draw(Painter on, SKRect r) => grid.Draw(on);
}
