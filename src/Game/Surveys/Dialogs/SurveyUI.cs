/*
 * Lays out a survey page: progress on top, the questions in a scroll area, and the page buttons
 * below. It holds no behaviour; SurveyLogic fills Questions and decides which buttons show.
 */
using Game.Shell.Rtl;

namespace Game.Surveys.Dialogs;

/// <summary>The pages of a survey. The panel grows and shrinks to fit each.</summary>
public sealed class SurveyUI : Dialog
{
    const float MaxPageHeight = 1040;

    public readonly ProgressBar Progress = new(onPanel: true) { Grows = true };
    public readonly Caption ProgressText = new("") { LeftToRight = true };
    public readonly Column Questions = new(Theme.GapLarge, new(0, 4));
    public readonly ScrollArea Scroll;
    public readonly UIButton PreviousBtn = new(TextString.ui_survey_previous, ButtonStyle.Secondary);
    public readonly UIButton NextBtn = new(TextString.ui_survey_next, ButtonStyle.Primary);
    public readonly UIButton SubmitBtn = new(TextString.qut_submit_btn, ButtonStyle.Primary);

    public SurveyUI()
        : base("")
    {
        Scroll = new(Questions, MaxPageHeight) { Glides = true };
        // A horizontal scale of -1 mirrors the bar, so it fills from the right in right-to-left
        // languages.
        Progress.Scale = new(RTLManager.IsRtl() ? -1 : 1, 1);
        AddRows(new Row(Theme.Gap) { Progress, ProgressText }, Scroll, new ButtonRow(PreviousBtn, NextBtn, SubmitBtn));
    }
}
