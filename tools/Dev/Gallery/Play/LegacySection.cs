/*
 * Plays the earlier core's board without a launched game. Each page loads a saved board and starts
 * a coroutine that drags the first block of the tray with the app's pointer. The running time of
 * the page decides which moment of the drag or of the effect after it is in the picture.
 */
using Dev.Legacy;
using Device;
using Game;
using Game.Analytics;
using Game.Board.Pieces;
using Game.Events.Packs;
using Game.Legacy.Grid;

namespace Dev.Gallery.Play;

/// <summary>The earlier core's board during a drag, and with each of its effects.</summary>
sealed class LegacySection : IGallerySection
{
    const int Bar = 105;
    const int Square = 110;
    const int Corner = 111;

    /// <summary>
    /// Built anew on each read, so pages share no game state. Rows 5 to 7 each lack just column 5,
    /// and Drag aims at cell 5, 5, where this gap begins.
    /// </summary>
    static GameData Midgame =>
        LegacyPage.Saved(
            [Bar, Square, Corner],
            "113.....11",
            "141......1",
            "ab",
            "c1",
            "",
            "11111.1111",
            "1311b.1141",
            "11111.1111",
            "1..1...511",
            "11.13..111"
        );

    public IEnumerable<GalleryPage> Pages =>
        [
            Playing("drag", 1.2f, () => Midgame, drops: false),
            Playing("combo", 1.3f, () => Midgame),
            Playing(
                "cleanup",
                2.5f,
                () => LegacyPage.Saved([Bar, Square], "", "", "", "", "", "11111.1111", "11111.1111", "11111.1111")
            ),
            Playing(
                "over",
                1.2f,
                () => LegacyPage.Saved([Square, Corner], [.. Enumerable.Range(0, 10).Select(Checkered)]),
                drops: false
            ),
        ];

    /// <summary>
    /// Gaps and blocks alternate like a chessboard. No two free cells share an edge, so a square
    /// finds no place.
    /// </summary>
    static string Checkered(int row) => row % 2 == 0 ? "1.3.1.1.4." : ".1.1.5.1.1";

    static GalleryPage Playing(string name, float seconds, Func<GameData> saved, bool drops = true) =>
        new($"legacy-{name}", () => Show(saved(), drops), "en") { Seconds = seconds };

    static Node Show(GameData saved, bool drops)
    {
        // The flow asks for the rotate items, which report to analytics on the device.
        DeviceServices.Connect(App.Current);
        // What the flow relies on is connected by hand, before LegacyPage is created.
        GameInit.ConnectLayers();
        GameAnalytics.Init(new());
        BlockRotateRelationships.Instance.Init();
        ActivitySprites.Icon = new() { Data = [new(3, "collect-1"), new(4, "collect-2"), new(5, "collect-3")] };
        var page = new LegacyPage();
        return page.With(new RunOnStart(() => page.Run(Drag(page, saved, drops))));
    }

    static IEnumerator<Wait> Drag(LegacyPage page, GameData saved, bool drops)
    {
        page.Play.SetGameData(saved).StartGame();
        // Ends the drag if the first block fits nowhere, so the picture shows what StartGame led
        // to.
        if (!page.Play.Slots.GetSlot(0)!.CanPut)
            yield break;
        yield return Wait.Seconds(.6f);
        // Aims slightly beside the exact spot, so that the block hovers off its cells as under a
        // real finger.
        var target = page.PointerFor(0, 5, 5) + new Vector2(-16, 24);
        page.App.Pointer.Press(page.Tray.GetBlocks()[0].WorldCenter);
        page.App.Pointer.Move(target);
        yield return Wait.Seconds(.2f);
        // The release comes about .8 seconds after the start. Without it the block is still held
        // when the picture is taken.
        if (drops)
            page.App.Pointer.Release(target);
    }
}
