using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Control;

/// <summary>The goal of a level, read from the texts of its row. What is not a number reads as 0.</summary>
public sealed class LevelGoal(ActivityLevelConfig row)
{
    readonly string[] scores = row.score.Split(',');

    public EActivityLevelType Type => (EActivityLevelType)row.type;

    public int TargetScore =>
        Type switch
        {
            EActivityLevelType.Score => Number(row.score),
            EActivityLevelType.Catcher => Number(scores[0]),
            _ => 0,
        };

    public int StartScore => CatcherNumber(1);

    /// <summary>What the catcher gains in a round.</summary>
    public int CatchSpeed => CatcherNumber(2);

    public IEnumerable<Collection> NewTargets() =>
        Type is EActivityLevelType.Score or EActivityLevelType.Catcher
            ? []
            : row.collection.Split(',').Select(ParseTarget);

    Collection ParseTarget(string text)
    {
        var parts = text.Split(':');
        var count = Type == EActivityLevelType.Clear ? 0 : Number(parts.ElementAtOrDefault(1));
        return new() { Id = Number(parts[0]), NeedCount = count };
    }

    int CatcherNumber(int index) => Type == EActivityLevelType.Catcher ? Number(scores.ElementAtOrDefault(index)) : 0;

    static int Number(string? text) => int.TryParse(text, out var number) ? number : 0;
}
