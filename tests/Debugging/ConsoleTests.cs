/*
 * Checks the console window from outside: the gesture that opens it, its stored settings, its cost
 * while closed, and its two pop-ups. Input goes through the pointer and keys of the game, and
 * Run(0) or Frame moves it on. Tests that change LiveSettings must call DispatchChanged before the
 * pop-ups follow. The size and switches are kept in the preferences under SettingsKey, where tests
 * read or plant them.
 */
using Game.Debugging;
using Game.Debugging.Popups;
using Game.Debugging.Settings;

namespace Tests.Debugging;

public sealed class ConsoleTests : ConsoleGame
{
    const string SettingsKey = "debugconsole-settings-key";

    [Theory]
    [InlineData(5, 200, false, true)]
    [InlineData(3, 200, false, false)]
    [InlineData(5, 200, true, false)]
    public void Five_circles_in_one_stroke_open_it(int circles, float radius, bool lifts, bool opens)
    {
        const int Steps = 30;
        for (var step = 0; step <= circles * Steps; step++)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / Steps);
            var point = new Vector2(cos, sin) * radius;
            // Lifting after the third circle, at step 90, splits the five into strokes of three
            // and two, so neither is long enough.
            if (lifts && step == 3 * Steps)
                Game.Release();
            if (App.Pointer.Down)
                App.Pointer.Move(point);
            else
                App.Pointer.Press(point);
            Game.Run(0);
        }
        Assert.Equal(opens, IsOpen);
    }

    [Fact]
    public void Scribbling_to_and_fro_does_not_open_it()
    {
        App.Pointer.Press(default);
        for (var step = 0; step < 400; step++)
        {
            // Runs from 500 down to 0 and back every 20 steps, at a height of 0. That is nearly
            // 20,000 units of travel, far more than the 6,300 or so of five circles, so distance
            // alone must not count.
            App.Pointer.Move(new(Math.Abs(step % 20 - 10) * 50, 0));
            Game.Run(0);
        }
        Assert.False(IsOpen);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing_while_it_is_closed()
    {
        // Opening it once first makes the measurement cover a console that has been built and then
        // hidden.
        Open();
        Game.Back();
        Assert.False(IsOpen);
        Assert.Equal(0, Allocations.Measure(() => Game.Run(.5f)));
    }

    [Fact]
    public void The_size_and_the_switches_survive_a_restart()
    {
        Open("Settings");
        Tap("Show the log pop-up");
        var handle = Game.One<DebugConsoleResizer>().WorldCenter;
        Game.Drag(handle, handle + new Vector2(-900, -100));
        Tap("Close");
        Restart();
        StartConsole();
        Open();
        Assert.Equal(new(800, 1500), Game.One<ConsoleWindow>().Size);
        Assert.Single(Game.All<DebugConsolePopupLog>());
        Assert.Contains(
            """
            "windowSize":{"x":800,"y":1500}
            """,
            App.Prefs.GetText(SettingsKey)
        );
    }

    /// <summary>
    /// One value of the wrong type discards the whole text: HotKey stays at 96 although 120 could
    /// be read.
    /// </summary>
    [Theory]
    [InlineData("""{"HotKey":120}""", 120)]
    [InlineData("""{"HotKey":120,"windowSize":"wide"}""", 96)]
    [InlineData("{", 96)]
    public void Stored_settings_change_only_what_they_name(string stored, int hotKey)
    {
        App.Prefs.SetText(SettingsKey, stored);
        var settings = new DebugConsoleSettings { NumOfCircleToShow = 2 };
        settings.LoadFromCache();
        Assert.Equal((hotKey, 2), (settings.HotKey, settings.NumOfCircleToShow));
    }

    /// <summary>
    /// The 25 and 24 rows sit on either side of a limit, and a negative rate falls into the lowest
    /// step.
    /// </summary>
    [Theory]
    [InlineData(25, "47FF6E")]
    [InlineData(24, "FFAD1C")]
    [InlineData(-3, "FF4747")]
    public void A_frame_rate_has_the_colour_of_its_step(int fps, string color) =>
        Assert.Equal(color, LiveSettings.GetFPSHtmlColor(fps));

    [Fact]
    public void The_frame_rate_popup_shows_the_samples()
    {
        LiveSettings.PopupFpsShow = LiveSettings.PopupFpsShowFrameTime = LiveSettings.PopupFpsShowMinMaxFPS = true;
        LiveSettings.DispatchChanged();
        // One second at 32 frames per second is followed by one second at 8, so the latest and the
        // lowest rate are 8, at 125 ms a frame, and the highest is 32.
        for (var frame = 0; frame < 32 + 8; frame++)
            App.Frame(frame < 32 ? 1 / 32f : 1 / 8f);
        Assert.Equal(
            "<color=#FF4747><b>FPS:</b> 8 [125ms]</color> \n"
                + "<color=#FF4747><b>MIN:</b> 8</color> <color=#47FF6E><b>MAX:</b> 32</color>",
            Game.One<DebugConsolePopupFps>().Find<Text>()!.Value
        );
    }

    [Fact]
    public void The_log_popup_keeps_the_worst_kind_slides_to_an_edge_and_opens_the_console()
    {
        LiveSettings.PopupLogShow = LiveSettings.PopupLogDraggable = true;
        LiveSettings.DispatchChanged();
        var popup = Game.One<DebugConsolePopupLog>();
        App.Log.Warn("low");
        // A milder line after the warning must not lower the mark.
        App.Log.Info("fine");
        Game.Run(0);
        Assert.Equal(LogLevel.Warning, popup.Worst);

        // Dropped in the middle, the pop-up slides to the right edge. With x from -540 to 540 and
        // a half width of 44, its centre stops at 496. The stored offset is the same point shifted
        // by (540, 960), which gives (1036, 960).
        Game.Drag(popup.WorldCenter, Vector2.Zero);
        Game.Run(.5f);
        Assert.Equal(new(540 - 44, 0), popup.WorldCenter);
        Assert.Equal(new(1080 - 44, 960), LiveSettings.PopupLogOffset);
        Assert.False(IsOpen);

        Game.Tap(popup);
        Assert.True(IsOpen);
        Assert.Null(popup.Worst);
    }
}
