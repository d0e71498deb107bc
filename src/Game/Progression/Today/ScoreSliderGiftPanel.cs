using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Today;

/// <summary>Shows each gift on the score bar at the score that opens it.</summary>
[Unbuilt]
public sealed class ScoreSliderGiftPanel : Node
{
    readonly Dictionary<int, Image> boxes = [];
    Action<TodayScoreConfig>? onKeyGiftAnimFinished;

    /// <summary>The dialog of the very first gift is open.</summary>
    public bool IsFirstGiftPlaying => UIManager.Instance.IsUIOpened(UIType.FirstGift);

    public void Init(EGameMode mode, Action<TodayScoreConfig> onKeyGiftAnimFinished) =>
        this.onKeyGiftAnimFinished = onKeyGiftAnimFinished;

    public void ClearGifts()
    {
        foreach (var box in boxes.Values)
            box.Destroy();
        boxes.Clear();
    }

    public void GenerateOneGift(TodayScoreConfig gift, Node? fallPos, int curTodayScore, float curMin, float curMax) =>
        boxes[gift.id] = Add(
            new Image(gift.score < curTodayScore ? Sprites.GiftOpen : Sprites.GiftClosed)
            {
                Anchor = Anchor.Left,
                Position = new((gift.score - curMin) / (curMax - curMin) * Rect.Size.X, 2),
                Size = Sprites.GiftClosed.Size * .5f,
                BlocksPointer = false,
            }
        );

    /// <summary>Opens the gift's box. Returns false when the bar has no box for it.</summary>
    public bool CheckGiftState(TodayScoreConfig gift, bool isTutorialRunning)
    {
        if (!boxes.Remove(gift.id, out var box))
            return false;
        box.Sprite = Sprites.GiftOpen;
        AudioPlayer.PlayAudio(GameAudioType.AudioBoxOpen);
        if (gift.type == GiftType.Once && !isTutorialRunning)
            UIManager.Instance.Show(UIType.FirstGift, audioType: GameAudioType.AudioDlgShow);
        var dialogTakesOver = IsFirstGiftPlaying;
        box.ScaleTo(1.3f, .25f, Ease.OutBack);
        box.FadeTo(0, .3f)
            .After(.6f)
            .Then(() =>
            {
                box.Destroy();
                if (!dialogTakesOver)
                    onKeyGiftAnimFinished?.Invoke(gift);
            });
        return true;
    }

    public Node? GetFirstGiftTransform() => Children.Count > 0 ? Children[0] : null;
}
