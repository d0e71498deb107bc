/*
 * Plays the older game as a whole, from saved data through the pointer to score, holder and game
 * over. The constructor builds the page and registers the test as the play's listener, whose
 * callbacks collect placements, misses and rounds. Start loads a saved game and lets its opening
 * run, Put or Hold moves a piece from the tray, and Pass gives animations time before the next
 * step. Results are read both from the saved data and from the picture.
 */
using Dev.Legacy;
using Game;
using Game.Board.Pieces;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Generation;
using Game.BrickBoard.Views.Tray;
using Game.Legacy;
using Game.Legacy.Boards;
using Game.Legacy.Grid;
using Game.Legacy.Play;
using Game.Legacy.Tweens;
using Game.Props.Rotate;

namespace Tests.Legacy;

public sealed class LegacyPlayTests : RunningGame, IGamePlayListener
{
    const int Dot = 101;
    const int Domino = 102;
    const int Bar = 105;
    const int Square = 110;
    const int Block = 119;
    /// <summary>
    /// The holder follows the three pieces in the tray, so it answers to the same index as the
    /// slots.
    /// </summary>
    const int Holder = 3;

    /// <summary>Only a dot fits.</summary>
    static readonly string[] checkered =
    [
        .. Enumerable.Range(0, 10).Select(static row => row % 2 == 0 ? "1.1.1.1.1." : ".1.1.1.1.1"),
    ];

    readonly LegacyPage page;
    readonly List<FillData> placements = [];
    int misses;
    int rounds;

    public LegacyPlayTests()
    {
        // The rotation table is filled before the page is built.
        BlockRotateRelationships.Instance.Init();
        page = App.Root.Add(new LegacyPage());
        Play.SetListener(this);
    }

    GamePlay Play => page.Play;
    GameData Saved => Play.Data;
    /// <summary>
    /// The end is read from the picture: the effect layer turns grey.
    /// </summary>
    bool IsOver => page.Board.EffectSprite.Grey > 0;

    void IGamePlayListener.OnFillToBoard(FillData fillData) => placements.Add(fillData);

    void IGamePlayListener.OnFillFail() => misses++;

    void IGamePlayListener.OnRoundEnd(BlockGenerateResult result) => rounds++;

    void Start(GameData saved)
    {
        Play.SetGameData(saved).StartGame();
        Pass(.7f);
    }

    void Pass(float seconds)
    {
        // Adding .1f is inexact in binary, so a span may take one frame more than its tenths
        // suggest.
        for (var passed = 0f; passed < seconds; passed += .1f)
            App.Frame(.1f);
    }

    DraggableBlock Slot(int index) => page.Tray.GetBlocks()[index];

    /// <summary>
    /// The pointer goes to where the page says the piece will cover the cell, which need not be the
    /// centre of that cell.
    /// </summary>
    void Hold(int slot, int row, int column) =>
        Game.Hold(Slot(slot).WorldCenter, page.PointerFor(slot, row, column), seconds: .05f);

    void Put(int slot, int row, int column)
    {
        Hold(slot, row, column);
        Game.Release();
    }

    Sprite? TipAt(int row, int column) =>
        GameBoard.CellOf(page.Board.TipSprite, row, column) is { Visible: true } tip ? tip.Sprite : null;

