/*
 * Checks that a reward button's loading look gives up after a set number of turns, with one
 * failure call and one toast, and that another look or an endless setting prevents this.
 */
using Game.Shell.Dialogs;
using static Game.Ads.Offers.RewardAdButton;

namespace Tests.Ads.Offers;

public sealed class RewardAdButtonTests : StartedGame
{
    [Theory]
    [InlineData(3, State.Loading, 1)]
    [InlineData(3, State.Video, 0)]
    [InlineData(3, State.NoAd, 0)]
    [InlineData(Endless, State.Loading, 0)]
    public void Loading_times_out_unless_the_look_changes_first(int turns, State later, int timeOuts)
    {
        var mark = InCorner(UIManager.Instance.UICanvas.Add(new UIButton()));
        var failures = 0;
        mark.LoadFailAction += () => failures++;
        mark.SetLoopTimes(turns);
        mark.SetState(State.Loading);
        game.Run(seconds: 2);
        // The Video row shows that three turns take longer than 2 seconds. Setting Loading again
        // must therefore leave the count running, or the time-out could not come by 3.5 seconds.
        mark.SetState(later);
        game.Run(seconds: 1.5f);
        Assert.Equal((timeOuts, timeOuts), (failures, game.All<ToastWidget>().Count));
    }
}
