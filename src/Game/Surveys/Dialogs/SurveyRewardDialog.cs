/*
 * Lays out a dialog with a text above a reward icon and its count; subclasses add their buttons,
 * and their logic calls Fill when they are shown.
 */
namespace Game.Surveys.Dialogs;

/// <summary>What the invitation and the thanks share: the survey's own words above its reward.</summary>
public abstract class SurveyRewardDialog : Dialog
{
    public readonly Label Content = new("");
    public readonly Label RewardCount = new("", Theme.TitleFont) { LeftToRight = true };

    protected SurveyRewardDialog()
        : base("", Sprites.PictureSurvey)
    {
        // Leaves the buttons of the subclass as the way out.
        Close.Active = false;
        var items = new Image(Sprites.MarkRotate) { Size = new(112), BlocksPointer = false };
        AddRows(Content, new Row(Theme.GapSmall) { items, RewardCount });
    }

    public void Fill(string? title, string? content, int rewardCount)
    {
        Title.Value = SurveyText.Of(title);
        Content.Value = SurveyText.Of(content);
        RewardCount.Value = $"x{rewardCount}";
    }
}
