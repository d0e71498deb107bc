namespace Game.Events.Play.Panels;

/// <summary>A bar that counts towards a target score, and never shows more than that.</summary>
public class ScoreBar(bool onPanel = false) : ProgressBar(onPanel)
{
    const float CountSeconds = .2f;

    public int Score { get; private set; }
    public int MaxScore { get; private set; }

    /// <summary>Where the fill ends, measured from the bar's middle.</summary>
    public float EndX => (Value - .5f) * Size.X;

    public event Action? Changed;

    public void Show(int score, int maxScore)
    {
        App.Tweens.Kill(this);
        MaxScore = maxScore;
        SetScore(score);
    }

    public void CountTo(int score)
    {
        App.Tweens.Kill(this);
        this.TweenInt(Score, score, CountSeconds, SetScore);
    }

    protected override void OnDisable() => App.Tweens.Finish(this);

    void SetScore(int score)
    {
        Score = Math.Min(score, MaxScore);
        Value = MaxScore == 0 ? 0 : (float)Score / MaxScore;
        Changed?.Invoke();
    }
}

/// <summary>The catcher's pale fill, which lies over the player's bar and has no track of its own.</summary>
public sealed class CatcherBar : ScoreBar
{
    static readonly Gradient rain = Gradient.Vertical(new(0xffc3cdf5), new(0xff8d9bdc));

    protected override void Draw(Painter on, SKRect r)
    {
        if (Value <= 0)
            return;
        r.Inflate(-6, -6);
        r.Right = r.Left + Math.Max(r.Height, r.Width * Value);
        on.Box(r, r.Height / 2, rain);
    }
}
