using Game.Surveys.Rating;
using Vorlet;

namespace Tests.Surveys.Rating;

static class RatingPlayerActions
{
    /// <summary>Answers "Not now" if the game is asking for a rating.</summary>
    public static void DeclineRating(this HeadlessGame game)
    {
        if (game.All<RateDialog>() is not [var prompt])
            return;
        game.RunUntil(() => prompt.Visible);
        game.Run(seconds: .3f);
        game.Tap(prompt.closeBtn);
    }
}
