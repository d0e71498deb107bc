/*
 * Draws the leaderboard from generated rows, once with plain names and once with names that strain
 * the layout, and the strip for a new result. Views are built first and filled by a RunOnStart
 * node, once they are part of the running app.
 */
using Game.Board;
using Game.Online.Ranks.Dialogs;
using Game.Online.Ranks.Strip;

namespace Dev.Gallery.Online;

/// <summary>The leaderboard with ordinary and with awkward players, and the strip of a result.</summary>
sealed class RankSection : IGallerySection
{
    static readonly string[] names = ["Maple", "Pondhopper", "Mika", "Oolong", "Flit", "Pebble", "Suri", "Moonbun"];

    /// <summary>
    /// Each name strains something else: width, markup, line breaks, 40 combining accents on one
    /// letter, a right-to-left override, Arabic, no text, and a long name without spaces.
    /// </summary>
    static readonly string[] awkwardNames =
    [
        new('W', 500),
        "<size=200><color=#ff0000>Big",
        "Two\nlines\tand a tab",
        "Z" + new string('\u0301', 40) + "algo",
        "\u202Edesrever",
        "اسم طويل جدا لا يتسع له هذا السطر أبدا",
        "",
        "長い名前のプレイヤーですよろしくお願いします",
    ];

    public IEnumerable<GalleryPage> Pages =>
        [
            new("rank-list", () => Board(names, bestScore: 48920), "en", "ar"),
            new("rank-list-awkward", () => Board(awkwardNames, int.MaxValue), "en"),
            new("rank-strip", Strip, "en", "ru", "ar") { Seconds = 3 },
        ];

    public IEnumerable<ScreenSample> Screens => [];

    static Node Board(string[] players, int bestScore)
    {
        var view = new RankBoardDialog();
        view.ShowModeToggle(true);
        view.SignIn.Active = true;
        // Thirty rows repeat the eight names, so row 9 has the first name again. Scores fall by
        // 1105 a row, from 48920 down to 16875. Starting at int.MaxValue cannot overflow, as the
        // scores count downwards.
        var rows = Enumerable
            .Range(0, 30)
            .Select(i => new RankPlayerData(
                players[i % players.Length],
                i + 1,
                bestScore - i * 1105,
                $"{i % 15}",
                false
            ));
        return view.With(
            new RunOnStart(() =>
            {
                // The player's own row skips ahead to rank 128, and its 15720 points stay below
                // the last generated score, so the order holds.
                view.ShowPlayers([.. rows, new("Dabble", 128, 15720, "14", IsSelf: true)]);
                view.Find<Game.Shell.Widgets.Lists.LoopView>()!.SetCurrentIndex(0);
            })
        );
    }

    static Node Strip()
    {
        var strip = new LeaderboardWidget();
        return GalleryPage
            .Layout()
            .With(strip.With(new RunOnStart(() => strip.ApplyForNewResult(DashType.Week, 2990, 2990, 0))));
    }
}
