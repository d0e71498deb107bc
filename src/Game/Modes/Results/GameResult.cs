using Game.Board;

namespace Game.Modes.Results;

/// <summary>The result view that shows the score and the progress towards the day's next gift.</summary>
public sealed class GameResultUI : ResultUI
{
    public NextGiftPanel Gifts { get; } = new() { Position = Page.At(540, 1246) };

    public GameResultUI()
        : base(scoreBottom: 1080) => MainBoard.Add(Gifts);
}

/// <summary>The result of a hard game, and of a classic game when period records are off.</summary>
public sealed class ResultLogic : ResultLogic<GameResultUI>
{
    protected override void OnInAnimationFinished()
    {
        base.OnInAnimationFinished();
        Run(ShowButtonsAfterPrompt());
    }

    IEnumerator<Wait> ShowButtonsAfterPrompt()
    {
        yield return Wait.Until(() => UIManager.Instance.Front == Type);
        ShowButtons();
    }

    protected override void ShowContent()
    {
        UI.ShowPerformance(IsRecord ? DashType.AllTime : DashType.None)
            .Play(Result.CurScore, Result.BestScore, Result.PrevBestScore);
        UI.Gifts.Show();
    }
}
