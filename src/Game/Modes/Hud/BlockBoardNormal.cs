/*
 * Builds the HUD from helper objects and forwards calls to them, so little state lives here beyond
 * isActive. The constructor wires the parts to each other, OnWake prepares the gift bar and
 * buttons and picks the tutorial look, Init binds a running game, and Clear undoes that binding.
 * Score events go to the numbers, the record panel, the celebrations and the gift bar. A gift
 * opened by the bar comes back through DispatchScoreUIGetGift to the holder and the rotate parts.
 * Rotate clicks are gated by rotate.Clickable, which closes when no move is left and reopens when
 * the end is cancelled or a new game is set up.
 */
using Game.Ads;
using Game.Analytics.Actions;
using Game.Analytics.Experiments;
using Game.Analytics.Growth;
using Game.Analytics.Senders;
using Game.Board;
using Game.Board.Grid;
using Game.Modes.Tray;
using Game.Progression.Today;
using Game.Props;
using Game.Props.Effects;
using Game.Props.Magnet;
using Game.Props.Rotate;
using Game.Records;
using Game.Surveys.Questionnaire;
using Game.Tutorials;

namespace Game.Modes.Hud;

/// <summary>
/// The HUD of a classic game: scores, menu and puzzle button above the board, rotate and magnet buttons below it.
/// The board view reports each game event to it, and it passes the event on to its parts in a fixed order.
/// </summary>
public class BlockBoardNormal : Node, IBlockBoard
{
    readonly Node topBar = new() { Anchor = Anchor.Fill };
    readonly UIButton menuButton = new(Sprites.IconMenu) { Position = Page.AtStart(88, 92) };
    readonly Row propButtons = new(gap: 40)
    {
        Position = PropButton.Place,
        Size = new(400, 0),
        Mirrors = false,
    };
    readonly MagnetPropUI magnet = new() { Active = false };
    readonly BlockBoardEffect celebrations = new();
    /// <summary>
    /// Starts inactive and is not switched on in this class; callers reach it through
    /// GetExportUiItem.
    /// </summary>
    readonly Box mask = new(Theme.Scrim) { Anchor = Anchor.Fill, Active = false };
    /// <summary>
    /// Handed in by the caller. The HUD binds and unbinds the holder's events but does not add the
    /// holder to its own tree.
    /// </summary>
    readonly HolderView holder;
    readonly Node boardBg;

    readonly HudScores scores = new();
    readonly HudRotateToggle rotate = new();
    readonly HudPuzzleEntry puzzleEntry;
    readonly HudMagnetGuide magnetGuide;
    readonly FingerHints fingerHints;
    readonly HudAds ads;

    /// <summary>
    /// Set at the very end of Init and cleared first in Clear, so OnUpdate ticks the parts only
    /// while they are fully bound.
    /// </summary>
    bool isActive;

    public BlockBoardNormal(IReadOnlyList<SlotView> slots, HolderView holder, Node boardBg)
    {
        this.holder = holder;
        this.boardBg = boardBg;
        // Without these targets, won keys would fly to the trophy as a fallback, and rotate gifts
        // would have no node to fly to.
        scores.GiftBar.SetFallTargets(holder.HolderUI.KeyCounter, rotate.Panel.Icon);
        fingerHints = new(new(slots), holder);
        puzzleEntry = new(scores.GiftBar);
        magnetGuide = new(magnet, propButtons, fingerHints);
        // Passed as a method, not as a node, so each call looks the target up again and follows
        // the unlock state of that moment.
        ads = new(GetRotateFallTarget);

        // InactiveName is virtual and is read here before the body of a subclass constructor runs,
        // so an override must not rely on fields set there.
        Name = InactiveName;
        Anchor = Anchor.Fill;
        topBar.With(puzzleEntry.Leaves, menuButton, puzzleEntry.Button, scores.RecordPanel, scores.GiftBar);
        propButtons.With(rotate.Panel, magnet);
        this.With(topBar, scores.Numbers, propButtons, ads.FloatWindow, mask, celebrations, new HideUnderResult());
    }

