/*
 * Checks the timing of the clear animations at three levels: one glint block stepped by hand, the
 * diagonal pulse over a hundred images, and a whole pooled effect. The first needs no frames
 * because the test passes the time to UpdateAnim itself. The other two live in the node tree and
 * advance with the game's clock.
 */
using Game.Modes.Boards.Clearing;

namespace Tests.Modes.Boards;

public sealed class ClearEffectTests : RunningGame
{
    [Theory]
    [InlineData(2, .09f, .5f)]
    [InlineData(3, .15f, .6f)]
    [InlineData(9, .24f, .8f)]
    public void A_glint_peaks_later_and_higher_along_its_line_and_stays_invisible_once_it_has_faded(
        int place,
        float peakTime,
        float peak
    )
    {
        var block = new ClearEffectBlock();
        // With a start time of zero, the times passed to UpdateAnim below count from the start of
        // the glint.
        block.Init(startTime: 0);
        new SClearCEffectHandler().PlayAnim(block, place, indexInBatch: 1);
        block.UpdateAnim(peakTime);
        Assert.Equal(peak, block.Alpha, .001f);
        // For place 2 this is .207 s and for place 9 .552 s. Both are within the .75 s duration,
        // so the glint must be invisible well before its animation ends.
        block.UpdateAnim(peakTime * 2.3f);
        Assert.Equal((0, .75f), (block.Alpha, block.Duration));
    }

    [Fact]
    public void The_diagonal_pulse_reaches_the_far_corner_last_and_leaves_every_image_at_full_size()
    {
        var board = App.Root.Add(new Node());
        var images = Enumerable.Range(0, 100).Select(_ => board.Add(new Image(null))).ToArray();
        board.Add(new BoardClearEffect(images, rotateDegree: 90));
        Game.Run(seconds: .08f);
        Assert.True(images[0].Scale.X < .9f);
        // Image 99 is in the corner opposite image 0 and must still be untouched while image 0 has
        // already shrunk.
        Assert.Equal((1, 0), (images[99].Scale.X, images[99].Rotation));
        Game.Run(seconds: .7f);
        Assert.All(images, static image => Assert.Equal((1, 90), (image.Scale.X, image.Rotation)));
    }

    [Fact]
    public void A_pooled_clear_returns_to_its_pool_and_can_play_again()
    {
        // The second round would show state left over from the first, such as a finished animation
        // or a faded background.
        for (var round = 0; round < 2; round++)
        {
            var clear = (ClearEffectEntity)GameObjectPool.Instance.SpawnSync(ClearEffectEntity.Template, App.Root);
            clear.Play(EffectType.Line2, cellSize: 96);
            Game.Run(seconds: .3f);
            Assert.True(clear is { ActiveInTree: true, Effect3Bg: { Alpha: > .5f, Scale.X: > .5f } });
            Game.Run(seconds: .6f);
            Assert.False(clear.ActiveInTree);
        }
        // Had the second round created another entity instead of reusing the first, the pool would
        // count two.
        Assert.Equal(1, GameObjectPool.Instance.GetCount(ClearEffectEntity.Template));
    }
}
