using Game.Props.Effects;

namespace Game.Modes.Boards;

/// <summary>
/// The board on a play page: turns places into cells and shows what a game says of them. Cells are (row, column); where the column comes
/// first, it is said.
/// </summary>
public sealed partial class BoardPanel : Node
{
    public const float GridWidth = 96;
    public const float GridHeight = 96;
    const int CellsPerSide = BoardImage.CellsPerSide;

    readonly BoardImage boardImage;
    readonly ClearEffectImage clearEffectImage;
    readonly GameEndGrayEffect grayEffect;
    readonly Node water = new() { Anchor = Anchor.Fill };
    readonly Node effects = new() { Anchor = Anchor.Fill };
    readonly CellHighlights tutorial = new();
    readonly BlockItemCollectPanel collect = new();
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals);
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);
    Vector2 dropOffset;

    public BoardPanel(BoardTheme theme)
    {
        Size = new(GridWidth * CellsPerSide, GridHeight * CellsPerSide);
        boardImage = new(theme, GridWidth);
        clearEffectImage = new(boardImage, theme, GridWidth, petals, sparkles) { Size = Size };
        grayEffect = new(boardImage, GridWidth);
        this.With(
            new BoardBackground(theme, GridWidth),
            boardImage,
            clearEffectImage,
            grayEffect,
            water.With(new Mask()),
            new Image(theme.Frame)
            {
                Size = theme.Frame.Size,
                Position = new(0, -6),
                BlocksPointer = false,
            },
            tutorial,
            sparkles,
            petals,
            collect,
            effects
        );
    }

    /// <summary>The mode of this board has been entered: what flies on a board flies on this one.</summary>
    public void Apply() => BoardEffectManager.Instance.EffectContainer = effects;

    public void SetBoardImageEnable(bool enable) => boardImage.Active = enable;

    public void RefreshBoardPanel(int[,]? gridData)
    {
        if (gridData == null)
            return;
        for (var row = 0; row < gridData.GetLength(0); row++)
        for (var column = 0; column < gridData.GetLength(1); column++)
            boardImage.SetValue(row, column, gridData[row, column]);
        HideNoMovesGrayAnim();
    }

    public void PlayNoMovesGrayAnim() => grayEffect.ShowEffect();

    public void HideNoMovesGrayAnim() => grayEffect.HideEffect();

    /// <summary>The cell under a place; -1 for both outside the board.</summary>
    public void GetCoordinate(Vector2 place, out int column, out int row)
    {
        column = -1;
        row = -1;
        var local = ToLocal(place);
        if (!Rect.Contains(local))
            return;
        (column, row) = ((int)((local.X - Rect.Min.X) / GridWidth), (int)((Rect.Max.Y - local.Y) / GridHeight));
        dropOffset = local - PlaceOf(row, column);
    }

    static Vector2 PlaceOf(float row, float column) =>
        BoardImage.CellCenter(row, column) * new Vector2(GridWidth, GridHeight);

    /// <summary>The middle of a cell, or of what lies between cells.</summary>
    public Vector2 GetBlockWorldPosition(float row, float column) => ToWorld(PlaceOf(row, column));

    public Vector2 GetBoardWorldCorners() => WorldPosition;
}
