/*
 * Checks how a classic game is lost, and what can still avert it: turning a piece, parking the
 * last one, or a revival by video. Most tests lay pieces on the half-filled stripes board, where
 * 102 fits only when turned, and 118 and 119 do not fit at all. A loss sets IsEnding at once,
 * while the revival offer, the counters and the result follow as the game runs on. Tests therefore
 * read the counters first and compare them after some seconds.
 */
using Game.Analytics.Counters;
using Game.Home;
using Game.Modes;
using Game.Modes.Revival;
using Game.Online.Ranks.Strip;
using Game.Props;
using Game.Props.Rotate;
using Tests.Ads;

namespace Tests.Modes.Classic;

public sealed class LostGameTests : PlayedGame
{
    /// <summary>
    /// Exposes the arguments the game passes with its offer, so that a test can answer through
    /// Success or Failure without any buttons.
    /// </summary>
    sealed class RevivalDialog : BaseUI
    {
        public RevivalUIArgs Args => (RevivalUIArgs)Arg!;
    }

    /// <summary>
    /// The first number counts lost games, the second ended ones. They differ on a restart, which
    /// raises only the second.
    /// </summary>
    static (int, int) EndCounts => (Count(DataKind.GAME_TIMES_OVER), Count(DataKind.GAME_TIMES_END));
    /// <summary>
    /// Null while no offer is open. The cast holds only after EnableRevival has registered the test
    /// dialog.
    /// </summary>
    static RevivalDialog? OpenRevival => (RevivalDialog?)UIManager.Instance.GetBaseUI(UIType.Revival);

    /// <summary>
    /// Must run before the loss, because it both makes a video available and registers the dialog
    /// that the offer opens.
    /// </summary>
    void EnableRevival()
    {
        game.OfferVideo();
        UIManager.Instance.InitUiInfoAttributes([
            new(
                UIType.Revival,
                UILayer.Dialog,
                "Prefab/Test/Revival",
                static () => new Node(),
                static () => new RevivalDialog()
            ),
        ]);
    }

    [Fact]
    public void A_turned_piece_for_the_last_item_ends_the_game_once()
    {
        // The single rotation is used up by the placed piece. 104 and 119 then fit nowhere, so
        // rotate mode must end together with the game, and the loss must be counted once.
        RotateManager.Instance.SetItemCount(1);
        RotateManager.Instance.EnterRotateMode();
        SetBoard([102, 104, 119], stripes);
        game.Tap(Classic.GetSlotsContainer().GetSlotView(0));
        game.Run(seconds: .3f);
        var (over, ended) = EndCounts;
        game.Player.Put(0, new(0, 1));
        game.Run(seconds: 3);
        Assert.Equal(
            (true, false, (over + 1, ended + 1)),
            (Classic.IsEnding, RotateManager.Instance.InRotateMode, EndCounts)
        );
    }

