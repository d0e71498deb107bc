/*
 * Plays the result screen in one pass: Apply or ApplyForNewResult chooses between server boards
 * and invented rivals, sets up the player's row and starts Play. Play adds the rows behind,
 * requests the boards if there is an account, then runs the climb and times the sound to it.
 * Boards arrive through OnBoards, which the invented path calls directly and the server path
 * subscribes to. Both ranks count from 0 and stay null while unknown, and Play compares them at
 * the end to decide on the rank-up heading. DisApply fades the widget out, raises DisAppearAction
 * and destroys it.
 */
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Board;
using Game.Online.Ranks.Simulated;
using static Game.Online.Ranks.RankData;
using static Game.Online.Ranks.Simulated.DummyLeaderBoardManager;

namespace Game.Online.Ranks.Strip;

/// <summary>Shows the player's row climbing past its rivals, between a game and its result.</summary>
public sealed class LeaderboardWidget : Node
{
    /// <summary>
    /// With all twelve rows active and two kept as visible neighbours, the climb passes ten row
    /// steps. Fewer active rows make it shorter.
    /// </summary>
    const int RowsBehind = 12;
    /// <summary>
    /// Counted from the moment the last row has been added, not from the opening of the widget.
    /// </summary>
    const float SecondsToSound = 2;

    /// <summary>How long the sound's scale rises to the bell with which the row lands.</summary>
    const float ScaleSeconds = .5f;

    public readonly RivalStrip Strip = new() { Position = new(0, -48) };
    public readonly UIButton Continue = new(TextString.continue_, ButtonStyle.Primary, fontSize: Theme.TitleFont)
    {
        Position = Page.At(540, 1636),
        Size = new(640, 152),
    };

    readonly PageText title = new(TextString.ui_leaderboard_newscore, Theme.HeadlineFont)
    {
        Color = Theme.Honey,
        Position = Page.At(540, 252),
        Size = new(900, 180),
    };
    readonly RecordText score = new("")
    {
        Position = new(0, -12),
        Size = new(760, 0),
        MinFontSize = Theme.TitleFont,
    };
    readonly Surface rivals = new(Panel.Style(64)) { Position = Page.At(540, 1112) };
    readonly Pill pill = new() { Anchor = Anchor.Top, Position = new(0, -76) };

    /// <summary>The rank before this game, where it is known.</summary>
    int? rankBefore;
    /// <summary>
    /// Stays null until a board with the player's own row arrives.
    /// </summary>
    int? rankNow;

    public LeaderboardWidget()
    {
        Anchor = Anchor.Fill;
        Continue.actionClick = OnClick;
        pill.Show(TextString.ui_leaderboard_title);
        var crown = new Image(Sprites.Crown) { Anchor = Anchor.Top, Size = Sprites.Crown.Size * 1.4f };
        this.With(
            new BlossomBranch(.62f),
            title,
            new Surface(Panel.Style(72)) { Position = Page.At(540, 540), Size = new(840, 280) }.With(score, crown),
            rivals.With(Strip, pill),
            Continue
        );
    }

    public event Action? DisAppearAction;

    /// <summary>
    /// Types without a text of their own, None and AllTime among them, get the general one.
    /// </summary>
    public static string GetNewRecordText(DashType type) =>
        type switch
        {
            DashType.Week => TextString.ui_dashboard_week_new_score,
            DashType.Month => TextString.ui_dashboard_month_new_score,
            DashType.Year => TextString.ui_dashboard_year_new_score,
            _ => TextString.ui_leaderboard_newscore,
        };

    public void Apply(int bestScore, int prevBestScore)
    {
        if (!RankManager.Instance.AccountCreated)
        {
            // Read before GetResult, so nothing that call does can alter the rank to compare with.
            rankBefore = DummyLeaderBoardManager.Instance.Rank;
            ShowInvented(DummyLeaderBoardManager.Instance.GetResult(bestScore, prevBestScore), bestScore);
            return;
        }
        rankBefore = RankManager.Instance.CachedWorld(RankManager.CurrentType)?.Self?.rank;
        // The rank 0 is only a filler: a main row that waits for the board shows no place until
        // its data comes.
        Strip.Player.Init(rank: 0, bestScore, main: true, remoteIdx: 0);
        RankLogicHandler.FetchDataListener += OnBoards;
        Run(Play(new(CurrentRank: 0, [], []), bestScore, rivalsFromServer: true));
    }

