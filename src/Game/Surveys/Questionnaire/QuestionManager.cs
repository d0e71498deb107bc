/*
 * Notes in the preferences that a category's questionnaire was handed in, once a link reports it.
 * OnDeeplink passes the category to Submit, which sets the flag if a module is registered under
 * that name. Submit, HasReward and IsRewarded all build their keys with GetCategoryKey, so they
 * must keep sharing it to agree.
 */
using System.Collections.Specialized;
using static Game.Surveys.Questionnaire.QuestionDefine;

namespace Game.Surveys.Questionnaire;

/// <summary>
/// Keeps the categories of the older questionnaire and their reward flags. The questionnaire is retired: the game
/// registers no category, and the checks that would show or reward one always decline.
/// </summary>
public sealed class QuestionManager : Manager<QuestionManager>
{
    public Dictionary<string, IQuestionModule> Modules { get; } = [];

    /// <summary>
    /// A dictionary lookup throws on a null key, so null is looked up as "". An unknown category
    /// gives null.
    /// </summary>
    public IQuestionModule? GetCategoryModule(string? category) => Modules.GetValueOrDefault(category ?? "");

    /// <summary>
    /// "Question-Has-Reward" with "us_question" gives "Question-Has-Reward-us_question"; without a
    /// category the key stays bare.
    /// </summary>
    public static string GetCategoryKey(string key, string? category) =>
        string.IsNullOrEmpty(category) ? key : $"{key}-{category}";

    public void Submit(string? category)
    {
        if (GetCategoryModule(category) != null)
            App.Prefs.SetInt(GetCategoryKey(SP_KEY_QUESTION_HAS_REWARD, category), 1);
    }

    public void OnDeeplink(NameValueCollection query)
    {
        // The value must be exactly "1". A repeated parameter is joined to "1,1" and does not
        // count.
        if (query[LINK_KEY_SUBMIT] == LINK_VALUE_SUBMIT_TRUE)
            Submit(query[LINK_KEY_CATEGORY]);
    }

    public bool HasReward(string? category) => IsSet(SP_KEY_QUESTION_HAS_REWARD, category);

    public bool IsRewarded(string? category) => IsSet(SP_KEY_QUESTION_IS_REWARDED, category);

    bool IsSet(string key, string? category) => App.Prefs.GetInt(GetCategoryKey(key, category)) == 1;

    public void EnterQuestion(string? category) => GetCategoryModule(category)?.ShowQuestion();

    /// <summary>
    /// Answers that the dialog has been shown already, whatever the category.
    /// </summary>
    public bool IsQuestionDialogShowed(string? category) => true;

    public string? CheckAllQuestionDialogShow() => null;

    public bool CheckQuestionDialogShow(string? category) => false;

    public void CheckAllQuestionReward() { }

    public void CheckQuestionReward(string? category) { }

    public void ResetFlags(string? category) { }

    public void ShowQuestionDialog(string? category, Action<bool>? callback) { }
}
