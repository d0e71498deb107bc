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
        block.Init(startTime: 0);
        new SClearCEffectHandler().PlayAnim(block, place, indexInBatch: 1);
        block.UpdateAnim(peakTime);
        Assert.Equal(peak, block.Alpha, .001f);
        block.UpdateAnim(peakTime * 2.3f);
        Assert.Equal((0, .75f), (block.Alpha, block.Duration));
    }
}
