/*
 * Names the preference keys, link parameters and category of the older questionnaire, and sets its
 * reward amounts.
 */
namespace Game.Surveys.Questionnaire;

public static class QuestionDefine
{
    /// <summary>
    /// Stored flags are found by these texts, so a changed key loses sight of the flags saved under
    /// it.
    /// </summary>
    public const string SP_KEY_QUESTION_HAS_REWARD = "Question-Has-Reward";
    public const string SP_KEY_QUESTION_IS_REWARDED = "Question-Is-Rewarded";
    public const string SP_KEY_QUESTION_IS_SHOWED = "Question-Is-Showed";
    public const string LINK_LUID_TAG = "{luid}";
    public const string LINK_KEY_SUBMIT = "submit";
    public const string LINK_KEY_CATEGORY = "category";
    public const string LINK_VALUE_SUBMIT_TRUE = "1";
    public const int REWARD_ROTATE_NUM = 5;
    public const int REWARD_ROTATE_NUM_US = 3;
    public const string CATEGORY_US_QUESTION = "us_question";
}
