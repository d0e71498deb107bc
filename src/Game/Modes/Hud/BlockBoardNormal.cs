using Game.Ads;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Modes.Tray;
using Game.Props.Effects;
using Game.Props.Magnet;
using Game.Props.Rotate;
using Game.Surveys;
using Game.Tutorials;

namespace Game.Modes.Hud;

/// <summary>
/// What surrounds the board of a classic game: scores, records and gifts above it, turns and the magnet below, and the finger that shows
/// the first steps. The board's view says what happened; the rest comes from the managers.
/// </summary>
public partial class BlockBoardNormal : Node, IBlockBoard
{
    readonly Node infoObj = new() { Anchor = Anchor.Fill };
    readonly UIButton menuBtn = new(Sprites.IconMenu) { Position = Page.AtStart(88, 92) };
    readonly PuzzleBtn puzzleBtn = new() { Position = Page.AtStart(992, 92), Active = false };
    readonly BlossomBranch puzzleLeaf = new(.5f);
    readonly DashBoardPanel dashBoardPanel = new() { Position = Page.At(540, 66) };
    readonly BoardScoreUI boardScoreUI = new() { Position = Page.At(496, 304) };
    readonly RotatePropPanel rotatePropPanel = new();
    readonly MagnetPropUI magnetPropUI = new() { Active = false };
    readonly Row magnetAndRotate = new(gap: 40)
    {
        Position = Page.At(540, 1740),
        Size = new(400, 0),
        Mirrors = false,
    };
    readonly FloatWindowRewardUI floatWindowRewardUI = new();
    readonly BlockBoardEffect blockBoardEffect = new();
    readonly Box mask = new(Theme.Scrim) { Anchor = Anchor.Fill, Active = false };
    readonly SlotWidgetUI slotWidgetUI;
    readonly HolderView holder;
    readonly Node boardBg;

    bool isActive;

    public BlockBoardNormal(IReadOnlyList<SlotView> slots, HolderView holder, Node boardBg)
    {
        slotWidgetUI = new(slots);
        this.holder = holder;
        this.boardBg = boardBg;
        Name = InactiveName;
        Anchor = Anchor.Fill;
        ScoreWidget = new(dashBoardPanel) { Position = Page.At(540, 176) };
        infoObj.With(puzzleLeaf, menuBtn, puzzleBtn, dashBoardPanel, boardScoreUI);
        magnetAndRotate.With(rotatePropPanel.With(rotateFlow), magnetPropUI);
        this.With(infoObj, ScoreWidget, magnetAndRotate, floatWindowRewardUI, mask, blockBoardEffect);
    }

    protected BoardScoreWidget ScoreWidget { get; }

    /// <summary>From the moment that nothing fits until the next game, the mode stays as it is.</summary>
    protected bool IsRotateStateCanClick { get; set; } = true;
    protected virtual string InactiveName => BlockBoardUI.DISABLE_NAME;

    public virtual EGameMode GetGameMode() => EGameMode.Tradition;

    public bool IsActive() => isActive;

    protected override void OnWake()
    {
        boardScoreUI.Init(GetGameMode(), active: true);
        puzzleBtn.Init(GameABTest.IsPuzzleKey());
        menuBtn.actionClick = OnClickMenuBtn;
        if (MainTutorialStage.FinishTutorial)
            StopTutorial();
        else
            StartTutorial();
        QuestionManager.Instance.CheckAllQuestionReward();
    }

    protected override void OnStart() => GameAdManager.Instance.ShowBannerAd();

    /// <summary>A game begins to run on the page.</summary>
    public void Init(FillScore fillScore)
    {
        Name = BlockBoardUI.ACTIVE_NAME;
        boardScoreUI.Init();
        holder.HolderUI.AddEvents();
        AddEvents();
        OnRotateModeChange(RotateManager.Instance.InRotateMode);
        rotatePropPanel.UpdateRotateItemCount(RotateManager.Instance.ItemCount);
        floatWindowRewardUI.Apply();
        GameAdManager.Instance.AddFloatWindowRewardVideoDetector();
        ScoreWidget.Init();
        InitScore(fillScore);
        CheckBackFromPuzzle();
        ShowPuzzleButton();
        magnetPropUI.Init(GetGameMode(), force: false);
        PlayEntrance();
        isActive = true;
    }

