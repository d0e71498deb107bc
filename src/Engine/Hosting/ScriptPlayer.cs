using System.Globalization;
using System.Reflection;

namespace Engine.Hosting;

/// <summary>
/// Plays a text script against a headless game, one command a line:
/// <code>
/// wait 2
/// tap HomePageUI.Start     a screen's field, a node's type or name, a "caption", or canvas units: 0 -300
/// hold SlotView to 0 200   presses and drags; "drag" also releases
/// picture hint.png 540 960
/// pick hint.png            what the file dialog answers from here on; "pick" alone cancels it
/// release
/// mouse | touch            what the player points with from here on; at first a finger
/// hover HomePageUI.Start
/// back | type TEXT | press KEY | key CHARACTER | minimise | restore | leave | return | kill | quit
/// </code>
/// The game adds <c>put</c>, <c>carry</c>, <c>play</c>, <c>fill</c> and <c>solve</c> (explained at its
/// <c>PointerPlayer</c>), and <c>link</c>, <c>cheat</c> and <c>later</c> (at its <c>ScriptWords</c>). Pictures are saved in
/// <paramref name="folder"/>. Any other command goes to <paramref name="gameCommands"/>, as verb and arguments, which
/// returns whether it knows the command.
/// </summary>
public sealed class ScriptPlayer(HeadlessHost game, string folder, Func<string, string, bool>? gameCommands = null)
{
    /// <summary>Plays the script and closes the game. Returns false if the script killed the game instead.</summary>
    public bool Play(IEnumerable<string> lines)
    {
        var lineNumber = 0;
        foreach (var line in lines)
        {
            if (game.App.WantsToQuit)
                break;
            lineNumber++;
            var text = line.Split('#')[0].Trim();
            if (text == "")
                continue;
            if (text == "kill")
                return false;
            try
            {
                Execute(text);
            }
            catch (Exception e) when (e is InvalidOperationException or FormatException or OverflowException)
            {
                throw new FormatException($"Line {lineNumber}, \"{text}\": {e.Message}", e);
            }
        }
        game.App.Close();
        return true;
    }

    void Execute(string line)
    {
        var (verb, arguments) = line.Split(' ', 2) is [var a, var b] ? (a, b.Trim()) : (line, "");
        switch (verb)
        {
            case "wait":
                game.Run(ParseNumber(arguments));
                break;
            case "tap":
                game.Tap(ParsePoint(arguments));
                break;
            case "hold" or "drag":
                if (arguments.Split(" to ") is not [var from, var to])
                    throw new FormatException("Say from where to where: drag SlotView to 0 0");
                game.Hold(ParsePoint(from), ParsePoint(to));
                if (verb == "drag")
                    game.Release();
                break;
            case "mouse" or "touch":
                game.PointerKind = verb == "mouse" ? PointerKind.Mouse : PointerKind.Touch;
                break;
            case "hover":
                game.Hover(ParsePoint(arguments));
                break;
            case "release":
                game.Release();
                break;
            case "back":
                game.Back();
                break;
            case "type":
                game.Type(arguments);
                break;
            case "press":
                game.Press(ParseKey(arguments));
                break;
            case "key":
                game.Stroke(char.Parse(arguments));
                break;
            case "minimise":
                game.App.Pause(true);
                break;
            case "restore":
                game.App.Pause(false);
                break;
            case "leave":
                game.App.Focus(false);
                break;
            case "return":
                game.App.Focus(true);
                break;
            case "quit":
                game.App.Quit();
                break;
            case "pick":
                game.WillPick(arguments == "" ? null : Path.Combine(folder, arguments));
                break;
            case "picture":
                Screenshot(arguments.Split(' '));
                break;
            default:
                if (gameCommands?.Invoke(verb, arguments) != true)
                    throw new FormatException("There is no such command.");
                break;
        }
    }

    void Screenshot(string[] words)
    {
        var path = Path.Combine(folder, words[0]);
        if (words is [_, var width, var height])
            game.Screenshot(path, (int)ParseNumber(width), (int)ParseNumber(height));
        else
            game.Screenshot(path);
    }

    static Key ParseKey(string text) =>
        Enum.TryParse<Key>(text, ignoreCase: true, out var key)
            ? key
            : throw new FormatException($"There is no such key. Known are {string.Join(", ", Enum.GetNames<Key>())}.");

    Vector2 ParsePoint(string text)
    {
        if (text.Split(' ') is [var x, var y] && char.IsDigit(x[^1]))
            return new(ParseNumber(x), ParseNumber(y));
        var node = text is ['"', .. var caption, '"'] ? game.All<Text>().Find(t => t.Value == caption) : FindNode(text);
        return node?.WorldCenter ?? throw new InvalidOperationException($"{text} is not on the stage.");
    }

    // Accepts "HomePageUI", "HomePageUI.Start" and "SlotView[1]".
    Node? FindNode(string text)
    {
        var index = 0;
        if (text is [.. var head, '[', var digit, ']'])
        {
            text = head;
            index = digit - '0';
        }
        var (type, field) = text.Split('.') is [var a, var b] ? (a, b) : (text, "");
        var node = game.All<Node>()
            .Where(n => n.GetType().Name == type || n.Name == type)
            .ElementAtOrDefault(field == "" ? index : 0);
        if (field == "" || node == null)
            return node;
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var value =
            node.GetType().GetField(field, any)?.GetValue(node)
            ?? node.GetType().GetProperty(field, any)?.GetValue(node);
        return value as Node ?? (value as IReadOnlyList<Node>)?[index] ?? (value as Component)?.Node;
    }

    static float ParseNumber(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
