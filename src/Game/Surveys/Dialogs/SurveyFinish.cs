/*
 * Shows the thanks and the reward, and books the reward when the button is clicked. OnShow fills
 * the dialog from its arguments and keeps the reward, Claim grants it, and the collecting
 * animation closes the dialog through its callback.
 */
using Game.Analytics.Senders;
using Game.Progression.Keys;
using Game.Props.Rotate;
using Game.Records;

namespace Game.Surveys.Dialogs;

public sealed class SurveyFinishUI : SurveyRewardDialog
{
    public readonly UIButton ClaimBtn = new(TextString.ui_survey_claim, ButtonStyle.Primary);
    readonly ExchangeAnimation collect = new();

    public SurveyFinishUI()
    {
        AddRows(new ButtonRow(ClaimBtn));
        // Stands beside the panel, so it can still play after PlayCollect hides the panel.
        Add(collect);
    }

    public void PlayCollect(int count, int total, Action finished)
    {
        Panel.Active = false;
        this.ColorTo(Color.WithAlpha(0), .2f); // the animation brings its own scrim
        collect.Init(count, total, finished);
    }
}

/// <summary>Thanks the player for a survey. Collecting the reward completes it.</summary>
public sealed class SurveyFinishLogic : BaseUI<SurveyFinishUI>
{
    int rewardCount;

    protected override void OnCreate() => UI.ClaimBtn.actionClick = Claim;

    protected override void OnShow(bool reshow)
    {
        if (Arg is not SurveyFinishArgs args)
            return;
        rewardCount = args.RewardCount;
        UI.Fill(args.TitleStr, args.ContentStr, rewardCount);
        AnalyticsCommon.SendDlgShow("questionnaire_end_dlg", UIActiveType.Auto, UISourceType.HomeScr);
    }

    /// <summary>
    /// The reward is added, the survey finished and the data saved before the animation starts, so
    /// none of this waits for it to end. The item count is read after the addition.
    /// </summary>
    void Claim()
    {
        RotateManager.Instance.AddFromQuestion(rewardCount);
        SurveyManager.Instance.OnSurveyFinish();
        SerializeDataManager.Instance.SaveNow();
        UI.PlayCollect(rewardCount, RotateManager.Instance.ItemCount, () => UIManager.Instance.Close(Type));
        AnalyticsBtnClick.Click("yes_btn", "questionnaire_end_dlg");
    }
}
