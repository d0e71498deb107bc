using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Modes.Boards.Clearing;
using Game.Modes.Boards.Effects;
using Game.Props.Effects;
using Game.Props.Markers;

namespace Game.Modes.Boards;

/// <summary>
/// The board on a play page. It converts between positions and cells and shows what the rules have already decided.
/// Cells are (row, column) unless a member says otherwise.
/// </summary>
public sealed class BoardPanel : Node
{
    public const float GridWidth = 96;
    public const float GridHeight = 96;
    const int CellsPerSide = BoardImage.CellsPerSide;

    readonly BoardImage boardImage;
    readonly BoardImageController boardImageController;
    readonly ClearEffectImage clearEffectImage;
    readonly GameEndGrayEffect grayEffect;
    readonly LineClearAnimation lineClear;
    readonly MagnetFallAnimation magnetFall;
    readonly BoardRipples ripples = new();
    readonly Node effects = new() { Anchor = Anchor.Fill };
    readonly CellHighlights tutorialHighlights = new();

    public BoardPanel(BoardTheme theme)
    {
        Size = new(GridWidth * CellsPerSide, GridHeight * CellsPerSide);
        var petals = new Particles(ParticlePresets.Petals, ParticlePresets.MaxPetals);
        var sparkles = new Particles(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);
        boardImage = new(theme, GridWidth);
        boardImageController = new(boardImage);
        clearEffectImage = new(boardImage, theme, GridWidth, petals, sparkles) { Size = Size };
        grayEffect = new(boardImage, GridWidth);
        lineClear = new(this, boardImage, clearEffectImage, effects);
        magnetFall = new(this, clearEffectImage, sparkles, effects);
        this.With(
            new BoardBackground(theme, GridWidth),
            boardImage,
            clearEffectImage,
            grayEffect,
            ripples,
            new Image(theme.Frame)
            {
                Size = theme.Frame.Size,
                Position = new(0, -6),
                BlocksPointer = false,
            },
            tutorialHighlights,
            sparkles,
            petals,
            effects
        );
    }

    /// <summary>
    /// Set by tutorials and called a second after lines clear. While it is set, an empty board is not celebrated.
    /// </summary>
    public Action? clearEffectPlayFinish { get; set; }

    /// <summary>The page adds it, so that markers fly in front of the HUD and the tray.</summary>
    public BlockItemCollectPanel CollectPanel { get; } = new();

    /// <summary>Where the points of a move pop up: the centre of the screen.</summary>
    public static Vector2 ClearScorePos => Vector2.Zero;

    /// <summary>Makes this board the one on which shared effects play. Call it when its mode is entered.</summary>
    public void Apply() => BoardEffectManager.Instance.EffectContainer = effects;

    /// <summary>Leaves everything as it is: effects that are playing run to their end.</summary>
    public void DisApply() { }

    public Node GetEffectContainer() => effects;

    public ClearEffectImage GetClearEffectImage() => clearEffectImage;

    public void StopAllAnimations()
    {
        lineClear.Stop();
        clearEffectImage.StopAllAnimations();
    }

    /// <summary>Shows an empty board.</summary>
    public void InitBlockBoard() => boardImageController.Clear();

    public void SetBoardImageEnable(bool enable) => boardImage.Active = enable;

    public void RefreshBoardPanel(int[,]? gridData)
    {
        if (gridData == null)
            return;
        for (var row = 0; row < gridData.GetLength(0); row++)
        for (var column = 0; column < gridData.GetLength(1); column++)
            boardImageController.SetValue(row, column, gridData[row, column]);
        HideNoMovesGrayAnim();
    }

    /// <summary>Finds the cell under a world position; both are -1 outside the board.</summary>
    public void GetCoordinate(Vector2 position, out int column, out int row)
    {
        (column, row) = (-1, -1);
        var local = ToLocal(position);
        if (!Rect.Contains(local))
            return;
        column = (int)((local.X - Rect.Min.X) / GridWidth);
        row = (int)((Rect.Max.Y - local.Y) / GridHeight);
    }