    void AddEvents()
    {
        RotateManager.Instance.AddRotateCountListener(OnRotateCountChange);
        rotatePropPanel.AddRotateStateBtnClick(OnClickRotateState);
        puzzleBtn.AddClickListener(OnClickPuzzleBtn);
        AddDashEvent();
        EventBus.Register(this, EventDef.RotateAdded, added => OnRotateAdded((int)added!));
        EventBus.Register(this, EventDef.Show_Float_Window_Reward, _ => ShowFloatWindow());
        EventBus.Register(
            this,
            TimeManager.DAY_CHANGED,
            _ => GameAdManager.Instance.AddFloatWindowRewardVideoDetector()
        );
        AddPuzzleEvents();
        CountScreensAbove();
    }

    /// <summary>The game leaves the page.</summary>
    public virtual void Clear()
    {
        isActive = false;
        Name = InactiveName;
        holder.HolderUI.RemoveEvents();
        boardScoreUI.Clear();
        ScoreWidget.Clear();
        RotateManager.Instance.RemoveRotateCountListener(OnRotateCountChange);
        rotatePropPanel.RemoveRotateStateBtnClick(OnClickRotateState);
        puzzleBtn.RemoveClickListener(OnClickPuzzleBtn);
        RemoveDashEvent();
        EventBus.Unregister(this);
        StopFingerHints();
        floatWindowRewardUI.DisApply();
        magnetPropUI.Clear();
        UIManager.Instance.Close(UIType.MagnetTutorial);
        GameAdManager.Instance.RemoveFloatWindowRewardVideoDetector();
    }

    protected override void OnUpdate()
    {
        if (!isActive)
            return;
        magnetPropUI.Tick();
        TickPuzzleButton();
        if (
            App.Pointer.WentDown
            && magnetPropUI.HintBubbleShowing
            && App.Pointer.Touched?.Name is not ("DangerHintBg" or "DangerHintText")
        )
            magnetPropUI.CloseHintBubble();
    }

    /// <summary>What stands above the board comes down into its place. When it is there, guides may speak.</summary>
    protected virtual void PlayEntrance()
    {
        infoObj.FadeTo(1, .3f, from: 0);
        infoObj.MoveYTo(0, .3f, from: 60).Then(GameManager.StartTutorial);
    }

    public virtual void RestartEnterAnim() => PlayEntrance();

    protected virtual void OnClickMenuBtn() => OpenMenu(AudioHelper.HasMusic() ? UIType.SettingMusic : UIType.Setting);

    protected void OpenMenu(UIType type)
    {
        Open(type, GetGameMode());
        AnalyticsBtnClick.Click("setting_btn", "main_scr");
    }

    static void Open(UIType type, object? arg) =>
        UIManager.Instance.Show(type, arg, UISourceType.MainScr, UIActiveType.UserClick, GameAudioType.AudioDlgShow);

    void ShowFloatWindow()
    {
        if (allAboveUiCount == 0)
            floatWindowRewardUI.Show(GetRotateFallTarget());
    }

    public Node? GetExportUiItem(UIExposeTransType type) =>
        type switch
        {
            UIExposeTransType.BlockBoard_MENU_BTN => menuBtn,
            UIExposeTransType.BlockBoard_BOARD_BG => boardBg,
            UIExposeTransType.BlockBoard_ROTATE_BTN
            or UIExposeTransType.BlockBoard_ROTATE_STATE_BTN
            or UIExposeTransType.BlockBoard_ROTATE_LOCK => rotatePropPanel.GetExportUiItem(type),
            UIExposeTransType.BlockBoard_MASK => mask,
            UIExposeTransType.BlockBoard_ROTATE_ICON => rotatePropPanel,
            UIExposeTransType.BlockBoard_PUZZLE_BTN => puzzleBtn.Active ? puzzleBtn : menuBtn,
            UIExposeTransType.BlockBoard_Holder => holder.HolderUI,
            UIExposeTransType.BlockBoard_ScoreUI => boardScoreUI,
            UIExposeTransType.BlockBoard_FistGift => boardScoreUI.GetFirstGiftTransform(),
            _ => null,
        };
}
