/*
 * Moves log lines from the log's event into a queue, then at the end of a frame into the
 * LogHistory, whose listed entries the list draws. The filter, collapse and clear buttons and the
 * search box change the history and then go through FilterLogs, which lists anew, drops the
 * selection, redraws and refreshes the toolbar. The flag snapToBottom is shared by the Follow
 * button, the scroll listeners and clicks on rows; while it is set, each late update scrolls to
 * the end. Init subscribes to the log and Release ends the subscription.
 */
using Game.Debugging.Commands;
using Game.Debugging.Widgets;

namespace Game.Debugging.Logs;

/// <summary>The log with its filters. Lines wait in a queue until the end of a frame in which the page shows.</summary>
public sealed class DebugConsoleLogPage : BaseDebugConsolePage
{
    public readonly ConsoleButton Infos;
    public readonly ConsoleButton Warnings;
    public readonly ConsoleButton Errors;
    public readonly ConsoleButton Search;
    public readonly ConsoleButton Collapse;
    public readonly ConsoleButton Follow;
    public readonly DebugConsoleLogRecycledListView List;

    readonly LogHistory history = new();
    readonly DebugConsoleLogSearchInputView searchBox;
    List<LogLine> queued = [];
    List<LogLine> arriving = [];
    bool snapToBottom = true;

    public DebugConsoleLogPage()
    {
        Infos = new("0", FilterLogButtonPressed, Sprites.LogInfo) { Grows = true };
        Warnings = new("0", FilterWarningButtonPressed, Sprites.LogWarning) { Grows = true };
        Errors = new("0", FilterErrorButtonPressed, Sprites.LogError) { Grows = true };
        Search = new("Search", FilterSearchButtonPressed) { Grows = true };
        Collapse = new("Collapse", CollapseButtonPressed) { Grows = true };
        Follow = new("Follow", SnapToBottomButtonPressed) { Grows = true };
        var copy = new ConsoleButton("Copy", CopyButtonPressed) { Grows = true };
        var clear = new ConsoleButton("Clear", ClearButtonPressed) { Grows = true };

        // The list hands this page to its scroll listeners before List is assigned, which works
        // because they read List only when an input event arrives.
        List = Add(new DebugConsoleLogRecycledListView(this, history));
        Add(Toolbar.Top(Infos, Warnings, Errors, Search, Collapse, Follow, copy, clear));
        Add(new DebugConsoleCheatInput());
        searchBox = Add(new DebugConsoleLogSearchInputView(this));
    }

    public override void Init()
    {
        RefreshToolbar();
        // Unsubscribing first keeps a second Init from queueing each line twice; removing a
        // handler that is not there does nothing.
        App.Log.Written -= ReceivedLog;
        App.Log.Written += ReceivedLog;
    }

    public override void Release() => App.Log.Written -= ReceivedLog;

    /// <summary>Lines from other threads are left out.</summary>
    public void ReceivedLog(LogLine line)
    {
        // The queue has no lock, so it may only be touched where this check holds.
        if (App.IsCurrent)
            queued.Add(line);
    }

    public void FilterLogButtonPressed() => Flip(DebugLogFilter.Info);

    public void FilterWarningButtonPressed() => Flip(DebugLogFilter.Warning);

    public void FilterErrorButtonPressed() => Flip(DebugLogFilter.Error);

    public void FilterSearchButtonPressed() => searchBox.Open(history.Search);

    public void SnapToBottomButtonPressed() => SetSnapToBottom(!snapToBottom);

    public void CollapseButtonPressed()
    {
        history.Collapsed = !history.Collapsed;
        // Only the field is set here; the Follow button catches up in RefreshToolbar, at the end
        // of FilterLogs.
        snapToBottom = true;
        FilterLogs();
    }

    public void ClearButtonPressed()
    {
        history.Clear();
        snapToBottom = true;
        FilterLogs();
    }

    /// <summary>Copies the selected message in full, or else the whole log.</summary>
    public void CopyButtonPressed() =>
        App.Keyboard.WriteClipboard(
            List.SelectedEntry is { } entry ? $"{entry.logString}\n{entry.stackTrace}".TrimEnd() : GetAllLogs()
        );

    public void UpdateSearchText(string text)
    {
        history.Search = text;
        FilterLogs();
    }

    public void SetSnapToBottom(bool snap) => Follow.Selected = snapToBottom = snap;

    /// <summary>Draws every row anew.</summary>
    public void ShowLogWindow() => List.OnLogEntriesUpdated(updateAllVisibleItemContents: true);

    public void ValidateScrollPosition() => List.JumpTo(List.Offset);

    public string GetAllLogs() => history.Export();

    protected override void OnLateUpdate()
    {
        if (queued.Count > 0)
            TakeQueuedLines();
        if (!snapToBottom)
            return;
        // The queue is emptied before this, so the end already includes the new rows. The jump
        // moves the view, hence another pass over the rows.
        List.JumpTo(List.MaxOffset);
        List.UpdateItemsInTheList(updateAllVisibleItemContents: false);
    }

    // The lists are swapped first, so that a line logged meanwhile waits for the next frame instead of being lost.
    void TakeQueuedLines()
    {
        (arriving, queued) = (queued, arriving);
        foreach (var line in arriving)
            history.Add(line);
        arriving.Clear();
        // With collapsing on, a repeat changes the count in a row that may already be in view, so
        // the visible rows are filled again. Otherwise lines are only appended, and existing rows
        // stay right.
        List.OnLogEntriesUpdated(updateAllVisibleItemContents: history.Collapsed);
        RefreshToolbar();
    }

    void Flip(DebugLogFilter kind)
    {
        // XOR turns one bit and leaves the others: All (7) ^ Warning (2) gives 5, and a second
        // press gives 7 again.
        history.Filter ^= kind;
        FilterLogs();
    }

    void FilterLogs()
    {
        history.Relist();
        // The selection is an index into the listed entries, which Relist has just renumbered, so
        // it is dropped before anything is drawn.
        List.DeselectSelectedLogItem();
        ShowLogWindow();
        ValidateScrollPosition();
        RefreshToolbar();
    }

    void RefreshToolbar()
    {
        RefreshFilter(Infos, DebugLogFilter.Info, LogLevel.Info);
        RefreshFilter(Warnings, DebugLogFilter.Warning, LogLevel.Warning);
        RefreshFilter(Errors, DebugLogFilter.Error, LogLevel.Error);
        Search.Selected = history.Search != "";
        // Filters and collapsing lower this number too, since it counts the listed rows.
        Search.Label.Value = history.Search == "" ? "Search" : $"{history.Listed.Count} found";
        Collapse.Selected = history.Collapsed;
        Follow.Selected = snapToBottom;
    }

    void RefreshFilter(ConsoleButton button, DebugLogFilter kind, LogLevel level)
    {
        button.Selected = history.Filter.HasFlag(kind);
        button.Label.Value = history.CountOf(level).ToString();
    }
}
