using Engine.Drawing.Typography;

namespace Game;

/// <summary>Does on other threads what would delay the first frame, or a screen that opens for the first time.</summary>
public static class WarmUp
{
    /// <summary>Called before the window opens, which takes about as long. A failure comes again at the first use.</summary>
    public static void ForFirstFrame()
    {
        Task.Run(FontFaces.Preload);
        Task.Run(static () =>
        {
            foreach (var sprite in (ReadOnlySpan<Sprite>)[Sprites.AppIcon, Sprites.PageClassic, Sprites.Logo])
                sprite.Sheet.Preload(scale: 1);
        });
    }

    internal static void Start(App app)
    {
        // One sprite of each sheet that the home page, the board and the dialogs need. Others come and go with their pages.
        Sprite[] common = [Sprites.Branch, Sprites.PictureBell, Sprites.BoardFrame, Sprites.MedalEmpty];
        foreach (var sprite in common)
        {
            sprite.Sheet.StaysLoaded = true;
            sprite.Sheet.Preload(app.Stage.Viewport.Scale);
        }
    }
}
