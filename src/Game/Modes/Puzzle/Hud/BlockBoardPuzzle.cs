/*
 * Shows a puzzle's goal and progress with the back and restart buttons, and plays the sounds and
 * effects of clears. Init binds the events and buttons and starts the entrance, and Clear drops
 * the event registration again. Progress arrives in two ways: OnCleanItem is given the numbers,
 * while a landed flower makes the HUD read them from the PuzzleData it holds. The restart
 * analytics report that same puzzle, so SetPuzzleData has to be called whenever another puzzle is
 * shown.
 */
using Game.Ads;
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;
using Game.Modes.Hud;
using Game.Platform.Haptics;
using Game.Props.Effects;
using Game.Props.Rotate;
using Game.Surveys.Questionnaire;

namespace Game.Modes.Puzzle.Hud;

/// <summary>The HUD of a puzzle: its goal and progress between the buttons that leave and restart it.</summary>
public sealed class BlockBoardPuzzle : Node, IBlockBoard
{
    /// <summary>Indexed by the number of cleared lines, starting at one.</summary>
    static readonly (GameAudioType Sound, CoolEffectType? Effect, int Vibrations)[] clears =
    [
        (GameAudioType.AudioCombo1, null, 0),
        (GameAudioType.AudioCombo2, null, 0),
        (GameAudioType.AudioCombo3, CoolEffectType.Combo3, 3),
        (GameAudioType.AudioCombo4, CoolEffectType.Combo4, 3),
        (GameAudioType.AudioCombo5, CoolEffectType.Combo5, 3),
        (GameAudioType.AudioCombo6, CoolEffectType.Combo6, 5),
        (GameAudioType.AudioCombo7, CoolEffectType.Combo6, 5),
        (GameAudioType.AudioCombo8, CoolEffectType.Combo6, 5),
    ];

    static readonly ParticleSettings goalSparkles = ParticlePresets.Sparkles with { Speed = (160, 360) };

    public readonly UIButton Back = Page.BackArrow();
    public readonly UIButton Restart = new(Sprites.IconRestart) { Position = Page.AtStart(992, 92) };
    public readonly CollectPanel Goal = new() { Position = Page.At(540, 238) };

    readonly Node topBar = new() { Anchor = Anchor.Fill };
    readonly PageText heading = new("", Theme.ButtonFont) { Position = Page.At(540, 92), Size = new(740, 0) };
    readonly Particles sparkles = new(goalSparkles, ParticlePresets.MaxSparkles);
    readonly Box mask = new(Theme.Scrim) { Anchor = Anchor.Fill, Active = false };
    readonly Node boardBg;
    /// <summary>
    /// Null until SetPuzzleData is called. It is a shared reference, not a copy, so counts read
    /// from it later are current.
    /// </summary>
    PuzzleData? puzzle;
    /// <summary>
    /// Changes together with Name: both mark the HUD as active in Init and as disabled in Clear.
    /// </summary>
    bool isActive;

    public BlockBoardPuzzle(Node boardBg)
    {
        this.boardBg = boardBg;
        Name = BlockBoardUI.DISABLE_NAME;
        Anchor = Anchor.Fill;
        Back.Position = Page.AtStart(88, 92);
        Goal.Picture.Add(sparkles);
        this.With(topBar.With(Back, heading, Restart, Goal), mask, new HideUnderResult());
    }

    /// <summary>Called when the top bar has slid in.</summary>
    public Action? OnTweenPlayComplete { get; set; }

    public bool IsActive() => isActive;

    protected override void OnStart() => GameAdManager.Instance.ShowBannerAd();

    /// <summary>Binds the HUD to the puzzle that starts running on its page.</summary>
    public void Init()
    {
        Name = BlockBoardUI.ACTIVE_NAME;
        // Registered here and dropped in Clear, so flowers are noticed only between the two calls.
        EventBus.Register(this, EventDef.PUZZLE_COLLECT_ITEM, _ => OnFlowerLanded());
        Back.actionClick = AskToLeave;
        Restart.actionClick = RestartPuzzle;
        QuestionManager.Instance.CheckAllQuestionReward();
        PlayEntrance();
        isActive = true;
    }

    public void Clear()
    {
        isActive = false;
        Name = BlockBoardUI.DISABLE_NAME;
        EventBus.Unregister(this);
    }

    void PlayEntrance()
    {
        topBar.FadeTo(1, .3f, from: 0);
        // The continuation hangs on the slide alone. The fade also lasts .3 seconds, so both
        // durations should be changed together.
        topBar.MoveYTo(0, .3f, from: 60).Then(OnEnterGameTweenPlayComplete);
    }

    /// <summary>
    /// Runs after each entrance, also the one that StopTutorial replays, so OnTweenPlayComplete may
    /// be invoked more than once for one puzzle.
    /// </summary>
    void OnEnterGameTweenPlayComplete()
    {
        OnTweenPlayComplete?.Invoke();
        HighlightGoal(GameAudioType.AudioPuzzleStart);
    }

