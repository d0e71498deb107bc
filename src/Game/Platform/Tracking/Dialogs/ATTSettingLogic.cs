/*
 * Fills the settings guide from its ATTSettingDialogParam, and sends the player's answer back to
 * that object. Without such an argument the dialog keeps its default texts and reports nothing.
 */
namespace Game.Platform.Tracking.Dialogs;

/// <summary>The guide to the settings. Its close button is the refusal.</summary>
public sealed class ATTSettingLogic : DialogLogic<ATTSettingDialog>
{
    ATTSettingDialogParam? Param => Arg as ATTSettingDialogParam;

    protected override void OnCreate() =>
        UI.Sure.actionClick = () =>
        {
            Param?.OnSureClicked();
            PlayOutAnimation();
        };

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        if (Param is not { } param)
            return;
        UI.Title.Value = param.Title;
        UI.Content.Value = param.Content;
        UI.Sure.Caption = param.SureText;
        if (!param.IsAppSetting)
            Run(CycleSteps());
        param.ReportShown();
    }

    /// <summary>
    /// The refusal is reported only here. The Sure button plays the closing animation directly, so
    /// an acceptance is not also counted as a refusal.
    /// </summary>
    protected override void Dismiss()
    {
        Param?.OnRejectClicked();
        base.Dismiss();
    }

    IEnumerator<Wait> CycleSteps()
    {
        UI.ShowStep(0);
        yield return Wait.Seconds(.5f);
        // Starts at picture 1, as picture 0 has just had its half second. Pictures 1 and 2 stay 1
        // second, picture 3 stays 1.5, and then 0 returns for a full second. The loop has no end
        // of its own.
        for (var step = 1; ; step = (step + 1) % ATTSettingDialog.StepCount)
        {
            UI.ShowStep(step);
            yield return Wait.Seconds(step == ATTSettingDialog.StepCount - 1 ? 1.5f : 1);
        }
    }
}
