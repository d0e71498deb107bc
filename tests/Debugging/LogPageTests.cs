/*
 * Checks the log page of the console: collapsing, filters, search, scrolling, selection and
 * copying. The constructor opens the page and clears it, so that only lines from the test count.
 * Tests write through Log, which also runs a frame because lines are queued before they become
 * rows, and then read the visible rows from top to bottom through Shown.
 */
using Game.Debugging.Logs;

namespace Tests.Debugging;

public sealed class LogPageTests : ConsoleGame
{
    /// <summary>
    /// Logs a line from inside the page's own update. The first OnEnable comes when it is added to
    /// a row, the second when that cleared row is used again for a new line.
    /// </summary>
    sealed class LogsWhenShownAgain : Component
    {
        int shown;

        protected override void OnEnable()
        {
            if (++shown == 2)
                App.Log.Info("meanwhile");
        }
    }

    public LogPageTests()
    {
        Open();
        Tap("Clear");
    }

    DebugConsoleLogPage Page => Game.One<DebugConsoleLogPage>();

    /// <summary>
    /// Y grows upwards, so descending order puts the top row first.
    /// </summary>
    DebugConsoleLogItem[] Rows => [.. Game.All<DebugConsoleLogItem>().OrderByDescending(row => row.WorldCenter.Y)];

    /// <summary>
    /// Joins a row's texts with " x", so a message with its counter reads "pear x3" and a plain row
    /// is just the message.
    /// </summary>
    string[] Shown =>
        [
            .. Rows.Select(row =>
                string.Join(
                    " x",
                    Game.All<Text>().Where(t => t.FindInParents<DebugConsoleLogItem>() == row).Select(t => t.Value)
                )
            ),
        ];

    void Log(params IEnumerable<string> lines)
    {
        foreach (var line in lines)
            App.Log.Info(line);
        Game.Run(0);
    }

    [Fact]
    public void A_repeat_is_counted_on_its_own_row_under_a_filter_and_a_search()
    {
        App.Log.Warn("pear");
        Log("apple", "pear", "peach");
        Tap("Collapse");
        Game.Tap(Page.Warnings);
        Tap("Search");
        Game.Type("pea");
        Game.Press(Key.Enter);
        // Of six infos, three are "pear" and share a row. "Pear" fails the case-sensitive search,
        // and the hidden warning "pear" is not added to the count.
        Log("pear", "Pear", "pear");
        Assert.Equal(["pear x3", "peach x1"], Shown);
        Assert.Equal(
            ("6", "1", "2 found"),
            (Page.Infos.Label.Value, Page.Warnings.Label.Value, Page.Search.Label.Value)
        );
    }

    [Fact]
    public void A_line_logged_while_the_queue_is_worked_off_is_kept()
    {
        Log("first");
        Rows[0].Add(new LogsWhenShownAgain());
        Tap("Clear");
        Log("second");
        Game.Run(0);
        Assert.Equal(["second", "meanwhile"], Shown);
    }

    [Fact]
    public void It_hears_the_game_while_closed_but_no_other_thread()
    {
        Tap("Close");
        var log = App.Log;
        var thread = new Thread(() => log.Info("elsewhere"));
        thread.Start();
        thread.Join();
        Log("here");
        Open();
        Assert.Equal(["here"], Shown);
    }

    [Fact]
    public void A_long_log_makes_only_the_rows_in_view_and_follows_while_at_the_bottom()
    {
        Log(Enumerable.Range(0, 5000).Select(i => $"line {i}"));
        Assert.Equal("line 4999", Shown[^1]);

        App.Pointer.Move(Page.WorldCenter);
        App.Pointer.Wheel(new(0, 480));
        Log("unseen");
        // Scrolled up, the list stays where it is when a new line arrives. Only at the bottom does
        // it follow.
        Assert.Equal("line 4990", Shown[^1]);

        Game.Drag(Page.List.Bar.WorldCenter, new(530, 2000));
        Assert.Equal("line 0", Shown[0]);

        Game.Drag(Page.List.Bar.WorldCenter, new(530, -2000));
        Log("newest");
        Assert.Equal("newest", Shown[^1]);
        // About two dozen row nodes serve 5002 lines, because rows are made only for the part in
        // view.
        Assert.InRange(Page.List.Content.Children.Count, 24, 28);
    }

    [Fact]
    public void A_selected_row_shows_more_pushes_the_next_down_and_is_copied_whole()
    {
        var copied = "";
        App.Keyboard.WriteClipboard = text => copied = text;
        var message = new string('a', 1200);
        Log(message, "next");
        Assert.Equal(message[..100], Shown[0]);

        Game.Tap(Rows[0]);
        // Of 1200 characters, a plain row shows 100 and a selected one 800 plus the marker, but
        // Copy takes them all.
        Assert.Equal(message[..800] + "<message truncated>", Shown[0]);
        Assert.True(Rows[0].Size.Y > 4 * Rows[1].Size.Y);
        Assert.Equal(-Rows[0].Size.Y, Rows[1].Position.Y);
        Tap("Copy");
        Assert.Equal(message, copied);

        // A second tap clears the selection, and Copy then takes all rows in their short form.
        Game.Tap(Rows[0]);
        Assert.Equal(Rows[1].Size, Rows[0].Size);
        Tap("Copy");
        Assert.Equal($"{message[..100]}\n\n\nnext\n\n\n", copied.ReplaceLineEndings("\n"));
    }
}
