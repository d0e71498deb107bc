/*
 * Adds points or shows a clear on demand, without a piece being placed. CheatAddScore writes the
 * score first and then, in the ShowScore callback, passes it on to rewards and views.
 * CheatTriggerCombo only hands the view an invented result and leaves grid and score as they are.
 */
using Game.Board.Grid;

namespace Game.Modes;

// For testers at the console.
public abstract partial class ScoreGameController
{
    public void CheatAddScore(int number)
    {
        data.CurScore += number;
        data.BestScore = Math.Max(data.BestScore, data.CurScore);
        ShowScore(
            score =>
            {
                PassOn(score, toPuzzles: true);
                OnScoreCounted(score);
                UpdateDashScore(score);
                view.AddScore(score);
                view.PlayScoreEffect(score);
                if (score.RewardGift > 0)
                    ShowKeyGift(score.RewardGift);
            },
            number
        );
    }

    /// <summary>Celebrates a clear of so many lines without clearing any.</summary>
    public void CheatTriggerCombo(int count, int times)
    {
        var result = ObjectPool<FillResult>.Get();
        result.GridData = grid.GetBoardData();
        result.ClearCount = count;
        result.FillScore.CurScore = data.CurScore;
        result.FillScore.BestScore = data.BestScore;
        // The pooled result may still carry line marks, so both arrays are emptied and only
        // ClearCount speaks of lines.
        Array.Clear(result.Efx);
        Array.Clear(result.Efy);
        Describe(result.FillScore);
        for (var n = 0; n < times; n++)
            view.OnFill(result);
    }

    /// <summary>A tester has changed the offered pieces.</summary>
    public void DebugOnSlotDataUpdate(bool gen) => OnSlotDataUpdate(gen);
}
