namespace Game.Events.Progress;

/// <summary>The terms of an event's texts.</summary>
public sealed class ActivityInfo
{
    /// <summary>The title of a garden's medals.</summary>
    public string FlowerName = "";
    public string EventTitle = "";
    public string GuideDesc = "";
    public string CompleteDesc = "";
    public string TimeoverDesc = "";
}
