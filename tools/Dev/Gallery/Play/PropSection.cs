/*
 * Draws the buttons of the props in their states on one page, and opens three of their dialogs
 * over a traditional game. The rotate widgets get their state while the array is built. The magnet
 * buttons get theirs from a RunOnStart node, once they are in the running app.
 */
using Game;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Magnet;
using Game.Props.Rotate;

namespace Dev.Gallery.Play;

/// <summary>The buttons of the props in every state, and their dialogs.</summary>
sealed class PropSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [new("prop-buttons", Buttons, "en")];

    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.MagnetTutorial, static () => PropButton.Place + new Vector2(74, 0))
            {
                Mode = EGameMode.Tradition,
            },
            new(UIType.FirstGift, FirstGift) { Mode = EGameMode.Tradition, Seconds = 2.3f },
            new(UIType.FirstRotateGift) { Mode = EGameMode.Tradition, Seconds = 4 },
        ];

    /// <summary>
    /// Takes the first entry of the score table, so the table must not be empty.
    /// </summary>
    static FirstGiftUIArgs FirstGift() =>
        new(null, Config<TodayScoreConfig>.Instance.GetDataList()[0], "tu_holder", EGameMode.Tradition);

    static Node Buttons()
    {
        // The order here is the order on the page, three to a row. The count of 100,000,000 tests
        // how the widget copes with a very long number.
        Node[] buttons =
        [
            new RotateWidget().SetLockedState(),
            new RotateWidget().SetCount(12),
            new RotateWidget().SetCount(100_000_000).SetToggleSate(true),
            Magnet(static button => button.IdleStateEnter(0)),
            Magnet(static button => button.VideoStateEnter()),
            Magnet(static button => button.LoadStateEnter()),
            Magnet(static button => button.ClickStateEnter(1)),
            Magnet(static button =>
            {
                button.ClickStateEnter(1);
                button.ShowDangerHint();
            }),
            Magnet(static button =>
            {
                // The state is entered first, so that the progress set next is the one that stays.
                button.CdStateEnter(0);
                button.SetCdProgress(.4f, secondsLeft: 360);
            }),
            new RotateTipItem(),
            new BoardRotateFly(),
        ];
        var page = new Image(Sprites.PageClassic) { Anchor = Anchor.Fill };
        // For i = 7 the column is 1 and the row 2, which gives the place (540, 1100).
        for (var i = 0; i < buttons.Length; i++)
            page.Add(buttons[i]).Position = Page.At(240 + i % 3 * 300, 500 + i / 3 * 300);
        return page;
    }

    static MagnetPropButton Magnet(Action<MagnetPropButton> show)
    {
        var button = new MagnetPropButton();
        return button.With(new RunOnStart(() => show(button)));
    }
}
