using System.Globalization;
using System.Reflection;

namespace Engine.Hosting;

/// <summary>
/// A game told line by line:
/// <code>
/// wait 2
/// tap HomePageUI.Play           a widget by its screen and field, a node by its type, a "caption", or canvas units: 0 -300
/// hold SlotView to 0 200        takes and moves, without letting go
/// picture hint.png 540 960
/// release
/// back | type TEXT | press KEY | minimise | restore | leave | return | kill | quit
/// </code>
/// A game may know moves of its own.
/// </summary>
public sealed class ScriptPlayer(HeadlessHost game, string folder, Func<string, string, bool>? moves = null)
{
    /// <summary>False when the script killed the game: then nothing is saved any more.</summary>
    public bool Play(IEnumerable<string> lines)
    {
        var number = 0;
        foreach (var line in lines)
        {
            if (game.App.WantsToQuit)
                break;
            number++;
            var text = line.Split('#')[0].Trim();
            if (text == "")
                continue;
            if (text == "kill")
                return false;
            try
            {
                Execute(text);
            }
            catch (Exception e) when (e is InvalidOperationException or FormatException)
            {
                throw new FormatException($"Line {number}, \"{text}\": {e.Message}", e);
            }
        }
        game.App.Close();
        return true;
    }

    void Execute(string line)
    {
        var (verb, rest) = line.Split(' ', 2) is [var a, var b] ? (a, b.Trim()) : (line, "");
        switch (verb)
        {
            case "wait":
                game.Run(ParseNumber(rest));
                break;
            case "tap":
                game.Tap(ParsePoint(rest));
                break;
            case "hold" or "drag":
                if (rest.Split(" to ") is not [var from, var to])
                    throw new FormatException("Say from where to where: drag SlotView to 0 0");
                game.Hold(ParsePoint(from), ParsePoint(to));
                if (verb == "drag")
                    game.Release();
                break;
            case "release":
                game.Release();
                break;
            case "back":
                game.Back();
                break;
            case "type":
                game.Type(rest);
                break;
            case "press":
                game.Press(
                    Enum.TryParse<Key>(rest, ignoreCase: true, out var key)
                        ? key
                        : throw new FormatException(
                            $"There is no such key. Known are {string.Join(", ", Enum.GetNames<Key>())}."
                        )
                );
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
            case "picture":
                var words = rest.Split(' ');
                if (words.Length == 3)
                    game.Screenshot(
                        Path.Combine(folder, words[0]),
                        (int)ParseNumber(words[1]),
                        (int)ParseNumber(words[2])
                    );
                else
                    game.Screenshot(Path.Combine(folder, words[0]));
                break;
            default:
                if (moves?.Invoke(verb, rest) != true)
                    throw new FormatException("There is no such command.");
                break;
        }
    }

    Vector2 ParsePoint(string text)
    {
        if (text.Split(' ') is [var x, var y] && char.IsDigit(x[^1]))
            return new(ParseNumber(x), ParseNumber(y));
        var node = text is ['"', .. var caption, '"'] ? game.All<Text>().Find(t => t.Value == caption) : FindNode(text);
        return node?.WorldCenter ?? throw new InvalidOperationException($"{text} is not on the stage.");
    }

    // HomePageUI, HomePageUI.Play, SlotView[1]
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