    /// <summary>The centre of a cell, relative to the centre of the board.</summary>
    internal static Vector2 CellPosition(float row, float column) =>
        BoardImage.CellCenter(row, column) * new Vector2(GridWidth, GridHeight);

    /// <summary>The centre of a cell. Fractions give positions between cells.</summary>
    public Vector2 GetBlockWorldPosition(float row, float column) => ToWorld(CellPosition(row, column));

    public Vector2 GetBlockWorldPositionForEffect(float row, float column) => GetBlockWorldPosition(row, column);

    /// <summary>The window pixel at the centre of a cell.</summary>
    public Vector2 GetBlockWorldScreenPosition(int row, int column) =>
        ScreenHelper.WorldToScreen(GetBlockWorldPosition(row, column));

    public Vector2 GetBoardWorldCorners() => WorldPosition;

    public void ShowShadow(int column, int row) => boardImage.ShowShadow(column, row);

    public void ClearBlockShadow() => boardImage.ClearShadow();

    /// <param name="xs">The rows that would be full.</param>
    /// <param name="ys">The columns that would be full.</param>
    public void ShowLineClearHint(bool[] xs, bool[] ys, int[,] gridData)
    {
        HideLineClearHint();
        for (var row = 0; row < xs.Length; row++)
        for (var column = 0; column < ys.Length; column++)
            if ((xs[row] || ys[column]) && gridData[row, column] >= 1)
                boardImage.ShowHint(column, row);
    }

    public void HideLineClearHint() => boardImage.ClearHint();

    /// <summary>Marks the only place where a piece fits, unless a tutorial is highlighting cells.</summary>
    /// <param name="offsetList">The piece's cells, column first.</param>
    public void ShowOnlyPossible(IntVector2 pos, Vector2[] offsetList)
    {
        if (tutorialHighlights.Any)
            return;
        foreach (var offset in offsetList)
        {
            var cell = ColumnFirst.FromCell(pos) + new IntVector2(offset);
            boardImage.ShowOnlyPossible(cell.x, cell.y);
        }
    }

    public void ClearOnlyOnePossibleList() => boardImage.ClearOnlyPossible();

    /// <summary>Highlights where a piece belongs, until <see cref="ClearTutorialBlock"/> is called.</summary>
    /// <param name="offsetList">The piece's cells, column first.</param>
    public void ShowTutorialBlock(
        IntVector2 pos,
        Vector2[] offsetList,
        bool useOnlyPossibleSprite,
        bool hasAnimation,
        bool withBreath
    )
    {
        var sprite = useOnlyPossibleSprite ? Sprites.TileOnly : Sprites.TileShadow;
        foreach (var offset in offsetList)
        {
            var cell = pos + ColumnFirst.ToCell(new IntVector2(offset));
            tutorialHighlights.Show(CellPosition(cell.x, cell.y), sprite, hasAnimation, withBreath);
        }
    }

    public void ClearTutorialBlock() => tutorialHighlights.Clear();

    /// <param name="gridStars">The kind of marker on each cell that has one.</param>
    public void RefreshItemStatus(Dictionary<IntVector2, int> gridStars)
    {
        boardImage.Clear(BoardMark.RotateItem | BoardMark.Star | BoardMark.Key | BoardMark.Flower);
        foreach (var (cell, kind) in gridStars)
            boardImage.Show(MarkOf(kind), cell.y, cell.x);
    }

    internal static BoardMark MarkOf(int markerKind) =>
        markerKind switch
        {
            BlockItemRewardManager.Item => BoardMark.RotateItem,
            BlockItemRewardManager.Star => BoardMark.Star,
            BlockItemRewardManager.Key => BoardMark.Key,
            BlockItemRewardManager.Flower => BoardMark.Flower,
            _ => BoardMark.None,
        };

