/*
 * Gathers the constants that the console's widgets, pages and pop-ups draw with, so one change
 * here reaches them together. It also maps log levels to icons.
 */
namespace Game.Debugging.Widgets;

/// <summary>The console's colours and measures. It is a tool, so it shares none with the game's kit.</summary>
static class ConsoleTheme
{
    public const float Font = 26;
    public const float Gap = 8;
    public const float Margin = 24;
    public const float Radius = 10;
    public const float ButtonHeight = 60;

    public static readonly Vector2 Button = new(120, ButtonHeight);

    /// <summary>
    /// Colours are written as alpha, red, green and blue; all of these are opaque, and a user that
    /// needs transparency derives it, as the frame rate pop-up does.
    /// </summary>
    public static readonly SKColor Bar = new(0xff1d282e);
    public static readonly SKColor Page = new(0xff11191d);
    public static readonly SKColor Stripe = new(0xff162025);
    public static readonly SKColor Normal = new(0xff2d3c44);
    public static readonly SKColor Selected = new(0xff266a72);
    public static readonly SKColor SelectedRow = new(0xff1c444b);
    public static readonly SKColor Ink = new(0xffe3ebee);
    /// <summary>
    /// DebugConsoleSysInfoPage spells out this same colour in its label tags, so the two must be
    /// changed together.
    /// </summary>
    public static readonly SKColor Faint = new(0xff8499a3);
    public static readonly SKColor Accent = new(0xff6fd0d8);

    public static Sprite IconOf(LogLevel level) =>
        level switch
        {
            LogLevel.Error => Sprites.LogError,
            LogLevel.Warning => Sprites.LogWarning,
            _ => Sprites.LogInfo,
        };
}
