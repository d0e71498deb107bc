/*
 * Shows the current score and feeds the record's number, which is drawn by the panel passed in.
 * Both go through a ScoreCounter, which either counts up to a target over several frames or shows
 * a value at once. The last current score is kept so that each record update can tell whether the
 * record still stands, so update the current score before the record.
 */
using Game.Shell.Widgets.Texts;
using Game.Tutorials;

namespace Game.Modes.Hud;

/// <summary>Shows the current score and drives the number of the record to beat.</summary>
public sealed class BoardScoreWidget : Node
{
    readonly PageText scoreText = new("0", Theme.ScoreFont) { Size = new(540, 0) };
    readonly DashBoardPanel recordPanel;
    readonly ScoreCounter curScore;
    readonly ScoreCounter bestScore;
    int score;

    public BoardScoreWidget(DashBoardPanel recordPanel)
    {
        Add(scoreText);
        this.recordPanel = recordPanel;
        curScore = new(scoreText);
        bestScore = new(recordPanel.Score);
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

    public void UpdateCurScore(int score, bool force)
    {
        this.score = score;
        curScore.SetTarget(score, force);
    }

    public void UpdateBestScore(int best, bool force)
    {
        bestScore.SetTarget(best, force);
        // The comparison is strict: a best of 500 against a score of 500 counts as reached, and
        // the panel hides the number.
        recordPanel.IsUnbeaten = best > score;
    }

    public void UpdateDashScore(int best)
    {
        bestScore.Set(best);
        recordPanel.IsUnbeaten = best > score;
    }

    public void Clear() { }

    /// <summary>
    /// Counts a number up in a fixed time, however many points were added: fast at first, then slower.
    /// </summary>
    sealed class ScoreCounter : Component
    {
        const float Seconds = .4f;

        readonly DynamicAddedNumber number = new();
        int target;
        int remaining;
        float root;
        float pace;

        public ScoreCounter(Text text)
        {
            text.Add(this);
            text.Add(number);
        }

        public void Set(int score) => number.SetValue(score);

        public void SetTarget(int score, bool force)
        {
            // Points still uncounted carry over into the new count, which takes the full time
            // again. A lower score adds nothing, and force drops whatever was left.
            remaining = force ? 0 : remaining + Math.Max(0, score - target);
            root = MathF.Sqrt(remaining);
            pace = root / Seconds;
            target = score;
            number.SetTarget(score, force);
        }

        // The square root of the remaining points falls linearly, which eases the count out.
        protected override void OnUpdate()
        {
            // For 100 points the root starts at 10 and the pace is 25 per second: after 0.1 s the
            // root is 7.5, 56 points are left and the step is 44.
            root = Math.Max(0, root - pace * App.Clock.Delta);
            var left = (int)(root * root);
            number.iStep = remaining - left;
            remaining = left;
        }
    }
}
