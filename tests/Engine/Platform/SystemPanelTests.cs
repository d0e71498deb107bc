/*
 * Checks how a system panel and a pause of the app itself hold the game back. A Watcher that fills
 * the screen notes what reaches the game, while a question in the system layer lies above it and
 * writes its result to a shared field.
 */
using Device.Kit;

namespace Tests.Platform;

public sealed class SystemPanelTests : RunningGame
{
    sealed class Watcher() : Box(SKColors.White), IClick
    {
        public readonly List<string> Seen = [];

        public void OnClick(Pointer pointer) => Seen.Add("click");

        protected override void OnAppPause(bool paused) => Seen.Add(paused ? "pause" : "resume");

        protected override void OnUpdate()
        {
            if (App.Pointer.BackKey)
                Seen.Add("back");
        }
    }

    readonly Watcher watcher;
    /// <summary>
    /// Stays null until the question is answered, and a null fails both Assert.True and
    /// Assert.False.
    /// </summary>
    bool? answer;

    public SystemPanelTests() => watcher = App.Root.Add(new Watcher { Anchor = Anchor.Fill });

    PlainQuestion Ask() => App.SystemLayer.Add(new PlainQuestion("Well?", "", "No", "Yes", yes => answer = yes));

    [Fact]
    public void Under_a_panel_the_game_stands_while_real_time_runs_and_messages_arrive()
    {
        Ask();
        App.Post(() => watcher.Seen.Add("message"));
        Game.Run(2);
        // The watcher lies under this point too, but the panel must keep the click from it.
        Game.Tap(new Vector2(0, 900));
        Assert.Equal((0, 0), (App.Clock.Frame, App.Clock.Time));
        Assert.InRange(App.Clock.RealTime, 2, 2.1);

        // Back answers "No" and closes the panel. The watcher must not see the key, and the second
        // that follows gives the game its first 60 frames.
        Game.Back();
        Game.Run(1);
        Assert.False(answer);
        Assert.Equal(["pause", "message", "resume"], watcher.Seen);
        Assert.Equal(60, App.Clock.Frame);
    }

    [Fact]
    public void Restoring_the_window_does_not_end_the_pause_of_a_panel()
    {
        var question = Ask();
        App.Pause(true);
        Game.Run(1);
        Assert.Equal(0, App.Clock.Time);
        Assert.Equal(1, App.Clock.RealTime, precision: 3);
        // Two causes of pause overlap here. The watcher hears of one pause, and of its end only
        // when the panel is gone as well.
        App.Pause(false);
        Game.Run(0);
        Assert.Equal(["pause"], watcher.Seen);

        Game.Tap(question.Accept);
        Assert.True(answer);
        Assert.Equal(["pause", "resume"], watcher.Seen);
    }
}
