using Game.Surveys.Configuration;

namespace Game.Surveys.Answers;

/// <summary>The answers of one run, on the pages that were visited. They are never saved.</summary>
public sealed class SurveyRecord
{
    public Dictionary<int, PageRecord> PageRecords { get; } = [];

    public void Reset() => PageRecords.Clear();
}

public sealed class PageRecord(int id, IEnumerable<QuestionConfig> questions)
{
    public int Id => id;

    /// <summary>The page from which this one was last entered.</summary>
    public int PrevId { get; set; }
    public Dictionary<int, QuestionRecord> QuestionRecords { get; } =
        questions.ToDictionary(static question => question.Id, static question => new QuestionRecord(question));

    public void RemoveQuestionRecord(int questionId) => QuestionRecords.Remove(questionId);

    public void Reset() => QuestionRecords.Clear();
}

public sealed class QuestionRecord
{
    public QuestionRecord(QuestionConfig question)
    {
        Id = question.Id;
        Type = question.Kind();
        foreach (var option in question.HasChoices() ? question.Options! : [])
            Selects.Add(option.Id, new(option.Kind()));
    }

    public int Id { get; }
    public EQuestionType Type { get; }

    /// <summary>By option id, in the order in which the options are shown.</summary>
    public OrderedDictionary<int, OptionRecord> Selects { get; } = [];
    public string? Input { get; set; }

    /// <summary>A question of an unknown type is not shown, so it counts as answered.</summary>
    public bool IsAnswered =>
        Type switch
        {
            EQuestionType.Single or EQuestionType.Multiple => Selects.Values.Any(static option => option.IsSelected),
            EQuestionType.Input => !string.IsNullOrEmpty(Input),
            _ => true,
        };
}

public sealed class OptionRecord(EOptionType type)
{
    public EOptionType Type => type;
    public bool IsSelected { get; set; }
    public string? Input { get; set; }
}
