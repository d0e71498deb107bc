namespace Game.Modes.Boards;

/// <summary>No piece fits any more: the colour drains from the board, row by row from the top.</summary>
public sealed class GameEndGrayEffect : Node
{
    const float Row = .15f;
    /// <summary>So many rows are on their way at once.</summary>
    const int Between = 4;

    readonly Mask edge;
    readonly float cell;

    public GameEndGrayEffect(BoardImage board, float cell)
    {
        this.cell = cell;
        Anchor = Anchor.Top;
Pivot = new(.5f, 1);
Active = false;
        // The upper edge is soft as well: it stays out of sight above the board.
        Position = new(0, Between * cell);
        Add(edge = new Mask { Soft = new(0, Between * cell) });
        Add(new Drained(board) { Anchor = Anchor.Top, Pivot = new(.5f, 1), Position = -Position });
    }

    public void ShowEffect()
    {
        Active = true;
edge.Enabled = true;
Size = new(BoardImage.Side * cell, Between * cell);
        const int Steps = BoardImage.Side + Between - 1;
        this.SizeTo(Size + new Vector2(0, Steps * cell), Steps * Row, Ease.Linear).Then(() => edge.Enabled = false);
    }

    public void HideEffect()
    {
        App.Tweens.Kill(this);
        Active = false;
    }

    /// <summary>The same board once more, without its colours.</summary>
    sealed class Drained : Graphic
    {
        readonly BoardImage board;

        public Drained(BoardImage board) {
this.board = board;
Size = board.Size;
Grey = 1;
Solid = false;
}
        protected override void Draw(Painter on, SKRect r)
        {
            on.Canvas.Translate(0, r.MidY);
            board.DrawCells(on);
        }
    }
}
