using Vorlet;

namespace Dev.ThirtyDays;

/// <summary>What the bot has met and what went wrong, with pictures if it has a folder for them.</summary>
public sealed class Diary(string? pictureFolder)
{
    readonly HashSet<string> pictured = [];
    readonly HashSet<string> known = [];

    public int Day { get; set; }

    /// <summary>Each fault once, with the day on which it first showed.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>The day on which each station was first reached.</summary>
    public Dictionary<Station, int> Stations { get; } = [];

    internal HeadlessGame Game { get; set; } = null!;

    public void Reach(Station station) => Stations.TryAdd(station, Day);

    public void Fault(string what)
    {
        if (!known.Add(what))
            return;
        Faults.Add($"Day {Day}: {what}");
        Picture($"fault-{Faults.Count}");
    }

    /// <summary>Keeps only the first picture of each name.</summary>
    public void Picture(string name)
    {
        if (pictureFolder != null && pictured.Add(name))
            Game.Screenshot(Path.Combine(pictureFolder, $"{pictured.Count:000}-day-{Day:00}-{name}.png"));
    }
}

/// <summary>What a player should come across in the first month.</summary>
public enum Station
{
    Guides,
    Classic,
    Gift,
    Trophy,
    Revival,
    Puzzle,
    KeyExchange,
    Rotation,
    HardMode,
    Magnet,
    Leaderboard,
    Backup,
    Restore,
    Survey,
    Rating,
    EventMedal,
    EventEnd,
}
