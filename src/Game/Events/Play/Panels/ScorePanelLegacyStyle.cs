/*
 * Shows a level's goal as a bar with two numbers, or as the group of collect targets. The Init
 * methods switch between the two and must run before the updates. The bar's Changed event rewrites
 * the current score, so the number counts along with the fill.
 */
using Game.BrickBoard.Saves;

namespace Game.Events.Play.Panels;

/// <summary>The plain panel: a bar between the score and its target. It shows no catcher and makes no sound.</summary>
public sealed class ScorePanelLegacyStyle : AbsScorePanel
{
    readonly ScoreBar bar = new() { Size = new(800, 40), Position = new(0, -48) };
    readonly PageText currentScore = new("", Theme.TitleFont) { Size = new(800, 0), Align = TextAlign.Left };
    readonly PageText maxScore = new("", Theme.RowFont) { Size = new(800, 0), Align = TextAlign.Right };
    readonly Node scoreGroup = new();
    readonly CollectGroup collectGroup = new();

    public ScorePanelLegacyStyle()
    {
        // Both modes share the size of the collect slab, so switching between them leaves the
        // panel's size alone.
        Size = collectGroup.Size;
        currentScore.Position = maxScore.Position = new(0, 20);
        this.With(scoreGroup.With(bar, currentScore, maxScore), collectGroup);
        bar.Changed += () => currentScore.Value = $"{bar.Score:N0}";
    }

    public override void InitScoreMode(int initScore, int maxScore)
    {
        scoreGroup.Active = true;
        collectGroup.Active = false;
        // The target is written only here, since it does not change while the bar counts. The
        // parameter hides the field, hence the "this".
        this.maxScore.Value = $"{maxScore:N0}";
        // Show raises Changed, which also fills in the current score.
        bar.Show(initScore, maxScore);
    }

    /// <summary>
    /// The base class's UpdateCatcherScore does nothing, so later catcher scores are dropped as
    /// well.
    /// </summary>
    public override void InitCatcherScoreMode(int catcherScore, int initScore, int maxScore) =>
        InitScoreMode(initScore, maxScore);

    public override void InitCollectMode(IReadOnlyList<Collection> collections)
    {
        scoreGroup.Active = false;
        collectGroup.Active = true;
        collectGroup.Show(collections);
    }

    public override void UpdateScore(int score) => bar.CountTo(score);

    public override void CollectItem(int itemId)
    {
        foreach (var item in collectGroup.ItemsOf(itemId))
            item.PlayCollection();
    }

    /// <summary>
    /// Without a visible target of this id, the item flies to the panel itself.
    /// </summary>
    public override Vector2 GetCollectTargetPos(int id) => collectGroup.TargetPosition(id) ?? WorldPosition;
}
