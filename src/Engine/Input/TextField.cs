namespace Engine.Input;

/// <summary>A text input of one line, or of several that wrap. It draws no background, so place it on one.</summary>
public sealed class TextField : Graphic, ITextInput, IPress, IDrag, IWheel
{
    const float CaretWidth = 4;

    readonly Text text;
    readonly Text placeholder;
    readonly bool leftToRight;
    readonly bool multiline;
    string content = "";
    int caret;
    int selectionAnchor; // the selection lies between this and the caret
    double caretMovedAt;
    bool pressBeganEdit;

    public TextField(float fontSize = 44, bool leftToRight = false, bool multiline = false)
    {
        this.multiline = multiline;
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
            SetContent(Clean(value));
            Select(content.Length, content.Length);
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

    /// <summary>The padding at the left and the right, and around several lines also above and below.</summary>
    public float Inset
    {
        init => text.Size = placeholder.Size = new(-2 * value, multiline ? -2 * value : 0);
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

    /// <summary>Called on Enter only, after <see cref="EditEnded"/>. With several lines, Enter starts a new one.</summary>
    public Action? Submitted;

    /// <summary>The field that Tab leads to.</summary>
    public TextField? NextField { get; set; }

    public bool Editing => App.Keyboard.Focus == this;
    public string SelectedText => Value[Math.Min(caret, selectionAnchor)..Math.Max(caret, selectionAnchor)];

    Text AddText(float fontSize, float minFontSize = 0) =>
        Add(
            new Text("", fontSize)
            {
                MinFontSize = minFontSize,
                Wrap = multiline,
                VerticalAlign = multiline ? VerticalAlign.Top : VerticalAlign.Middle,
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

    string Clean(string typed)
    {
        if (multiline)
            typed = typed.ReplaceLineEndings("\n").Replace('\t', ' ');
        return string.Concat(typed.Where(c => !char.IsControl(c) || multiline && c == '\n'));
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
        typed = Clean(typed);
        while (length < typed.Length && Value.Length - (to - from) + CaretSteps.Next(typed, length) <= MaxLength)
            length = CaretSteps.Next(typed, length);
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
        var line = text.LineAt(caret);
        switch (key)
        {
            case Key.Enter when multiline:
                Insert("\n");
                break;
            case Key.Enter:
                EndEdit();
                Submitted?.Invoke();
                break;
            case Key.Tab:
                NextField?.BeginEdit();
                break;
            case Key.Paste:
                Insert(App.Keyboard.ReadClipboard());
                break;
            case Key.SelectAll:
                Select(0, Value.Length);
                break;
            case Key.Home:
                MoveCaret(text.Lines[line].Start, selects);
                break;
            case Key.End:
                MoveCaret(CaretSteps.EndOf(text, line), selects);
                break;
            case Key.Up or Key.Down:
                MoveCaret(IndexOnLine(key == Key.Up ? line - 1 : line + 1), selects);
                break;
            case Key.Left or Key.Right:
                var forward = key == Key.Right ^ CaretSteps.RunsLeftwards(text, line);
                if (caret != selectionAnchor && !selects)
                    MoveCaret(forward ? Math.Max(caret, selectionAnchor) : Math.Min(caret, selectionAnchor), false);
                else
                    MoveCaret(forward ? CaretSteps.Next(Value, caret) : CaretSteps.Previous(Value, caret), selects);
                break;
            case Key.Backspace or Key.Delete or Key.Cut:
                if (caret == selectionAnchor && key != Key.Cut)
                    selectionAnchor =
                        key == Key.Delete ? CaretSteps.Next(Value, caret) : CaretSteps.Previous(Value, caret);
                Insert("");
                break;
        }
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
        var at = text.CaretPosition(caret);
        if (multiline)
        {
            var half = text.Lines[text.LineAt(caret)].Height / 2;
            var lift = Math.Max(Math.Min(text.Position.Y, bounds.Max.Y - at.Y - half), bounds.Min.Y - at.Y + half);
            ScrollLines(Editing ? lift : 0);
            return;
        }
        var shift = Editing ? text.Position.X : 0;
        var overflow = Editing ? Math.Max(0, text.Extent.X + CaretWidth - bounds.Size.X) : 0;
        shift = Math.Clamp(shift, bounds.Min.X - at.X + CaretWidth, bounds.Max.X - at.X - CaretWidth);
        text.Position = new(text.RightToLeft ? Math.Clamp(shift, 0, overflow) : Math.Clamp(shift, -overflow, 0), 0);
    }

    float HiddenHeight => multiline ? Math.Max(0, text.Extent.Y - text.Rect.Size.Y) : 0;

    void ScrollLines(float lift) => text.Position = new(0, Math.Clamp(lift, 0, HiddenHeight));

    /// <summary>Scrolls the lines, or the page around the field while they all fit.</summary>
    public void OnWheel(Vector2 by)
    {
        if (HiddenHeight > 0)
            ScrollLines(text.Position.Y - by.Y);
        else
            Pointer.FindListener<IWheel>(Parent)?.Get<IWheel>()!.OnWheel(by);
    }

    int IndexAt(Vector2 point)
    {
        var local = text.ToLocal(point);
        return CaretSteps.Nearest(text, Value, CaretSteps.LineNear(text, local.Y), local.X);
    }

    int IndexOnLine(int line) =>
        line < 0 ? 0
        : line >= text.LineCount ? Value.Length
        : CaretSteps.Nearest(text, Value, line, text.CaretPosition(caret).X);

    public void OnDown(Pointer pointer)
    {
        pressBeganEdit = !Editing;
        if (pressBeganEdit)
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
        if (travel.Y > travel.X && (pressBeganEdit || !multiline))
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
        if (caret != selectionAnchor)
            DrawSelection(on);
        var at = text.CaretPosition(caret);
        if ((App.Clock.RealTime - caretMovedAt) % 1 < .6)
            on.Box(Stripe(at.X - CaretWidth / 2, at.X + CaretWidth / 2, at.Y), CaretWidth / 2, Color);
    }

    // In text of mixed directions a selection can fall apart into several stripes on one line.
    void DrawSelection(Painter on)
    {
        var letters = text.Letters;
        for (int i = 0, next; i < letters.Count; i = next)
        {
            next = i + 1;
            var first = letters[i];
            if (!IsSelected(first))
                continue;
            while (next < letters.Count && IsSelected(letters[next]) && letters[next].Center.Y == first.Center.Y)
                next++;
            var last = letters[next - 1];
            var stripe = Stripe(first.Center.X - first.Width / 2, last.Center.X + last.Width / 2, first.Center.Y);
            on.Box(stripe, 4, SelectionColor);
        }
    }

    bool IsSelected(Letter letter) =>
        letter.Index + letter.Length > Math.Min(caret, selectionAnchor)
        && letter.Index < Math.Max(caret, selectionAnchor);

    /// <summary>A piece of a line, from the text's coordinates to those of drawing.</summary>
    SKRect Stripe(float left, float right, float y)
    {
        var height = text.FontSize * 1.2f;
        var corner = new Vector2(left, y - height / 2) + text.Position + Rect.Min + Rect.Size / 2;
        return Viewport.ToSkia(new Rect(corner, new(right - left, height)));
    }
}
