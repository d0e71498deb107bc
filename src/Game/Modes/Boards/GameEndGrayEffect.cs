namespace Game.Modes.Boards;

/// <summary>No piece fits any more: the colour drains from the board, row by row from the top.</summary>
public sealed class GameEndGrayEffect : Node
{
    const float SecondsPerRow = .15f;

    /// <summary>So many rows are on their way at once.</summary>
    const int FadingRows = 4;

    readonly Mask edge;
    readonly float cellSize;

    public GameEndGrayEffect(BoardImage board, float cell)
    {
        this.cellSize = cell;
        Anchor = Anchor.Top;
        Pivot = new(.5f, 1);
        Active = false;
        // The upper edge is soft as well: it stays out of sight above the board.
        Position = new(0, FadingRows * cell);
        Add(edge = new Mask { Softness = new(0, FadingRows * cell) });
        Add(
            new GrayBoard(board)
            {
                Anchor = Anchor.Top,
                Pivot = new(.5f, 1),
                Position = -Position,
            }
        );
    }

    public void ShowEffect()
    {
        Active = true;
        edge.Enabled = true;
        Size = new(BoardImage.CellsPerSide * cellSize, FadingRows * cellSize);
        const int Steps = BoardImage.CellsPerSide + FadingRows - 1;
        this.SizeTo(Size + new Vector2(0, Steps * cellSize), Steps * SecondsPerRow, Ease.Linear)
            .Then(() => edge.Enabled = false);
    }

    public void HideEffect()
    {
        App.Tweens.Kill(this);
        Active = false;
    }

    /// <summary>The same board once more, without its colours.</summary>
    sealed class GrayBoard : Graphic
    {
        readonly BoardImage board;

        public GrayBoard(BoardImage board)
        {
            this.board = board;
            Size = board.Size;
            Grey = 1;
            BlocksPointer = false;
        }

        protected override void Draw(Painter on, SKRect r)
        {
            on.Canvas.Translate(0, r.MidY);
            board.DrawCells(on);
        }
    }
}
