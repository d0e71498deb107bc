/*
 * Compares what the player sees with what the rules hold, and checks the order and end of combo
 * and record effects. Picture draws a host off screen and samples one pixel per cell, and Fresh
 * does the same for a new board with given cells, so an effect that leaves a cell wrong shows up
 * as different text. The other tests start effects themselves and look for their nodes while time
 * runs.
 */
using Game.Modes;
using Game.Modes.Boards;
using Game.Props.Effects;
using Tests.Modes;

namespace Tests.Props.Effects;

public sealed class CelebrationTests : PlayedGame
{
    [Fact]
    public void When_all_effects_are_over_the_board_shows_what_the_rules_say()
    {
        for (var round = 0; round < 12; round++)
        {
            for (var moves = 0; moves < 4; moves++)
                game.Player.PlayBestMove();
            // True for rounds 3, 7 and 11, so the magnet's effects mix with those of ordinary
            // moves.
            if (round % 4 == 3)
                Classic.UseMagnet();
            // A finished game takes no more moves, and the later rounds would have nothing to
            // check.
            if (Classic.IsEnding)
                Restart.CurrentGame(EGameMode.Tradition);
            game.Run(seconds: 1);
            game.Player.FollowFirstGift();
            game.Run(seconds: 5);
            Assert.Equal(Fresh(Classic.GetGameGridHandler().GetBoardData()), Picture(game));
        }
    }

    [Fact]
    public void What_the_magnet_pulls_is_seen_in_every_frame()
    {
        var empty = Fresh(new int[10, 10]);
        game.Run(0);
        SetBoard([104, 104, 104], "..........", "xxxxx...x.", "xx.xxx.xxx", "xxxxxxx.xx");
        Classic.UseMagnet();
        // The loop moves the game on only through the Run(0) inside Picture. A frame in which the
        // pulled cells were hidden would equal the empty board.
        for (var frames = 0; frames < 40; frames++)
            Assert.NotEqual(empty, Picture(game));
    }

    /// <summary>The picture of a newly made board with these cells.</summary>
    string Fresh(int[,] cells)
    {
        // Has a data folder of its own, so that this second host does not touch the saves of the
        // game under test.
        using var still = new HeadlessHost(new(new() { DataFolder = Path.Combine(folder, "still") }));
        // The position has to match the board's place on the play page, or Picture would sample
        // different spots.
        var panel = still.App.Root.Add(new BoardPanel(BoardTheme.Classic) { Position = new(0, 84) });
        panel.RefreshBoardPanel(cells);
        still.Run(seconds: .1f);
        return Picture(still);
    }

    /// <summary>The colours at the centres of the cells, row by row.</summary>
    static string Picture(HeadlessHost of)
    {
        using var bitmap = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(bitmap);
        of.App.Resize(bitmap.Width, bitmap.Height);
        // Lets the new size take effect before the drawing.
        of.Run(0);
        of.App.Stage.Draw(canvas);
        // Cells are 48 pixels apart and the first centre is at (54, 222), so row 2, column 3 is
        // sampled at (198, 318).
        return string.Join(
            '\n',
            Enumerable
                .Range(0, 10)
                .Select(row =>
                    string.Join(
                        ' ',
                        Enumerable.Range(0, 10).Select(column => bitmap.GetPixel(54 + 48 * column, 222 + 48 * row))
                    )
                )
        );
    }

    [Fact]
    public void A_combo_comes_before_the_record_of_the_same_move_and_the_next_move_adds_nothing()
    {
        var effects = game.App.Root.Add(new Node()).Add(new BlockBoardEffect());
        effects.AddForWaitingToPlayEffectListByCoolEffectType(CoolEffectType.BreakWeekRecord);
        effects.PlayClearEffect(4);
        effects.OnFillEnd();
        game.Run(seconds: 1.9f);
        Assert.False(IsBannerShown());
        // Comes while the first move's effects still play. The banner seen next belongs to the
        // week record, and no second one may follow it.
        effects.AddForWaitingToPlayEffectListByCoolEffectType(CoolEffectType.BreakYearRecord);
        game.Run(seconds: .2f);
        Assert.True(IsBannerShown());
        game.Run(seconds: 2.2f);
        Assert.False(IsBannerShown());
    }

    [Fact]
    public void A_combo_gives_way_to_the_next_piece_that_is_taken()
    {
        BoardEffectManager.Instance.PlayEffect(CoolEffectType.Combo5);
        game.Run(seconds: .6f);
        Assert.Equal(5, Blossoms());
        var next = Classic.GetSlotsContainer().GetSlotView(0).WorldCenter;
        game.Hold(next, next + new Vector2(0, 200), seconds: .3f);
        Assert.Equal(0, Blossoms());
    }

    /// <summary>
    /// Flowers that have not begun to grow have scale 0 and are not counted.
    /// </summary>
    int Blossoms() =>
        game.All<Image>()
            .Count(static image => image is { Active: true, Scale.X: > 0 } && image.Sprite == Game.Sprites.MarkFlower);

    bool IsBannerShown() => game.All<Node>().Exists(static node => node.Name == "RecordBanner");
}
