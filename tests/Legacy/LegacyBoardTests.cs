/*
 * Checks what the older game board shows and when its effects report their end. The constructor
 * puts a board with its own tween component on the running page. Play starts an effect for a
 * number of full rows and counts its callback in finished, while Shown reads a cell's sprite back
 * from a layer.
 */
using Game;
using Game.BrickBoard.Views.Quads;
using Game.Events.Packs;
using Game.Legacy.Boards;
using Game.Legacy.Grid;
using Game.Legacy.Tweens;
using Game.Props.Effects;
using static Game.Legacy.Boards.GameBoard;

namespace Tests.Legacy;

public sealed class LegacyBoardTests : RunningGame
{
    readonly ActivityGameBoard board;
    int finished;

    public LegacyBoardTests() => board = App.Root.Add(new ActivityGameBoard { new GridBlockAnimComponent() });

    /// <summary>
    /// A cell that is missing and one that is hidden both give null.
    /// </summary>
    static Sprite? Shown(GridSprite layer, int row, int column) =>
        CellOf(layer, row, column) is { Visible: true } cell ? cell.Sprite : null;

    void Play(BoardEffect effect, int rows = 0)
    {
        var fill = new FillData();
        // NoLine in the second place marks an entry as a row without a column.
        fill.ClearInfo.AddRange(Enumerable.Range(0, rows).Select(static row => new IntVector2(row, FillData.NoLine)));
        board.PlayEffect(effect, fill, () => finished++);
    }

    /// <summary>
    /// Cells measure 96 and the board's origin is its centre with y upwards, hence the shift by
    /// 480. 144 / 96 = 1.5 rounds to 2, which is the right edge of column 1, and 240 / 96 = 2.5
    /// also rounds to 2, giving row 1. 40 rounds to 0, before the first column.
    /// </summary>
    [Theory]
    [InlineData(96, 192, 1, 0)]
    [InlineData(144, 240, 1, 1)] // halves go to the even corner
    [InlineData(960, 960, 9, 9)]
    [InlineData(40, 96, -1, -1)]
    [InlineData(970, 96, -1, -1)]
    public void A_point_belongs_to_the_cell_whose_lower_right_corner_is_nearest(
        float right,
        float down,
        int row,
        int column
    ) => Assert.Equal(new(row, column), board.GetCoordinate(new(right - 480, 480 - down)));

    [Fact]
    public void Cells_show_their_element_and_ice_hides_a_tip()
    {
        ActivitySprites.Icon = new() { Data = [new(5, "collect-3")] };
        board
            .ShowGrid(
                new[,]
                {
                    { 9, 5, 0 },
                }
            )
            .ShowObstacles(new() { [new(0, 0)] = 2 });
        board.ShowTipAt(0, 0, ClearTip);
        board.ShowTipAt(0, 1, OnlyTip);
        Assert.Equal(
            [Sprites.TilePorcelain, Sprites.Collect[3], null],
            Enumerable.Range(0, 3).Select(column => Shown(board.GridSprite, 0, column))
        );
        Assert.Equal(Sprites.Ice[2], Shown(board.ObstacleSprite, 0, 0));
        Assert.Equal((null, Sprites.TileOnly), (Shown(board.TipSprite, 0, 0), Shown(board.TipSprite, 0, 1)));
    }

    [Theory]
    [InlineData(BoardEffect.Clear, 1.2f)]
    [InlineData(BoardEffect.Cleanup, .95f)]
    [InlineData(BoardEffect.GameFail, .9f)]
    public void An_effect_reports_its_end_once(BoardEffect effect, float seconds)
    {
        // The failure effect needs an occupied cell to show. Row 2 lies outside the two cleared
        // rows.
        board.ShowGridAt(2, 0, 1);
        Play(effect, rows: 2);
        // The end must fall within .05 seconds of the given time, and a further second must not
        // report it again.
        Game.Run(seconds - .05f);
        Assert.Equal(0, finished);
        Game.Run(.1f);
        Assert.Equal(1, finished);
        Game.Run(1);
        Assert.Equal(1, finished);
        Assert.Equal(
            effect == BoardEffect.GameFail ? 1 : 0,
            board.EffectSprite.All().Count(static cell => cell.Visible)
        );
    }

    [Theory]
    [InlineData(BoardEffect.Clear)]
    [InlineData(BoardEffect.GameFail)]
    public void An_effect_with_nothing_to_show_ends_at_once(BoardEffect effect)
    {
        Play(effect);
        // No frame has run since Play, so the callback came from within PlayEffect.
        Assert.Equal(1, finished);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(8, true)]
    [InlineData(9, false)]
    public void Three_to_eight_lines_have_a_banner(int lines, bool hasBanner)
    {
        Play(BoardEffect.Combo, lines);
        Assert.Equal(hasBanner ? $"×{lines}" : null, board.Find<FlowerComboEffect>()?.Find<PageText>()!.Value);
    }

    [Fact]
    public void Switching_the_board_off_ends_its_effects_and_leaves_the_cells_as_new()
    {
        Play(BoardEffect.Clear, rows: 1);
        // The clear effect lasts about 1.2 seconds, so this stops it midway, with its cells partly
        // changed. They have to be reset, or the next effect would start from a shrunken or faded
        // cell.
        Game.Run(.5f);
        board.Active = false;
        Game.Run(.1f);
        Assert.Equal(1, finished);
        Assert.All(
            board.EffectSprite.All(),
            static cell => Assert.Equal((false, Vector2.One, 1f), (cell.Visible, cell.Scale, cell.Color.Alpha))
        );
    }
}