    [Fact]
    public void A_whole_game_is_played_through_the_pointer_until_nothing_fits()
    {
        Start(new());
        // The fixed seed makes the bot's random places repeatable.
        var random = new Random(5);
        for (var move = 0; move < 400 && !IsOver; move++)
        {
            // Index 3 is the holder, so a held piece is played only when no slot before it can be.
            // With -1 nothing fits but the game goes on, and a piece is moved into the holder
            // instead.
            var slot = Enumerable.Range(0, 4).FirstOrDefault(index => Play.Slots.GetSlot(index)!.CanPut, -1);
            if (slot < 0)
                Game.Drag(
                    Slot(Array.FindIndex(Saved.Slots, static left => !left.IsEmpty)).WorldCenter,
                    Slot(Holder).WorldCenter
                );
            else
            {
                var id = Play.Slots.GetSlot(slot)!.Id;
                // The bot plays well for a while, and then anywhere, so that the game ends.
                var (row, column) = move < 30 ? Play.Analyser.GetBestSolution(id) : AnyPlace(id, random);
                var before = placements.Count;
                Put(slot, row, column);
                Assert.Equal(before + 1, placements.Count);
            }
            // The wait covers the clearing effects, so the picture can be compared with the grid
            // cell by cell.
            Pass(2.5f);
            for (var cell = 0; cell < 100; cell++)
                Assert.Equal(
                    Saved.Grid.Grid[cell / 10, cell % 10] > 0,
                    GameBoard.CellOf(page.Board.GridSprite, cell / 10, cell % 10)!.Visible
                );
        }

        Assert.True(IsOver);
        // A new set comes after three pieces, but the holder can shift one between sets, which
        // allows a difference of one.
        Assert.InRange(rounds, placements.Count / 3 - 1, placements.Count / 3 + 1);
        Assert.Contains(placements, static fill => fill.ClearInfo.Count > 0);
        // The game began without a best score, so the best equals the sum over the moves.
        Assert.Equal(
            placements.Sum(fill => Play.Calculate(fill.FillInfo.Count, fill.ClearInfo.Count)),
            Saved.BestScore
        );
        Assert.All(Saved.Slots.Where(static slot => !slot.IsEmpty), slot => Assert.Empty(Places(slot.Id)));
    }

    /// <summary>
    /// GetItems throws on an empty array, so the piece must have a place. The caller makes sure of
    /// that through CanPut.
    /// </summary>
    IntVector2 AnyPlace(int id, Random random) => random.GetItems(Places(id), 1)[0];

    /// <summary>
    /// Searches the saved grid by itself, so it also serves as a check on the analyser. A shape's y
    /// counts rows and its x columns.
    /// </summary>
    IntVector2[] Places(int id) =>
        [
            .. from row in Enumerable.Range(0, 10)
            from column in Enumerable.Range(0, 10)
            where
                Config<BlockShapeConfig>
                    .Instance.GetData(id)!
                    .GetShape()
                    .All(cell => IsFree(row + cell.y, column + cell.x))
            select new IntVector2(row, column),
        ];

    bool IsFree(int row, int column) => page.Board.IsInBoard(row, column) && Saved.Grid.Grid[row, column] == 0;

    /// <summary>
    /// The best score starts at 25. Reaching exactly 25 is no record, while 66 is, and the old best
    /// then moves to PreBestScore.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 4, false)]
    [InlineData(5, 2, 25, false)]
    [InlineData(3, 3, 66, true)]
    public void A_move_scores_its_cells_and_lines_and_must_pass_the_best_to_be_a_record(
        int cells,
        int lines,
        int points,
        bool isRecord
    )
    {
        Play.SetGameData(new() { BestScore = 25 });
        Assert.Equal(isRecord, Play.AddScore(cells, lines));
        Assert.Equal((points, points, isRecord ? 25 : 0), (Saved.Score, Saved.RoundInfo.Score, Saved.PreBestScore));
    }

    [Fact]
    public void A_drag_previews_its_clear_and_an_emptied_board_is_celebrated()
    {
        // Rows 1 to 3 lack only column 9, so the upright bar clears all three and leaves the board
        // empty.
        Start(LegacyPage.Saved([Bar, Dot], "", "111111111", "111111111", "111111111"));
        Hold(0, 1, 9);
        Assert.Equal((Sprites.TileHint, Sprites.TileShadow), (TipAt(1, 0), TipAt(1, 9)));
        Game.Release();
        Assert.Null(TipAt(1, 0));
        Assert.Equal(66, Saved.Score);
        Pass(1.6f);
        Assert.All(
            page.Board.EffectSprite.All(),
            static cell => Assert.True(cell is { Visible: true, Rotate: 45, Scale.X: > .5f })
        );
    }

