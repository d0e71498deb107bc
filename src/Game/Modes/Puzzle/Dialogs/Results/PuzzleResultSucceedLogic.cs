/*
 * Runs the dialog of a won puzzle, from the celebration to the opening of its chests. A fresh win
 * is concealed, celebrated and, if a chest is free, shuffled; any other showing goes straight to
 * RefreshChests. RefreshChests is where the states meet: it redraws the cards, then either waits
 * for the free choice or starts looking for a video. A click on a card leads through OnChestClick
 * to Open, which hides the buttons and hands RefreshChests to the opening animation as its
 * callback. The index of a card is also the index of its chest in chest_list.
 */
using Game.Ads;
using Game.Ads.Sdk;
using Game.Analytics.Actions;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes.Puzzle.Dialogs.List;
using Game.Props.Rotate;
using Game.Surveys.Rating;
using static Game.Ads.GameAdsDefine;

namespace Game.Modes.Puzzle.Dialogs.Results;

/// <summary>Follows a won puzzle and hands out the chests of a first win: one free, the others for videos.</summary>
public sealed class PuzzleResultSucceedLogic : BaseUI<PuzzleResultSucceedUI>
{
    /// <summary>The winning move gets this long to clear its lines and land its flowers before the dialog covers it.</summary>
    public const float LastMoveSeconds = 1.3f;

    const float SkipTime = 2.5f;
    const float VideoCheckSeconds = 1.5f;

    sealed record VideoOffer(string Button, string Position);

    /// <summary>
    /// Set by OnShow from Arg, so nothing that reads it may run earlier.
    /// </summary>
    PuzzleData puzzle = null!;
    /// <summary>
    /// Holds first the delay before the celebration, then the shuffle if there is one, so that one
    /// Kill reaches whichever is current.
    /// </summary>
    Tween? intro;
    Tween? nextVideoCheck;
    double lastSkipTime;
    int skipCount;

    static GameAdManager Ads => GameAdManager.Instance;

    /// <summary>
    /// There are three cards, so a list of five chests shows three and an empty list shows none.
    /// </summary>
    int ChestCount => Math.Min(puzzle.chest_list.Count, UI.rewardChestItems.Length);

    /// <summary>The names under which the first and the second video are reported.</summary>
    VideoOffer? NextVideo =>
        puzzle.chest_free_count switch
        {
            0 => new("puzzle_chest_btn1", Position.PuzzleBonusRv1),
            -1 => new("puzzle_chest_btn2", Position.PuzzleBonusRv2),
            _ => null,
        };

    protected override void OnCreate()
    {
        UI.continueBtn.actionClick = OnContinueClick;
        UI.skipBtn.actionClick = ClickSkip;
        foreach (var (index, card) in UI.rewardChestItems.Index())
            card.SetClickListener(byVideo => OnChestClick(index, byVideo));
    }

    protected override void OnShow(bool reshow)
    {
        (puzzle, var freshWin) = (PuzzleResultSucceedArgs)Arg!;
        UI.Arrange(withSummary: freshWin, ChestCount);
        if (freshWin)
            ShowWin();
        else
        {
            PlayInAnimation();
            RefreshChests();
        }
        AnalyticsCommon.SendScrShow("puzzle_ending_scr", Source);
        lastSkipTime = App.Clock.Time;
    }

    /// <summary>
    /// Stops the two tweens whose callbacks would otherwise celebrate or look for a video on a
    /// closed dialog.
    /// </summary>
    protected override void OnClose()
    {
        intro?.Kill();
        nextVideoCheck?.Kill();
    }

    void ShowWin()
    {
        var description = puzzle.Describe(
            clean: TextString.ui_challenge_block_success,
            collect: TextString.ui_challenge_flower_success,
            nameof(PuzzleResultSucceedLogic)
        );
        UI.Summary.Show(puzzle, description, "/");
        AnalyticsPuzzle.EndPuzzle(puzzle, "win");
        // Has to come before the cards are filled, since clicks are matched to chests by their
        // place in the list.
        puzzle.ReSortChests();
        UI.Conceal();
        intro = new Sequence(this).AppendDelay(LastMoveSeconds).Then(Celebrate);
    }

    void Celebrate()
    {
        PlayInAnimation();
        UI.Celebrate();
        AudioPlayer.PlayAudio(GameAudioType.AudioPuzzleSuccess);
        // Keeps the player from leaving during the shuffle. RefreshChests brings the button back
        // once no free chest is left to open.
        UI.continueBtn.Active = false;
        if (puzzle.HasFreeBoxToOpen())
            intro = UI.PlayShuffle(puzzle.chest_list).Then(RefreshChests);
        else
            RefreshChests();
    }

    void ClickSkip()
    {
        if (App.Clock.Time - lastSkipTime < SkipTime)
            return;
        lastSkipTime = App.Clock.Time;
        if (++skipCount >= 2)
            intro?.Finish();
    }

