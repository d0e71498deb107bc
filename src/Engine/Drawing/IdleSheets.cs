namespace Engine.Drawing;

/// <summary>
/// Frees the sheets that a game has not drawn for a while. Games share their sheets, so this is only for a game that is
/// the only one to draw in its process.
/// </summary>
public sealed class IdleSheets
{
    public const float IdleSeconds = 10;

    readonly Clock clock;
    readonly Dictionary<SpriteSheet, double> lastDrawn = [];

    public IdleSheets(App app)
    {
        clock = app.Clock;
        app.Stage.Painter.SheetDrawn += sheet => lastDrawn[sheet] = clock.RealTime;
    }

    /// <summary>Call this just after a frame was painted, so that what it shows stays even after a long pause.</summary>
    public void Free()
    {
        foreach (var (sheet, drawn) in lastDrawn)
        {
            if (clock.RealTime - drawn < IdleSeconds)
                continue;
            lastDrawn.Remove(sheet);
            if (!sheet.StaysLoaded)
                sheet.Unload();
        }
    }
}
