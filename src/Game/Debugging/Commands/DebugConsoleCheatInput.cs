/*
 * Runs the command typed at the bottom of a page. The text lives in one shared object: typing
 * stores it there, SetCheatText stores it and raises Changed, and enabled command lines then copy
 * it into their field. Enter and the Run button both end in ApplyCheat.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.Commands;

/// <summary>The command line at the bottom of a page. All command lines show the same text.</summary>
public sealed class DebugConsoleCheatInput : Toolbar
{
    sealed class SharedLine
    {
        public string Text = "";
        public Action? Changed;
    }

    static readonly PerRun<SharedLine> shared = new(() => new());

    public readonly TextField Field;

    public DebugConsoleCheatInput()
        : base(atTop: false)
    {
        var field = new ConsoleField("Command and arguments");
        Field = field.Input;
        // Typing does not raise Changed, so another command line that is already enabled keeps its
        // old text until SetCheatText is called or it is enabled again.
        Field.Changed = static text => shared.Value.Text = text;
        Field.Submitted = ApplyCheat;
        AddTools(field, new ConsoleButton("Run", ApplyCheat), new ConsoleButton("Help", ShowHelp));
    }

    public static string sharedCheatText => shared.Value.Text;

    public static event Action? OnSharedCheatTextChange
    {
        add => shared.Value.Changed += value;
        remove => shared.Value.Changed -= value;
    }

    public static void SetCheatText(string text)
    {
        shared.Value.Text = text;
        shared.Value.Changed?.Invoke();
    }

    public void ApplyCheat()
    {
        DebugConsoleCheatManager.ExecuteCommand(Field.Value);
        // Not reached if the command throws. A refused line does get here, since it is only
        // logged.
        if (DebugConsoleManager.GetSettings()!.CloseOnCheatSubmit)
            DebugConsoleManager.HideMainPage();
    }

    public void ShowHelp() => DebugConsoleCheatManager.LogAllCheats();

    protected override void OnEnable()
    {
        // Copied by hand first, because changes made while this line was disabled did not reach
        // it.
        ShowSharedText();
        OnSharedCheatTextChange += ShowSharedText;
    }

    protected override void OnDisable() => OnSharedCheatTextChange -= ShowSharedText;

    void ShowSharedText() => Field.Value = sharedCheatText;
}
