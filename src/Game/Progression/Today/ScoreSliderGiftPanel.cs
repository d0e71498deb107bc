using Game.Props.Holder;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Today;

/// <summary>Shows each gift on the score bar at the score that opens it.</summary>
public sealed class ScoreSliderGiftPanel : Node
{
    /// <summary>The boxes that wait for their score, by gift id. One that opens removes itself when it is done.</summary>
    readonly Dictionary<int, BoxItemUI> boxes = [];
    EGameMode mode;
    Action<TodayScoreConfig>? onKeyGiftAnimFinished;

    /// <summary>The dialog of the very first gift is open.</summary>
    public bool IsFirstGiftPlaying { get; private set; }

    /// <summary>The very first gift is won, and its box still waits for the bar.</summary>
    public bool HoldsWonFirstGift =>
        boxes.Any(static box =>
            box.Value.giftConfig?.type == GiftType.Once && TodayScoreManager.Instance.IsOpenedGift(box.Key)
        );

    public void Init(EGameMode mode, Action<TodayScoreConfig> onKeyGiftAnimFinished)
    {
        this.mode = mode;
        this.onKeyGiftAnimFinished = onKeyGiftAnimFinished;
    }

    public void ClearGifts()
    {
        foreach (var box in boxes.Values)
            box.Destroy();
        boxes.Clear();
    }

    public void GenerateOneGift(TodayScoreConfig gift, Node? fallPos, int curTodayScore, float curMin, float curMax)
    {
        var box = boxes[gift.id] = Add(new BoxItemUI { Scale = new(.5f), flyScaleRate = 1.6f });
        box.Init(gift, fallPos);
        box.SetOpened(gift.score < curTodayScore);
        box.SetPosition(curMin, curMax, gift.score);
    }

    /// <summary>Opens the gift's box. Returns false when the bar has no box for it.</summary>
    public bool CheckGiftState(TodayScoreConfig gift, bool isTutorialRunning)
    {
        if (!boxes.Remove(gift.id, out var box))
            return false;
        switch (gift.type)
        {
            case GiftType.Once:
                box.Destroy();
                if (isTutorialRunning)
                    onKeyGiftAnimFinished?.Invoke(gift); // the dialog would hide the next step, but the keys are shown
                else
                    PlayFirstGiftEffect(gift, "tu_holder");
                break;
            case GiftType.ROTATE_ONCE:
                box.SetOpened(true);
                FadeAway(box).After(1);
                break;
            default:
                box.PlayOpenAnim(() =>
                {
                    FadeAway(box);
                    onKeyGiftAnimFinished?.Invoke(gift);
                });
                break;
        }
        return true;
    }

    static Tween FadeAway(Node box) => box.FadeTo(0, .2f).Then(box.Destroy);

    public void PlayFirstGiftEffect(TodayScoreConfig gift, string tipsKey)
    {
        IsFirstGiftPlaying = true;
        var args = new FirstGiftUIArgs(() => IsFirstGiftPlaying = false, gift, tipsKey, mode);
        UIManager.Instance.Show(UIType.FirstGift, args, audioType: GameAudioType.AudioDlgShow);
        if (UIManager.Instance.IsUIOpened(UIType.FirstGift))
            return;

        // Without its dialog the gift would never be shown, and the bar would wait for ever.
        IsFirstGiftPlaying = false;
        onKeyGiftAnimFinished?.Invoke(gift);
    }

    public Node? GetFirstGiftTransform() => Children.Count > 0 ? Children[0] : null;
}
