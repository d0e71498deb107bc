namespace Game.Shell.Ui;

[Flags]
public enum UIOption
{
    Normal,
    Cache,
    Preload,
}

/// <summary>A row of the screen table: its layer, how its view and logic are made, and whether they are cached.</summary>
public sealed record ScreenInfo(UIType Type, UILayer Layer, string Template, Func<Node> View, Func<BaseUI> Logic)
{
    public UIOption Options { get; init; }
    public bool Cache => Options != UIOption.Normal;
}