    /// <summary>The server has no boards for the record of a day, week, month or year, so these are always invented.</summary>
    public void ApplyForNewResult(DashType type, int bestDashScore, int bestScore, int prevBestScore)
    {
        title.Value = GetNewRecordText(type);
        // The title keeps the type's text even where this falls back to the overall best score.
        if (type is DashType.None or DashType.AllTime || !GameABTest.IsDashTest())
            Apply(bestScore, prevBestScore);
        else
            ShowInvented(DummyLeaderBoardManager.Instance.GetResultForWeeks(bestDashScore), bestDashScore);
    }

    void ShowInvented(DummyResult result, int best)
    {
        Strip.Player.Init(result.CurrentRank, best, main: true, PlayerWidget.Simulated);
        // Fills in the rows ahead and rankNow at once, as no subscription is made on this path.
        OnBoards(result.ToBoard(best), null);
        Run(Play(result, best, rivalsFromServer: false));
    }

    IEnumerator<Wait> Play(DummyResult result, int best, bool rivalsFromServer)
    {
        score.Value = $"{best:N0}";
        this.FadeTo(1, .24f, from: 0);
        this.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
        var rivalScore = 0;
        for (var row = 1; row <= RowsBehind; row++)
        {
            // Pauses before rows 1, 3, 5 and so on, which spreads the creation of rows over
            // frames, two at a time.
            if (row % 2 == 1)
                yield return Wait.Frame;
            // Takes the scores from the end of the array. With three of them, rows 1, 2 and 3 get
            // indices 2, 1 and 0, and later rows repeat the last score taken. An empty array
            // leaves 0.
            if (row <= result.BackPlayers.Length)
                rivalScore = result.BackPlayers[^row];
            Strip
                .AddRowBehind()
                .Init(
                    result.CurrentRank + row,
                    rivalScore,
                    main: false,
                    rivalsFromServer ? row : PlayerWidget.Simulated
                );
        }
        // Comes after the loop, so that each waiting row already listens when the answer arrives.
        if (RankManager.Instance.AccountCreated)
            RankLogicHandler.FetchRankDataInResult(RankManager.CurrentType);

        // Waits 2 + 0.5 - 1.4 = 1.1 seconds. The climb then runs for 0.9 seconds before the sound
        // starts at second 2, and the row lands at 2.5 as the scale reaches its bell.
        yield return Wait.Seconds(SecondsToSound + ScaleSeconds - RivalStrip.ClimbSeconds);
        Run(Strip.Climb());
        yield return Wait.Seconds(RivalStrip.ClimbSeconds - ScaleSeconds);
        AudioPlayer.PlayAudio(GameAudioType.AudioRanking);
        yield return Wait.Seconds(ScaleSeconds);
        // False when either rank is null, so an unknown rank never shows as a gain. A lower number
        // is a better place.
        if (rankNow < rankBefore)
            ShowMovedUp();
    }

    /// <summary>
    /// Follows the strip in each late update, because its height changes as rows load, leave and
    /// slide.
    /// </summary>
    protected override void OnLateUpdate() => rivals.Size = Strip.Size + new Vector2(0, 144);

    void ShowMovedUp()
    {
        pill.Show(TextString.ui_leaderboard_rankup, Sprites.RankUp, isGood: true);
        pill.ScaleTo(1, .24f, Ease.OutBack, from: .8f);
    }

    void OnBoards(RankBoardData? world, RankBoardData? friends)
    {
        // Without the player's own row there is nothing to count neighbours from, so the board is
        // ignored.
        if (world?.Self == null)
            return;
        rankNow = world.Self.rank;
        Strip.ShowRowsAhead(world);
    }

    public void OnClick()
    {
        DisApply();
        AnalyticsCommon.SendScrShow("ending_scr", UISourceType.LeaderBoardUiScr);
    }

    public void DisApply()
    {
        // Lets only the first call through, so the event is raised and the node destroyed once.
        if (!Touchable)
            return;
        Touchable = false;
        this.FadeTo(0, .16f, Ease.InQuad)
            .Then(() =>
            {
                DisAppearAction?.Invoke();
                Destroy();
            });
    }

    /// <summary>
    /// Harmless on the invented path, where OnBoards was never subscribed.
    /// </summary>
    protected override void OnDisable() => RankLogicHandler.FetchDataListener -= OnBoards;
}
