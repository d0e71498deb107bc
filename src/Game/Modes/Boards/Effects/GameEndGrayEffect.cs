namespace Game.Modes.Boards.Effects;

/// <summary>Turns the board grey, row by row from the top, when no piece fits any more.</summary>
public sealed class GameEndGrayEffect : Node
{
    const float SecondsPerRow = .15f;

    /// <summary>The height in rows of the soft edge between grey and colour.</summary>
    const int FadingRows = 4;

    readonly Mask mask;
    readonly float cellSize;

    public GameEndGrayEffect(BoardImage board, float cellSize)
    {
        this.cellSize = cellSize;
        Anchor = Anchor.Top;
        Pivot = new(.5f, 1);
        Active = false;
        // The mask's upper edge is soft too, so it is kept above the board.
        Position = new(0, FadingRows * cellSize);
        mask = Add(new Mask { Softness = new(0, FadingRows * cellSize) });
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
        mask.Enabled = true;
        Size = new(BoardImage.CellsPerSide * cellSize, FadingRows * cellSize);
        const int Steps = BoardImage.CellsPerSide + FadingRows - 1;
        this.SizeTo(Size + new Vector2(0, Steps * cellSize), Steps * SecondsPerRow, Ease.Linear)
            .Then(() => mask.Enabled = false);
    }

    public void HideEffect()
    {
        App.Tweens.Kill(this);
        Active = false;
    }

    /// <summary>Draws the board a second time, in grey.</summary>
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
