/*
 * Turns a Day into a series of goals that the bot pursues one after another: games, survey,
 * puzzle, event, keys and, on thorough days, visits to other pages. Each errand gives Bot.Pursue a
 * test for being done and a function that acts on the front screen, mostly a switch over its type.
 * That function returns true if it dealt with the screen, and false to leave it to the bot's
 * general answers. Progress within an errand sits in local variables that both functions share, so
 * it survives a kill of the game. Most errands then enter a station in the diary.
 */
using Device.SignIn;
using Game.Ads.Offers;
using Game.Events;
using Game.Events.Collections;
using Game.Events.Guides;
using Game.Events.LevelPages;
using Game.Events.Play;
using Game.Events.Play.Results;
using Game.Home;
using Game.Modes;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Dialogs.List;
using Game.Modes.Results;
using Game.Modes.Revival;
using Game.Modes.ScoreGame;
using Game.Online.Backup.Dialogs;
using Game.Online.Ranks.Dialogs;
using Game.Progression.Keys;
using Game.Progression.Statistics;
using Game.Progression.Trophies;
using Game.Props.Magnet;
using Game.Props.Rotate;
using Vorlet;

namespace Dev.ThirtyDays;

/// <summary>The things that a player sets out to do, each as a goal and what to press on the way there.</summary>
sealed class Errands(Installation installation, Bot bot, BoardMoves moves, Diary diary, Random chance)
{
    const string PlayerName = "Ada";

    /// <summary>
    /// Kept over all days, so that later sign-ins use the account instead of creating it again.
    /// </summary>
    bool hasAccount;

    HeadlessGame Game => installation.Game;
    static EGameMode Mode => GameMode.Instance.CurGameMode;

    public void Run(Day day)
    {
        // Videos are wanted only on days with a network.
        PlayGame(EGameMode.Tradition, day.Points, takesVideo: !day.Offline);
        if (day.Number == 1) // the second game has a guide of its own
            PlayGame(EGameMode.Tradition, points: 0, takesVideo: false);
        GoHome();
        FinishSurvey();
        SolvePuzzle();
        PlayEvent(day.EventLevels);
        ExchangeKeys();
        if (day.Thorough)
            LookAround(day);
        GoHome();
    }

    void LookAround(Day day)
    {
        // Hard mode is skipped until the player has unlocked it.
        if (HellManager.Instance.IsUnlocked)
            PlayGame(EGameMode.Hell, points: 100, takesVideo: false);
        VisitLeaderboard(day.Offline);
        if (!day.Offline)
        {
            // The upload comes first, so that there is a backup to restore.
            Transfer(Station.Backup, static dialog => dialog.UploadBtn);
            Transfer(Station.Restore, static dialog => dialog.DownloadBtn);
        }
        Visit<CalendarUI>(static home => home.Settings, static menu => menu.Calendar.Button);
        Visit<StatisticsDataUI>(static home => home.TotalScore);
        // The medals are visited only once an event medal has been reached.
        if (diary.Stations.ContainsKey(Station.EventMedal))
            Visit<CollectionPage>(static home => home.Medals);
    }

    /// <summary>Stays until the home page has been left in peace for a moment.</summary>
    void GoHome()
    {
        var looks = 0;
        bot.Pursue(
            "get home",
            () => looks > 2 && Game.Front() is HomePageUI,
            front =>
            {
                // Counts looks at the home page in a row, and starts again when anything else
                // comes to the front. The third one ends the errand: 1, 2, 3, and 3 > 2. Returning
                // false lets the general answers close other screens; on the home page they do
                // nothing.
                looks = front is HomePageUI ? looks + 1 : 0;
                return false;
            }
        );
    }

    /// <summary>Taps the first target that can be reached, or else waits.</summary>
    bool Press(params Node?[] targets)
    {
        // The result of the tap is dropped on purpose: true tells the bot that the screen is dealt
        // with, so it waits and tries again and does not back out.
        Game.TryTap(targets);
        return true;
    }