    void RefreshChests()
    {
        var hasFree = puzzle.HasFreeBoxToOpen();
        for (var i = 0; i < ChestCount; i++)
            UI.rewardChestItems[i].SetData(puzzle.chest_list[i], hasFree);
        UI.ChestTitle.Value = hasFree ? TextString.ui_challenge_choose_box : TextString.ui_challenge_bonus;
        UI.skipBtn.Active = false;
        UI.continueBtn.Active = !hasFree;
        // Videos are looked for only after the free choice, as SetAdState ignores the cards until
        // then.
        if (!hasFree)
            CheckVideo(firstCheck: true);
    }

    /// <summary>
    /// The flag affects only the report: the first answer is reported either way, later ones only
    /// when a video is ready.
    /// </summary>
    void CheckVideo(bool firstCheck) =>
        OskaroAd
            .Get()
            .IsValid(PuzzleVideo.Placement, Position.PuzzleBonusRv, valid => OnVideoChecked(valid, firstCheck));

    void OnVideoChecked(bool valid, bool firstCheck)
    {
        // Drops a waiting recheck before a new one may be set, so that checks started by several
        // refreshes don't pile up.
        nextVideoCheck?.Kill();
        // An answer that comes during the opening animation is dropped without a retry, because
        // RefreshChests starts a new check afterwards.
        if (!IsActive || UI.BoxOpenGO.IsPlaying)
            return;
        // Asks again 1.5 seconds after each negative answer, so the cards turn from grey to a
        // video button without a click.
        if (!valid)
            nextVideoCheck = new Sequence(this)
                .AppendDelay(VideoCheckSeconds)
                .Then(() => CheckVideo(firstCheck: false));
        if (valid || firstCheck)
            AnalyticsRv.SendRvTimeLoad("puzzle_ending_scr", valid);
        foreach (var card in UI.rewardChestItems)
            card.SetAdState(valid, puzzle.HasFreeBoxToOpen());
        // NextVideo is null unless chest_free_count is 0 or -1, and then no button is reported.
        if (valid && ChestCount > 0 && NextVideo is { } offer)
            AnalyticsRv.SendRvButtonShow(
                Ads.AdShowID,
                PuzzleVideo.Placement,
                offer.Position,
                AnalyticsRvParam.PlacementReward,
                offer.Button,
                "puzzle_ending_scr"
            );
    }

    void OnChestClick(int index, bool byVideo)
    {
        if (UI.BoxOpenGO.IsPlaying)
            return;
        if (byVideo)
            OpenByVideo(index);
        else if (puzzle.HasFreeBoxToOpen())
            OpenFree(index);
        else
            D.Error("PuzzleResultSucceedLogic TakeReward Error: no enough free count");
    }

    void OpenFree(int index)
    {
        Open(index, fromAd: false);
        AnalyticsPuzzle.ClickChest(puzzle.cfg_file_name, "free_btn");
        // The id is created before Show reads it. Later reports of the video buttons use the same
        // property.
        Ads.CreateAdShowId();
        Analyze.Get<ActionAdVideo>().Show(PuzzleVideo.Placement, Position.PuzzleBonusRv, Ads.AdShowID);
    }

    void OpenByVideo(int index)
    {
        // Read before the video starts, so the reported names don't depend on whether the callback
        // has already opened the chest.
        var offer = NextVideo;
        PuzzleVideo.Show(offer?.Position ?? Position.PuzzleBonusRv, () => Open(index, fromAd: true));
        if (offer != null)
            AnalyticsPuzzle.ClickRvChest(
                offer.Button,
                "puzzle_ending_scr",
                puzzle.cfg_file_name,
                PuzzleVideo.Placement,
                offer.Position,
                Ads.AdShowID
            );
    }

    void Open(int index, bool fromAd)
    {
        // An index outside the list gives null, which fails the pattern just as an opened chest
        // does, so a repeated callback can't open a chest twice.
        if (puzzle.chest_list.ElementAtOrDefault(index) is not { IsOpened: false } chest)
            return;
        // With this button and those of the cards hidden, nothing else can be chosen until
        // RefreshChests sets them again.
        UI.continueBtn.Active = false;
        foreach (var card in UI.rewardChestItems)
            card.HideButton();
        puzzle.OpenChest(index, fromAd);
        UI.BoxOpenGO.Init(chest.Count, RotateManager.Instance.ItemCount, RefreshChests);
    }

    void OnContinueClick()
    {
        UIManager.Instance.Close(Type);
        PuzzleTaskLogic.OpenAfterPuzzle();
        AnalyticsBtnClick.Click("continue_btn", "puzzle_ending_scr");
        // The rating prompt needs all three: the experiment is on, a rating is still needed, and
        // the prompt has not been shown for puzzles.
        if (GameABTest.IsRateUsTest() && !RateLogic.IsNoNeed() && !RateLogic.PuzzleRateIsShowed())
            UIManager.Instance.ShowAndroidRateUs("puzzle", closeAction: null);
    }
}
