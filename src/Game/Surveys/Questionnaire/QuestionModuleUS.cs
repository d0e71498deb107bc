/*
 * Decides whether a player qualifies for a questionnaire, opens its dialog and grants its prize in
 * rotate items. CheckDialog only answers: it opens nothing and records nothing, so calling
 * ShowDialog and TakeReward is up to the user of the interface.
 */
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Platform.DeviceTools;
using Game.Props.Rotate;

namespace Game.Surveys.Questionnaire;

/// <summary>A category of the questionnaire.</summary>
public interface IQuestionModule
{
    bool CheckDialog();

    void TakeReward();

    void ShowDialog(Action<bool>? callback);

    void ShowQuestion();
}

public sealed record QuestionArgs(UIType Type, string Category, Action<bool>? Callback);

/// <summary>The questionnaire for players in their first week, behind a switch that is off.</summary>
public sealed class QuestionModuleUS : IQuestionModule
{
    /// <summary>
    /// A day value of 1 fails while 2 and 7 pass, and a single finished game is not enough. The
    /// experiment is asked last, only for players who meet the other conditions.
    /// </summary>
    public bool CheckDialog() =>
        PlatformTools.Instance.IsAndroid()
        && Env.DaysSinceFirstLaunch() is > 1 and <= 7
        && GameStatistics.Instance.Query(GameStatistics.Group.DAY, DataKind.GAME_TIMES_OVER) > 1
        && GameABTest.IsQuestionUS();

    public void TakeReward() => RotateManager.Instance.AddFromQuestion(QuestionDefine.REWARD_ROTATE_NUM_US);

    public void ShowDialog(Action<bool>? callback) =>
        UIManager.Instance.Show(
            UIType.QuestionUI_US,
            new QuestionArgs(UIType.QuestionUI_US, QuestionDefine.CATEGORY_US_QUESTION, callback),
            audioType: GameAudioType.AudioDlgShow
        );

    public void ShowQuestion() { }
}
