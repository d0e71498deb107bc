/*
 * Edits the search text apart from the history: Open fills the field with the text it is given,
 * and only Close, reached by submitting or by Done, hands the result to the page, which filters
 * again.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.Logs;

/// <summary>The search box, which covers the log's toolbar while it is open. Closing it starts the search.</summary>
public sealed class DebugConsoleLogSearchInputView : Toolbar
{
    readonly DebugConsoleLogPage page;
    readonly TextField input;
    readonly ConsoleButton clear;

    public DebugConsoleLogSearchInputView(DebugConsoleLogPage page)
        : base(atTop: true)
    {
        this.page = page;
        var field = new ConsoleField("Search the messages");
        input = field.Input;
        input.Changed = ShowClearFor;
        input.Submitted = Close;
        // Reopening with no text keeps the box open for typing; the old search stays in force
        // until Close.
        clear = new("Empty", () => Open(""));
        AddTools(field, clear, new ConsoleButton("Done", Close));
        Active = false;
    }

    public void Open(string text)
    {
        Active = true;
        input.Value = text;
        input.BeginEdit();
        // Called directly, so the button is right whether or not setting Value raises Changed.
        ShowClearFor(text);
    }

    public void Close()
    {
        page.UpdateSearchText(input.Value);
        Active = false;
    }

    void ShowClearFor(string text) => clear.Active = text != "";
}
