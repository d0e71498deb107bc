/*
 * Shows a level's goal as a score bar with a bee, with a second bar and a cloud on catcher levels,
 * or as a group of collect targets. An Init method comes first: it picks the group and sets the
 * bars' maximum. The Update methods then let the bars count, and each bar's Changed event moves
 * its bee or cloud along. The success and catch animations store their end time, which
 * IsPlayingAnimation compares with the clock.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Saves;

namespace Game.Events.Play.Panels;

/// <summary>The panel on which a bee flies along the score towards a bud, and a rain cloud may chase it.</summary>
public sealed class ScorePanelCatcherStyle : AbsScorePanel
{
    const float SuccessSeconds = 2;
    const float CatchSeconds = 1.5f;
    const float BarY = -48;
    const float FlightY = 12;
    const float RainHeight = 20;

    /// <summary>The one target that is collected without a sound.</summary>
    const int SilentTarget = 115;

    /// <summary>Counts the flower that the bee has reached. A pack's template may switch it on.</summary>
    public readonly PageText ScoreCollect = new("0/1") { Active = false, Wrap = false };

    readonly Node scoreGroup = new();
    readonly Node catcherGroup = new();
    readonly CollectGroup collectGroup = new();
    readonly SkeletonView bee = new(Skeletons.Bee) { Scale = new(.48f) };
    readonly Image flower = new(Sprites.GoalBud) { Size = new(128), BlocksPointer = false };
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);
    /// <summary>
    /// The clock time at which the latest end animation counts as over.
    /// </summary>
    double animationEnd;

    public ScorePanelCatcherStyle(bool inDialog)
    {
        var barWidth = inDialog ? 600 : 800;
        Size = new(barWidth + 144, 200);
        Bar = new(inDialog) { Size = new(barWidth, 40), Position = new(-44, BarY) };
        // Same size and place as the player's bar, and later the same maximum, so the ends of the
        // two fills can be compared directly.
        CatcherBar = new() { Size = Bar.Size, Position = Bar.Position };
        Progress = inDialog
            ? new Label("", Theme.RowFont) { LeftToRight = true, Position = new(0, BarY - 60) }
            : new PageText("") { LeftToRight = true, Position = new(0, 104) };
        // For a bar of 800 the flower's middle is at x = 408. Being 128 wide, it reaches x = 472,
        // which is half of the panel's 944, while the bar ends at x = 356.
        flower.Position = sparkles.Position = new(barWidth / 2f + 8, -6);
        ScoreCollect.Position = flower.Position + new Vector2(0, 84);
        scoreGroup.With(Bar, flower, ScoreCollect, bee, catcherGroup.With(CatcherBar, Cloud), Progress, sparkles);
        this.With(scoreGroup, collectGroup);
        // Changed is raised by Show and at each step of a count, so the bee and the text follow
        // the fill without code of their own.
        Bar.Changed += ShowScore;
        CatcherBar.Changed += () => Cloud.Position = Above(CatcherBar) + new Vector2(0, RainHeight);
    }

    public ScoreBar Bar { get; }
    public CatcherBar CatcherBar { get; }
    public Text Progress { get; }
    public RainCloud Cloud { get; } = new() { Scale = new(.92f) };

    public override void InitScoreMode(int initScore, int maxScore)
    {
        // Stops a success or catch sequence that still runs on this panel; its later steps would
        // otherwise open the flower or hide the bee in the new attempt.
        App.Tweens.Kill(this);
        // The bee has to be switched on again, because Swallow may have hidden it.
        scoreGroup.Active = bee.Active = true;
        collectGroup.Active = catcherGroup.Active = false;
        bee.Animator.Play("bee_move");
        flower.Sprite = initScore < maxScore ? Sprites.GoalBud : Sprites.GoalBloom;
        ScoreCollect.Value = "0/1";
        Bar.Show(initScore, maxScore);
    }

    public override void InitCatcherScoreMode(int catcherScore, int initScore, int maxScore)
    {
        InitScoreMode(initScore, maxScore);
        // Has to follow InitScoreMode, which switches this group off.
        catcherGroup.Active = true;
        Cloud.IsFull = false;
        CatcherBar.Show(catcherScore, maxScore);
    }

    public override void InitCollectMode(IReadOnlyList<Collection> collections)
    {
        scoreGroup.Active = false;
        collectGroup.Active = true;
        // Show returns true for a clear level, and only then does the label appear.
        collectGroup.ClearAllText.Active = collectGroup.Show(collections);
    }

    void ShowScore()
    {
        Progress.Value = $"{Bar.Score:N0}/{Bar.MaxScore:N0}";
        // With a bar of 800, half the score gives EndX = 0 and x = -44. A full bar gives EndX =
        // 400, which is capped at 352, so the bee stops at x = 308, short of the flower's left
        // edge at 344.
        bee.Position = Above(Bar);
    }

    /// <summary>Over the end of a bar's fill, but short of the flower.</summary>
    static Vector2 Above(ScoreBar bar) => new(bar.Position.X + Math.Min(bar.EndX, bar.Size.X / 2 - 48), FlightY);

    public override void UpdateScore(int score) => Bar.CountTo(score);

    public override void UpdateCatcherScore(int score) => CatcherBar.CountTo(score);

    public override void CollectItem(int itemId)
    {
        foreach (var item in collectGroup.ItemsOf(itemId))
        {
            item.PlayCollection();
            if (itemId != SilentTarget)
                AudioPlayer.PlayAudio(GameAudioType.AudioLevelTargetGet);
        }
    }

    public override Vector2 GetCollectTargetPos(int id) => collectGroup.TargetPosition(id) ?? WorldPosition;

    public override void OnGameSuccess()
    {
        // The bloom starts at 1.2 seconds and takes .4, so it is over at 1.6, within the 2 seconds
        // reported here.
        animationEnd = App.Clock.Time + SuccessSeconds;
        AudioPlayer.PlayAudio(GameAudioType.AudioBeeFlower);
        new Sequence(this)
            .Insert(0, () => bee.Animator.Play("bee_joy", fade: .1f))
            .Insert(1, () => bee.Animator.Play("bee_move", fade: .2f))
            .Insert(1.2, Bloom); // with the sound's chime
    }

    void Bloom()
    {
        ScoreCollect.Value = "1/1";
        flower.Sprite = Sprites.GoalBloom;
        flower.ScaleTo(1, .4f, Ease.OutBack, from: .6f);
        sparkles.Burst(12, new Rect(new(-56), new(112)));
    }

    /// <summary>
    /// Being caught is the only failure with an animation; after others IsPlayingAnimation is not
    /// prolonged.
    /// </summary>
    public override void OnGameFail(EFailureReason reason)
    {
        if (reason == EFailureReason.Caught)
            PlayCatchAnimation();
    }

    public void PlayCatchAnimation()
    {
        animationEnd = App.Clock.Time + CatchSeconds;
        // The bars must reach their final values first. A count still running would go on moving
        // bee and cloud through Changed, and the flight below takes the bee's position at this
        // moment as its goal.
        App.Tweens.Finish(Bar);
        App.Tweens.Finish(CatcherBar);
        new Sequence(this)
            .Append(Cloud.MoveTo(bee.Position, .3f, Ease.InOutSine))
            .Append(Swallow)
            .Append(Cloud.ScaleTo(1, .5f, Ease.OutBack, from: 1.3f));
    }

    void Swallow()
    {
        bee.Active = false;
        Cloud.IsFull = true;
    }

    public override bool IsPlayingAnimation() => App.Clock.Time < animationEnd;
}
