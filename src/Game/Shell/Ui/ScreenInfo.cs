namespace Game.Shell.Ui;

[Flags]
public enum UIOption
{
    Normal,
    Cache,
    Preload,
}

/// <summary>
/// A row of the register: where the screen lies, how its view and its logic are made, and whether both are kept for the next time.
/// A screen without a view belongs to an area that is still to come.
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
