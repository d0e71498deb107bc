namespace Game.Debugging.Commands;

/// <summary>
/// Makes a static method, public or not, a command of the console. Its parameters may be numbers, booleans and strings.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public class DebugConsoleCheatCommandAttribute(string name, string desc = "") : Attribute
{
    public string Name => name;
    public string Desc => desc;
}
