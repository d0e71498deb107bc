using Device.Ads;
using Device.Browser;
using Device.Kit;
using Game.Events.Guides;
using Game.Events.Play;
using Game.Home;
using Game.Modes.Hard;
using Game.Modes.Puzzle.Dialogs;
using Game.Modes.Puzzle.Dialogs.Results;
using Game.Modes.Results;
using Game.Online.Ranks.Strip;
using Game.Platform.Reminders;
using Game.Progression.Today;
using Game.Surveys.Dialogs;
using Game.Surveys.Rating;
using Vorlet;

namespace Dev.ThirtyDays;

/// <summary>What the bot does with a screen that it did not come for: it takes what is given, and heads for home.</summary>
static class Answers
{
    public static void Answer(this HeadlessGame game, Node screen)
    {
        if (screen is SurveyUI survey)
            FillIn(game, survey);
        else if (WaysOn(screen) is { } buttons)
            game.TryTap(buttons);
        else if (screen is not HomePageUI)
            game.Back();
    }

    /// <summary>The buttons to try, the preferred one first; null for a screen that is left with Escape.</summary>
    static Node?[]? WaysOn(Node screen) =>
        screen switch
        {
            FullScreenAd ad => ad.Watched ? [ad.Close] : [],
            PlainQuestion question => [question.Accept],
            StorePanel store => [store.Close],
            Android13PushUI reminders => [reminders.YesBtn],
            RateDialog rating => [rating.okBtn],
            RewardGiftUI gift => [gift.Collect],
            ResultUI result => [result.Find<LeaderboardWidget>()?.Continue, result.ContinueButton],
            HellGuideUI guide => [guide.PlayButton],
            PuzzleGuideUI guide => [guide.RecieveButton],
            PuzzleExitConfirmUI question => [question.exitBtn],
            PuzzleResultSucceedUI won => [won.rewardChestItems[0].FreeButton, won.continueBtn],
            PuzzleResultFailedUI lost => [lost.backBtn],
            SurveyGuideUI invitation => [invitation.YesBtn],
            SurveyFinishUI thanks => [thanks.ClaimBtn],
            ActivityGuideUI guide => [guide.okBtn],
            ActivityTimeOverUI over => [over.okBtn],
            ActivityPlayPageUI page => [page.BackButton],
            Dialog { Close.Active: true } dialog => [dialog.Close],
            _ => null,
        };

    static void FillIn(HeadlessGame game, SurveyUI survey)
    {
        foreach (var question in game.All<SurveyChoicePage>())
        {
            var options = question.OfType<AnswerOption>().ToList();
            if (!options.Exists(static option => option.Selected))
                game.TryTap(options[0].Button);
        }
        game.TryTap(survey.SubmitBtn, survey.NextBtn);
    }
}
