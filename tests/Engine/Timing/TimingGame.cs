namespace Tests.Timing;

/// <summary>A fixture in which callbacks say words, so that a test can tell their order.</summary>
public abstract class TimingGame : RunningGame
{
    protected readonly List<string> said = [];

    protected Action Say(string word) => () => said.Add(word);

    /// <summary>The words since the last call.</summary>
    protected string Said()
    {
        var all = string.Join(" ", said);
        said.Clear();
        return all;
    }
}
