/*
 * Passes its command line to the callback from Setup when it is clicked; before Setup a click does
 * nothing.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.Commands;

public sealed class DebugConsoleCheatButton() : ConsoleButton("")
{
    string? command;
    Action<string>? callback;

    public void Setup(string cmd, Action<string> callback)
    {
        command = cmd;
        this.callback = callback;
    }

    public override void OnClick(Pointer pointer)
    {
        if (command != null)
            callback?.Invoke(command);
    }
}
