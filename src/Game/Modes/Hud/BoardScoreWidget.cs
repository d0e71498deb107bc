using Game.Shell.Widgets.Texts;
using Game.Tutorials;

namespace Game.Modes.Hud;

/// <summary>The score of the game in large, and the smaller number that it is up against.</summary>
public sealed class BoardScoreWidget : Node
{
    readonly PageText scoreText = new("0", Theme.ScoreFont) { Size = new(540, 0) };
    readonly DashBoardPanel recordPanel;
    readonly ScoreCounter curScore;
    readonly ScoreCounter bestScore;
    int score;

    public BoardScoreWidget(DashBoardPanel record)
    {
        Add(scoreText);
        this.recordPanel = record;
        curScore = new(scoreText);
        bestScore = new(record.Score);
    }

    public void Init()
    {
        if (MainTutorialStage.FinishTutorial)
            StopTutorial();
        else
            StartTutorial();
    }

    public void StartTutorial() => scoreText.Active = false;

    public void StopTutorial()
    {
        scoreText.Active = true;
        scoreText.FadeTo(1, .3f, from: 0);
    }

    public void UpdateCurScore(int score, bool force) => curScore.SetTarget(this.score = score, force);

    public void UpdateBestScore(int best, bool force)
    {
        bestScore.SetTarget(best, force);
        recordPanel.IsUnbeaten = best > score;
    }

    public void UpdateDashScore(int best)
    {
        bestScore.Set(best);
        recordPanel.IsUnbeaten = best > score;
    }

    public void Clear() { }

    /// <summary>Whatever a move was worth, its points are counted before the next one can be made: fast at first, then gently.</summary>
    sealed class ScoreCounter : Component
    {
        const float Seconds = .4f;

        readonly DynamicAddedNumber number = new();
        int target;
        int left;
        float pace;

        public ScoreCounter(Text text)
        {
            text.Add(this);
            text.Add(number);
        }

        public void Set(int score) => number.SetValue(score);

        public void SetTarget(int score, bool force)
        {
            left = force ? 0 : left + Math.Max(0, score - target);
            pace = MathF.Sqrt(left) / Seconds;
            number.SetTarget(target = score, force);
        }

        // The square root of what is left falls evenly.
        protected override void OnUpdate()
        {
            if (left <= 0)
                return;
            var root = Math.Max(0, MathF.Sqrt(left) - pace * App.Clock.Delta);
            number.iStep = Math.Max(1, left - (int)(root * root));
            left -= number.iStep;
        }
    }
}
