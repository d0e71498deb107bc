/*
 * Picks the way on from a screen that neither a guide nor the bot's current goal deals with. The
 * bot calls Give with the front screen, once per look, and looks again afterwards, so one call
 * need not finish the screen. Surveys are filled in, screens with known buttons get those buttons
 * in random order, and others are left by going back. The choices come from the Random passed in,
 * so its seed decides them.
 */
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
using Game.Props.Magnet;
using Game.Surveys.Dialogs;
using Game.Surveys.Rating;
using Vorlet;

namespace Dev.ThirtyDays;

/// <summary>What the bot does with a screen that it did not come for: it chooses any way on, and heads for home.</summary>
sealed class Answers(Random chance)
{
    /// <summary>
    /// An empty array from WaysOn is not the same as null. An ad that is still playing mostly gives
    /// an empty one, so nothing is tapped and the bot waits; about one look in 100 closes it early.
    /// Null means going back, except on the home page, where the bot stays.
    /// </summary>
    public void Give(HeadlessGame game, Node screen)
    {
        if (screen is SurveyUI survey)
            FillIn(game, survey);
        else if (WaysOn(screen) is { } buttons)
            game.TryTap([.. buttons.OrderBy(_ => chance.Next())]);
        else if (screen is not HomePageUI)
            game.Back();
    }

    /// <summary>The buttons to choose from; null for a screen that is left with Escape.</summary>
    Node?[]? WaysOn(Node screen) =>
        screen switch
        {
            FullScreenAd ad => ad.Watched || chance.Next(100) == 0 ? [ad.Close] : [],
            PlainQuestion question => [question.Accept, question.Decline],
            StorePanel store => [store.Close],
            Android13PushUI reminders => [reminders.YesBtn, reminders.LaterBtn],
            RateDialog rating => [rating.okBtn, rating.closeBtn],
            RewardGiftUI gift => [gift.Collect],
            ResultUI result =>
            [
                result.Find<LeaderboardWidget>()?.Continue,
                result.ContinueButton,
                result.VideoWidget.Button,
            ],
            HellGuideUI guide => [guide.PlayButton, guide.LaterButton],
            PuzzleGuideUI guide => [guide.RecieveButton, guide.ChallegeButton],
            PuzzleExitConfirmUI question => [question.exitBtn],
            PuzzleResultSucceedUI won =>
            [
                won.rewardChestItems[0].FreeButton,
                won.rewardChestItems[1].VideoButton,
                won.continueBtn,
            ],
            PuzzleResultFailedUI lost => [lost.backBtn],
            SurveyGuideUI invitation => [invitation.YesBtn],
            SurveyFinishUI thanks => [thanks.ClaimBtn],
            ActivityGuideUI guide => [guide.okBtn, guide.Close],
            ActivityCompleteUI complete => [complete.okBtn, complete.Close],
            MagnetPropAdTipUI offer => [offer.watchBtn.button, offer.refuseBtn],
            ActivityTimeOverUI over => [over.okBtn],
            ActivityPlayPageUI page => [page.BackButton],
            Dialog { Close.Active: true } dialog => [dialog.Close],
            _ => null,
        };

    /// <summary>
    /// Answers the choice pages that are still open, then moves on, all in one look.
    /// </summary>
    static void FillIn(HeadlessGame game, SurveyUI survey)
    {
        foreach (var question in game.All<SurveyChoicePage>())
        {
            // Tapping only where nothing is selected keeps an earlier answer when the same page is
            // seen again. A page must have at least one option.
            var options = question.OfType<AnswerOption>().ToList();
            if (!options.Exists(static option => option.Selected))
                game.TryTap(options[0].Button);
        }
        // Submit comes first, so the survey is sent as soon as that button can be reached, and
        // otherwise goes to its next page.
        game.TryTap(survey.SubmitBtn, survey.NextBtn);
    }
}
