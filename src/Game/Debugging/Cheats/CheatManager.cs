/*
 * Builds the debug console and gives its pages their buttons. Init adds the launcher to the root
 * first, then the fixed buttons around those collected from the page attributes, then the board
 * and language buttons. A button is a label with a line of command text, so a command that is
 * renamed must also be renamed in the text of its buttons.
 */
using Game.Debugging.Commands;
using Game.Debugging.Settings;
using static Game.Debugging.DebugConsoleDefine;

namespace Game.Debugging.Cheats;

/// <summary>
/// Creates the console and fills its cheat pages. The commands lie beside this file, in a class for each area.
/// </summary>
public static class CheatManager
{
    /// <summary>
    /// One entry of languages.json: the name becomes a button's label, the code the argument of
    /// SetLang.
    /// </summary>
    sealed record Language(string code, string name);

    /// <summary>Call it once: a second call adds every button again.</summary>
    public static void Init()
    {
        // A failure is logged and the steps after it are skipped: a broken language file costs the
        // language buttons but keeps all those added before.
        try
        {
            App.Current.Root.Add(new DebugConsoleLauncher(new(StartingSettings()), BuildInfo()));
            AddButtons(FixedButtons.First);
            AddAttributeButtons();
            AddButtons(FixedButtons.Rest);
            GameBoardCheatHandler.Init();
            AddLanguagePage();
        }
        catch (Exception e)
        {
            D.Error("CheatManager Error: " + e);
        }
    }

    public static void Release() { }

    public static void AddAudioPage() { }

    static DebugConsoleSettings StartingSettings() =>
        new()
        {
            windowSize = new(1080, 1400),
            PopupFpsShowFps = true,
            PopupFpsOffset = new(0, 110), // above the banner ad, which is drawn in front of the console
            PopupLogOffset = new(0, 200),
            CloseOnHotKey = true,
        };

    static DebugConsoleBuildInfoObject BuildInfo()
    {
        // The build time shown is the local time at which the assembly's file was last written.
        var built = File.GetLastWriteTime(typeof(CheatManager).Assembly.Location);
        return new(App.Current.Setup.Version, built.ToString("yyyy-MM-dd HH:mm"));
    }

    static void AddButtons(IEnumerable<(string Label, string Command)> buttons)
    {
        foreach (var (label, command) in buttons)
            DebugConsoleManager.AddCheatButton(label, command, CheatPage.Page0);
    }

    static void AddAttributeButtons()
    {
        // The namespace must be equal to this one, so a class in a nested namespace gets no
        // buttons.
        var cheats = MarkedMethods.GameTypes.Where(static type => type.Namespace == typeof(CheatManager).Namespace);
        var marks = MarkedMethods.In<DebugConsoleCheatPageAttribute>(cheats).Select(static marked => marked.Mark);
        // The sort is stable, so marks of equal priority keep the order in which they were found.
        // The mark of SetInterAdTimes gives the command text "SetInterAdTimes 10".
        foreach (var mark in marks.OrderByDescending(static mark => mark.Priority))
        foreach (var page in mark.Pages)
            DebugConsoleManager.AddCheatButton(mark.Desc, $"{mark.Name} {mark.CmdParams}", page);
    }

    static void AddLanguagePage()
    {
        var file = Path.Combine(App.Current.Setup.ContentFolder, "texts", "languages.json");
        // The buttons follow the entries of the file, so a language added there gets its button
        // without a change here.
        foreach (var language in Json.Read<Language[]>(File.ReadAllBytes(file))!)
            DebugConsoleManager.AddCheatButton(language.name, "SetLang " + language.code, CheatPage.Page2);
    }
}