    public void ShowCacheFillBlock(int column, int row) => boardImage.ShowCacheFillEffect(column, row);

    public void RemoveCacheFillBlock(int column, int row) => boardImage.RemoveCacheFillEffect(column, row);

    public void RemoveItemBlock(int column, int row) => boardImage.RemoveItem(column, row);

    public void PureClearKey(int column, int row) => boardImage.ClearCollectKey(column, row);

    /// <summary>Flies a key from a cell to the key counter.</summary>
    public void ShowKey(int row, int col, Action? action) =>
        CollectPanel.ShowKey(action, GetBlockWorldPosition(row, col));

    /// <summary>Animates the dropped piece into its cells. Without a piece, nothing lands.</summary>
    public void Land(FillResult result)
    {
        var piece = result.PieceCells;
        if (piece.Length == 0)
            return;
        var center = CellPosition(
            (float)piece.Average(static cell => cell.x),
            (float)piece.Average(static cell => cell.y)
        );
        var landing = new PieceLanding(result.DropOffset, center, App.Clock.Time);
        foreach (var (row, column) in piece)
        {
            clearEffectImage.Stop(row, column);
            boardImage.Land(landing, row, column);
        }
        ripples.PlayLanding(center);
    }

    /// <param name="efx">The rows that were full.</param>
    /// <param name="efy">The columns that were full.</param>
    /// <param name="gridData">The board after the move.</param>
    public void PlayClearEffect(
        bool[] efx,
        bool[] efy,
        Dictionary<IntVector2, int> blockItemReward,
        bool isBoardClear,
        bool hasObstacle,
        int[,] gridData
    )
    {
        lineClear.Play(efx, efy, blockItemReward, hasObstacle, gridData);
        ripples.PlayClearedLines(efx, rows: true);
        ripples.PlayClearedLines(efy, rows: false);
        if (clearEffectPlayFinish != null)
            Run(ReportClearFinished());
        else
            ProcessClearBoardEffect(isBoardClear);
    }

    IEnumerator<Wait> ReportClearFinished()
    {
        yield return Wait.Seconds(1);
        clearEffectPlayFinish?.Invoke();
    }

    public void ProcessClearBoardEffect(bool isBoardClear)
    {
        if (isBoardClear)
            Run(CelebrateEmptyBoard());
    }

    IEnumerator<Wait> CelebrateEmptyBoard()
    {
        yield return Wait.Seconds(1);
        clearEffectImage.PlayClearBoardEffect();
        AudioPlayer.PlayAudio(GameAudioType.AudioClearBoard);
    }

    /// <summary>Plays the board-wide effect that follows the banner of a new record.</summary>
    public void PlayPostRecordEffect(Action? onFinish)
    {
        clearEffectImage.PlayBreakRecordEffect();
        Scheduler.Delay(2, onFinish);
    }

    /// <summary>
    /// The board may be refreshed right after this call: it stays hidden until the tiles have fallen.
    /// </summary>
    public void PlayFallEffect(MagnetResult result) => Run(FallEffect(result));

    public IEnumerator<Wait> FallEffect(MagnetResult result) => magnetFall.Play(result);

    /// <summary>Sprays chips along that many rows, from the bottom.</summary>
    public void PlayMagnetChipsEffectByCnt(int cnt)
    {
        for (var row = CellsPerSide - cnt; row < CellsPerSide; row++)
            magnetFall.PlayChips(row);
    }

    public void ProcessObstacle(int column, int row, float delay, bool hasObstacle, int[,] gridData)
    {
        if (hasObstacle && gridData[row, column] > 0)
            lineClear.BreakWood(row, column, gridData[row, column], delay);
    }

    public void PlayNoMovesGrayAnim() => grayEffect.ShowEffect();

    public void HideNoMovesGrayAnim() => grayEffect.HideEffect();
}
