namespace Game.Events.LevelPages.Rewards;

/// <summary>Presents a reward that the player has already been given, over the whole page.</summary>
public abstract class ActRewardWidget : Node
{
    /// <param name="Type">The reward type, which for a medal is its id.</param>
    /// <param name="FlyToPos">The place on the canvas to which a medal flies.</param>
    /// <param name="Finished">Called once, when the presentation has ended.</param>
    public sealed record Param(int ActivityId, int Type, int Count, Vector2 FlyToPos, Action? Finished);

    protected const float ScrimAlpha = .8f;

    /// <summary>The visible part. It keeps the pointer from the page.</summary>
    public readonly HotArea Content = new() { Anchor = Anchor.Fill, Active = false };

    protected ActRewardWidget()
    {
        Anchor = Anchor.Fill;
        Add(Content.With(Scrim));
    }

    protected Box Scrim { get; } = new(Theme.Shadow) { Anchor = Anchor.Fill };

    /// <summary>The reward on show; null once it has finished or was hidden.</summary>
    protected Param? Reward { get; set; }

    public abstract void Show(Param param);

    /// <summary>A presentation that is hidden before its end does not finish.</summary>
    public virtual ActRewardWidget SetActive(bool active)
    {
        Content.Active = active;
        if (!active)
            Reward = null;
        return this;
    }

    protected void Finish()
    {
        var finished = Reward?.Finished;
        Reward = null;
        finished?.Invoke();
    }
}
