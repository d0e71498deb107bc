namespace Game.Modes.Hud;

/// <summary>The gift bar's two fills: the current progress and, half transparent, the best so far.</summary>
public sealed class ScoreSliderPanel : Node
{
    readonly ProgressBar bestScoreProgress = new()
    {
        Anchor = Anchor.Fill,
        Size = default,
        Alpha = .5f,
        Active = false,
    };
    readonly ProgressBar currentScoreProgress = new() { Anchor = Anchor.Fill, Size = default };

    public ScoreSliderPanel() => this.With(currentScoreProgress, bestScoreProgress);

    public void SetBestScoreProgress(float progress)
    {
        bestScoreProgress.Value = progress;
        bestScoreProgress.Active = progress > 0;
    }

    public void SetCurrentScoreProgress(float progress) => currentScoreProgress.Value = progress;
}