    /// <param name="won">The rotations won on the home page after the start.</param>
    [Theory]
    [InlineData(102, 1, 0, "goes on")]
    [InlineData(102, 0, 1, "goes on")]
    [InlineData(102, 0, 0, "ends")]
    [InlineData(119, 1, 0, "is replaced")]
    public void A_saved_game_without_a_move_is_shown_again_if_a_turn_would_save_it(
        int piece,
        int items,
        int won,
        string outcome
    )
    {
        // The four cases are: a turn helps and one is in stock; a turn helps and one is won on the
        // home page; a turn would help but none is left; and no turn helps. The last is replaced
        // by an empty board, while the third keeps its 50 cells and shows the result.
        RotateManager.Instance.EnterRotateMode();
        SetBoard([piece, 119, 0], stripes);
        RotateManager.Instance.SetItemCount(items);
        // No move has been made, so the data is marked as changed by hand before the app closes.
        Classic.GetGameDataHandler().SetDirty();
        game.App.Close();
        game.Dispose();
        game = Launched();
        game.Start();
        game.Run(seconds: 4);
        Assert.Equal(UIType.HomePage, UIManager.Instance.Front);
        // The saved game waits behind the home page. A rotation won here still saves it, so its
        // fate must not be decided before the player presses Start.
        RotateManager.Instance.AddFromFree(won, needUpdate: true);
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 4);
        Assert.Equal(
            (outcome == "goes on", outcome == "is replaced" ? 0 : 50, outcome == "ends"),
            (RotateManager.Instance.InRotateMode, Grid.FillCount(), UIManager.Instance.IsUIOpened(UIType.NewResult))
        );
    }

    [Fact]
    public void A_game_killed_between_its_loss_and_its_result_shows_that_later_and_counts_once()
    {
        game.OfferVideo();
        // Piece 102 would fit if turned, but without a rotation the board is lost.
        RotateManager.Instance.SetItemCount(0);
        SetBoard([102, 119, 0], stripes);
        game.Run(seconds: 2);
        Assert.True(UIManager.Instance.IsUIOpened(UIType.Revival));
        // Writes out what has been saved so far, so that the kill finds the pending loss on disk.
        game.App.Files.Flush();
        KillAndStart();
        game.Run(seconds: 4);
        // After the start the result appears without a second offer, and both counters stand at
        // one although the loss was met in two runs of the app.
        Assert.Equal(
            (true, 1, 1),
            (
                UIManager.Instance.IsUIOpened(UIType.NewResult),
                Count(DataKind.GAME_TIMES_OVER),
                FirstWeekDaysInfoManager.GetFinishNormalGameTimes(Env.DaysSinceFirstLaunch())
            )
        );
    }

    [Fact]
    public void A_record_of_the_week_is_celebrated_with_its_score_also_when_a_new_week_has_begun()
    {
        // A score of 30 beats only the week's 5. It stays below the 400 of month and year and the
        // overall 500, so the record shown can only be the weekly one.
        RestoreBest(500);
        Classic.Dash.SetBestScoreInfoOfYear(400);
        Classic.Dash.SetBestScoreInfoOfMonth(400);
        Classic.Dash.SetBestScoreInfoOfWeek(5);
        Classic.Restart();
        Classic.CheatAddScore(30);
        game.OfferVideo();
        RotateManager.Instance.SetItemCount(0);
        SetBoard([102, 119, 0], stripes);
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.Revival));
        game.Run(seconds: 1);

        // The week changes while the offer is open, between reaching the score and showing the
        // result. The score must count as a record all the same.
        game.SkipTime(TimeSpan.FromDays(7));
        game.Tap(game.One<RevivalUI>().Close);
        game.RunUntil(() => game.All<LeaderboardWidget>().Count > 0);
        Assert.Equal("30", game.One<LeaderboardWidget>().Find<RecordText>()!.Value);
        Assert.Equal(30, Classic.Dash.GetBestScoreOfWeek());
    }

    [Fact]
    public void A_piece_that_only_a_turn_can_save_asks_for_it()
    {
        RotateManager.Instance.EnterRotateMode();
        SetBoard([102, 119, 0], stripes);
        // Slot 0 holds the piece that a turn can save and gets the honey tint. Slot 1 holds 119,
        // which no turn helps, and stays plain.
        var marks = Array.ConvertAll([0, 1], slot => (Image)Classic.GetSlotsContainer().GetZoneOrHolderRotateImg(slot));
        Assert.Equal([Theme.Honey, Theme.Porcelain], marks.Select(static mark => mark.Tint));
        game.Tap(Classic.GetSlotsContainer().GetSlotView(0));
        game.Run(seconds: .3f);
        // Once turned, the piece fits and no longer asks for it.
        Assert.Equal(Theme.Porcelain, marks[0].Tint);
    }

    [Theory]
    [InlineData(102, 1, true)]
    [InlineData(102, 0, false)]
    [InlineData(119, 1, false)]
    public void Rotate_mode_switches_on_instead_of_a_loss_that_a_turn_can_avert(int piece, int items, bool goesOn)
    {
        RotateManager.Instance.SetItemCount(items);
        // The fourth id goes into the holder. Piece 101 still fits, so nothing is decided until it
        // has been placed.
        SetBoard([101, piece, 119, 119], stripes);
        Assert.Equal((false, false), (RotateManager.Instance.InRotateMode, Classic.IsEnding));
        game.Player.Put(0, new(0, 1));
        Assert.Equal((goesOn, !goesOn), (RotateManager.Instance.InRotateMode, Classic.IsEnding));
        // With a turn available two calls succeed before the game ends. Otherwise the first
        // returns false and the second is not made.
        Assert.Equal(goesOn, game.Player.PlayBestMove() && game.Player.PlayBestMove());
        Assert.True(Classic.IsEnding);
    }

    [Fact]
    public void Rotate_mode_comes_back_on_when_it_is_left_while_only_a_turned_piece_fits()
    {
        // Rotate mode is not entered by hand here: the board itself switches it on, as only 102
        // can be saved and only by a turn.
        SetBoard([102, 119, 0], stripes);
        game.Tap(Classic.GetSlotsContainer().GetSlotView(0));
        game.Run(seconds: .6f);
        Assert.Equal([103, 119], Tray.GetSlotBlocks());
        // Leaving the mode takes back the unplayed turn, so 103 becomes 102 again. That piece does
        // not fit, so the mode must return instead of the game ending.
        game.Tap(game.One<RotatePropPanel>());
        game.Run(seconds: .6f);
        Assert.Equal((true, false), (RotateManager.Instance.InRotateMode, Classic.IsEnding));
        Assert.True(game.One<RotatePropPanel>().Find<PropButton>()!.On);
        Assert.Equal([102, 119], Tray.GetSlotBlocks());
    }

    [Fact]
    public void The_rotations_that_a_move_wins_count_before_the_game_is_lost()
    {
        // The only rotation is spent on turning 104, which then fills the last column of the three
        // top rows. Clearing three lines wins a new rotation, and the remaining 109 pieces need
        // it. Checking for a loss before adding the reward would end the game wrongly.
        RotateManager.Instance.SetItemCount(1);
        RotateManager.Instance.EnterRotateMode();
        var gap = Enumerable.Repeat("XXXXXXXXX.", 3);
        var checkered = Enumerable.Range(0, 7).Select(static row => row % 2 == 0 ? "X.X.X.X.X." : ".X.X.X.X.X");
        SetBoard([104, 109, 109, 109], [.. gap, .. checkered]);
        game.Tap(Classic.GetSlotsContainer().GetSlotView(0));
        game.Run(seconds: .4f);
        game.Player.Put(0, new(0, 9));
        Assert.Equal((true, false), (RotateManager.Instance.InRotateMode, Classic.IsEnding));
    }

    [Fact]
    public void A_last_piece_is_led_to_the_holder_before_a_turn_is_spent_on_it()
    {
        // The holder is empty, and parking the last piece brings a new set. The game therefore
        // neither ends nor switches on rotate mode, although 102 does not fit as it lies.
        SetBoard([102, 0, 0], stripes);
        Assert.Equal((false, false), (RotateManager.Instance.InRotateMode, Classic.IsEnding));
    }

    [Fact]
    public void No_move_or_prop_is_accepted_while_the_game_ends()
    {
        EnableRevival();
        RotateManager.Instance.EnterRotateMode();
        SetBoard([118, 119, 0], stripes);
        // The board is lost as soon as it is set. A turn, a parked piece and the magnet are then
        // tried in turn, and the board, holder and tray must remain as they were.
        var before = string.Concat(Grid.GetBoardData().Cast<int>());
        game.Tap(Classic.GetSlotsContainer().GetSlotView(0));
        game.Run(seconds: .3f);
        game.Drag(
            Classic.GetSlotsContainer().GetSlotView(1).WorldCenter,
            Classic.GetSlotsContainer().GetHolderRect()!.WorldCenter
        );
        Classic.UseMagnet();
        Assert.Equal(
            (true, before, 0),
            (Classic.IsEnding, string.Concat(Grid.GetBoardData().Cast<int>()), Tray.GetHolderBlock())
        );
        Assert.Equal([118, 119], Tray.GetSlotBlocks());
    }

    [Fact]
    public void Restarting_while_the_game_ends_cancels_the_revival_offer()
    {
        EnableRevival();
        SetBoard([118, 118, 118], stripes);
        var (over, ended) = EndCounts;
        Restart.CurrentGame(EGameMode.Tradition);
        game.Run(seconds: 5);
        // The abandoned game counts as ended but not as lost, since the restart comes before the
        // loss is counted.
        Assert.Equal((false, null, (over, ended + 1), 0), (Classic.IsEnding, OpenRevival, EndCounts, Grid.FillCount()));
        Assert.True(game.Player.PlayBestMove());
    }

    [Fact]
    public void A_video_revives_a_game_once()
    {
        EnableRevival();
        // The second slot is empty and 119 is in the holder, so the offer must list only the two
        // 118 pieces.
        SetBoard([118, 0, 118, 119], stripes);
        var (over, ended) = EndCounts;
        game.Run(seconds: 2);
        Assert.Equal([118, 118], OpenRevival!.Args.Slots.Select(static piece => piece.id));
        OpenRevival.Args.Success();
        UIManager.Instance.Close(UIType.Revival);
        // A revival keeps the 50 cells on the board, fills all three slots and empties the holder.
        Assert.Equal(
            (false, 3, 50, 0),
            (
                Classic.IsEnding,
                Classic.GetBlockSlotHandler().GetSlotsNotEmptyCount(),
                Grid.FillCount(),
                Tray.GetHolderBlock()
            )
        );
        // Props and moves were locked while the game was ending and must work again now.
        game.Tap(game.One<RotatePropPanel>());
        Assert.True(RotateManager.Instance.InRotateMode);
        Assert.True(game.Player.PlayBestMove());

        RotateManager.Instance.ExitRotateMode();
        SetBoard([118, 118, 118], stripes);
        game.Run(seconds: 5);
        // The counters were read before the first loss. A rise of only one shows that the revived
        // loss was not counted, and the second loss brings no new offer.
        Assert.Equal(
            (true, null, (over + 1, ended + 1)),
            (UIManager.Instance.IsUIOpened(UIType.NewResult), OpenRevival, EndCounts)
        );
    }

    [Fact]
    public void Only_the_first_answer_to_the_revival_offer_counts()
    {
        EnableRevival();
        SetBoard([118, 118, 118], stripes);
        var (over, ended) = EndCounts;
        game.Run(seconds: 2);
        // Kept in a variable so that the later answers reach the same offer even after the first
        // has closed it.
        var asked = OpenRevival!.Args;
        asked.Failure();
        asked.Failure();
        asked.Success();
        Assert.Equal((true, (over + 1, ended + 1)), (Classic.IsEnding, EndCounts));
    }
}