    /// <summary>Called when the top bar has slid in.</summary>
    public Action? OnTweenPlayComplete { get; set; }
    public bool IsPresentingFirstGift => scores.GiftBar.IsPresentingFirstGift;
    protected BoardScoreWidget ScoreWidget => scores.Numbers;
    protected virtual string InactiveName => BlockBoardUI.DISABLE_NAME;

    public virtual EGameMode GetGameMode() => EGameMode.Tradition;

    public bool IsActive() => isActive;

    protected override void OnWake()
    {
        // This overload has to run before the Init() without arguments that binding calls: it
        // stores the mode by which the bar reads a single game's score and finds the game that
        // receives a gift.
        scores.GiftBar.Init(GetGameMode(), active: true);
        puzzleEntry.Button.Init(GameABTest.IsPuzzleKey());
        menuButton.actionClick = OnClickMenuBtn;
        if (MainTutorialStage.FinishTutorial)
            StopTutorial();
        else
            StartTutorial();
        QuestionManager.Instance.CheckAllQuestionReward();
    }

    protected override void OnStart() => GameAdManager.Instance.ShowBannerAd();

    /// <summary>Binds the HUD to the game that starts running on its page.</summary>
    public void Init(FillScore fillScore)
    {
        Name = BlockBoardUI.ACTIVE_NAME;
        // Jumps the bar to the current score first and turns gift checking on last, so on a fresh
        // bar this call opens no gift by itself.
        scores.GiftBar.Init();
        AddEvents();
        rotate.ShowMode(RotateManager.Instance.InRotateMode);
        rotate.ShowCount();
        ads.Apply();
        scores.Numbers.Init();
        InitScore(fillScore);
        HudPuzzleEntry.ShowGuideIfBackFromPuzzle();
        puzzleEntry.RefreshButton();
        magnet.Init(GetGameMode(), force: false);
        PlayEntrance();
        isActive = true;
    }

    /// <summary>
    /// Each subscription here has its counterpart in Clear. Add new ones in both places, or a HUD
    /// that has left its page would go on reacting.
    /// </summary>
    void AddEvents()
    {
        holder.HolderUI.AddEvents();
        rotate.AddEvents();
        AddDashEvent();
        puzzleEntry.AddEvents();
    }

    /// <summary>Unbinds the HUD when the game leaves its page.</summary>
    public virtual void Clear()
    {
        isActive = false;
        Name = InactiveName;
        holder.HolderUI.RemoveEvents();
        scores.Clear();
        rotate.RemoveEvents();
        puzzleEntry.RemoveEvents();
        RemoveDashEvent();
        fingerHints.StopAll();
        ads.DisApply();
        magnet.Clear();
        // This dialog is held by UIManager and not by the HUD's tree, so clearing the HUD's own
        // parts would leave it open.
        UIManager.Instance.Close(UIType.MagnetTutorial);
    }

    protected virtual void AddDashEvent() => scores.AddRecordClick();

    protected virtual void RemoveDashEvent() => scores.RemoveRecordClick();

    protected override void OnUpdate()
    {
        if (!isActive)
            return;
        magnetGuide.Tick();
        magnet.Tick();
        puzzleEntry.Tick(App.Clock.Delta);
    }

    /// <summary>Slides the top bar in. Tutorials may start once it has arrived.</summary>
    protected virtual void PlayEntrance()
    {
        topBar.FadeTo(1, .3f, from: 0);
        // The continuation hangs on the slide, which lasts as long as the fade. RestartEnterAnim
        // comes through here too, so OnTweenPlayComplete can fire more than once for one binding.
        topBar.MoveYTo(0, .3f, from: 60).Then(OnEnterGameTweenPlayComplete);
    }

    void OnEnterGameTweenPlayComplete()
    {
        // Tutorials are started before the callback, so a listener of OnTweenPlayComplete finds
        // that call already made.
        GameManager.StartTutorial();
        OnTweenPlayComplete?.Invoke();
    }

    public virtual void RestartEnterAnim() => PlayEntrance();

