/*
 * Finds the static methods marked with this attribute, files each under an MD5 key and adds a
 * cheat button whose command line carries that key. Init does so for the game's own types;
 * Register accepts others.
 */
using System.Reflection;
using System.Text;

namespace Game.Debugging.Commands;

/// <summary>Gives a static method a button with the command line "EasyButton" and the method's key.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DebugConsoleCheatEasyButtonAttribute(string name, DebugConsoleDefine.CheatPage page) : Attribute
{
    static readonly PerRun<Dictionary<string, MethodInfo>> methods = new(() => []);

    public static Dictionary<string, MethodInfo> quickMethodDic => methods.Value;

    public string Name => name;
    public DebugConsoleDefine.CheatPage Page => page;

    public static void Init() => Register(MarkedMethods.GameTypes);

    public static void Register(IEnumerable<Type> types)
    {
        foreach (var (method, mark) in MarkedMethods.In<DebugConsoleCheatEasyButtonAttribute>(types))
        {
            // The key is made of the label and the method's name, without the declaring type. Two
            // classes that share both therefore collide: the first method keeps its button and the
            // second is only logged.
            var key = GetMd5Hash($"{mark.Name}-{method.Name}")!;
            if (quickMethodDic.TryAdd(key, method))
                DebugConsoleManager.AddCheatButton(mark.Name, "EasyButton " + key, mark.Page);
            else
                D.Error($"DebugConsoleCheatEasyButton: Hash Conflict at {method.Name} / {mark.Name}");
        }
    }

    public static string? GetMd5Hash(string? input) =>
        input == null ? null : Md5Helper.GetMd5FromBytes(Encoding.UTF8.GetBytes(input));
}
