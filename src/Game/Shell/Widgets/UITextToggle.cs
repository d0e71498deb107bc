using Game.Shell.Kit;

namespace Game.Shell.Widgets;

/// <summary>Two words on a dark track; the knob covers the chosen one and says it in ink.</summary>
public sealed class UITextToggle : UIToggle
{
    readonly Text active, disabled, slider;

    public UITextToggle(string active, string disabled, bool selected, float width = 480) : this(Knob(width), active, disabled, selected) => Size = new(width, 92);

    UITextToggle(Ware knob, string active, string disabled, bool selected) : base(knob, selected)
    {
        slider = knob.Add(new Text(active, Look.Body) { Color = Look.Ink });
        this.active = Word(active, .25f);
        this.disabled = Word(disabled, .75f);
        knob.MoveToFront();
    }

    static Ware Knob(float width) => new(Glaze.Plain.Flat(28)) { Size = new(width / 2, 70), Solid = false };

    Text Word(string text, float place)
    {
        var word = Add(new Text(text, Look.Body) { Color = Look.Porcelain, Anchor = new(new(place, .5f), new(place, .5f)) });
        return word;
    }

    protected override void ShowState(bool state)
    {
        slider.Value = state ? active.Value : disabled.Value;
        (active.Alpha, disabled.Alpha) = state ? (0, 1) : (1, 0);
    }

    protected override void Draw(Painter on, SKRect r)
    {
        r.Inflate(8, 0);
        on.Box(r, 36, Look.OnPage);
    }
}