    public void OnNewGameEndCall(FillScore fillScore)
    {
        scores.GiftBar.OnNewGameEnd();
        // Must stay ahead of the drag tutorial below; stopping all hints after it would take away
        // the finger just started.
        fingerHints.StopAll();
        ads.FloatWindow.Close();
        var games = GameInfo.Instance.NewGameCount;
        // A count of 0 or 1 is a player's first game. The finger is for the first-game group only,
        // and is left out when the guide does the teaching.
        if (games <= 1 && GameABTest.IsFirstGameGroup() && !GameABTest.IsGuideTeaching())
            StartDragToBoardTutorial();
        HudAds.LoadAfterFirstGames(games, this);
        magnet.InitState();
        rotate.ShowCount();
        // UpdateScore also reports the score to ActionFirstDay, so that object gets OnScoreChange
        // before the OnGameEnd below.
        UpdateScore(fillScore, force: true);
        Analyze.Get<ActionFirstDay>().OnGameEnd(fillScore.CurScore);
        magnet.TryShowDangerHint();
        AllowRotateClicks();
    }

    public void OnNoMoreMove()
    {
        // Stays false through OnGameOver, until OnEndCancelled or the next OnNewGameEndCall opens
        // it again.
        rotate.Clickable = false;
        magnet.CloseDangerHint();
    }

    public void OnEndCancelled() => AllowRotateClicks();

    public void OnGameOver()
    {
        ads.FloatWindow.Close();
        magnet.SetBtnClickable(false);
        magnet.CloseDangerHint();
        // Left open, the tutorial would explain a magnet button that has just stopped taking
        // clicks.
        UIManager.Instance.Close(UIType.MagnetTutorial);
    }

    public void OnScoreAdded(FillScore fillScore) => UpdateScore(fillScore, force: false);

    public void OnScoreActionEnd(FillScore fillScore)
    {
        // Only moves the bar's target. With 40 shown and 45 reached, the bar climbs the 5 points
        // in its own OnUpdate at 60 a second, and waits while the first gift or a trophy is
        // playing.
        RefreshScore(isInit: false);
        fingerHints.StopDragToHolderTutorial();
        puzzleEntry.ShowPendingUpdate();
    }

    /// <summary>Brings the gift bar up to the score; with <paramref name="isInit"/> it jumps there.</summary>
    public void RefreshScore(bool isInit) => scores.GiftBar.RefreshScore(isInit);

    protected virtual void InitScore(FillScore fillScore)
    {
        // Unlike UpdateScore, binding queues no celebration and reports nothing to ActionFirstDay,
        // so coming back to a running game does not replay a broken record.
        scores.Numbers.UpdateCurScore(fillScore.CurScore, force: true);
        scores.ShowRecordToBeat(fillScore.DashData.DashType, fillScore.DashData.DashScore);
    }

    protected virtual void UpdateScore(FillScore fillScore, bool force)
    {
        scores.Numbers.UpdateCurScore(fillScore.CurScore, force);
        var dash = fillScore.DashData;
        // The effect follows MaximumUnitDashType, while the panel below shows DashType, so the
        // record celebrated need not be the one now displayed.
        if (dash.IsBreakDashRecord)
            celebrations.AddForWaitingToPlayEffectListByDashType(dash.MaximumUnitDashType);
        scores.ShowRecordToBeat(dash.DashType, dash.DashScore);
        Analyze.Get<ActionFirstDay>().OnScoreChange(fillScore.CurScore);
    }

    public void UpdateTargetDashInfo(DashType type, int score) => scores.ShowRecordToBeat(type, score);

    public void SetTargetDashType(DashType type) => scores.RecordPanel.SetTargetDashType(type);

    public static void SendGrt(int curScore, DashType type)
    {
        // Week, month and year records are reported; for any other type the call does nothing.
        if (type is DashType.Week or DashType.Month or DashType.Year)
            AnalyticsRecordBreak.SendEvent(curScore, type);
    }

    public virtual void PlayNewRecordEffect() => celebrations.PlayNewRecordEffect();

