using Game.Board;

namespace Game.Modes.Results;

/// <summary>The score and what it means for the gifts of the day.</summary>
public sealed class GameResultUI : ResultUI
{
    public NextGiftPanel Gifts { get; } = new() { Position = Page.At(540, 1246) };

    public GameResultUI()
        : base(middle: 1080) => MainBoard.Add(Gifts);
}

/// <summary>After a hard game, and after a classic one without the records of the periods.</summary>
public sealed class ResultLogic : ResultLogic<GameResultUI>
{
    protected override void ShowMainBoard()
    {
        base.ShowMainBoard();
        ShowButtons();
    }

    protected override void ShowContent()
    {
        UI.ShowPerformance(IsRecord ? DashType.AllTime : DashType.None)
            .Play(Result.CurScore, Result.BestScore, Result.PrevBestScore);
        UI.Gifts.Show();
    }

    protected override void OnInAnimationFinished()
    {
        base.OnInAnimationFinished();
        OnBoardAnimEnd();
    }
}
