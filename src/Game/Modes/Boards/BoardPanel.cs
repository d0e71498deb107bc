using Game.Board;
using Game.Shell.Kit;

namespace Game.Modes.Boards;

/// <summary>
/// The board on a play page: turns places into cells and shows what a game says of them. Where a pair names the column first, it is said.
/// </summary>
public sealed partial class BoardPanel : Node
{
    public const float GridWidth = 96, GridHeight = 96;
    const int Cells = BoardImage.Side;

    readonly BoardImage boardImage;
    readonly ClearEffectImage clearEffectImage;
    readonly Node water = new() { Anchor = Anchor.Fill };
    Vector2 letGo;

    public BoardPanel(BoardTheme theme)
    {
        Size = new(GridWidth * Cells, GridHeight * Cells);
        var (petals, sparkles) = (new Particles(Sprays.Petals, Sprays.MostPetals), new Particles(Sprays.Sparkles, Sprays.MostSparkles));
        boardImage = new(theme, GridWidth);
        clearEffectImage = new(boardImage, theme, GridWidth, petals, sparkles) { Size = Size };
        Add(new BoardBed(theme, GridWidth));
        Add(boardImage);
        Add(clearEffectImage);
        Add(water.With(new Mask()));
        Add(new Image(theme.Frame) { Size = theme.Frame.Size, Position = new(0, -6), Solid = false });
        this.With(sparkles, petals);
    }

    public void SetBoardImageEnable(bool enable) => boardImage.Active = enable;

    public void RefreshBoardPanel(int[,]? gridData)
    {
        if (gridData == null) return;
        for (var row = 0; row < gridData.GetLength(0); row++)
            for (var column = 0; column < gridData.GetLength(1); column++) boardImage.SetValue(row, column, gridData[row, column]);
    }

    /// <summary>The cell under a place, column first; -1 for both outside the board.</summary>
    public void GetCoordinate(Vector2 place, out int row, out int column)
    {
        (row, column) = (-1, -1);
        var local = ToLocal(place);
        if (!Rect.Contains(local)) return;
        (row, column) = ((int)((local.X - Rect.Min.X) / GridWidth), (int)((Rect.Max.Y - local.Y) / GridHeight));
        letGo = local - BoardImage.Middle(column, row) * GridWidth;
    }

    /// <summary>Shows how the piece comes down that was let go at the place asked for last. Its cells were empty until now.</summary>
    public void Land(FillResult result)
    {
        var (sum, count) = (Vector2.Zero, 0);
        for (var i = 0; i < Cells * Cells; i++)
            if (IsNew(i / Cells, i % Cells)) (sum, count) = (sum + BoardImage.Middle(i / Cells, i % Cells) * GridWidth, count + 1);
        if (count == 0) return;
        var landing = new Landing(letGo, sum / count, App.Clock.Time);
        for (var i = 0; i < Cells * Cells; i++)
            if (IsNew(i / Cells, i % Cells)) boardImage.Land(landing, i / Cells, i % Cells);
        water.Add(new Ripple(sum / count));

        bool IsNew(int row, int column) => boardImage.GetValue(row, column) == 0 && (result.GridData[row, column] > 0 || result.Efx[row] || result.Efy[column]);
    }

    /// <summary>The middle of the cell in that row and column, which may lie between cells.</summary>
    public Vector2 GetBlockWorldPosition(float row, float column) => ToWorld(BoardImage.Middle(row, column) * new Vector2(GridWidth, GridHeight));
    public Vector2 GetBoardWorldCorners() => WorldPosition;
}
