using Game.Ads;
using Game.Ads.Sdk;
using Game.Analytics.Actions;
using static Game.Ads.GameAdsDefine;

namespace Game.Modes.Puzzle.Hints;

/// <summary>
/// Offers hints once a puzzle has taken several tries. One video pays for all hints of that puzzle.
/// </summary>
public sealed class PuzzleHintManager : Manager<PuzzleHintManager>
{
    const float VideoCheckSeconds = 60;

    /// <summary>The puzzle being played, or null outside the mode.</summary>
    PuzzleData? puzzle;

    /// <summary>Where the video was last offered: on the button or in the dialog.</summary>
    string offerPosition = Position.PuzzleTips;
    float sinceVideoCheck;

    /// <summary>The puzzle whose hint button shows, or null while it is hidden.</summary>
    public PuzzleData? UIData { get; private set; }

    /// <summary>Whether a video is ready.</summary>
    public bool RewardVideo { get; private set; }
    public PuzzleHintGuide Guide { get; } = new();

    static GameAdManager Ads => GameAdManager.Instance;
    bool IsUnpaid => puzzle is { has_rv_reward: false };

    protected override void OnWake()
    {
        Ads.OnRewardAdLoadedDelegate += OnAdsLoaded;
        EventBus.Register(this, EventDef.PuzzleStateChange, data => OnPuzzleStateChanged(data as PuzzleData));
        EventBus.Register(this, EventDef.UI_CLOSE, type => OnPageExited((UIType)type!));
        EventBus.Register(this, EventDef.OnPuzzleSuccess, _ => OnPuzzleSuccess());
    }

    public void Tick()
    {
        sinceVideoCheck += App.Clock.Delta;
        if (sinceVideoCheck < VideoCheckSeconds)
            return;
        sinceVideoCheck -= VideoCheckSeconds;
        CheckRewardVideo();
    }

    void OnPuzzleStateChanged(PuzzleData? started)
    {
        puzzle = started;
        StopTutorial();
        if (puzzle is { hint_enabled: true })
            OfferVideo(Position.PuzzleTips);
        RefreshHintButton();
    }

    void OnPuzzleSuccess()
    {
        ShowButtonFor(null);
        StopTutorial();
    }

    void OnPageExited(UIType type)
    {
        if (type == UIType.Puzzle_TaskGuide)
            EnableHintsIfDue();
        else if (type == UIType.Puzzle_HintGuide)
        {
            if (puzzle is { has_rv_reward: true })
                StartTutorial();
            else
                ReportOffer(Position.PuzzleTips);
            RefreshHintButton();
        }
    }

    void EnableHintsIfDue()
    {
        // A quick player has won or lost before the goal's banner closes; the offer then waits for the next try.
        if (puzzle is not { hint_enabled: false, IsRunning: true, Board.answer.Length: > 0 })
            return;
        if (puzzle.play_count < PuzzleCommonConfig.Instance.tips_unlock)
            return;
        puzzle.hint_enabled = true;
        PuzzleManager.Instance.SaveNow();
        OfferVideo(Position.PuzzleTipsDialog);
        UIManager.Instance.Show(
            UIType.Puzzle_HintGuide,
            source: UISourceType.PuzzleScr,
            activeType: UIActiveType.Auto,
            audioType: GameAudioType.AudioDlgShow
        );
    }

    public void RefreshHintButton() =>
        ShowButtonFor(!Guide.Running && puzzle is { hint_enabled: true } ? puzzle : null);

    void ShowButtonFor(PuzzleData? data)
    {
        if (data == null && UIData == null)
            return;
        UIData = data;
        EventBus.Call(EventDef.OnPuzzleDataChange, data);
    }

    /// <summary>Puts the puzzle back to its start, without counting a play, and walks through its answer.</summary>
    public void StartTutorial()
    {
        if (puzzle == null)
            return;
        PuzzleManager.Instance.SoftRestart();
        Guide.Run(puzzle, onExit: RefreshHintButton, onFinish: null);
        RefreshHintButton();
    }

    public void StopTutorial() => Guide.Stop(notify: false);

    /// <summary>Called when the hint's video has been watched.</summary>
    public void OnRewardReceived()
    {
        if (puzzle is not { hint_enabled: true })
            return;
        OnRewardVideoChanged(false);
        puzzle.has_rv_reward = true;
        PuzzleManager.Instance.SaveNow();
    }

    void OfferVideo(string position)
    {
        ReportOffer(position);
        if (!RewardVideo)
            CheckRewardVideo();
    }

    public void CheckRewardVideo()
    {
        if (puzzle is { IsRunning: true, hint_enabled: true, has_rv_reward: false })
            OskaroAd.Get().IsValid(PlacementId.RotateVideo, offerPosition, OnVideoChecked);
    }

    void OnVideoChecked(bool ready)
    {
        if (ready && !RewardVideo)
            ReportFill();
        OnRewardVideoChanged(ready);
    }

    void OnAdsLoaded(string placementId)
    {
        if (placementId == PlacementId.RotateVideo)
            OnRewardVideoChanged(true);
    }

    void OnRewardVideoChanged(bool ready)
    {
        if (ready == RewardVideo)
            return;
        RewardVideo = ready;
        EventBus.Call(EventDef.OnPuzzleRewardVideoChange, ready);
    }

    void ReportOffer(string position)
    {
        if (!IsUnpaid)
            return;
        Ads.CreateAdShowId();
        offerPosition = position;
        Analyze.Get<ActionAdVideo>().Show(PlacementId.RotateVideo, position, Ads.AdShowID);
        ReportFill();
    }

    void ReportFill()
    {
        if (IsUnpaid && offerPosition == Position.PuzzleTips)
            Analyze.Get<ActionAdVideo>().Fill(PlacementId.RotateVideo, offerPosition, Ads.AdShowID);
    }
}
