/*
 * Shows the offers that are paid for with a video, in the states that their buttons and counters
 * can take. Widgets puts tickets, free-rotation cards and the result offer on one page, and
 * WaitingRevival shows the revival view while no video is ready. The screen sample opens the
 * revival with three pieces and callbacks that do nothing.
 */
using Game.Ads.Offers;
using Game.Modes.Results;
using Game.Modes.Revival;

namespace Dev.Gallery.Rewards;

/// <summary>The offers that pay for a video.</summary>
sealed class OfferSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages =>
        [new("offers", Widgets, "en", "de", "ar"), new("revival-waiting", WaitingRevival, "en")];

    public IEnumerable<ScreenSample> Screens =>
        [
            new(
                UIType.Revival,
                static () =>
                    new RevivalUIArgs(Pieces(118, 108, 113), static () => { }, static () => { }) { PointsToBest = 2580 }
            )
            {
                Mode = EGameMode.Tradition,
            },
        ];

    /// <summary>
    /// Each id has to exist in the block configuration: the null-forgiving mark checks nothing, so
    /// a failed lookup would only show up later in the view.
    /// </summary>
    static List<BlockConfig> Pieces(params int[] ids) =>
        [.. ids.Select(static id => Config<NormalBlockConfig>.Instance.GetData(id)!)];

    static Node WaitingRevival()
    {
        var view = new RevivalUI();
        view.ShowVideoReady(false);
        return GalleryPage.Layout().With(view);
    }

    static Node Widgets()
    {
        var resultOffer = new ResultVideoWidget { Size = new(840, 104) };
        resultOffer.Button.Active = true;
        // The cards go from ten left without a cooldown, through a cooldown with and without a
        // video, to none left.
        return GalleryPage.Layout(
            new Row { Ticket(RewardAdButton.State.Video), Ticket(RewardAdButton.State.Loading) },
            Card(isInCd: false, left: 10, hasVideo: false),
            Card(isInCd: true, left: 9, hasVideo: true),
            Card(isInCd: true, left: 9, hasVideo: false),
            Card(isInCd: true, left: 0, hasVideo: false),
            resultOffer
        );
    }

    static PurseTicket Ticket(RewardAdButton.State state)
    {
        var ticket = new PurseTicket(prize: 2);
        ticket.ShowTimeLeft(17_400);
        // The state is set on start, once the ticket and its mark are in the scene.
        ticket.Add(new RunOnStart(() => ticket.VideoMark.SetState(state)));
        return ticket;
    }

    static FreeRotateCard Card(bool isInCd, int left, bool hasVideo)
    {
        var card = new FreeRotateCard();
        card.freeNum.Value = "x2";
        card.totalNum.Value = "12";
        card.cdTime.Value = "00:02:41";
        card.Add(new RunOnStart(() => card.ShowState(isInCd, left, hasVideo)));
        return card;
    }
}
