/*
 * Draws a whole grid or set of obstacles through per-cell methods that subclasses override, and
 * plays the board's effects on the effect layer. PlayEffect picks an effect, which makes one
 * GameBoardBlockAnim per cell, starts it and keeps it in a shared list. OnUpdate drops those that
 * have ended, and disabling the board completes the rest, so their callbacks still run.
 */
using Game.BrickBoard.Saves;
using Game.BrickBoard.Views;
using Game.BrickBoard.Views.Quads;
using Game.Legacy.Grid;
using Game.Platform.Haptics;
using Game.Props.Effects;

namespace Game.Legacy.Boards;

/// <summary>The board's sprites and effects. The effects move only while something advances the cell tweens.</summary>
public class BaseGameBoard : GameBoard
{
    /// <summary>
    /// The cell at place 7 of a line starts .35 s after the one at place 0.
    /// </summary>
    const float ClearSecondsPerCell = .05f;
    const float GraySecondsPerRow = .15f;
    const float GrayAmount = .7f;
    const float GrayStartAlpha = .2f;
    const int LeastBannerLines = 3;
    const int MostBannerLines = 8;

    /// <summary>
    /// Alpha is 0 because ClearBlockAnim gives the cell this colour at the start of a fade to 1.
    /// </summary>
    static readonly SKColorF FirstLineColor = new(.992f, .768627f, .360784f, 0);
    static readonly SKColorF SecondLineColor = new(.968627f, .623529f, .258823f, 0);

    /// <summary>
    /// Holds running animations, and ended ones until the next update.
    /// </summary>
    readonly List<GameBoardBlockAnim> animations = [];
    FlowerComboEffect? flowerComboEffect;

    protected static Sprite Normal => Sprites.TilePorcelain;
    protected static Sprite Mapping => Sprites.TileShadow;
    protected static Sprite Highlight => Sprites.TileHint;
    protected static Sprite OnlyTipSprite => Sprites.TileOnly;
    static Sprite ClearSprite => Sprites.TilePorcelain;
    static Sprite ClearBoardSprite => Sprites.TileHint;
    static SpriteFamily ComboSprites => Sprites.TileEvent;

    protected override void OnStart() => SetTexture();

    protected override void OnUpdate() => animations.RemoveAll(static animation => !animation.Playing);

    protected override void OnDisable() => StopAllAnimations();

    public virtual void SetTexture()
    {
        GridSprite.SetTexture(Normal.Sheet);
        TipSprite.SetTexture(Mapping.Sheet);
        EffectSprite.SetTexture(Mapping.Sheet);
        ObstacleSprite.SetTexture(Mapping.Sheet);
    }

    public override GameBoard ShowGrid(int[,] grid)
    {
        for (var row = 0; row < grid.GetLength(0); row++)
        for (var column = 0; column < grid.GetLength(1); column++)
            ShowGridAt(row, column, grid[row, column]);
        return this;
    }

    /// <summary>
    /// The dictionary is taken as the full state: an obstacle that is missing from it disappears.
    /// </summary>
    public override void ShowObstacles(Dictionary<VectorInt2, int> obstacles)
    {
        Hide(ObstacleSprite);
        foreach (var ((row, column), hitPoints) in obstacles)
            ShowObstacleAt(row, column, hitPoints);
    }

    /// <summary>
    /// Empty here, so ShowGrid draws nothing unless a subclass overrides this.
    /// </summary>
    public override void ShowGridAt(int i, int j, int value) { }

    public override void ShowTipAt(int x, int y, int value) { }

    public virtual void ShowObstacleAt(int x, int y, int value) { }

    public override void CancelTip() => Hide(TipSprite);

    /// <summary>Fills every cell, to judge the layout.</summary>
    public void PreviewInEditor()
    {
        foreach (var cell in GridSprite.All())
            Show(cell, Normal);
    }

    protected static void Show(GridSpriteBlock? cell, Sprite sprite)
    {
        cell?.SetSprite(sprite);
        cell?.Visible = true;
    }

    /// <summary>
    /// Count is read again on each pass, so animations started by a callback are completed as well.
    /// One that had already ended does not call its handlers twice.
    /// </summary>
    public void StopAllAnimations()
    {
        // By index: the end of a clear may start the next effect.
        for (var i = 0; i < animations.Count; i++)
            animations[i].Complete();
        animations.Clear();
    }

    public override void PlayEffect(BoardEffect effect, FillData? data = null, Action? finished = null)
    {
        // BreakRecord has no case and plays nothing. A clear without data counts as one without
        // lines.
        switch (effect)
        {
            case BoardEffect.Clear:
                PlayClearEffect(data?.ClearInfo ?? [], finished);
                AudioPlayer.PlayAudio(GameAudioType.AudioCombo1);
                break;
            case BoardEffect.Combo:
                PlayComboEffect(data?.ClearInfo.Count ?? 0);
                break;
            case BoardEffect.Cleanup:
                PlayCleanupEffect(finished);
                break;
            case BoardEffect.GameFail:
                PlayGameFailEffect(finished);
                break;
        }
    }

