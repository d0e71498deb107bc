using Game.Surveys.Configuration;

namespace Game.Surveys.Answers;

/// <summary>Writes the player's answers, and the way taken through the pages, into a record.</summary>
public sealed class SurveyDataHandler(SurveyRecord record)
{
    public PageRecord GetPageRecord(int pageId) => record.PageRecords[pageId];

    /// <summary>Returns null if the question's page was never visited.</summary>
    public QuestionRecord? GetQuestionRecord(int pageId, int questionId) =>
        record.PageRecords.GetValueOrDefault(pageId)?.QuestionRecords.GetValueOrDefault(questionId);

    /// <summary>A page that was visited before keeps its answers.</summary>
    public void OnNextPage(int fromPageId, int pageId, IEnumerable<QuestionConfig> questions)
    {
        if (!record.PageRecords.TryGetValue(pageId, out var page))
            record.PageRecords[pageId] = page = new(pageId, questions);
        page.PrevId = fromPageId;
    }

    public void OnSelect(int pageId, int questionId, int optionId)
    {
        var question = GetPageRecord(pageId).QuestionRecords[questionId];
        if (question.Type == EQuestionType.Multiple)
            question.Selects[optionId].IsSelected ^= true;
        else
            foreach (var (id, option) in question.Selects)
                option.IsSelected = id == optionId;
    }

    public void OnInput(int pageId, int questionId, int optionId, string text)
    {
        var question = GetPageRecord(pageId).QuestionRecords[questionId];
        if (question.Type == EQuestionType.Input)
            question.Input = text;
        else
            question.Selects[optionId].Input = text;
    }

    /// <summary>The chosen option of a single-choice question, or 0.</summary>
    public int GetSingleSelectId(int pageId, int questionId) =>
        GetQuestionRecord(pageId, questionId) is { Type: EQuestionType.Single } question
            ? question.Selects.FirstOrDefault(static option => option.Value.IsSelected).Key
            : 0;

    /// <summary>How many pages the player went through to reach this one.</summary>
    public int GetCompletePageCount(int pageId)
    {
        var count = 0;
        while ((pageId = GetPageRecord(pageId).PrevId) != SurveyConfigParser.NoPage)
            count++;
        return count;
    }
}
