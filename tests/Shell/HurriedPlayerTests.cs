/*
 * Plays random taps and back keys on a whole game, then checks that the back key still leads to
 * the exit question over the home page and that no error was logged. The seed drives both the game
 * and the choices, so a failing case can be repeated.
 */
using Vorlet;

namespace Tests.Shell;

public sealed class HurriedPlayerTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// Taps random buttons and presses Escape, often mid-animation. Afterwards Escape must still lead out.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void However_fast_the_taps_the_way_out_stays_open(int seed)
    {
        using var game = new HeadlessGame(new() { DataFolder = folder.Path, Seed = seed });
        game.Start();
        var random = new Random(seed);
        for (var n = 0; n < 400; n++)
        {
            // Listed once per turn, so a second tap may go to a button that the first has just
            // covered or removed.
            var buttons = game.All<UIButton>().FindAll(static b => b.WorldScale > 0);
            if (random.Next(5) == 0 || buttons.Count == 0)
                game.Back();
            else
                for (var taps = random.Next(1, 3); taps > 0; taps--)
                    game.Tap(buttons[random.Next(buttons.Count)]);
            game.Run(random.Next(3) == 0 ? 1 : random.NextSingle() * .3f);
        }
        // Stops as soon as the question is open, since one more Back would close it.
        for (var tries = 0; tries < 12 && !UIManager.Instance.IsUIOpened(UIType.ExitConfirm); tries++)
        {
            game.Run(seconds: 1.5f);
            game.Back();
        }
        Assert.True(
            UIManager.Instance.IsUIOpened(UIType.ExitConfirm) && UIManager.Instance.IsUIOpened(UIType.HomePage)
        );
        Assert.Empty(game.App.Log.Errors);
    }
}
