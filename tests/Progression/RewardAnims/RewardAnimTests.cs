/*
 * Plays a chain of three reward animations and checks that they run one after another and can be
 * stopped midway. The constructor appends a banner, a flying coin and a gain text to the chain,
 * sets the completion callback and starts playing. Each test then advances time and looks at the
 * shared nodes.
 */
using Game.Progression.RewardAnims;
using Game.Props.Rotate;

namespace Tests.Progression.RewardAnims;

public sealed class RewardAnimTests : StartedGame
{
    readonly NoRotateRewardAnimManager chain = new();
    readonly Node banner = new();
    readonly Node coin = new();
    readonly Node target = new() { Position = new(300, 500) };
    readonly Text gain = new("");
    readonly Text counter = new("");
    int completions;

    public RewardAnimTests()
    {
        var view = game.App.Root.Add(new Node { banner, coin, target, gain, counter });
        chain.SetLastReceivedRotateCount(null, "2");
        chain.AppendAnimToSequence(view.Add(new ScaleInAndFadeOutAnim(banner, .2f, .2f, .2f)));
        chain.AppendAnimToSequence(view.Add(new FlySingleCoinAnim(view, banner, target, .45f) { ReusedCoin = coin }));
        chain.AppendAnimToSequence(view.Add(new AddRotateTextAnim(gain, counter)));
        chain.SetSequenceCompleteCallback(() => completions++);
        chain.PlayAnimSequence();
    }

    [Fact]
    public void Steps_play_in_turn_and_the_count_rises_when_the_gain_has_faded()
    {
        var items = RotateManager.Instance.ItemCount;
        // The banner's three 0.2 second phases end at 0.6 and the coin's 0.45 second flight at
        // 1.05, so 0.9 falls while the coin is in the air.
        game.Run(seconds: .9f);
        Assert.Equal((false, true, ""), (banner.Active, coin.Active, gain.Value));
        game.Run(seconds: .8f);
        // The real item count is not touched here. The counter starts at the count minus the gain
        // of 2 and climbs to the full count once the gain has faded.
        Assert.Equal((target.Position, "+2", $"{items - 2}"), (coin.Position, gain.Value, counter.Value));
        game.Run(seconds: .8f);
        Assert.Equal(("", 1, $"{items}", 1), (gain.Value, gain.Alpha, counter.Value, completions));
    }

    /// <summary>
    /// 0.3 seconds stops the chain in the banner step, 1.7 in the text step.
    /// </summary>
    [Theory]
    [InlineData(.3f)]
    [InlineData(1.7f)]
    public void Stopping_ends_the_running_step_and_the_chain(float seconds)
    {
        game.Run(seconds);
        chain.StopAnimSequence();
        Assert.Equal((false, ""), (banner.Active, gain.Value));
        game.Run(seconds: 3);
        Assert.Equal(0, completions);
    }
}
