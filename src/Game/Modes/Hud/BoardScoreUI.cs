using Game.Analytics.Experiments;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Progression.Today;
using Game.Progression.Trophies;
using Game.Tutorials;
using static Game.Progression.Today.SingleGameScoreDefine;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Modes.Hud;

/// <summary>
/// The progress bar towards the day's next trophy, with the gifts along it. A gift is granted with its move,
/// and its box opens when the animated bar reaches it. In one experiment the bar counts the points of a single game
/// and wraps around.
/// </summary>
public sealed class BoardScoreUI : Node
{
    const float PointsPerSecond = 60;

    readonly PageText progressText = new("", Theme.CaptionFont) { Active = false };
    readonly ScoreSliderPanel slider = new() { Size = new(620, 40) };
    readonly ScoreSliderGiftPanel gifts = new() { Size = new(608, 40) };
    readonly TrophyPanel trophy = new() { Position = new(333, 24), Size = new(134, 148) };
    readonly HashSet<int> openedGifts = [];

    Node? rotateFallTarget;
    EGameMode mode;
    bool checksGifts;
    int shownScore;
    int targetScore = -1;
    int laidOutStep = -1;
    float duePoints;

    public BoardScoreUI() => this.With(slider, progressText, gifts, trophy);

    static bool SingleGame => GameABTest.IsSingleGameScoreReward();
    static TodayScoreManager Today => TodayScoreManager.Instance;
    static List<RewardCupConfig> Cups => Config<RewardCupConfig>.Instance.GetDataList();
    List<TodayScoreConfig> Gifts => SingleGame ? SingleGameScoreManager.Instance.GetGifts() : Today.GetGifts();

    /// <summary>Sets the nodes to which won keys and rotate items fly.</summary>
    public void SetFallTargets(Node keys, Node rotateItems)
    {
        trophy.KeyFallTarget = keys;
        rotateFallTarget = rotateItems;
    }

    public Node GetKeyFallTarget() => trophy.KeyFallTarget ?? trophy;

    Node? FallTargetOf(TodayScoreConfig gift) => gift.type == GiftType.ROTATE ? rotateFallTarget : GetKeyFallTarget();

    public Node? GetFirstGiftTransform() => gifts.GetFirstGiftTransform();

    /// <summary>True from the move that wins the very first gift until its dialog leaves.</summary>
    public bool IsPresentingFirstGift => gifts.IsFirstGiftPlaying || IsBehind && gifts.HoldsWonFirstGift;

    bool IsBehind => SingleGame ? shownScore != targetScore : shownScore < targetScore;

    public bool IsTrophyInAnim() => trophy.IsTrophyPlaying;

    public void PlayTrophyEffect(int curStep, bool isNewTrophy, Action? onEnd) =>
        trophy.PlayTrophyEffect(curStep, isNewTrophy, onEnd);

    public void Init(EGameMode curGameMode, bool active)
    {
        mode = curGameMode;
        gifts.Init(mode, Dispatch);
        trophy.Init(active);
        slider.Active = gifts.Active = active;
    }

    public void Init()
    {
        RefreshScore(isInit: true);
        var sprite = SingleGame
            ? SingleGameScoreManager.Instance.GetSprite()
            : Today.GetTrophyImage(Today.GetCurrentTrophyStep());
        trophy.Apply(sprite);
        checksGifts = true;
    }

    public void Clear()
    {
        trophy.DisApply();
        checksGifts = false;
    }

    public void OnNewGameEnd() => RefreshScore(isInit: true);

    public void RefreshScore(bool isInit)
    {
        targetScore = SingleGame ? SingleGameScoreManager.Instance.GetCurScore(mode) : Today.GetScore();
        if (isInit)
        {
            shownScore = targetScore;
            laidOutStep = Today.GetStepByScore(shownScore);
            LayOutGifts();
        }
        UpdateProgress();
    }

