namespace Game.BrickBoard.Views.Tray;

/// <summary>The sizes and movements of a piece, in its slot and in the hand. One movement plays at a time.</summary>
sealed class PiecePoses(Node piece, DraggableSprite cells, float slotSize)
{
    /// <summary>With this cell size, the cells of a lifted piece lie exactly over those of the board.</summary>
    public const float CellSize = ChessBoard.CellSize / LiftedScale - LiftedGap;

    /// <summary>Shorter pieces rest at the size of one this long, so that their cells are all alike.</summary>
    const float UsualLength = 3.5f;
    const float SlotMargin = 12;
    const float FullRestScale = .4f;
    const float LiftedScale = .88f;
    const float LiftedGap = 10;
    const float BornSeconds = .5f;
    const float LiftSeconds = .1f;
    const float TurnDelay = .2f;
    const float TurnSeconds = .3f;
    const float ReturnSeconds = .15f;

    Tween? movement;
    GroupShadow? shadow;

    /// <summary>In a small slot a piece rests as large as its length allows.</summary>
    float RestScale =>
        Math.Min(FullRestScale, (slotSize - 2 * SlotMargin) / (CellSize * Math.Max(cells.Length, UsualLength)));

    /// <summary>Ends the movement where it is.</summary>
    public void Stop() => movement?.Kill();

    /// <summary>Jumps to the end of the movement, and runs what was to follow it.</summary>
    public void Finish() => movement?.Finish();

    public void Hide()
    {
        Rest();
        piece.Scale = default;
    }

    public void Rest()
    {
        piece.Position = default;
        piece.Rotation = 0;
        piece.Scale = new(RestScale);
        cells.SetSpaceSize(0, 0);
        shadow?.Destroy();
    }

    public Tween Appear()
    {
        Hide();
        return movement = piece.ScaleTo(RestScale, BornSeconds, Ease.OutBack);
    }

    public void Lift(Vector2 to)
    {
        TakeInHand();
        movement = new Sequence(piece)
            .Append(piece.ScaleTo(LiftedScale, LiftSeconds))
            .Join(piece.MoveTo(to, LiftSeconds));
    }

    public void Hold()
    {
        TakeInHand();
        piece.Scale = new(LiftedScale);
    }

    /// <summary>The shape is turned already, so the piece starts a quarter turn back.</summary>
    public Tween Turn()
    {
        piece.Rotation = 90;
        return movement = piece.RotateTo(0, TurnSeconds, Ease.OutBack).After(TurnDelay);
    }

    public Tween Return()
    {
        shadow?.Destroy();
        return movement = new Sequence(piece)
            .Append(piece.MoveTo(Vector2.Zero, ReturnSeconds))
            .Join(piece.ScaleTo(RestScale, ReturnSeconds));
    }

    void TakeInHand()
    {
        cells.SetSpaceSize(LiftedGap, LiftedGap);
        if (shadow is { Destroyed: false })
            return;
        var boxes = Array.ConvertAll(cells.Cells.ToArray(), ShadowBoxOf);
        shadow = piece.Add(
            new GroupShadow(boxes, 25, 32)
            {
                Color = Theme.Shadow,
                Alpha = .53f,
                Position = new(0, -36),
            }
        );
        shadow.MoveToBack();
    }

    SKRect ShadowBoxOf((int x, int y) cell)
    {
        var center = cells.GetPosition(new(cell.x, cell.y));
        return SKRect.Create(center.X - CellSize / 2, -center.Y - CellSize / 2, CellSize, CellSize);
    }
}
