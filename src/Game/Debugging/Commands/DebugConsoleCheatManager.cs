/*
 * Keeps the table of commands and the cheat buttons, and turns a typed line into a method call.
 * Init adds the buttons of marked methods and then the commands, both found by reflection.
 * ExecuteCommand looks up the first word, lets ConvertMethodParams convert the rest and invokes
 * the static method. A line that fails on the way ends in Refuse, which logs the reason, and no
 * method is invoked.
 */
using System.Globalization;
using System.Reflection;

namespace Game.Debugging.Commands;

/// <summary>Knows the commands and their buttons, and runs command lines.</summary>
public static class DebugConsoleCheatManager
{
    static readonly PerRun<Dictionary<string, CheatMethod>> commands = new(() => []);
    static readonly PerRun<Dictionary<int, List<CheatButton>>> buttons = new(() => []);

    public static Dictionary<string, CheatMethod> CheatDic => commands.Value;

    /// <summary>The buttons by page, in the order in which they were added.</summary>
    public static Dictionary<int, List<CheatButton>> ButtonInfos => buttons.Value;

    public static void Init()
    {
        DebugConsoleCheatEasyButtonAttribute.Init();
        Register(MarkedMethods.GameTypes);
    }

    public static void Release() { }

    /// <summary>Adds the commands that these types declare.</summary>
    public static void Register(IEnumerable<Type> types)
    {
        foreach (var (method, mark) in MarkedMethods.In<DebugConsoleCheatCommandAttribute>(types))
        {
            // Meeting the same method again just renews its entry, so types may be registered
            // twice; a different method under a taken name throws.
            if (CheatDic.TryGetValue(mark.Name, out var other) && other.Method != method)
                throw new InvalidOperationException($"Two commands are called {mark.Name}: rename one.");
            CheatDic[mark.Name] = new(method.GetParameters().Length, method, mark.Desc);
        }
    }

    /// <summary>The name is "label", "group/label" or "group/key/label".</summary>
    public static void AddCheatButton(string name, string cmd, int page)
    {
        // For "A/B/C/D" first is 1 and last is 5: group "A", key "B/C", label "D". For "A/B" both
        // are 1, so there is no key. Without a slash both are -1 and the label starts at index 0.
        var first = name.IndexOf('/');
        var last = name.LastIndexOf('/');
        var group = first < 0 ? null : name[..first];
        var key = first == last ? null : name[(first + 1)..last];
        AddCheatButton(group, key, name[(last + 1)..], cmd, page);
    }

    public static void AddCheatButton(string? group, string? key, string name, string cmd, int page)
    {
        ButtonInfos.TryAdd(page, []);
        ButtonInfos[page].Add(new(group, key, name, cmd, page));
    }

    /// <summary>
    /// Null for a page that never got a button, otherwise the live list and not a copy.
    /// </summary>
    public static List<CheatButton>? GetCheatButtons(int page) => ButtonInfos.GetValueOrDefault(page);

    /// <summary>A line that cannot be run is logged as an error. What the command itself throws is not caught.</summary>
    public static void ExecuteCommand(string cmd)
    {
        // Only spaces separate words and quotes mean nothing, so a string argument cannot contain
        // a space.
        var words = cmd.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0)
            Refuse("command name missing.");
        else if (!CheatDic.TryGetValue(words[0], out var command))
            Refuse($"command not found({words[0]})");
        else if (ConvertMethodParams(command, words, out var values))
            command.Method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, values, null);
    }

    /// <summary>The first word is the command's name.</summary>
    public static bool ConvertMethodParams(CheatMethod method, string[] words, out object[] values)
    {
        values = new object[method.MethodParamCount];
        // The name takes one word: "Survey 3" has two words for one parameter. Optional parameters
        // count as well and must be typed.
        if (words.Length - 1 != values.Length)
            return Refuse($"command params count not match.(expect {values.Length} got {words.Length - 1})");
        try
        {
            foreach (var parameter in method.Method.GetParameters())
            {
                // Null stands for an unsupported parameter type only. A malformed number throws
                // instead and is refused in the catch below.
                if (Parse(words[parameter.Position + 1], parameter.ParameterType) is not { } value)
                    return Refuse($"Unexpected command param type = {parameter.ParameterType.FullName}");
                values[parameter.Position] = value;
            }
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            return Refuse($"Parse command params exception: {e.Message}");
        }
    }

    public static void LogAllCheats()
    {
        foreach (var name in CheatDic.Keys.Order(StringComparer.InvariantCulture))
            App.Current.Log.Info($"{name}: {CheatDic[name].Desc}");
    }

    /// <summary>
    /// Enums are turned away first because GetTypeCode reports their underlying number type, which
    /// would lead to ParseNumber. For a boolean, "TRUE" gives true and each word other than "true"
    /// gives false, even "1". The range from SByte to Decimal takes in the integers, float and
    /// double.
    /// </summary>
    static object? Parse(string word, Type type) =>
        Type.GetTypeCode(type) switch
        {
            _ when type.IsEnum => null,
            TypeCode.String => word,
            TypeCode.Boolean => word.Equals("true", StringComparison.OrdinalIgnoreCase),
            >= TypeCode.SByte and <= TypeCode.Decimal => ParseNumber(word, type),
            _ => null,
        };

    static object ParseNumber(string word, Type type)
    {
        var number = double.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);
        // A huge number parses to infinity without an exception, and 1e39 becomes infinite only
        // when cast to float. Throwing here makes ConvertMethodParams refuse both, and "NaN" too.
        if (!double.IsFinite(type == typeof(float) ? (float)number : number))
            throw new OverflowException($"{word} is out of range.");
        // For integer types this rounds, with halves going to the even neighbour: "2.5" gives 2
        // and "3.5" gives 4. "300" for a byte throws an OverflowException.
        return Convert.ChangeType(number, type, CultureInfo.InvariantCulture);
    }

    static bool Refuse(string reason)
    {
        App.Current.Log.Error("ExecuteCommand Error: " + reason, stack: "");
        return false;
    }
}
