/*
 * Moves a player between classic, hard, puzzle and event boards and checks which mode is selected,
 * which game goes on and where an end is shown. GoHome and Play are the routes between modes: back
 * to the home page, set the toggle if needed, then start. PlayHard unlocks hard mode and ends its
 * guide first. Several tests relaunch on the same saved data to see what is remembered.
 */
using Game.Board.Pieces;
using Game.Events;
using Game.Events.LevelPages;
using Game.Events.Play;
using Game.Home;
using Game.Modes;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Dialogs;
using Game.Props.Rotate;

namespace Tests.Modes;

/// <summary>A player who changes between classic and hard mode.</summary>
public sealed class ScoreModeTests : PlayedGame
{
    /// <summary>
    /// Read through Event when a game is launched, so a change takes effect with the next launch.
    /// </summary>
    string? runningEvent;

    static EGameMode Mode => GameMode.Instance.CurGameMode;
    static IGameController Running => GameMode.Instance.GetCurrentGameController()!;

    protected override string? Event => runningEvent;
    HomePageUI Home => game.One<HomePageUI>();

    void GoHome()
    {
        // How many presses are needed depends on where the player is; five is the limit, and the
        // check below fails if that was not enough.
        for (var presses = 0; presses < 5 && !UIManager.Instance.IsUIOpened(UIType.HomePage); presses++)
        {
            game.Back(); // the first may close a dialog
            game.Run(seconds: 1);
        }
        Assert.True(UIManager.Instance.IsUIOpened(UIType.HomePage));
    }

    void Play(EGameMode mode)
    {
        GoHome();
        // A tap flips the toggle, so it must be left alone when it already shows the wanted mode.
        if (Home.ModeToggle.SelectedMode != mode)
            game.Tap(Home.ModeToggle);
        game.Tap(Home.Start);
        game.Run(seconds: 2);
        Assert.Equal(mode, Mode);
    }

    void PlayHard()
    {
        UnlockHardMode();
        HellManager.Instance.OnHellGuideFinished();
        Play(EGameMode.Hell);
    }

    void Tap(Node button)
    {
        game.Tap(button);
        game.Run(seconds: 1);
    }

    void LoseRunningGame()
    {
        var cells = new int[10, 10];
        // Turns the striped pattern into cells, where a dot is empty and anything else filled;
        // index 37 is row 3, column 7.
        for (var i = 0; i < 100; i++)
            cells[i / 10, i % 10] = stripes[i / 10][i % 10] == '.' ? 0 : 1;
        // Hands the running game, whichever mode it is, a board on which it ends, and the seconds
        // after it let that happen.
        Running.NewTutorialGame([118, 118, 118], -1, BlockSlotDataManager.InvalidPos, cells, false, null, false);
        game.Run(seconds: 3);
    }

    [Fact]
    public void The_other_board_does_not_show_before_the_transition_covers_the_home_page()
    {
        UnlockHardMode();
        GoHome();
        game.Tap(Home.ModeToggle);
        game.Tap(Home.Start);
        // After 0.2 seconds the transition does not cover the home page yet; after 0.4 the hard
        // board must be open beneath it.
        game.Run(seconds: .2f);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.HellPlayPage));
        game.Run(seconds: .2f);
        Assert.True(UIManager.Instance.IsUIOpened(UIType.HellPlayPage));
    }

    [Theory]
    [InlineData("climb")]
    [InlineData("garden")]
    public void Neither_looking_at_an_event_nor_playing_it_turns_the_switch(string pack)
    {
        runningEvent = pack;
        // The event is read at launch, so the game has to be started again before it shows on the
        // home page.
        KillAndStart();
        ActivityManager.Instance.GetCurrentPlayer()!.CropHandler?.FinishSunFlowerTeach();
        PlayHard();
        List<EGameMode> shown = [];
        // The first round plays the event and the other two just open its page; after each the
        // toggle must still show hard mode.
        foreach (var plays in new[] { true, false, false })
        {
            GoHome();
            Tap(Home.Dock.GetActivityNode());
            if (plays)
            {
                Tap(game.One<LevelPageUI>().playButton);
                Tap(game.One<ActivityPlayPageUI>().BackButton);
            }
            Tap(game.One<LevelPageUI>().backButton);
            shown.Add(Home.ModeToggle.SelectedMode);
        }
        Assert.Equal([EGameMode.Hell, EGameMode.Hell, EGameMode.Hell], shown);
    }

    [Fact]
    public void A_launch_and_the_end_of_a_puzzle_lead_to_the_mode_that_was_played_last()
    {
        // Classic is entered after hard mode, so it is the mode to return to, first after a launch
        // and then after a puzzle.
        PlayHard();
        Play(EGameMode.Tradition);
        KillAndStart();
        Assert.Equal(EGameMode.Tradition, Mode);

        var puzzles = PuzzleManager.Instance;
        puzzles.StartPuzzle(puzzles.Supply.AddPuzzle(PuzzleConfig.GetDataSet().Keys.First())!.id, default);
        game.Run(seconds: .1f);
        game.Dispose();
        game = Launched();
        game.Start();
        // A launch in the middle of a puzzle goes straight back into it, yet leaving it must still
        // lead to classic.
        Assert.Equal(EGameMode.Puzzle, Mode);
        game.Back();
        game.Run(seconds: 1);
        Tap(game.One<PuzzleExitConfirmUI>().exitBtn);
        Assert.Equal(EGameMode.Tradition, Mode);
    }

    [Fact]
    public void A_game_whose_last_rotation_was_spent_elsewhere_ends_where_the_player_sees_it()
    {
        PlayHard();
        Play(EGameMode.Tradition);
        // Leaves the classic game dependent on the one rotation that is left, so it does not end
        // yet.
        SetBoard([102, 119, 0], stripes);
        RotateManager.Instance.SetItemCount(1);
        game.App.Close();
        game.Dispose();
        game = Launched();
        game.Start();
        Play(EGameMode.Hell);
        // Rotations are shared between the modes, so spending the last one here also ends the
        // classic game.
        RotateManager.Instance.CostRotateItem(1);
        game.Run(seconds: 3);
        // The classic result must not open over the hard board. It appears once the player is back
        // in classic, above the 50 cells that were left.
        Assert.Equal(UIType.HellPlayPage, UIManager.Instance.Front);
        Play(EGameMode.Tradition);
        game.Run(seconds: 2);
        Assert.Equal((UIType.NewResult, 50), (UIManager.Instance.Front, Grid.FillCount()));
    }

    [Fact]
    public void Once_a_backup_has_locked_hard_mode_the_classic_game_goes_on_and_counts_when_it_ends()
    {
        PlayHard();
        LoseRunningGame();
        // The restored backup takes the best score to 3071, after which hard mode is locked and
        // the launch must fall back to classic.
        RestoreBest(3071);
        game.Run(seconds: .1f);
        KillAndStart();
        Assert.Equal(EGameMode.Tradition, Mode);

        LoseRunningGame();
        // One game_end event and a session that is no longer alive show that the classic loss was
        // counted.
        Assert.Single(SentEvents.Of("game_end", "score"));
        Assert.False(Running.GetGameSessionInfoManager()!.GameSessionInfo.alive);
    }
}
