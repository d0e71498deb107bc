/*
 * Shows a brick board filled from a fixed table and held in the middle of a drag. Play connects
 * the services, creates the page and runs Drag on it once it has started. Drag starts the level
 * with the blocks from Entities, overrides the tray, waits, and then presses and moves the
 * pointer. The order is fixed, since the tray and the pointer positions exist only after the level
 * has started.
 */
using Dev.Bricks;
using Device;
using Game;
using Game.Analytics;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using BlockRotateRelationships = Game.Board.Pieces.BlockRotateRelationships;

namespace Dev.Gallery.Events;

/// <summary>The brick board with its tray, in the middle of a drag.</summary>
sealed class BrickBoardSection : IGallerySection
{
    /// <summary>
    /// Block ids for the tray.
    /// </summary>
    const int Bar = 105;
    const int Corner = 111;
    const int Square = 110;

    /// <summary>Entity rows; an attachment stands on a plain brick.</summary>
    // csharpier-ignore
    static readonly int[,] entities =
    {
        {  1,  1,  3,  0,  0,  0,  0,  0, 31,  1 },
        {  1,  4,  1,  0,  0,  0,  0,  0,  0, 32 },
        { 12, 13,  0,  0,  0,  0,  0,  0,  0,  0 },
        { 11,  1,  0,  0, 28,  0,  0,  0, 30, 30 },
        {  0,  0,  0,  0,  0,  0,  0,  0,  0,  0 },
        {  1, 24,  0,  0,  0,  0,  0,  0,  0,  1 },
        { 15,  1,  1,  1,  0,  0,  1,  1,  1, 17 },
        {  1,  1,  2,  1,  0,  0,  1,  0,  4,  1 },
        { 19, 19,  0,  1, 25,  0,  1,  9,  1,  1 },
        { 19, 19, 19, 34,  3,  0, 34,  1,  1, 36 },
    };

    /// <summary>
    /// The drag begins at .6 seconds, which leaves .9 for the piece to follow the pointer.
    /// </summary>
    public IEnumerable<GalleryPage> Pages => [new("brick-board", Play, "en") { Seconds = 1.5f }];

    static Node Play()
    {
        // The controller asks for the rotate items, which report to analytics on the device.
        DeviceServices.Connect(App.Current);
        GameInit.ConnectLayers();
        GameAnalytics.Init(new());
        // Comes after the services, the layers and analytics have been set up, and before the page
        // that uses the rotate relationships.
        BlockRotateRelationships.Instance.Init();
        var page = new PondPage();
        return page.With(new RunOnStart(() => page.Run(Drag(page))));
    }

    static IEnumerator<Wait> Drag(PondPage page)
    {
        var row = new ActivityLevelConfig
        {
            id = 1,
            score = "1000",
            difficult = 1,
        };
        page.Level.Start(row, new() { Blocks = [.. Entities()] });
        var slots = page.Level.Controller.SlotHandler;
        slots.UpdateSlots([Square, Corner, Bar], [3, 4, 0]);
        // Replaces the state that UpdateSlots has just given the third slot, so the tray also
        // shows a piece that can be turned but not put; the holder gets the opposite.
        page.Tray.SetSlot(2, Bar, canPut: false, canRotate: true);
        page.Tray.SetSlot(page.Tray.HolderIndex, Bar, canPut: true, canRotate: false);
        yield return Wait.Seconds(.6f);
        page.App.Pointer.Press(page.Tray.GetBlocks()[0].WorldCenter);
        // Aims the first piece at cell (4, 6) but misses it by (20, 36), so that it hangs off the
        // grid. There is no release, which would end the drag.
        page.App.Pointer.Move(page.PointerFor(0, new(4, 6)) + new Vector2(20, 36));
    }

    /// <summary>
    /// Reads the table by row, then column, so the 3 in the first row becomes a block at x = 2, y =
    /// 0. Zero means an empty cell.
    /// </summary>
    static IEnumerable<BlockInfo> Entities()
    {
        for (var y = 0; y < entities.GetLength(0); y++)
        for (var x = 0; x < entities.GetLength(1); x++)
        {
            if (entities[y, x] == 0)
                continue;
            var type = (EBlockType)Block.GetConfig(entities[y, x]).block_type;
            // The plain brick must come first at the same cell, as the attachment that follows
            // needs something to stand on.
            if (type == EBlockType.BrickAttach)
                yield return BlockInfo.At(x, y, Block.PlainCfgId, EBlockType.Brick);
            yield return BlockInfo.At(x, y, entities[y, x], type);
        }
    }
}
