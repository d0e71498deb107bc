namespace Game.Progression.Today;

/// <summary>A gift box that opens and sends its content flying to a target.</summary>
public abstract class AbstractGiftItem : Node
{
    public TodayScoreConfig? giftConfig { get; set; }

    public abstract void Init(TodayScoreConfig gift, Node? keyFlyTarget);

    /// <summary>Shows the box open or closed, without animation.</summary>
    public abstract void SetOpened(bool state);

    /// <summary>Returns the flight, which a routine can wait for.</summary>
    /// <param name="finshedCallback">Called when the content has arrived; never when the box has no target.</param>
    public abstract Routine PlayOpenAnim(Action? finshedCallback = null);

    /// <summary>Places the box along its parent, whose ends stand for the minimum and the maximum.</summary>
    public void SetPosition(float min, float max, float value)
    {
        var x = (value - min) / (max - min);
        Anchor = new(Anchor.Min with { X = x }, Anchor.Max with { X = x });
        Position = default;
    }
}
