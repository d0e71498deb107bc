using Game.Shell.Kit;
using Game.Shell.Widgets.Texts;
using Game.Tutorials;

namespace Game.Modes.Hud;

/// <summary>The score of the game in large, and the smaller number that it is up against.</summary>
public sealed class BoardScoreWidget : Node
{
    readonly PageText cur = new("0", Look.Score) { Size = new(760, 0) };
    readonly Climb curScore, bestScore;

    public BoardScoreWidget(Text best)
    {
        Add(cur);
        (curScore, bestScore) = (new(cur), new(best));
    }

    public void Init()
    {
        if (MainTutorialStage.FinishTutorial) StopTutorial();
        else StartTutorial();
    }

    public void StartTutorial() => cur.Active = false;

    public void StopTutorial()
    {
        cur.Active = true;
        cur.FadeTo(1, .3f, from: 0);
    }

    public void UpdateCurScore(int score, bool force) => curScore.SetTarget(score, force);
    public void UpdateBestScore(int best, bool force) => bestScore.SetTarget(best, force);
    public void UpdateDashScore(int score) => bestScore.Number.SetValue(score);
    public void Clear() { }

    /// <summary>Whatever a move was worth, its points are counted before the next one can be made.</summary>
    sealed class Climb(Text text)
    {
        const int Frames = 24;
        int target;

        public DynamicAddedNumber Number { get; } = text.Add(new DynamicAddedNumber());

        public void SetTarget(int score, bool force)
        {
            Number.iStep = Math.Max(1, (score - target + Frames - 1) / Frames);
            Number.SetTarget(target = score, force);
        }
    }
}
