namespace Game.Modes.Results;

/// <summary>The result view that shows the score above a chart of the last days' points.</summary>
public sealed class NewResultUI : ResultUI
{
    public TotalScorePanel Chart { get; } = new() { Position = Page.At(540, 1156) };

    public NewResultUI()
        : base(scoreBottom: 840) => MainBoard.Add(Chart);
}