    [Fact]
    public void A_piece_with_one_place_is_shown_it_and_flies_home_from_any_other()
    {
        // Opening (0, 2) beside (0, 1) gives the one pair of free cells in a row.
        Start(LegacyPage.Saved([Domino, Dot], ["1..1.1.1.1", .. checkered[1..]]));
        Hold(0, 5, 5);
        Assert.Equal((Sprites.TileOnly, Sprites.TileOnly), (TipAt(0, 1), TipAt(0, 2)));
        Game.Release();
        Pass(.5f);
        Game.Drag(Slot(0).WorldCenter, new(0, 900));
        Pass(.5f);
        // Both drops count as misses: the one on an unsuitable cell and the one at (0, 900).
        Assert.Equal((2, 0, BlockState.Idle), (misses, Saved.Score, Slot(0).State));
    }

    /// <summary>
    /// With two squares left, storing one still leaves the other stuck, so an empty holder does not
    /// help. A dot in the holder fits and saves the game, while a lone square is lost once the
    /// holder is taken.
    /// </summary>
    [Theory]
    [InlineData(new[] { Square, Dot }, -1, false)]
    [InlineData(new[] { Square, Square }, -1, true)]
    [InlineData(new[] { Square, Square }, Dot, false)]
    [InlineData(new[] { Square }, Block, true)]
    public void The_game_ends_when_neither_the_slots_nor_the_holder_can_help(int[] pieces, int held, bool isOver)
    {
        var saved = LegacyPage.Saved(pieces, checkered);
        saved.Holder.OrignId = held;
        Start(saved);
        Assert.Equal(isOver, IsOver);
    }

    [Fact]
    public void A_last_piece_that_fits_nowhere_goes_into_the_holder_and_a_new_set_is_dealt()
    {
        Start(LegacyPage.Saved([Square], checkered));
        Assert.False(IsOver);
        // Storing the last piece empties the slots, which ends the round and deals three new
        // pieces.
        Game.Drag(Slot(0).WorldCenter, Slot(Holder).WorldCenter);
        Assert.Equal((Square, 1), (Saved.Holder.Id, rounds));
        Assert.DoesNotContain(Saved.Slots, static slot => slot.IsEmpty);
    }

    [Fact]
    public void A_turned_piece_spends_the_last_item_and_the_room_that_it_makes_saves_the_game()
    {
        var rotate = RotateManager.Instance;
        rotate.SetItemCount(1);
        rotate.EnterRotateMode();
        // The lying domino finds no two free cells in a row. Turned upright it fills column 0 of
        // rows 0 and 1 and clears both.
        Start(LegacyPage.Saved([Domino, Square, Square], [".111111111", ".111111111", .. checkered[2..]]));
        Play.UpdateSlot(0, SlotHandler.UpdateMethod.Rotate);
        Pass(1);
        Put(0, 0, 0);
        Pass(2);
        // The score is 2 cells plus 20 for two lines, in step with the 25 for five cells and two
        // lines above.
        Assert.Equal((0, false, 22), (rotate.ItemCount, rotate.InRotateMode, Saved.Score));
        // The two cleared rows give the squares room.
        Assert.False(IsOver);
    }

    [Fact]
    public void Saved_slots_that_the_tray_has_no_room_for_are_emptied()
    {
        Assert.False(Play.SetGameData(GameRefactor.GetCheatGameData()).CheckDirtyData());
        // The tray has three slots, so this fourth entry is the one to be emptied, leaving -1 as
        // its id.
        Saved.Slots = [.. Saved.Slots, new() { OrignId = Dot }];
        Assert.True(Play.CheckDirtyData());
        Assert.Equal([Domino, Domino, Domino, -1], Saved.Slots.Select(static slot => slot.Id));
    }

    [Fact]
    public void The_test_scene_starts_but_no_mode_gets_a_flow()
    {
        var scene = App.Root.Add(new Node()).With(new GameRefactor(page.Board, page.Tray));
        Pass(.1f);
        // The component was not added here, so the scene brought its own.
        Assert.NotNull(scene.Get<GridBlockAnimComponent>());
        Assert.True(GamePlayManager.Exists);
        Assert.All(Enum.GetValues<EGameMode>(), static mode => Assert.Null(GamePlayManager.Instance.GetGamePlay(mode)));
    }
}
