/*
 * Offers a video at the end of a game and, when it succeeds, starts the next game and adds rotate
 * items. The stage decides what each callback may do: arming waits for a video, a ready answer
 * shows the button, a click requests the video, and success or a timeout disarms. Ad answers
 * arrive through ResultVideoHandler, which passes them to the widget set last; Arm sets it and
 * DisApply clears it.
 */
using Game.Ads;
using Game.Ads.Sdk;
using Game.Analytics.Actions;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Props.Rotate;
using Game.Records;

namespace Game.Modes.Results;

/// <summary>For five seconds, offers rotate items and the next game for a video.</summary>
public sealed class ResultVideoWidget : Node
{
    enum Stage
    {
        Disarmed,
        /// <summary>
        /// Asks the ad service again each second until a video is ready.
        /// </summary>
        AwaitingVideo,
        Offered,
        /// <summary>
        /// The button is hidden and the countdown stands still.
        /// </summary>
        Requested,
    }

    const string Placement = GameAdsDefine.PlacementId.HighPriceVideo;
    const string AdPosition = GameAdsDefine.Position.ResultRotateRv;
    const string Timing = "scr_ending";
    const int Reward = 3;
    const float OfferSeconds = 5;

    public readonly UIButton Button = new(
        TextString.ui_ending_rv_rotate_add.Replace("{0}", $"{Reward}"),
        ButtonStyle.Secondary,
        Sprites.IconVideo,
        Theme.BodyFont
    )
    {
        Size = new(840, 104),
        Active = false,
    };

    readonly Badge leftTimeText = new($"{OfferSeconds}", Theme.Coral)
    {
        Anchor = Anchor.TopRight,
        Position = new(-10, -8),
    };
    Stage stage;
    float leftTime;
    int shownSeconds;
    float untilCheck;
    (int score, int best, EGameMode mode) endedGame;

    public ResultVideoWidget()
    {
        Add(Button.With(leftTimeText));
        Button.actionClick = OnClick;
    }

    /// <summary>Arms the offer, if the experiment allows it.</summary>
    public void Apply(int curScore, int bestScore, EGameMode curGameMode)
    {
        if (GameABTest.IsAllUserHighVideo())
            Arm(curScore, bestScore, curGameMode);
        else
            SetStage(Stage.Disarmed);
    }

    public void Arm(int curScore, int bestScore, EGameMode curGameMode)
    {
        endedGame = (curScore, bestScore, curGameMode);
        SetLeftTime(OfferSeconds);
        untilCheck = 1;
        SetStage(Stage.AwaitingVideo);
        GameAdManager.Instance.LoadRewardAds();
        GameAdManager.Instance.CreateAdShowId();
        // Registered before the check, since an answer that came at once would otherwise be
        // dropped.
        ResultVideoHandler.SetWidget(this);
        OskaroAd.Get().IsValid(Placement, AdPosition, ResultVideoHandler.OnCheckVideoFirstState);
    }

    public void DisApply()
    {
        ResultVideoHandler.SetWidget(null);
        SetStage(Stage.Disarmed);
    }

    void SetStage(Stage next)
    {
        stage = next;
        // The button shows only while offered. The pop and the analytics call below also run when
        // a failed request brings the offer back.
        Button.Active = stage == Stage.Offered;
        if (stage != Stage.Offered)
            return;
        Button.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
        Analyze.Get<ActHighValuedAd>().ShowVideo();
    }

    void SetLeftTime(float seconds)
    {
        leftTime = seconds;
        // Adding .5 before the cast rounds to the nearest second: 4.6 shows 5 and 4.4 shows 4. The
        // text is set only when that number changes.
        var rounded = (int)(Math.Abs(seconds) + .5f);
        if (rounded != shownSeconds)
            leftTimeText.Value = $"{rounded}";
        shownSeconds = rounded;
    }

    protected override void OnUpdate()
    {
        if (stage == Stage.Offered)
        {
            SetLeftTime(leftTime - App.Clock.Delta);
            if (leftTime < 0)
                SetStage(Stage.Disarmed);
        }
        else if (stage == Stage.AwaitingVideo)
        {
            untilCheck -= App.Clock.Delta;
            if (untilCheck >= 0)
                return;
            untilCheck = 1;
            OskaroAd.Get().IsValid(Placement, AdPosition, ResultVideoHandler.OnCheckVideo);
        }
    }

    public void OnVideoFirstStateCheck(bool isReady)
    {
        AnalyticsRv.SendRvTimeLoad(Timing, isReady);
        // The answer is reported either way, but the stage test keeps a late one from reopening an
        // offer that is already showing, requested or over.
        if (isReady && stage == Stage.AwaitingVideo)
            SetStage(Stage.Offered);
    }

    public void OnCheckVideo(bool isReady)
    {
        // Answers to several checks may overlap. The first ready one moves the stage on and the
        // rest stop here, so the event below is sent at most once per arming.
        if (!isReady || stage != Stage.AwaitingVideo)
            return;
        SetStage(Stage.Offered);
        AnalyticsRv.SendRvAfterTimeLoad(Timing);
    }

    void OnClick()
    {
        // Changed before the request, so the button cannot be clicked twice and a refusal that
        // comes at once is not overwritten.
        SetStage(Stage.Requested);
        GameAdManager.Instance.ShowRewardAd(
            Placement,
            AdPosition,
            ResultVideoHandler.OnVideoValid,
            ResultVideoHandler.OnVideoSuccess,
            fail: null
        );
        Analyze.Get<ActHighValuedAd>().ClickVideo();
    }

    public void OnVideoValid(bool isValid)
    {
        // A refusal brings the offer back with the time it had left: clicked at 3.2 s, it goes on
        // from 3.2 s.
        if (isValid || stage == Stage.Disarmed)
            return;
        UIManager.Instance.Toast(TextString.ad_load_fail_desc);
        SetStage(Stage.Offered);
    }

    public void OnVideoSuccess()
    {
        if (stage == Stage.Disarmed)
            return;
        // Disarmed first, so a repeated success answer ends at the check above and gives no second
        // reward.
        SetStage(Stage.Disarmed);
        GameInfo.Instance.EndGame(endedGame.score, endedGame.best, EndGameSource.Result);
        AnalyticsCommon.SendScrShow("main_scr", UISourceType.EndingScr);
        StartNewGame();
        // Added once the new game has started, as the items are meant for that game.
        RotateManager.Instance.AddFromResult(Reward);
        EventBus.Call(EventDef.RotateAdded, -1);
    }

    void StartNewGame()
    {
        if (endedGame.mode == EGameMode.Tradition)
        {
            // A classic game may end in either of these views, so both are closed.
            UIManager.Instance.Close(UIType.NewResult);
            UIManager.Instance.Close(UIType.Result);
            TraditionalManager.Instance.StartNewGame(StartGameSource.Result, false);
        }
        else if (endedGame.mode == EGameMode.Hell)
        {
            UIManager.Instance.Close(UIType.ResultHell);
            HellManager.Instance.StartNewGame(StartGameSource.Result, false);
        }
    }
}