    public virtual void PlayClearEffect(int count, bool[] efx, bool[] efy)
    {
        // Kept in state that the HUDs of all modes share, and set for each clear, including those
        // of one or two lines that shake nothing.
        BlockBoardUI.LastClearCount = count;
        if (count > 2)
            puzzleEntry.Leaves.Shake(new(0, 12), .8f, times: 3);
        celebrations.PlayClearEffect(count);
    }

    public virtual void OnFillEnd() => celebrations.OnFillEnd();

    public void PlayTrophyEffect(int curStep, bool isNewTrophy, Action? onEnd) =>
        scores.GiftBar.PlayTrophyEffect(curStep, isNewTrophy, onEnd);

    public Node GetKeyFallTarget() => scores.GiftBar.GetKeyFallTarget();

    /// <summary>
    /// The gift bar calls this through the game controller when a gift is due. The holder and
    /// RotateManager hear of each gift, whatever its type. The rotate button is told only of the
    /// ROTATE type, and last, when the manager has already handled the gift.
    /// </summary>
    public void DispatchScoreUIGetGift(TodayScoreConfig gift)
    {
        holder.HolderUI.OnScoreUIGetKey(gift);
        RotateManager.Instance.OnGiftUIOpened(gift);
        if (gift.type == TodayScoreDefine.GiftType.ROTATE)
            rotate.OnItemsArrived(gift.reward_name);
    }

    public void SetPuzzleRedPoint(bool active, int count) => puzzleEntry.Button.SetPuzzleRedPoint(active, count);

    protected void AllowRotateClicks() => rotate.Clickable = true;

    public void OnRotateModeChange(bool state) => rotate.ShowMode(state);

    public void ShowRotateButtonStateOff() => rotate.ShowMode(on: false);

    public int GetDisplayRotateCount() => rotate.Panel.GetDisplayRotateCount();

    /// <summary>
    /// The panel chooses the node by the unlock state, so ask again after an unlock instead of
    /// keeping an earlier result.
    /// </summary>
    public Node GetRotateFallTarget() => rotate.Panel.GetRotateFallTarget(RotateManager.Instance.IsRotateUnlocked);

    public void LockRotate() => rotate.Panel.Lock();

    public void UnlockRotate() => rotate.Panel.UnLock();

    public void PlayRotateUnlockAnim() => rotate.Panel.PlayRotateUnlockAnim(UnlockRotate);

    public void PlayRotateUnlockAnimInNewGuide() => rotate.Panel.PlayRotateUnlockAnimInNewGuide();

    /// <summary>The count stays hidden until the guide's box brings the items, or the box would seem to add nothing.</summary>
    public void PlayRotateUnlockAnimInBieNewGuide() => rotate.Panel.PlayRotateUnlockAnim(rotate.UnlockWithoutCount);

    public IEnumerator<Wait> PlayFlowRotateAnimation(Action? endAction) => rotate.PlayHighlight(endAction);

    public void StartRotateTutorial() => rotate.Panel.StartRotateTutorial();

    public void StopRotateTutorial() => rotate.Panel.StopRotateTutorial(RotateManager.Instance.IsRotateUnlocked);

    /// <summary>Hides what the main tutorial has not explained yet.</summary>
    public void StartTutorial()
    {
        // Hides the menu, puzzle button, record panel and gift bar at once, since they are
        // children of topBar. The score numbers and the rotate button are not, so they need their
        // own calls.
        topBar.Active = false;
        scores.Numbers.StartTutorial();
        rotate.UpdateRotateFunctionState(tutorial: true);
    }

    public void StopTutorial()
    {
        topBar.Active = true;
        topBar.FadeTo(1, .3f, from: 0);
        scores.Numbers.StopTutorial();
        rotate.UpdateRotateFunctionState(tutorial: false);
    }

    /// <summary>Like <see cref="StartTutorial"/>, but the rotate button is shown, without its count.</summary>
    public void StartTutorialWithRotate(MainTutorialWithRotateItemStage? stage)
    {
        topBar.Active = false;
        scores.Numbers.StartTutorial();
        rotate.Panel.SetRotateActive(true);
        rotate.UnlockWithoutCount();
    }

