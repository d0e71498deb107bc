namespace Game.Modes.Puzzle.Dialogs;

/// <summary>While enabled, keeps a text at the time that is left until new puzzles come.</summary>
public sealed class PuzzleCountdown(Action<string> write) : Component
{
    const string TimeFormat = "{0}h {1}m";

    long shownMinutes = -1;
    float untilRefresh;

    public void Show(long seconds)
    {
        untilRefresh = 1;
        var minutes = seconds / 60;
        if (minutes == shownMinutes)
            return;
        shownMinutes = minutes;
        write(string.Format(TimeFormat, minutes / 60, minutes % 60));
    }

    // The time is asked for, not counted down, so it is also right after a pause and when a new period begins.
    public void Refresh() => Show(PuzzleManager.Instance.GetPuzzleLeftSeconds());

    protected override void OnUpdate()
    {
        untilRefresh -= App.Clock.Delta;
        if (untilRefresh <= 0)
            Refresh();
    }
}
