namespace Game.Shell.Kit.Controls;

/// <summary>A row of a panel that shows one choice. A click unfolds all choices below it, in front of the screen.</summary>
public sealed class DropDown : Node
{
    public sealed record Option(string Caption, Sprite? Icon = null);

    const float RowHeight = 104;
    const float Radius = 28;

    /// <summary>Larger than any window, so that a click anywhere beside the list closes it.</summary>
    const float OutsideSize = 16000;

    public Action<int>? Changed;

    Option[] options = [];
    OptionButton? field;
    Node? list;
    int value;

    /// <summary>The index of the chosen option. Setting it does not call <see cref="Changed"/>.</summary>
    public int Value
    {
        get => value;
        set
        {
            this.value = value;
            this.field?.Destroy();
            this.field = Add(
                new OptionButton(options[value], Theme.Bisque, Sprites.IconDown)
                {
                    Anchor = Anchor.Fill,
                    actionClick = Open,
                }
            );
        }
    }

    /// <summary>The rows of the unfolded list; none while it is closed.</summary>
    public IReadOnlyList<UIButton> Rows { get; private set; } = [];

    /// <summary>Replaces the options, and chooses the first.</summary>
    public void SetOptions(IEnumerable<Option> choices)
    {
        TryClose();
        options = [.. choices];
        Value = 0;
    }

    public void Open()
    {
        TryClose();
        Rows = [.. options.Select(RowOf)];
        var panel = new Panel(Radius + Theme.GapSmall, gap: 0, padding: Theme.GapSmall)
        {
            Pivot = new(.5f, 1),
            Size = new(Rect.Size.X, 0),
            Position = new(0, -RowHeight / 2 - 8),
        };
        var outside = new UIButton
        {
            Size = new(OutsideSize),
            playClickSound = false,
            actionClick = () => TryClose(),
        };
        list = Add(new Node().With(new Layer { Order = 1 }, outside, panel.With([.. Rows])));
        panel.FadeTo(1, .12f, from: 0);
    }

    /// <summary>Returns false when the list was not open.</summary>
    public bool TryClose()
    {
        if (list == null)
            return false;
        list.Destroy();
        list = null;
        Rows = [];
        return true;
    }

    protected override Vector2 Measure(float width) => new(width, RowHeight);

    OptionButton RowOf(Option option, int index)
    {
        var isChosen = index == value;
        return new(option, isChosen ? Theme.HoneyPale : SKColors.Transparent, isChosen ? Sprites.IconTick : null)
        {
            actionClick = () => Choose(index),
        };
    }

    void Choose(int index)
    {
        TryClose();
        if (index == value)
            return;
        Value = index;
        Changed?.Invoke(index);
    }

    sealed class OptionButton : UIButton
    {
        public OptionButton(Option option, SKColor color, Sprite? mark)
            : base(new SurfaceStyle(Radius, new SurfaceLayer(0, 0, color)))
        {
            var row = Add(new Row(Theme.Gap) { Anchor = Anchor.FillWidth, Size = new(-2 * Theme.Gap, 0) });
            if (option.Icon is { } icon)
                row.Add(
                    new Box(Theme.Lake, radius: 20) { Size = new(76) }.With(
                        new Image(icon) { Size = icon.Size * (64 / Math.Max(icon.Size.X, icon.Size.Y)) }
                    )
                );
            row.Add(
                new Label(option.Caption, Theme.RowFont)
                {
                    Grows = true,
                    Align = TextAlign.Start,
                    MinFontSize = Theme.MinFont,
                }
            );
            if (mark != null)
                row.Add(new Image(mark) { Size = new(48), Tint = Theme.Ink });
        }

        protected override Vector2 Measure(float width) => new(width, RowHeight);
    }
}
