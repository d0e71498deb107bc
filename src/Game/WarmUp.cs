namespace Game;

/// <summary>Does on other threads, while the loading screen waits, what would stall a screen that opens for the first time.</summary>
static class WarmUp
{
    public static void Start(App app)
    {
        // One sprite of each sheet that most players come to see. Decoding a sheet takes several frames.
        Sprite[] common =
        [
            Sprites.Branch,
            Sprites.PictureBell,
            Sprites.BoardFrame,
            Sprites.MedalEmpty,
            Sprites.Jelly3x3,
            Sprites.PagePuzzle,
            Sprites.PageEvent,
            Sprites.PageHard,
            Sprites.BoardFrameHard,
            Sprites.WheelBoard,
            Sprites.WheelFrame,
        ];
        foreach (var sprite in common)
            sprite.Sheet.Preload(app.Stage.Viewport.Scale);
        Task.Run(static () => Skeletons.Bee); // the first one reads them all
    }
}
