using Game.Analytics;
using Game.Board;
using Game.Foundation.Config;
using Game.Progression;
using Game.Shell.Kit;
using Game.Tutorials;
using static Game.Progression.TodayScoreDefine;

namespace Game.Modes.Hud;

/// <summary>
/// A bar that runs towards the next trophy of the day, with the gifts that lie on the way. What the bar reaches is handed out, so a gift
/// comes when the player sees it come. In one experiment it counts the points of a single game instead, round and round.
/// </summary>
public sealed class BoardScoreUI : Node
{
    const int RewardScore = 500;

    readonly PageText progressText = new("", Look.Caption) { Active = false };
    readonly ScoreSliderPanel slider = new() { Size = new(620, 40) };
    readonly ScoreSliderGiftPanel gifts = new() { Size = new(608, 40) };
    readonly TrophyPanel trophy = new() { Position = new(333, 24), Size = new(134, 148) };
    readonly HashSet<int> openedGifts = [];

    EGameMode mode;
    bool checksGifts;
    int shown;
int reached = -1;
int laidOutStep = -1;

    public BoardScoreUI() => this.With(slider, progressText, gifts, trophy);

    static bool SingleGame => GameABTest.IsSingleGameScoreReward();
    static TodayScoreManager Today => TodayScoreManager.Instance;
    static List<RewardCupConfig> Cups => Config<RewardCupConfig>.Instance.GetDataList();
    List<TodayScoreConfig> Gifts => SingleGame ? SingleGameScoreManager.Instance.GetGifts() : Today.GetGifts();

    /// <summary>Where flying keys land.</summary>
    public Node GetKeyFallTarget() => trophy;
    public Node? GetFirstGiftTransform() => gifts.GetFirstGiftTransform();
    public bool IsTrophyInAnim() => trophy.IsTrophyPlaying;
    public void PlayTrophyEffect(int curStep, bool isNewTrophy, Action? onEnd) => trophy.PlayTrophyEffect(curStep, isNewTrophy, onEnd);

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
        trophy.Apply(SingleGame ? SingleGameScoreManager.Instance.GetSprite() : Today.GetTrophyImage(Today.GetCurrentTrophyStep()));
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
        reached = SingleGame ? SingleGameScoreManager.Instance.GetCurScore(mode) : Today.GetScore();
        if (isInit)
        {
            shown = reached;
            laidOutStep = Today.GetStepByScore(shown);
            LayOutGifts();
        }
        UpdateProgress();
    }

    // A point a frame, and never back: only a single game begins anew when its round is full.
    protected override void OnUpdate()
    {
        if (SingleGame ? shown == reached : shown >= reached) return;
        if (gifts.IsFirstGiftPlaying || trophy.IsTrophyPlaying) return;
        shown = SingleGame ? (shown + 1) % RewardScore : shown + 1;
        UpdateProgress();
    }

    void UpdateProgress()
    {
        slider.SetBestScoreProgress(0);
        var step = Today.GetStepByScore(shown);
        if (SingleGame) ShowSingleGame();
        else ShowToday(step);
        if (checksGifts) CheckGifts();
        if (step == laidOutStep || SingleGame) return;
        laidOutStep = step;
        LayOutGifts();
    }

    void ShowSingleGame()
    {
        slider.SetCurrentScoreProgress(shown / (float)RewardScore);
        progressText.Active = true;
        progressText.Value = $"{shown} / {RewardScore}";
    }

    void ShowToday(int step)
    {
        if (!trophy.IsTrophyPlaying) trophy.SetSprite(Today.GetTrophyImage(Today.GetCurrentTrophyStep()));
        var (from, to) = Reach(step);
        slider.SetCurrentScoreProgress(step == TrophyLevelMax ? 1 : (shown - from) / (to - from));
    }

    /// <summary>The scores at both ends of the bar.</summary>
    static (float From, float To) Reach(int step) => step < 0 ? (0, 1) : (step == 0 ? 0 : Cups[step - 1].score, Cups[step].score);

    void LayOutGifts()
    {
        gifts.ClearGifts();
        openedGifts.Clear();                                                 // a new day begins without any
        openedGifts.UnionWith(SingleGame ? SingleGameScoreManager.Instance.GetOpenedGifts() : Today.GetOpenedGifts());
        var step = Today.GetStepByScore(shown);
        if (step == TrophyLevelMax && !SingleGame) return;
        var (from, to) = SingleGame ? (0, RewardScore) : Reach(step);
        foreach (var gift in Gifts)
            if (IsNeededGift(gift.type) && gift.score >= shown && gift.score >= from && gift.score < to && !Today.IsOpenedGift(gift.id))
                gifts.GenerateOneGift(gift, trophy, shown, from, to);
    }

    /// <summary>The others are handed out without a box.</summary>
    public static bool IsNeededGift(int type) => type is GiftType.Once or GiftType.Gift or GiftType.ROTATE;

    void CheckGifts()
    {
        foreach (var gift in Gifts)
        {
            if (openedGifts.Contains(gift.id)) continue;
            if (gift.score > shown) return;
            openedGifts.Add(gift.id);
            if (gifts.CheckGiftState(gift, GuideManager.Instance.IsTutorialRunning)) continue;
            if (gift.type != GiftType.Trophy) Dispatch(gift);
            else trophy.PlayTrophyGiftEffect(() =>
            {
                trophy.OnTrophyGiftAnimFinished();
                Dispatch(gift);
            });
        }
    }

    void Dispatch(TodayScoreConfig gift)
    {
        IGameController? game = mode switch { EGameMode.Tradition => TraditionalManager.Instance.gameController, EGameMode.Hell => HellManager.Instance.gameController, _ => null };
        game?.GetBlockBoardUI().DispatchScoreUIGetGift(gift);
    }
}
