using Game.Debugging.Commands;

namespace Game.Debugging.Cheats;

/// <summary>A command that also gets a button on each of the pages, if its class lies in this folder.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DebugConsoleCheatPageAttribute(
    string name,
    string desc,
    string cmdParams,
    int priority,
    params DebugConsoleDefine.CheatPage[] pages
) : DebugConsoleCheatCommandAttribute(name, desc)
{
    /// <summary>The arguments that the button puts after the command's name.</summary>
    public string CmdParams => cmdParams;

    /// <summary>Buttons of a higher priority come first.</summary>
    public int Priority => priority;
    public DebugConsoleDefine.CheatPage[] Pages => pages;
}