    public void OnNewGameEndCall() => HighlightGoal(GameAudioType.AudioPuzzleStart);

    void HighlightGoal(GameAudioType sound)
    {
        sparkles.Burst(8);
        // Starts enlarged at 1.25 and settles at 1, so the picture returns to its normal size
        // after each highlight.
        Goal.Picture.ScaleTo(1, .35f, Ease.OutBack, from: 1.25f);
        AudioPlayer.PlayAudio(sound);
    }

    /// <summary>
    /// Null empties the heading and hides the goal's picture, text and bar. The field is set first
    /// because ShowProgress reads the puzzle's type from it to choose the picture.
    /// </summary>
    public void SetPuzzleData(PuzzleData? data)
    {
        puzzle = data;
        heading.Value = data?.GoalTitle() ?? "";
        if (data == null)
            Goal.SetPuzzleTitle(active: false, isCollect: false, "");
        else
            ShowProgress(data.GetProgressCurrent(), data.GetProgressMax());
    }

    public void OnCleanItem(int curProgress, int targetCount) => ShowProgress(curProgress, targetCount);

    // The count comes from the puzzle, because the flower may have set out before a restart.
    void OnFlowerLanded()
    {
        HighlightGoal(GameAudioType.AudioPuzzleFlower);
        SetPuzzleData(puzzle);
    }

    void ShowProgress(int current, int target)
    {
        Goal.SetPuzzleTitle(active: true, puzzle?.Type == EPuzzleType.Collect, $"{current}/{target}");
        // The cast comes before the division, so 3 of 12 fills the bar to .25 where whole numbers
        // would give 0. A target of 0 is divided as 1, which avoids an undefined share.
        Goal.FillBarTo((float)current / Math.Max(1, target));
    }

    public void PlayClearEffect(int count)
    {
        BlockBoardUI.LastClearCount = count;
        // The clamp keeps the index inside the table. A count of 3 reads index 2, which is Combo3
        // with 3 vibrations; a count of 9 or more reuses the entry for 8.
        var (sound, effect, vibrations) = clears[Math.Clamp(count, 1, clears.Length) - 1];
        // The entries for one and two lines have no effect, and then the shake and the vibration
        // are left out too. Only the sound is played.
        if (effect != null)
        {
            Goal.Shake(new(0, 8), .5f, times: 3);
            BoardEffectManager.Instance.PlayEffect(effect.Value);
            Vibration.Instance.Vibrate(vibrations, this);
        }
        AudioPlayer.PlayAudio(sound);
    }

    /// <summary>
    /// Treats the back key like the arrow on the page: it asks first, and returns true because the
    /// press has been used.
    /// </summary>
    public bool ProcessBackClicked()
    {
        AskToLeave();
        return true;
    }

    static void AskToLeave()
    {
        UIManager.Instance.Show(
            UIType.Puzzle_ExitConfirm,
            source: UISourceType.PuzzleScr,
            activeType: UIActiveType.UserClick,
            audioType: GameAudioType.AudioDlgShow
        );
        AnalyticsBtnClick.Click("back_btn", "puzzle_scr");
    }

    void RestartPuzzle()
    {
        // The end is reported before the new game, because restarting a PuzzleData resets its
        // drop_count and time_cost. The start is reported afterwards, from the same object with
        // the fresh run's values.
        AnalyticsPuzzle.EndPuzzle(puzzle, PuzzleEnd.ResultEnum.ResultRefresh);
        PuzzleManager.Instance.NewGame(EPuzzleSource.PuzzleRestart);
        AnalyticsPuzzle.StartPuzzle(
            puzzle,
            PuzzleStart.SourceEnum.SourceRefreshBtn,
            PuzzleStart.SuperiorSourceEnum.SuperiorSourceMainScr
        );
        AnalyticsBtnClick.Click("refresh_btn", "puzzle_scr");
    }

    public Node? GetExportUiItem(UIExposeTransType type) =>
        type switch
        {
            UIExposeTransType.BlockBoard_MASK => mask,
            UIExposeTransType.BlockBoard_BOARD_BG => boardBg,
            _ => null,
        };

    /// <summary>
    /// Plays the entrance again once the tutorial stops, which also highlights the goal anew.
    /// </summary>
    public void StopTutorial() => PlayEntrance();

    public Node GetKeyFallTarget() => Goal;

    /// <summary>
    /// This HUD offers no place for rotate items to fly to, so callers have to cope with null.
    /// </summary>
    public Node? GetRotateFallTarget() => null;

    public void DispatchScoreUIGetGift(TodayScoreConfig gift) => RotateManager.Instance.OnGiftUIOpened(gift);
}