    void PlayGame(EGameMode mode, int points, bool takesVideo)
    {
        // Set when the result of a game in the wanted mode shows. Until then neither the play page
        // nor the home page counts as done, as "or" joins the two types within one pattern.
        var isOver = false;
        var hasTurned = false;
        // Each look at the revival offer uses up one try, whether or not the tap lands. After
        // three, or at once when no video is wanted, the offer is left to the general answers.
        var videoTaps = takesVideo ? 3 : 0;
        bot.Pursue(
            $"finish a game of {mode}",
            () => isOver && Game.Front() is ScorePageUI or HomePageUI,
            front =>
            {
                isOver |= front is ResultUI && Mode == mode;
                return front switch
                {
                    HomePageUI home => Start(home, mode),
                    RevivalUI offer when videoTaps-- > 0 => Press(offer.VideoButton),
                    ScorePageUI when Mode == mode => Move(),
                    _ => false,
                };
            }
        );
        // Any mode but Hell counts as classic.
        diary.Reach(mode == EGameMode.Hell ? Station.HardMode : Station.Classic);

        bool Move()
        {
            var game = (ScoreGameController)GameMode.Instance.GetCurrentGameController()!;
            // Plays well below the target and badly from there on, so that the game ends. With 0
            // points it plays badly from the first move.
            var well = game.GetGameDataHandler().CurScore < points;
            if (game.GetGameDataHandler().HasRevival)
                diary.Reach(Station.Revival);
            var rotate = RotateManager.Instance;
            if (!hasTurned && rotate is { IsRotateUnlocked: true, ItemCount: > 0 })
            {
                // TurnPieces needs two calls. At the first the mode is still off, so this stays
                // false while the mode is switched on; at the second it becomes true and the
                // pieces are turned. After that the pieces are not turned again for practice in
                // this game.
                hasTurned = rotate.InRotateMode;
                moves.TurnPieces();
            }
            else if (!OpenPurse() && (well || !UseMagnet()))
                moves.PlayForPoints(well);
            return true;
        }
    }

    /// <summary>
    /// Returns whether a ticket was tapped; if so, the move waits for the next look.
    /// </summary>
    bool OpenPurse() => Game.TryTap(Game.All<PurseTicket>().FirstOrDefault());

    /// <summary>
    /// Needs exactly one magnet that can be clicked or offers a video, and a network. Even then it
    /// is tapped in only one look out of five, so that ordinary moves go on between.
    /// </summary>
    bool UseMagnet() =>
        Game.All<MagnetPropUI>() is [{ State: EMagnetBtnState.Click or EMagnetBtnState.Video } magnet]
        && Game.App.Network.IsReachable
        && chance.Next(5) == 0
        && Game.TryTap(magnet);

    bool Start(HomePageUI home, EGameMode mode)
    {
        var toggle = home.ModeToggle;
        // With no toggle to use, or the right mode already chosen, the game can start. Otherwise
        // this look only switches the mode, and a later one presses start.
        if (!toggle.Active || toggle.SelectedMode == mode)
            return Press(home.Start);
        // Reads as (mode == Tradition) != RightToLeft: classic is on the left, but on the right in
        // languages written from right to left, where the halves are swapped.
        var isLeft = mode == EGameMode.Tradition != Game.App.Terms.RightToLeft;
        // A quarter of the width from the centre is the middle of a half: at a width of 200 the
        // tap lands 50 to the left or right.
        Game.Tap(toggle.WorldCenter + new Vector2(toggle.Size.X / (isLeft ? -4 : 4), 0));
        return true;
    }

    /// <summary>A survey that was broken off waits behind its icon.</summary>
    void FinishSurvey() =>
        bot.Pursue(
            "finish the survey",
            () => Game.Front() is HomePageUI { SurveyIcon.Active: false },
            front => front is HomePageUI home && Press(home.SurveyIcon)
        );

    void SolvePuzzle()
    {
        // Remembered so that the errand ends once the number falls below it, that is, after one
        // puzzle and not after all of them.
        var unsolved = PuzzleManager.Instance.GetUnCompletePuzzleCount();
        if (unsolved == 0)
            return;
        bot.Pursue(
            "solve a puzzle",
            () => PuzzleManager.Instance.GetUnCompletePuzzleCount() < unsolved,
            front =>
                front switch
                {
                    HomePageUI home => Press(home.Dock.GetPuzzleEntry()),
                    PuzzleTaskUI => Press([.. Game.All<PuzzleTaskItem>().Select(static row => row.playButton)]),
                    PuzzlePlayPageUI => Solve(),
                    _ => false,
                }
        );
        diary.Reach(Station.Puzzle);

        bool Solve()
        {
            // One move per look, so that dialogs and kills can come in between.
            Game.Player.Solve(moves: 1);
            return true;
        }
    }

