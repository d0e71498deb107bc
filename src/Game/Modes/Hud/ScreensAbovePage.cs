namespace Game.Modes.Hud;

/// <summary>
/// Counts the screens that are open above the play page, so that guides and offers can wait for a free page.
/// </summary>
sealed class ScreensAbovePage
{
    int count;
    int countWithoutPuzzleGuide;

    /// <summary>Raised when a screen closes and leaves nothing above the page but, at most, the puzzle guide.</summary>
    public event Action? PageUncovered;

    public bool Any => count > 0;
    public bool AnyButPuzzleGuide => countWithoutPuzzleGuide > 0;

    public void StartCounting()
    {
        count = 0;
        countWithoutPuzzleGuide = UIManager.Instance.IsUIOpened(UIType.HomePage) ? 1 : 0;
        EventBus.Register(this, EventDef.UI_OPEN, type => OnUIOpen((UIType)type!));
        EventBus.Register(this, EventDef.UI_CLOSE, type => OnUIClose((UIType)type!));
    }

    public void StopCounting() => EventBus.Unregister(this);

    void OnUIOpen(UIType type)
    {
        if (type == UIType.NormalPlayPage)
            return;
        count++;
        if (type != UIType.Puzzle_Guide)
            countWithoutPuzzleGuide++;
    }

    void OnUIClose(UIType type)
    {
        if (type != UIType.NormalPlayPage)
            count = Math.Max(0, count - 1);
        if (type is UIType.NormalPlayPage or UIType.Puzzle_Guide)
            return;
        countWithoutPuzzleGuide--;
        if (!AnyButPuzzleGuide)
            PageUncovered?.Invoke();
    }
}
