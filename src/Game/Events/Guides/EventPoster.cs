using Game.Shell.Widgets.Texts;

namespace Game.Events.Guides;

/// <summary>What a pack brings to a dialog or to a page of its tutorial: a scene with a sentence under it.</summary>
public sealed class EventPoster : Column
{
    public readonly EventScene Scene = new();
    public readonly Label Desc_Text = new("");

    public EventPoster()
        : base(gap: 32) => this.With(Scene, Desc_Text);

    /// <summary>Returns null when the pack has no such poster.</summary>
    public static EventPoster? Load(ActivitySwitch activity, string path, Node parent, string? descriptionTerm)
    {
        var poster = activity.Create(path, parent) as EventPoster;
        poster?.Desc_Text.Value = App.Current.Terms[descriptionTerm ?? ""];
        return poster;
    }

    /// <param name="endTime">The event's end, in milliseconds since the epoch.</param>
    public void AddCountdown(long endTime)
    {
        var time = new Label("", Theme.RowFont) { Name = "Time_Text", LeftToRight = true };
        var clock = new Image(Sprites.IconClock) { Size = new(52) };
        Add(new Row(Theme.GapSmall) { clock, time });
        time.Add(new CountDownText())
            .SetTextGetter(ActivityHelper.GetTimeText)
            .SetCountInfo(endTime, ActivityEntry.RefreshSeconds);
    }
}