    /// <param name="finished">Called when the first line is gone.</param>
    protected virtual void PlayClearEffect(List<IntVector2> lines, Action? finished)
    {
        // Without lines there is no animation to carry the callback, so it is called at once.
        if (lines.Count == 0)
            finished?.Invoke();
        for (var i = 0; i < lines.Count; i++)
        {
            // One or two lines get a colour each, the first and the second; from three on the tint
            // is null and the combo sprites are used.
            SKColorF? tint =
                lines.Count >= LeastBannerLines ? null
                : i == 0 ? FirstLineColor
                : SecondLineColor;
            PlaySingleClearEffect(lines[i], tint, i == 0 ? finished : null);
        }
    }

    /// <param name="tint">Null for the colours of a combo.</param>
    void PlaySingleClearEffect(IntVector2 line, SKColorF? tint, Action? finished)
    {
        // A line whose x is NoLine is a column, so its places are counted in rows.
        var length = line.x == FillData.NoLine ? EffectSprite.Row : EffectSprite.Column;
        for (var place = 0; place < length; place++)
        {
            var (row, column) = FillData.CellOn(line, place);
            var cell = CellOf(EffectSprite, row, column)!;
            // In a combo the sprite follows the place along the line, so each line shows the same
            // sequence.
            var sprite = tint == null ? ComboSprites[place] : ClearSprite;
            cell.Visible = true;
            PlayBlockAnim(new ClearBlockAnim(cell, place * ClearSecondsPerCell, sprite, tint ?? SKColors.White));
        }
        // The cells of a line last equally long and start one after another, so the one added last
        // also ends last.
        animations[^1].OnComplete(finished);
    }

    void PlayComboEffect(int lines)
    {
        // The sound is played for any number of lines, the banner and vibration only for 3 to 8.
        AudioPlayer.PlayAudio(ChessBoardView.GetCleanAudio(lines));
        if (lines is < LeastBannerLines or > MostBannerLines)
            return;
        flowerComboEffect ??= Add(new FlowerComboEffect());
        // Counts up from Combo3: 3 lines give Combo3 itself, 5 lines the value two above it.
        flowerComboEffect.PlayEffect(CoolEffectType.Combo3 + (lines - LeastBannerLines));
        Vibration.Instance.Vibrate(lines <= 5 ? 3 : 5, App.Root);
    }

    /// <summary>A wave from the middle outwards.</summary>
    void PlayCleanupEffect(Action? finished)
    {
        for (var row = 0; row < EffectSprite.Row; row++)
        for (var column = 0; column < EffectSprite.Column; column++)
        {
            var cell = CellOf(EffectSprite, row, column)!;
            var ring = GetDistanceToMiddle(column, row, EffectSprite.Column, EffectSprite.Row);
            // Hidden until its delay is over, when the animation's Dress shows it.
            cell.Visible = false;
            // Another line's clear may be in its last frame, and the tweens start from what they find.
            cell.Scale = Vector2.One;
            cell.Color = SKColors.White;
            PlayBlockAnim(new CleanupBoardAnim(cell, ring * CleanupBoardAnim.FrameSeconds, ClearBoardSprite));
        }
        animations[^1].OnComplete(finished);
    }

    void PlayGameFailEffect(Action? finished)
    {
        GrayEffect.SetGrayScale(GrayAmount);
        // The list may still hold animations of other effects, so only a higher count proves that
        // this one added a cell to carry the callback.
        var before = animations.Count;
        for (var row = 0; row < GridSprite.Row; row++)
        for (var column = 0; column < GridSprite.Column; column++)
        {
            // Empty cells stay uncovered.
            if (!CellOf(GridSprite, row, column)!.Visible)
                continue;
            var cell = CellOf(EffectSprite, row, column)!;
            cell.Visible = true;
            // Set before the delay, so the cover is faintly there at once and GrayBlockAnim takes
            // it on to full alpha.
            cell.Color = cell.Color.WithAlpha(GrayStartAlpha);
            PlayBlockAnim(new GrayBlockAnim(cell, row * GraySecondsPerRow));
        }
        // Later rows start later, so the last cell added is among the last to end. On a board
        // without visible cells the callback is called at once.
        if (animations.Count > before)
            animations[^1].OnComplete(finished);
        else
            finished?.Invoke();
    }

    void PlayBlockAnim(GameBoardBlockAnim animation)
    {
        animation.Start();
        animations.Add(animation);
    }
}
