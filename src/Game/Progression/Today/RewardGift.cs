using Game.Ads.Interstitials;
using Game.Modes;
using Game.Props.Holder;

namespace Game.Progression.Today;

/// <summary>Offers the keys that the points of a single game have earned.</summary>
public sealed class RewardGiftUI : Dialog
{
    public readonly UIButton Collect = new(TextString.reward_button, ButtonStyle.Primary) { Grows = true };
    public readonly BoxItemUI Gift = new()
    {
        Position = new(0, -30),
        Scale = new(1.8f),
        flyScaleRate = .4f,
    };

    public RewardGiftUI()
        : base(TextString.ui_session_freegift_title)
    {
        Close.Active = false;
        AddRows(new Node { Size = new(400, 360) }.With(new PulsingGlow(size: 520), Gift), new ButtonRow(Collect));
    }

    /// <summary>Uncovers the board, so that the keys are seen to arrive on it. Only the box stays.</summary>
    public void FadeAroundGift()
    {
        var position = Gift.WorldPosition;
        Add(Gift).WorldPosition = position;
        Panel.FadeTo(0, .4f);
        this.ColorTo(Color.WithAlpha(0), .8f);
    }
}

/// <summary>The player must take the gift: the back key does nothing.</summary>
public sealed class RewardGiftLogic : BaseUI<RewardGiftUI>
{
    RewardGiftUIArgs args = new(0, null);
    bool taken;

    protected override void OnCreate() => UI.Collect.actionClick = OnGetRewardClick;

    protected override void OnShow(bool reshow)
    {
        args = Arg as RewardGiftUIArgs ?? args;
        SingleGameScoreManager.Instance.ReserveKeys(args.KeyCount);
        UI.Gift.Init(GiftOf(args.KeyCount), args.KeyFallPos);
        UI.Gift.PlayShakeAni();
    }

    // The keys are added here, so that they are not lost when something else closes the dialog.
    protected override void OnClose() => ShowOnBoard(SingleGameScoreManager.Instance.ClaimKeys());

    public void OnGetRewardClick()
    {
        if (taken)
            return;
        taken = true;
        RoundEndAdHandler.OnTrophyUpdate();
        Run(DropKeys());
    }

    IEnumerator<Wait> DropKeys()
    {
        UI.FadeAroundGift();
        yield return UI.Gift.PlayOpenAnim();
        UIManager.Instance.Close(Type);
    }

    /// <summary>Updates the play page's key counter after keys have been added.</summary>
    public static void ShowOnBoard(int keys)
    {
        if (GameMode.Instance.CurGameMode is EGameMode.Tradition or EGameMode.Hell)
            GameMode.Instance.GetCurrentGameController()?.GetBlockBoardUI().DispatchScoreUIGetGift(GiftOf(keys));
        EventBus.Call(EventDef.OnKeyExchange, new KeyChangedEvent(HolderManager.Instance.GetKeyCount(), 0, ""));
    }

    static TodayScoreConfig GiftOf(int keys) =>
        new()
        {
            id = 0,
            level = 0,
            score = 0,
            type = 0,
            reward_name = keys,
            score_test = 0,
        };
}