    void PlayEvent(int levels)
    {
        // A result screen stays in front for several looks; the set counts it once. Lost levels
        // count as well as won ones.
        var results = new HashSet<Node>();
        // Without a current player the last test gives null, which is not false, so the errand
        // ends at once, as it does for a completed event.
        bot.Pursue(
            "play the event",
            () => results.Count >= levels || ActivityManager.Instance.GetCurrentPlayer()?.IsComplete() != false,
            front =>
            {
                if (front is LevelResultUI)
                    results.Add(front);
                return front switch
                {
                    HomePageUI home => Press(home.Find<ActivityEntry>()),
                    LevelPageFrame => Press(Game.All<LevelPageUI>().FirstOrDefault()?.playButton),
                    ActivitySuccessUI won => Press(won.NextLevel),
                    ActivityFailureUI lost => Press(lost.Retry),
                    ActivityPlayPageUI page => Play(page),
                    _ => false,
                };
            }
        );

        bool Play(ActivityPlayPageUI page)
        {
            // May make no move while the level is busy; true still keeps the bot on the page.
            moves.PlayLevel(page);
            return true;
        }
    }

    /// <summary>
    /// If no exchange is available, the goal is reached before the first look and nothing is
    /// tapped.
    /// </summary>
    void ExchangeKeys() =>
        bot.Pursue(
            "exchange keys",
            static () => KeyExchangeManager.Instance.State != KeyExchangeManager.EState.Available,
            front => front is HomePageUI && Press(Game.All<keyExchangeWidget>().FirstOrDefault())
        );

    void VisitLeaderboard(bool isOffline)
    {
        // Counts looks at the board itself, so it stays open for six of them. The comparison in
        // the switch is true each time and only lets the counting serve as a result.
        var looks = 0;
        bot.Pursue(
            "see the leaderboard",
            () => looks > 5,
            front =>
                front switch
                {
                    HomePageUI home => Press(home.Leaderboard),
                    LoginBoardUI { Nickname.Text.Value: "" } form when !isOffline => Game.TryType(
                        form.Nickname,
                        PlayerName
                    ) || true,
                    LoginBoardUI form when !isOffline => Press(form.Ok),
                    RankBoardDialog => ++looks > 0,
                    _ => false,
                }
        );
        // Seeing the board is not enough: the station counts only if some text on the screen is
        // exactly the player's name.
        if (Game.All<Text>().Exists(static text => text.Value == PlayerName))
            diary.Reach(Station.Leaderboard);
    }

    void Transfer(Station station, Func<BackupHomeUI, Node> button)
    {
        // Makes sure that the success screen follows a confirmation given in this errand, as
        // upload and restore end on the same type of screen.
        var isConfirmed = false;
        bot.Pursue(
            $"reach {station}",
            () => isConfirmed && Game.Front() is LoadSuccessUI,
            front =>
                front switch
                {
                    HomePageUI home => Press(home.Settings),
                    SettingUI menu => Press(menu.Backup),
                    BackupLogInUI signIn => Press(signIn.FacebookLogInBtn),
                    SignInPanel panel => SignIn(panel),
                    BackupHomeUI backup => Press(button(backup)),
                    LoadConfirmUI question => isConfirmed = Press(question.YesBtn),
                    BackupLoadingUI or BackupNoticeUI => true,
                    _ => false,
                }
        );
        diary.Reach(station);
    }

    bool SignIn(SignInPanel panel)
    {
        // Fills only empty fields, because the panel can be met again over several looks.
        if (panel.AccountName.Text.Value == "")
            Game.TryType(panel.AccountName, PlayerName);
        if (panel.Password.Text.Value == "")
            Game.TryType(panel.Password, "correct horse");
        // The button is chosen by the old value. Once a tap on "create" lands, the flag stays true
        // and later looks sign in.
        hasAccount |= Game.TryTap(hasAccount ? panel.SignIn : panel.CreateAccount);
        return true;
    }

    /// <summary>
    /// Opens a page from the home page, or through the menu if inMenu is given. The page is left
    /// open; the next errand finds its own way back.
    /// </summary>
    void Visit<T>(Func<HomePageUI, Node> onHomePage, Func<SettingUI, Node>? inMenu = null) =>
        bot.Pursue(
            $"open {typeof(T).Name}",
            () => Game.Front() is T,
            front =>
                front switch
                {
                    HomePageUI home => Press(onHomePage(home)),
                    SettingUI menu when inMenu != null => Press(inMenu(menu)),
                    _ => false,
                }
        );
}
