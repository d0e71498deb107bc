/*
 * Taps and drags in a running game and counts the active rings under ClickEffectManager, which
 * stay as children after their effect has ended.
 */
using Game.Shell.Assets;

namespace Tests.Shell.Widgets;

public sealed class ClickEffectTests : RunningGame
{
    Node Rings => App.Root.FindByPath(nameof(ClickEffectManager))!;
    int Seen => Rings.Children.Count(static ring => ring.Active);

    [Fact]
    public void Every_touch_makes_one_ring_that_is_used_again()
    {
        AssetManager.Create(new AssetSettings().SetMainAssetBundlePath(Bundle.MainBundlePath));
        ClickEffectManager.Create();
        for (var i = 1; i <= 6; i++)
        {
            Game.Tap(new Vector2(i * 50, 100));
            Assert.Equal(i, Seen);
        }
        Assert.Equal(new(300, 100), Rings.Children[^1].WorldPosition);
        Game.Run(seconds: .6f);
        Assert.Equal(0, Seen);

        Game.Hold(from: default, to: new(200, 0), seconds: .4f);
        Assert.Equal(1, Seen);
        Game.Run(seconds: 3);
        // Six taps and a drag leave six children, so the drag took a ring that had gone inactive.
        Assert.Equal((0, 6), (Seen, Rings.Children.Count));
    }
}
