/*
 * Opens a questionnaire dialog when a play counter reaches a set value. OnRoundsChanged turns the
 * counter into a questionnaire id, and Show uses a flag for that id to open it once.
 */
using Game.Analytics.Counters;

namespace Game.Surveys.Questionnaire;

/// <summary>Opens questionnaires at fixed points of play, each once. It is switched off on every platform.</summary>
public static class SurveyTrigger
{
    public const string REMOTE_KEY = "surveys";
    public const string SWITCH_KEY = "enable";
    const int AfterSixRounds = 102;
    const int AfterFirstGame = 109;

    public static bool IsApply() => false;

    public static bool IsApply_Android() => false;

    public static bool IsApply_iOS() => false;

    public static void Create() { }

    public static void ProcessInterrupt() { }

    public static void OnRoundsChanged(DataKind kind, int value, int param)
    {
        // The match is exact: a counter that went from 5 straight to 7 would open nothing.
        if (kind == DataKind.ROUND_COUNT && value == 6)
            Show(AfterSixRounds);
        else if (kind == DataKind.GAME_TIMES_END && value == 1)
            Show(AfterFirstGame);
    }

    public static void Show(int id)
    {
        // With the id in its name, as in survey_102, one questionnaire does not block another.
        var flag = $"survey_{id}";
        if (Env.Flag(flag))
            return;
        UIManager.Instance.Show(UIType.QuestionUI, id, audioType: GameAudioType.AudioDlgShow);
        Env.Mark(flag);
    }
}
