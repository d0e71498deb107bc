/*
 * Builds the window in its constructor: a toolbar with the tabs and the close button, the body
 * that holds the pages, and the resizer. Tab adds a page to both body and pages and returns the
 * toggle for it, all toggles sharing one group. DebugConsoleMono calls Init and Release on the
 * Pages and sets EntryToggle whenever it shows the window, so the console opens on the log.
 */
using Game.Debugging.Commands;
using Game.Debugging.Logs;
using Game.Debugging.Settings;
using Game.Debugging.SysInfo;
using Game.Debugging.Widgets;

namespace Game.Debugging;

/// <summary>The console's window: a tab for each page, the close button and the resize handle.</summary>
public sealed class ConsoleWindow : Box
{
    const float FooterHeight = 40;

    public readonly DebugConsoleToggle EntryToggle;
    public readonly ConsoleButton Close = new("Close", DebugConsoleManager.HideMainPage) { Size = ConsoleTheme.Button };

    readonly DebugConsoleToggleGroup tabs = new();
    readonly Node body = new()
    {
        Anchor = Anchor.Fill,
        OffsetMin = new(0, FooterHeight),
        OffsetMax = new(0, -Toolbar.Height),
    };
    readonly List<BaseDebugConsolePage> pages = [];

    public ConsoleWindow()
        : base(ConsoleTheme.Bar)
    {
        Anchor = Anchor.TopLeft;
        Pivot = new(0, 1);
        EntryToggle = Tab("Log", new DebugConsoleLogPage());
        Add(
            Toolbar.Top(
                EntryToggle,
                Tab("System", new DebugConsoleSysInfoPage()),
                Tab("Cheats", new DebugConsoleCheatPage()),
                Tab("Settings", new DebugConsoleSettingsPage()),
                Close
            )
        );
        Add(body);
        // As tall as the strip that body leaves free at the bottom, so the handle does not cover a
        // page.
        Add(new DebugConsoleResizer(this) { Size = new(2 * FooterHeight, FooterHeight) });
    }

    public IReadOnlyList<BaseDebugConsolePage> Pages => pages;

    DebugConsoleToggle Tab(string caption, BaseDebugConsolePage page)
    {
        page.Anchor = Anchor.Fill;
        pages.Add(body.Add(page));
        return new(caption, page, tabs) { Grows = true };
    }
}
