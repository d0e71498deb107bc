using System.Globalization;

namespace Engine.Input;

/// <summary>One line that the player writes into. Its look is what it lies on.</summary>
public sealed class TextField : Graphic, ITextInput, IPress, IDrag
{
    const float CaretWidth = 4;

    readonly Text text;
    readonly Text placeholder;
    int caret;
    int selectionAnchor; // what is selected lies between them
    double caretMovedAt;

    public TextField(float fontSize = 44)
    {
        text = AddText(fontSize);
        placeholder = AddText(fontSize, smallest: fontSize * .6f);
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
    public string Placeholder
    {
        get => placeholder.Value;
        set => placeholder.Value = value;
    }
    public int MaxLength { get; init; } = int.MaxValue;

    /// <summary>What is free at either end.</summary>
    public float Inset
    {
        init => text.Size = placeholder.Size = new(-2 * value, 0);
    }

    public SKColor Color
    {
        get => text.Color;
        set => text.Color = value;
    }
    public SKColor PlaceholderColor
    {
        get => placeholder.Color;
        set => placeholder.Color = value;
    }

    /// <summary>Behind what is selected.</summary>
    public SKColor SelectionColor { get; set; } = new(0x60808080);

    /// <summary>The player changed something.</summary>
    public Action<string>? Changed;

    /// <summary>Enter, or a touch elsewhere.</summary>
    public Action<string>? EditEnded;

    public bool Editing => App.Keyboard.Focus == this;
    public string SelectedText => Value[Math.Min(caret, selectionAnchor)..Math.Max(caret, selectionAnchor)];

    Text AddText(float fontSize, float smallest = 0) =>
        Add(
            new Text("", fontSize)
            {
                MinFontSize = smallest,
                Wrap = false,
                Rich = false,
                Align = TextAlign.Start,
                Anchor = Anchor.Fill,
            }
        );

    public void BeginEdit()
    {
        if (App.Keyboard.Focus is TextField earlier && earlier != this)
            earlier.EndEdit();
        App.Keyboard.Focus = this;
        Select(Value.Length, Value.Length);
    }

    public void EndEdit()
    {
        if (!Editing)
            return;
        App.Keyboard.Focus = null;
        Select(0, 0);
        EditEnded?.Invoke(Value);
    }

    public void Insert(string written)
    {
        var from = Math.Min(caret, selectionAnchor);
        var to = Math.Max(caret, selectionAnchor);
        var length = 0; // as many whole characters as there is room for
        written = string.Concat(written.Where(static c => !char.IsControl(c)));
        while (length < written.Length && Value.Length - (to - from) + NextBoundary(written, length) <= MaxLength)
            length = NextBoundary(written, length);
        if (length == 0 && from == to)
            return;
        text.Value = Value[..from] + written[..length] + Value[to..];
        Select(from + length, from + length);
        Changed?.Invoke(Value);
    }

    public void Press(Key key, bool selects)
    {
        if (key is Key.Copy or Key.Cut && caret != selectionAnchor)
            App.Keyboard.WriteClipboard(SelectedText);
        switch (key)
        {
            case Key.Enter:
                EndEdit();
                break;
            case Key.Paste:
                Insert(App.Keyboard.ReadClipboard());
                break;
            case Key.SelectAll:
                Select(0, Value.Length);
                break;
            case Key.Home:
                MoveCaret(0, selects);
                break;
            case Key.End:
                MoveCaret(Value.Length, selects);
                break;
            case Key.Left or Key.Right:
                var onwards = key == Key.Right ^ text.CaretPosition(0).X > text.CaretPosition(Value.Length).X;
                if (caret != selectionAnchor && !selects)
                    MoveCaret(onwards ? Math.Max(caret, selectionAnchor) : Math.Min(caret, selectionAnchor), false);
                else
                    MoveCaret(onwards ? NextBoundary(Value, caret) : PreviousBoundary(Value, caret), selects);
                break;
            case Key.Backspace or Key.Delete or Key.Cut:
                if (caret == selectionAnchor && key != Key.Cut)
                    selectionAnchor = key == Key.Delete ? NextBoundary(Value, caret) : PreviousBoundary(Value, caret);
                Insert("");
                break;
        }
    }

    static int NextBoundary(string text, int place) => place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    static int PreviousBoundary(string text, int place)
    {
        var before = 0;
        for (var next = 0; next < place; next = NextBoundary(text, next))
            before = next;
        return before;
    }

    void MoveCaret(int to, bool selects) => Select(selects ? selectionAnchor : to, to);

    void Select(int from, int to)
    {
        selectionAnchor = from;
        caret = to;
        caretMovedAt = App.Clock.RealTime;
        placeholder.Active = Value == "";
        ScrollToCaret();
    }

    // A text longer than its field shows its beginning. While it is written it is pushed along, so that the caret can be seen.
    void ScrollToCaret()
    {
        var room = text.Rect;
        var shift = Editing ? text.Position.X : 0;
        var over = Editing ? Math.Max(0, text.Extent.X + CaretWidth - room.Size.X) : 0;
        var place = text.CaretPosition(caret).X;
        shift = Math.Clamp(shift, room.Min.X - place + CaretWidth, room.Max.X - place - CaretWidth);
        text.Position = new(App.Terms.RightToLeft ? Math.Clamp(shift, 0, over) : Math.Clamp(shift, -over, 0), 0);
    }

    int IndexAt(Vector2 place)
    {
        var x = text.ToLocal(place).X;
        var nearest = 0;
        var distance = float.MaxValue;
        for (var i = 0; ; i = NextBoundary(Value, i))
        {
            var away = MathF.Abs(text.CaretPosition(i).X - x);
            if (away < distance)
            {
                nearest = i;
                distance = away;
            }
            if (i == Value.Length)
                return nearest;
        }
    }

    public void OnDown(Pointer pointer)
    {
        if (!Editing)
            BeginEdit();
        var place = IndexAt(pointer.Position);
        if (pointer.ClickCount > 1)
            Select(0, Value.Length);
        else
            Select(place, place);
    }

    public void OnBeginDrag(Pointer pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressedAt);
        if (way.Y > way.X)
            pointer.PassDragToParent(); // the page is scrolled, not the text marked
    }

    public void OnDrag(Pointer pointer) => Select(selectionAnchor, IndexAt(pointer.Position));

    protected internal override void OnUpdate()
    {
        if (Editing && App.Pointer.WentDown && !Rect.Contains(ToLocal(App.Pointer.PressedAt)))
            EndEdit();
    }

    protected internal override void OnDisable() => EndEdit();

    public Rect WorldBounds
    {
        get
        {
            var corner = ToWorld(Rect.Min);
            return new(corner, ToWorld(Rect.Max) - corner);
        }
    }

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (!Editing)
            return;
        var from = text.CaretPosition(selectionAnchor).X + text.Position.X;
        var to = text.CaretPosition(caret).X + text.Position.X;
        var half = text.FontSize * .6f;
        if (caret != selectionAnchor)
            on.Box(new(Math.Min(from, to), r.MidY - half, Math.Max(from, to), r.MidY + half), 4, SelectionColor);
        if ((App.Clock.RealTime - caretMovedAt) % 1 < .6)
            on.Box(new(to - CaretWidth / 2, r.MidY - half, to + CaretWidth / 2, r.MidY + half), CaretWidth / 2, Color);
    }
}
