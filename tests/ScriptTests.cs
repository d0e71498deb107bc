/*
 * Plays each file in the scripts folder through the real command line and expects exit code 0.
 */
using Vorlet;

namespace Tests;

public sealed class ScriptTests
{
    static readonly string scripts = Path.Combine(Repository.Root, "tests", "scripts");

    public static TheoryData<string> Names =>
        [.. Directory.GetFiles(scripts).Select(static path => Path.GetFileName(path))];

    /// <summary>A script's head can name its options and the script that comes before it on the same folder.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void A_script_plays_to_its_end(string name)
    {
        using var folder = new TempFolder();
        // Earlier scripts are played first, recursively and on the same folder, so a script finds
        // the saves they left. Scripts must not name each other in a circle, as nothing ends the
        // recursion.
        Play(name);

        void Play(string name)
        {
            var script = Path.Combine(scripts, name);
            foreach (var earlier in WordsAfter("# After: "))
                Play(earlier);
            string[] place = ["--script", script, "--data", folder.Path, "--out", folder.Path];
            var command = CommandLine.Parse([.. place, .. WordsAfter("# Options: ")], Launcher.Play);
            // With the default handler off, an exception reaches the test itself instead of
            // becoming a mere exit code.
            Assert.Equal(0, command.Invoke(new() { EnableDefaultExceptionHandler = false }));

            // Gives nothing when no line starts with the title; "# After: a b" gives a and b.
            IEnumerable<string> WordsAfter(string title) =>
                File.ReadLines(script)
                    .Where(line => line.StartsWith(title))
                    .SelectMany(line => line[title.Length..].Split(' '));
        }
    }
}
