/*
 * Animates a cup in the calendar in one routine, Fly. The owner names the day with SetTarget and
 * then calls Play; OnAnimEnd tells it when the cup has landed, so that it can fill the day's cell.
 */
namespace Game.Progression.Trophies;

/// <summary>Shows today's new trophy large, then flies it on an arc onto its day.</summary>
public sealed class CalendarTrophyEffect : Node
{
    const float BigScale = 2.2f;
    const float ShowSeconds = .9f;
    const float FlightSeconds = .6f;

    readonly Image glow = new(Sprites.Glow) { Size = new(720), BlocksPointer = false };
    readonly Image cup = new(null) { Size = Sprites.Trophy0.Size, BlocksPointer = false };
    Node? target;

    public CalendarTrophyEffect()
    {
        Active = false;
        this.With(glow, cup);
    }

    public Action? OnAnimEnd { get; set; }

    public void SetTarget(Node target) => this.target = target;

    public void Play(Sprite? trophy)
    {
        cup.Sprite = trophy;
        // An earlier flight left the cup over its day, so it returns to the centre first.
        cup.Position = default;
        Active = true;
        Run(Fly());
    }

    IEnumerator<Wait> Fly()
    {
        glow.FadeTo(1, .3f, from: 0);
        cup.ScaleTo(BigScale, .4f, Ease.OutBack, from: 0);
        yield return Wait.Seconds(ShowSeconds);

        var day = target ?? this;
        glow.FadeTo(0, .3f);
        // Shrinks for as long as the flight lasts, so the cup lands at the size of the trophy in
        // the cell.
        cup.ScaleTo(DayItemUI.TrophyScale, FlightSeconds);
        yield return cup.JumpTo(day.WorldCenter, 160, FlightSeconds, Ease.InOutSine, world: true);

        // Added to the parent because the calendar switches this node off in OnAnimEnd, while the
        // ripple is still spreading.
        var ripple = Parent!.Add(new Image(Sprites.Ripple) { Size = new(280), BlocksPointer = false });
        ripple.WorldPosition = day.WorldCenter;
        ripple.ScaleTo(1.4f, .42f, from: .5f);
        ripple.FadeTo(0, .42f).Then(ripple.Destroy);
        OnAnimEnd?.Invoke();
    }
}
