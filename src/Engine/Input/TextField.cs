using System.Globalization;

namespace Engine.Input;

/// <summary>One line that the player writes into. Its look is what it lies on.</summary>
public sealed class TextField : Graphic, IWriting, IPress, IDrag
{
    const float CaretWidth = 4;

    readonly Text text;
readonly Text placeholder;
    int caret;
int other;                                                        // what is selected lies between them
    double moved;

    public TextField(float fontSize = 44)
    {
        text = Line(fontSize);
        placeholder = Line(fontSize, smallest: fontSize * .6f);
        Size = new(400, fontSize * 2);
        Add(new Mask());
    }

    public string Value
    {
        get => text.Value;
        set
        {
            text.Value = value;
            Select(value.Length, value.Length);
        }
    }

    /// <summary>Stands there while nothing is written.</summary>
    public string Placeholder { get => placeholder.Value; set => placeholder.Value = value; }
    public int Limit { get; init; } = int.MaxValue;
    /// <summary>What is free at either end.</summary>
    public float Inset { init => text.Size = placeholder.Size = new(-2 * value, 0); }

    public SKColor Color { get => text.Color; set => text.Color = value; }
    public SKColor Faint { get => placeholder.Color; set => placeholder.Color = value; }
    /// <summary>Behind what is selected.</summary>
    public SKColor Marker { get; set; } = new(0x60808080);

    /// <summary>The player changed something.</summary>
    public Action<string>? Changed;
    /// <summary>Enter, or a touch elsewhere.</summary>
    public Action<string>? Ended;

    public bool Writing => App.Keyboard.Focus == this;
    public string Selected => Value[Math.Min(caret, other)..Math.Max(caret, other)];

    Text Line(float fontSize, float smallest = 0) => Add(new Text("", fontSize) { Fit = smallest, Wrap = false, Rich = false, Align = TextAlign.Start, Anchor = Anchor.Fill });

    public void Begin()
    {
        if (App.Keyboard.Focus is TextField earlier && earlier != this) earlier.End();
        App.Keyboard.Focus = this;
        Select(Value.Length, Value.Length);
    }

    public void End()
    {
        if (!Writing) return;
        App.Keyboard.Focus = null;
        Select(0, 0);
        Ended?.Invoke(Value);
    }

    public void Write(string written)
    {
        var from = Math.Min(caret, other);
var to = Math.Max(caret, other);
        var length = 0;                                                      // as many whole characters as there is room for
        written = string.Concat(written.Where(static c => !char.IsControl(c)));
        while (length < written.Length && Value.Length - (to - from) + After(written, length) <= Limit) length = After(written, length);
        if (length == 0 && from == to) return;
        text.Value = Value[..from] + written[..length] + Value[to..];
        Select(from + length, from + length);
        Changed?.Invoke(Value);
    }

    public void Press(Key key, bool selects)
    {
        if (key is Key.Copy or Key.Cut && caret != other) App.Keyboard.WriteClipboard(Selected);
        switch (key)
        {
            case Key.Enter: End(); break;
            case Key.Paste: Write(App.Keyboard.ReadClipboard()); break;
            case Key.SelectAll: Select(0, Value.Length); break;
            case Key.Home: Move(0, selects); break;
            case Key.End: Move(Value.Length, selects); break;
            case Key.Left or Key.Right:
                var onwards = key == Key.Right ^ text.PlaceOf(0).X > text.PlaceOf(Value.Length).X;
                if (caret != other && !selects) Move(onwards ? Math.Max(caret, other) : Math.Min(caret, other), false);
                else Move(onwards ? After(Value, caret) : Before(Value, caret), selects);
                break;
            case Key.Backspace or Key.Delete or Key.Cut:
                if (caret == other && key != Key.Cut) other = key == Key.Delete ? After(Value, caret) : Before(Value, caret);
                Write("");
                break;
        }
    }

    static int After(string text, int place) => place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    static int Before(string text, int place)
    {
        var before = 0;
        for (var next = 0; next < place; next = After(text, next)) before = next;
        return before;
    }

    void Move(int to, bool selects) => Select(selects ? other : to, to);

    void Select(int from, int to)
    {
        other = from;
caret = to;
moved = App.Clock.Real;
        placeholder.Active = Value == "";
        Follow();
    }

    // A text longer than its field shows its beginning. While it is written it is pushed along, so that the caret can be seen.
    void Follow()
    {
        var room = text.Rect;
var shift = Writing ? text.Position.X : 0;
        var over = Writing ? Math.Max(0, text.Extent.X + CaretWidth - room.Size.X) : 0;
        var place = text.PlaceOf(caret).X;
        shift = Math.Clamp(shift, room.Min.X - place + CaretWidth, room.Max.X - place - CaretWidth);
        text.Position = new(App.Terms.RightToLeft ? Math.Clamp(shift, 0, over) : Math.Clamp(shift, -over, 0), 0);
    }

    int Nearest(Vector2 place)
    {
        var x = text.ToLocal(place).X;
        var nearest = 0;
var distance = float.MaxValue;
        for (var i = 0; ; i = After(Value, i))
        {
            var away = MathF.Abs(text.PlaceOf(i).X - x);
            if (away < distance) {
nearest = i;
distance = away;
}
            if (i == Value.Length) return nearest;
        }
    }

    public void OnDown(Pointer pointer)
    {
        if (!Writing) Begin();
        var place = Nearest(pointer.Position);
        if (pointer.ClickCount > 1) Select(0, Value.Length);
        else Select(place, place);
    }

    public void OnBeginDrag(Pointer pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressedAt);
        if (way.Y > way.X) pointer.HandOnDrag();                             // the page is scrolled, not the text marked
    }

    public void OnDrag(Pointer pointer) => Select(other, Nearest(pointer.Position));

    protected internal override void OnUpdate()
    {
        if (Writing && App.Pointer.WentDown && !Rect.Contains(ToLocal(App.Pointer.PressedAt))) End();
    }

    protected internal override void OnDisable() => End();

    public Rect Place
    {
        get
        {
            var corner = ToWorld(Rect.Min);
            return new(corner, ToWorld(Rect.Max) - corner);
        }
    }

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (!Writing) return;
        var from = text.PlaceOf(other).X + text.Position.X;
var to = text.PlaceOf(caret).X + text.Position.X;
var half = text.FontSize * .6f;
        if (caret != other) on.Box(new(Math.Min(from, to), r.MidY - half, Math.Max(from, to), r.MidY + half), 4, Marker);
        if ((App.Clock.Real - moved) % 1 < .6) on.Box(new(to - CaretWidth / 2, r.MidY - half, to + CaretWidth / 2, r.MidY + half), CaretWidth / 2, Color);
    }
}