    /// <summary>
    /// Brings back only the count that UnlockWithoutCount left hidden. The top bar and the score
    /// numbers stay as they are until StopTutorial restores them.
    /// </summary>
    public void StopTutorialWithRotate(MainTutorialWithRotateItemStage? stage) => rotate.Panel.SetCountTextActive(true);

    public void StartDragToBoardTutorial() => fingerHints.StartDragToBoardTutorial();

    /// <summary>Shows a finger that drags the first piece to the holder.</summary>
    /// <returns>The zone of that piece, or null when the tray is empty.</returns>
    public Node? StartDragToHolderTutorial(bool useHint, out int slotIndex) =>
        fingerHints.StartDragToHolderTutorial(useHint, out slotIndex);

    /// <summary>
    /// Putting a piece into the holder, using the magnet and the end of a score action each end the
    /// same finger hint, so whichever comes first removes it.
    /// </summary>
    public void OnPutToHolder() => fingerHints.StopDragToHolderTutorial();

    public void OnUseMagnet() => fingerHints.StopDragToHolderTutorial();

    public void ShowFirstGiftTutorial() => fingerHints.ShowFirstGiftTutorial();

    public void HideFirstGiftTutorial() => fingerHints.HideFirstGiftTutorial();

    /// <summary>
    /// Must be paired with HideFirstGiftHolderTutorial, or the holder keeps its raised order after
    /// the tutorial.
    /// </summary>
    public void ShowFirstGiftHolderTutorial() => holder.HolderUI.SetHolderRootOrderRaise(9);

    public void HideFirstGiftHolderTutorial() => holder.HolderUI.ResetHolderRootOrderRaise();

    public void OnStartMagnetGuide() => magnetGuide.Request(GetGameMode());

    public void OnGenNewBlocks() => TryShowDangerHint();

    public void TryShowDangerHint() => magnet.TryShowDangerHint();

    public void CloseDangerHint() => magnet.CloseDangerHint();

    public void CloseDangerHintBubble() => magnet.CloseHintBubble();

    protected virtual void OnClickMenuBtn() => OpenMenu(AudioHelper.HasMusic() ? UIType.SettingMusic : UIType.Setting);

    /// <summary>
    /// Overrides of OnClickMenuBtn can open another dialog through here and still pass the game
    /// mode and report the click.
    /// </summary>
    protected void OpenMenu(UIType type)
    {
        OpenOnClick(type, GetGameMode());
        AnalyticsBtnClick.Click("setting_btn", "main_scr");
    }

    internal static void OpenOnClick(UIType type, object? arg) =>
        UIManager.Instance.Show(type, arg, UISourceType.MainScr, UIActiveType.UserClick, GameAudioType.AudioDlgShow);

    /// <summary>
    /// Callers must be ready for null, which is the answer for a type not listed and can also be
    /// the answer for the first gift. If the puzzle button is inactive, the menu button is returned
    /// in its place, so a guide still has a node to point at.
    /// </summary>
    public Node? GetExportUiItem(UIExposeTransType type) =>
        type switch
        {
            UIExposeTransType.BlockBoard_MENU_BTN => menuButton,
            UIExposeTransType.BlockBoard_BOARD_BG => boardBg,
            UIExposeTransType.BlockBoard_ROTATE_BTN
            or UIExposeTransType.BlockBoard_ROTATE_STATE_BTN
            or UIExposeTransType.BlockBoard_ROTATE_LOCK => rotate.Panel.GetExportUiItem(type),
            UIExposeTransType.BlockBoard_MASK => mask,
            UIExposeTransType.BlockBoard_ROTATE_ICON => rotate.Panel.Icon,
            UIExposeTransType.BlockBoard_PUZZLE_BTN => puzzleEntry.Button.Active ? puzzleEntry.Button : menuButton,
            UIExposeTransType.BlockBoard_Holder => holder.HolderUI,
            UIExposeTransType.BlockBoard_ScoreUI => scores.GiftBar,
            UIExposeTransType.BlockBoard_FistGift => scores.GiftBar.GetFirstGiftTransform(),
            _ => null,
        };
}
