using System.Globalization;

namespace Engine.Input;

/// <summary>A single-line text input. It draws no background, so place it on one.</summary>
public sealed class TextField : Graphic, ITextInput, IPress, IDrag
{
    const float CaretWidth = 4;

    readonly Text text;
    readonly Text placeholder;
    readonly bool leftToRight;
    string content = "";
    int caret;
    int selectionAnchor; // the selection lies between this and the caret
    double caretMovedAt;

    public TextField(float fontSize = 44, bool leftToRight = false)
    {
        this.leftToRight = leftToRight;
        text = AddText(fontSize);
        placeholder = AddText(fontSize, minFontSize: fontSize * .6f);
        Size = new(400, fontSize * 2);
        Add(new Mask());
    }

    /// <summary>
    /// The text. Setting it moves the caret to the end, ignores <see cref="MaxLength"/> and raises no event.
    /// </summary>
    public string Value
    {
        get => content;
        set
        {
            SetContent(value);
            Select(value.Length, value.Length);
        }
    }

    /// <summary>The hint shown while the field is empty.</summary>
    public string Placeholder
    {
        get => placeholder.Value;
        set => placeholder.Value = value;
    }

    /// <summary>The limit in UTF-16 code units. A character that does not fit whole is left out.</summary>
    public int MaxLength { get; init; } = int.MaxValue;

    /// <summary>Shows dots instead of the text, and keeps it off the clipboard.</summary>
    public bool IsPassword { get; init; }

    /// <summary>The padding at the left and the right, in canvas units.</summary>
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

    public SKColor SelectionColor { get; set; } = new(0x60808080);

    /// <summary>Called with the new text after each edit by the player.</summary>
    public Action<string>? Changed;

    /// <summary>
    /// Called with the text on Enter, on a press elsewhere, or when the field is disabled while being edited.
    /// </summary>
    public Action<string>? EditEnded;

    /// <summary>Called on Enter only, after <see cref="EditEnded"/>.</summary>
    public Action? Submitted;

    public bool Editing => App.Keyboard.Focus == this;
    public string SelectedText => Value[Math.Min(caret, selectionAnchor)..Math.Max(caret, selectionAnchor)];

    Text AddText(float fontSize, float minFontSize = 0) =>
        Add(
            new Text("", fontSize)
            {
                MinFontSize = minFontSize,
                Wrap = false,
                Rich = false,
                LeftToRight = leftToRight,
                Align = TextAlign.Start,
                Anchor = Anchor.Fill,
            }
        );

    void SetContent(string value)
    {
        content = value;
        text.Value = IsPassword ? new('•', value.Length) : value;
    }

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

    public void Insert(string typed)
    {
        var from = Math.Min(caret, selectionAnchor);
        var to = Math.Max(caret, selectionAnchor);
        var length = 0; // grows by whole characters while they fit
        typed = string.Concat(typed.Where(static c => !char.IsControl(c)));
        while (length < typed.Length && Value.Length - (to - from) + NextBoundary(typed, length) <= MaxLength)
            length = NextBoundary(typed, length);
        if (length == 0 && from == to)
            return;
        SetContent(Value[..from] + typed[..length] + Value[to..]);
        Select(from + length, from + length);
        Changed?.Invoke(Value);
    }

    public void Press(Key key, bool selects)
    {
        if (key is Key.Copy or Key.Cut && caret != selectionAnchor && !IsPassword)
            App.Keyboard.WriteClipboard(SelectedText);
        switch (key)
        {
            case Key.Enter:
                EndEdit();
                Submitted?.Invoke();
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
                var forward = key == Key.Right ^ text.CaretPosition(0).X > text.CaretPosition(Value.Length).X;
                if (caret != selectionAnchor && !selects)
                    MoveCaret(forward ? Math.Max(caret, selectionAnchor) : Math.Min(caret, selectionAnchor), false);
                else
                    MoveCaret(forward ? NextBoundary(Value, caret) : PreviousBoundary(Value, caret), selects);
                break;
            case Key.Backspace or Key.Delete or Key.Cut:
                if (caret == selectionAnchor && key != Key.Cut)
                    selectionAnchor = key == Key.Delete ? NextBoundary(Value, caret) : PreviousBoundary(Value, caret);
                Insert("");
                break;
        }
    }

    static int NextBoundary(string text, int index) => index + StringInfo.GetNextTextElementLength(text.AsSpan(index));

    static int PreviousBoundary(string text, int index)
    {
        var before = 0;
        for (var next = 0; next < index; next = NextBoundary(text, next))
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

    // A text longer than the field shows its beginning, but while it is edited it scrolls to keep the caret visible.
    void ScrollToCaret()
    {
        var bounds = text.Rect;
        var shift = Editing ? text.Position.X : 0;
        var overflow = Editing ? Math.Max(0, text.Extent.X + CaretWidth - bounds.Size.X) : 0;
        var caretX = text.CaretPosition(caret).X;
        shift = Math.Clamp(shift, bounds.Min.X - caretX + CaretWidth, bounds.Max.X - caretX - CaretWidth);
        text.Position = new(text.RightToLeft ? Math.Clamp(shift, 0, overflow) : Math.Clamp(shift, -overflow, 0), 0);
    }

    int IndexAt(Vector2 point)
    {
        var x = text.ToLocal(point).X;
        var nearest = 0;
        var nearestDistance = float.MaxValue;
        for (var i = 0; ; i = NextBoundary(Value, i))
        {
            var distance = MathF.Abs(text.CaretPosition(i).X - x);
            if (distance < nearestDistance)
            {
                nearest = i;
                nearestDistance = distance;
            }
            if (i == Value.Length)
                return nearest;
        }
    }

    public void OnDown(Pointer pointer)
    {
        if (!Editing)
            BeginEdit();
        var index = IndexAt(pointer.Position);
        if (pointer.ClickCount > 1)
            Select(0, Value.Length);
        else
            Select(index, index);
    }

    public void OnBeginDrag(Pointer pointer)
    {
        var travel = Vector2.Abs(pointer.Position - pointer.PressedAt);
        if (travel.Y > travel.X)
            pointer.PassDragToParent(); // a vertical drag scrolls the page instead of selecting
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

    bool IPressable.Interactable => false; // it is typed in, not pressed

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
