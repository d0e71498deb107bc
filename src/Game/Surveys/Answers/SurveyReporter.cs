/*
 * Builds one dictionary from the survey's id and a text for each question, then submits it. The
 * questions come from the configuration and not from the record, so one on a page that was never
 * visited is still reported, as "null".
 */
using Game.Analytics.Actions;
using Game.Surveys.Configuration;

namespace Game.Surveys.Answers;

/// <summary>Sends all answers of a run as one analytics event.</summary>
public sealed class SurveyReporter(SurveyConfig config, SurveyDataHandler answers)
{
    const string NoAnswer = "null";

    public void SendAnalyze()
    {
        Dictionary<string, object?> report = new() { ["question_id"] = config.Id };
        foreach (var question in config.Question!)
            report[$"q{question.Id}"] = Describe(answers.GetQuestionRecord(question.PageId, question.Id));
        Analyze.Get<ActionSurveyAnalyze>().SendSubmit(report);
    }

    static string Describe(QuestionRecord? question)
    {
        // An input question passes even when left empty and gives "()"; a choice question needs a
        // selected option.
        if (question is not ({ Type: EQuestionType.Input } or { Selects.Count: > 0, IsAnswered: true }))
            return NoAnswer;
        if (question.Type == EQuestionType.Input)
            return $"({question.Input})";
        var chosen = question.Selects.Where(static option => option.Value.IsSelected);
        // First finds an option here, since a single-choice question only gets this far when
        // IsAnswered is true.
        if (question.Type == EQuestionType.Single && !Enum.IsDefined(chosen.First().Value.Type))
        {
            App.Current.Log.Warn($"[Survey]questionId : {question.Id} doesn't have type");
            return "";
        }
        // False sorts before true and the sort is stable, so chosen options 3 (with input), 1 and
        // 2 give "1,2,O,(text)".
        var plainFirst = chosen.OrderBy(static option => option.Value.Type == EOptionType.Input);
        return string.Join(',', plainFirst.Select(static option => Describe(option.Key, option.Value)));
    }

    static string Describe(int id, OptionRecord option) =>
        option.Type == EOptionType.Input ? $"O,({option.Input})" : $"{id}";
}
