namespace Game.Shell.Ui;

[Flags]
public enum UIOption
{
    Normal,
    Cache,
    Preload,
}

/// <summary>
/// A row of the screen table: the screen's layer, how its view and logic are made, and whether they are cached. A
/// screen without a view is not built yet.
/// </summary>
public sealed record ScreenInfo(
    UIType Type,
    UILayer Layer,
    string Template,
    Func<Node>? View = null,
    Func<BaseUI>? Logic = null
)
{
    public UIOption Options { get; init; }
    public bool Cache => Options != UIOption.Normal;
}