    // Point by point, because a gift on the way stops the bar.
    protected override void OnUpdate()
    {
        duePoints = duePoints % 1 + App.Clock.Delta * PointsPerSecond;
        for (; duePoints >= 1 && MayRise; duePoints--)
        {
            shownScore = SingleGame ? (shownScore + 1) % RewardScore : shownScore + 1;
            UpdateProgress();
        }
    }

    // A gift would open on top of whatever screen covers the page.
    bool MayRise => IsBehind && !gifts.IsFirstGiftPlaying && !trophy.IsTrophyPlaying && ScorePageUI.IsInFront;

    void UpdateProgress()
    {
        slider.SetBestScoreProgress(0);
        var step = Today.GetStepByScore(shownScore);
        if (SingleGame)
            ShowSingleGame();
        else
            ShowToday(step);
        if (checksGifts)
            CheckGifts();
        if (step == laidOutStep || SingleGame)
            return;
        laidOutStep = step;
        LayOutGifts();
    }

    void ShowSingleGame()
    {
        slider.SetCurrentScoreProgress(shownScore / (float)RewardScore);
        progressText.Active = true;
        progressText.Value = $"{shownScore} / {RewardScore}";
    }

    void ShowToday(int step)
    {
        if (!trophy.IsTrophyPlaying)
            trophy.SetSprite(Today.GetTrophyImage(Today.GetCurrentTrophyStep()));
        var (from, to) = ScoreRange(step);
        slider.SetCurrentScoreProgress(step == TrophyLevelMax ? 1 : (shownScore - from) / (to - from));
    }

    /// <summary>The scores at both ends of the bar.</summary>
    static (float From, float To) ScoreRange(int step) =>
        step < 0 ? (0, 1) : (step == 0 ? 0 : Cups[step - 1].score, Cups[step].score);

    public void ClearGifts() => gifts.ClearGifts();

    void LayOutGifts()
    {
        ClearGifts();
        openedGifts.Clear(); // A new day starts with no opened gifts.
        openedGifts.UnionWith(SingleGame ? SingleGameScoreManager.Instance.GetOpenedGifts() : Today.GetOpenedGifts());
        var step = Today.GetStepByScore(shownScore);
        if (step == TrophyLevelMax && !SingleGame)
            return;
        var (from, to) = SingleGame ? (0, RewardScore) : ScoreRange(step);
        foreach (var gift in Gifts)
        {
            var isAheadOnBar = gift.score >= shownScore && gift.score >= from && gift.score < to;
            if (IsNeededGift(gift.type) && isAheadOnBar && !Today.IsOpenedGift(gift.id))
                gifts.GenerateOneGift(gift, FallTargetOf(gift), shownScore, from, to);
        }
    }

    /// <summary>
    /// Whether a gift of this type is shown as a box on the bar. Other types arrive without one.
    /// </summary>
    public static bool IsNeededGift(int type) => type is GiftType.Once or GiftType.Gift or GiftType.ROTATE;

    void CheckGifts()
    {
        foreach (var gift in Gifts)
        {
            if (openedGifts.Contains(gift.id))
                continue;
            if (gift.score > shownScore)
                return;
            openedGifts.Add(gift.id);
            if (gifts.CheckGiftState(gift, GuideManager.Instance.IsTutorialRunning))
                continue;
            if (gift.type != GiftType.Trophy)
                Dispatch(gift);
            else
                trophy.PlayTrophyGiftEffect(() =>
                {
                    trophy.OnTrophyGiftAnimFinished();
                    Dispatch(gift);
                });
        }
    }

    void Dispatch(TodayScoreConfig gift)
    {
        IGameController? game = mode switch
        {
            EGameMode.Tradition => TraditionalManager.Instance.gameController,
            EGameMode.Hell => HellManager.Instance.gameController,
            _ => null,
        };
        game?.GetBlockBoardUI().DispatchScoreUIGetGift(gift);
    }
}
