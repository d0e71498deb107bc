/*
 * Runs a fixed series of checks over a survey's configuration and returns the first fault as a
 * phrase, or null. The order matters: missing questions, duplicate ids and dangling links are
 * ruled out before a SurveyConfigParser is built, and circles before the number of targets is
 * asked for. A second FindFault checks one question on its own, and HasCycle walks the pages that
 * the parser has grouped.
 */
using static Game.Surveys.Configuration.SurveyConfigParser;

namespace Game.Surveys.Configuration;

/// <summary>Checks that a survey can be answered to its end, whatever the player chooses.</summary>
public static class SurveyValidator
{
    const int MaxReward = 100_000;

    /// <summary>Far more than fits a dialog. A much longer text takes minutes to lay out.</summary>
    const int MaxTextLength = 5000;

    /// <summary>Says what makes the survey unusable, or returns null.</summary>
    public static string? FindFault(SurveyConfig config)
    {
        if (config.Question is not { } questions || questions.Contains(null!))
            return "questions are missing";
        if (config.ShowTiming == null)
            return "the timing is missing";
        if (config.RewardCount is < 0 or > MaxReward)
            return "the reward is out of range";
        if (TextsOf(config, questions).Any(static text => text?.Length > MaxTextLength))
            return "a text is too long";
        // A set drops repeats, so ids 1, 2, 2 leave two entries for three questions.
        var ids = questions.Select(static question => question.Id).ToHashSet();
        if (ids.Count < questions.Count)
            return "two questions have the same id";
        foreach (var question in questions)
            if (FindFault(question, ids) is { } fault)
                return $"question {question.Id} {fault}";

        var survey = new SurveyConfigParser(config);
        if (!survey.PageIds.Contains(FirstPage))
            return "there is no page 1";
        if (HasCycle(survey))
            return "the pages lead in a circle";
        return survey.PageIds.Any(page => survey.GetTargetCount(page) == null) ? "a page leads to no end" : null;
    }

    /// <summary>
    /// Options may still be null or hold nulls here, because this runs before the checks on single
    /// questions.
    /// </summary>
    static IEnumerable<string?> TextsOf(SurveyConfig config, List<QuestionConfig> questions) =>
        [
            config.StartTitle,
            config.StartContent,
            config.MainTitle,
            config.FinishTitle,
            config.FinishContent,
            .. questions.Select(static question => question.Title),
            .. questions.SelectMany(static question => question.Options ?? []).Select(static option => option?.Content),
        ];

    static string? FindFault(QuestionConfig question, HashSet<int> ids)
    {
        var options = question.Options ?? [];
        if (question.PageId == NoPage)
            return "has no page";
        if (options.Contains(null!) || question.HasChoices() && options.Count == 0)
            return "lacks options";
        if (options.DistinctBy(static option => option.Id).Count() < options.Count)
            return "has two options with the same id";
        return LinksOf(question).All(ids.Contains) ? null : "leads to a question that does not exist";
    }

    // Takes away the pages to which nothing leads until only circles are left. Only a page's last question turns it.
    static bool HasCycle(SurveyConfigParser survey)
    {
        IEnumerable<int> PagesAfter(int page) => LinksOf(survey.GetPage(page)[^1]).Select(survey.PageOf);

        // Counts the links into each page that has any. With links 1 to 2, 1 to 3 and 2 to 3, page
        // 2 has one and page 3 two; page 1 is free, and taking it and then 2 brings both counts to
        // zero. Adding a link from 3 to 2 leaves both at one after page 1, so a circle remains.
        var waysIn = survey.PageIds.SelectMany(PagesAfter).CountBy(static page => page).ToDictionary();
        var free = new Queue<int>(survey.PageIds.Except(waysIn.Keys));
        while (free.TryDequeue(out var page))
            foreach (var next in PagesAfter(page))
                if (--waysIn[next] == 0)
                    free.Enqueue(next);
        return waysIn.Values.Any(static count => count > 0);
    }
}
