namespace Game.Surveys.Configuration;

/// <summary>Sorts a survey's questions into pages, and knows how far each page is from the end.</summary>
public sealed class SurveyConfigParser
{
    public const int FirstPage = 1;

    /// <summary>Stands for the page before the first and after the last.</summary>
    public const int NoPage = 0;

    readonly Dictionary<int, QuestionConfig> questions;
    readonly Dictionary<int, List<QuestionConfig>> pages;
    readonly Dictionary<int, int> stepsToEnd = [];

    /// <summary>Needs unique ids, and a question for every link; <see cref="SurveyValidator"/> checks both.</summary>
    public SurveyConfigParser(SurveyConfig config)
    {
        questions = config.Question!.ToDictionary(static question => question.Id);
        pages = config.Question!.GroupBy(static q => q.PageId).ToDictionary(static page => page.Key, Enumerable.ToList);
        CountStepsToEnd();
    }

    public IReadOnlyCollection<int> PageIds => pages.Keys;

    public QuestionConfig GetQuestion(int id) => questions[id];

    public IReadOnlyList<QuestionConfig> GetPage(int pageId) => pages[pageId];

    /// <summary>The page to which a <c>NextId</c> leads.</summary>
    public int PageOf(int nextId) => nextId == 0 ? NoPage : questions[nextId].PageId;

    /// <summary>The fewest steps from this page to a last one; null if none can be reached.</summary>
    public int? GetTargetCount(int pageId) => stepsToEnd.TryGetValue(pageId, out var steps) ? steps : null;

    /// <summary>The ids of all questions to which an answer to this one can lead.</summary>
    public static IEnumerable<int> LinksOf(QuestionConfig question)
    {
        var branches = question.Kind() == EQuestionType.Single ? question.Options! : [];
        return branches.Select(static option => option.NextId).Append(question.NextId).Where(static id => id != 0);
    }

    // A breadth-first search, backwards from the last pages.
    void CountStepsToEnd()
    {
        var leadingTo = questions
            .Values.Where(static question => Enum.IsDefined(question.Kind()))
            .SelectMany(LinksOf, (question, link) => (From: question.PageId, To: PageOf(link)))
            .ToLookup(static link => link.To, static link => link.From);
        foreach (var question in questions.Values.Where(static question => question.NextId == 0))
            stepsToEnd[question.PageId] = 0;
        var reached = new Queue<int>(stepsToEnd.Keys);
        while (reached.TryDequeue(out var page))
            foreach (var earlier in leadingTo[page])
                if (stepsToEnd.TryAdd(earlier, stepsToEnd[page] + 1))
                    reached.Enqueue(earlier);
    }
}
