/*
 * Shows the cheat buttons of one page at a time, in rows that wrap at the available width. Show, a
 * click on a tab and a change of width all lead to RefreshButtons, which hides the old buttons,
 * updates the tabs, lays out the buttons of currentPage and scrolls to the top. Clicking a cheat
 * button puts its command into the shared command line and starts editing there.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.Commands;

/// <summary>
/// The cheat buttons under their tabs. A button only fills the command line; nothing runs until it is submitted.
/// </summary>
public sealed class DebugConsoleCheatPage : BaseDebugConsolePage
{
    public const float ButtonWidthBase = 120;
    public const float ButtonWidthFromNameLength = 25;
    public const float ButtonWidthSpacing = 40;
    const int TabCount = 5;
    const float RowHeight = ConsoleTheme.ButtonHeight + ConsoleTheme.Gap;

    public readonly ConsoleButton[] Tabs;

    readonly Node buttonsRoot = new();
    readonly ConsoleScrollView scroll;
    readonly DebugConsoleCheatInput commandLine = new();
    readonly ConsoleText emptyTips = new("This page has no buttons.") { Align = TextAlign.Center };
    /// <summary>
    /// A pool that only grows: entry i shows the i-th cheat of the current page, and surplus
    /// entries are inactive.
    /// </summary>
    readonly List<DebugConsoleCheatButton> buttons = [];
    int currentPage;
    /// <summary>
    /// The width that the current rows were laid out for.
    /// </summary>
    float rowWidth;

    public DebugConsoleCheatPage()
    {
        Tabs = [.. Enumerable.Range(0, TabCount).Select(Tab)];
        scroll = new(buttonsRoot);
        scroll.FitBetweenToolbars();
        this.With(scroll, emptyTips, Toolbar.Top(Tabs), commandLine);
    }

    float AvailableWidth => Rect.Size.X - ScrollBar.Width;

    public override void Show()
    {
        base.Show();
        RefreshButtons();
    }

    public override void Hide()
    {
        ClearButtons();
        base.Hide();
    }

    public void OnClickPage(int page)
    {
        currentPage = page;
        RefreshButtons();
    }

    public void OnClickCheatButton(string cmd)
    {
        DebugConsoleCheatInput.SetCheatText(cmd);
        commandLine.Field.BeginEdit(); // so that Enter runs it
    }

    /// <summary>
    /// A name of four characters gets 4 * 25 + 120 + 40 = 260.
    /// </summary>
    public static float GetWidthFromName(string name) =>
        name.Length * ButtonWidthFromNameLength + ButtonWidthBase + ButtonWidthSpacing;

    public void RefreshButtons()
    {
        ClearButtons();
        RefreshTabs();
        var cheats = DebugConsoleCheatManager.GetCheatButtons(currentPage) ?? [];
        LayOut(cheats);
        scroll.JumpTo(0);
        emptyTips.Active = cheats.Count == 0;
    }

    public void ClearButtons()
    {
        foreach (var button in buttons)
            button.Active = false;
    }

    protected override void OnLateUpdate()
    {
        // The width can change while the page is open. LayOut stores the new width, so this
        // refreshes once per change and not in each frame.
        if (rowWidth != AvailableWidth)
            RefreshButtons();
    }

    ConsoleButton Tab(int page) => new("", () => OnClickPage(page)) { Grows = true };

    void RefreshTabs()
    {
        for (var page = 0; page < TabCount; page++)
        {
            var count = DebugConsoleCheatManager.GetCheatButtons(page)?.Count ?? 0;
            Tabs[page].Label.Value = $"Page {page} ({count})";
            Tabs[page].Selected = page == currentPage;
            // A page without buttons loses its tab but can still be the current one; emptyTips
            // then fills the gap.
            Tabs[page].Active = count > 0;
        }
    }

    void LayOut(List<CheatButton> cheats)
    {
        rowWidth = AvailableWidth;
        var row = 0;
        var used = 0f;
        for (var i = 0; i < cheats.Count; i++)
        {
            // Capped at the row's width, so that a button always fits into a fresh row and the
            // first one never wraps. In a row of 600, buttons of 260 start at 0 and 260; a third
            // would end at 780 and moves to the next row.
            var width = Math.Min(GetWidthFromName(cheats[i].Name), rowWidth);
            if (used + width > rowWidth)
            {
                row++;
                used = 0;
            }
            var button = ButtonAt(i);
            button.Label.Value = cheats[i].Name;
            button.Position = new(used + ConsoleTheme.Gap, -ConsoleTheme.Gap - row * RowHeight);
            // The gap is taken out of the width, so the button still ends at used + width.
            button.Size = new(width - ConsoleTheme.Gap, ConsoleTheme.ButtonHeight);
            button.Setup(cheats[i].Cmd, OnClickCheatButton);
            used += width;
        }
        // The variable row is the index of the last row, hence the + 1.
        buttonsRoot.Size = new(0, (row + 1) * RowHeight + ConsoleTheme.Gap);
    }

    /// <summary>
    /// The index must not exceed the pool's size. LayOut asks for 0, 1, 2 and so on, so at most one
    /// button is missing at each call.
    /// </summary>
    DebugConsoleCheatButton ButtonAt(int index)
    {
        if (index == buttons.Count)
            buttons.Add(buttonsRoot.Add(new DebugConsoleCheatButton { Anchor = Anchor.TopLeft, Pivot = new(0, 1) }));
        buttons[index].Active = true;
        return buttons[index];
    }
}
