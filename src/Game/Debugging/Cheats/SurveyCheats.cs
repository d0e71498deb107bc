using Game.Debugging.Commands;
using Game.Surveys.Questionnaire;

namespace Game.Debugging.Cheats;

/// <summary>Commands for the questionnaires that came before the surveys. Their screen no longer exists.</summary>
static class SurveyCheats
{
    [DebugConsoleCheatCommand("ShowQuestion", "显示问卷调查界面")]
    static void ShowQuestion(string type) => QuestionManager.Instance.ResetFlags(type);

    [DebugConsoleCheatCommand("Survey", "显示问卷")]
    static void Survey(int id) => UIManager.Instance.Show(UIType.QuestionUI, id, audioType: GameAudioType.AudioDlgShow);
}
