/*
 * Shows an event level and joins it to the running event's GameController. OnShow fetches the
 * current player, builds a score panel for its pack, hands the controller the board view, the
 * slots and that panel, and then adds its events; OnUpdate ticks the controller and OnClose
 * removes the events again. The IBoardPage methods lead the other way: UpdatePage fills title,
 * widgets and goal from a GameRecord, and the score and collection calls go on to the score panel.
 * They rely on the panel and activity that OnShow has stored.
 */
using Game.Ads.Banners;
using Game.Analytics.Catalogue;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Views;
using Game.BrickBoard.Views.Tray;
using Game.Events.Packs;
using Game.Events.Play.Panels;
using Game.Legacy.Boards;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Rotate;

namespace Game.Events.Play;

/// <summary>The page of an event level: its goal, the brick board, the tray and the rotate button.</summary>
public sealed class ActivityPlayPageUI : Page
{
    public readonly UIButton BackButton = PinToCorner(92, 100, BackArrow());
    public readonly UIButton RestartButton = PinToCorner(-92, 100, new UIButton(Sprites.IconRestart));
    public readonly PageText LevelName = new("", Theme.PageTitleFont) { Position = At(540, 88), Size = new(740, 0) };
    public readonly Node ScorePanelContainer = new() { Position = At(540, 256) };
    public readonly ChessBoard ChessBoard = new() { Position = At(540, 876) };
    public readonly HolderWidget HolderWidget = new();
    public readonly SlotsWidget SlotsWidget;
    public readonly RotateWidget RotateWidget = new() { Position = PropButton.Place };
    readonly Particles leaves = new(ParticlePresets.Petals, ParticlePresets.MaxPetals) { Position = At(540, 372) };

    public ActivityPlayPageUI()
        : base(Sprites.PageEvent)
    {
        // Built here because a field initializer cannot refer to another instance field, and the
        // slots need the HolderWidget.
        SlotsWidget = new(HolderWidget) { Position = At(540, 1544), GetCollectTotem = ActivitySprites.TotemOf };
        Add(new AdBannerPlaceholder { Position = At(540, 1710) });
        Add(HideUnderResult.Group(BackButton, RestartButton, LevelName, ScorePanelContainer));
        Add(new ActivityGameBoard { Position = ChessBoard.Position }); // the earlier core's; it stays empty
        this.With(ChessBoard, leaves, HideUnderResult.Group(RotateWidget, SlotsWidget));
    }

    /// <summary>
    /// The strip starts 480 to the left of the emitter and is 960 wide. With the emitter at x =
    /// 540, petals start between x = 60 and x = 1020.
    /// </summary>
    public void ShakeLeaves() => leaves.Burst(16, new Rect(new(-480, 0), new(960, 24)));
}

/// <summary>Connects the page to the running event's controller, and ticks that once a frame.</summary>
public sealed class ActivityPlayPageLogic : BaseUI<ActivityPlayPageUI>, IBoardPage
{
    /// <summary>
    /// Set by the first OnShow that finds a player. LoadFromPack reads it, so it has to be set
    /// before the controller is given the board view.
    /// </summary>
    ActivitySwitch activity = null!;
    /// <summary>
    /// Null until a player was found in OnShow. It keeps its value after OnClose, so a non-null
    /// value does not mean that the page is open.
    /// </summary>
    GameController? game;
    BoardView boardView = null!;
    /// <summary>
    /// Made anew for each show, since the pack may have changed. The IBoardPage methods use it
    /// without a null check.
    /// </summary>
    AbsScorePanel? scorePanel;

    static RotateManager Rotate => RotateManager.Instance;

    /// <summary>A decided level cannot be restarted: its dialog would open over the new attempt.</summary>
    bool MayRestart => game?.Sm.Current is not (null or LevelEndState);

    protected override void OnCreate()
    {
        // The lambda reads the field at the click, so it reaches the controller of the latest show
        // although OnCreate runs before there is one.
        UI.BackButton.actionClick = () => game?.OnBackClick();
        UI.RestartButton.actionClick = OnRestartClick;
        boardView = new(UI.ChessBoard, this);
    }

    protected override void OnShow(bool reshow)
    {
        if (ActivityManager.Instance.GetCurrentPlayer() is not { } player)
            return;
        activity = player.GetActivitySwitch();
        AudioHelper.PlayMusic(EGameMode.Activity);
        UI.RotateWidget.Apply();
        // Without this the panel of the previous show would stay in the container beside the new
        // one.
        scorePanel?.Destroy();
        scorePanel = ScorePanels.CreateForPage(activity, UI.ScorePanelContainer);
        game = player.GetController();
        // Needs the new panel, so it follows CreateForPage. AddEvents is undone by RemoveEvents in
        // OnClose; the two must stay paired.
        game.InitUI(boardView, UI.SlotsWidget, scorePanel);
        game.AddEvents();
        AnalyticsCommon.SendScrShow(ScrShow.ScrNameEnum.ScrNameEventMainScr, Source);
        // With rotate items left, the mode is kept as it is. Code that must run on every show
        // belongs above this return.
        if (Rotate.ItemCount > 0)
            return;
        // With no items left, rotate mode ends both in the manager and in the slots, so that the
        // two agree.
        Rotate.ExitRotateMode();
        game.SlotHandler.SetRotateState(false);
    }

    protected override void OnClose()
    {
        game?.RemoveEvents();
        UI.RotateWidget.DisApply();
        // Leaving a level that is just decided opens its dialog, which would be stranded under the level page.
        UIManager.Instance.Close(UIType.ActivityLevelSucceed);
        UIManager.Instance.Close(UIType.ActivityLevelFailure);
        CloseQuestion();
    }

    protected override void OnShowSubCanvas() => UI.SlotsWidget.Active = true;

    protected override void OnCloseSubCanvas() => UI.SlotsWidget.Active = false;

    protected override bool OnBackClicked() => false;

    protected override void OnUpdate()
    {
        if (!IsActive)
            return;
        // Ticks before MayRestart is read, so a level that is decided in this tick loses its open
        // question in the same frame.
        game?.Tick();
        if (!MayRestart)
            CloseQuestion(); // the last move has decided the level meanwhile
    }

    /// <summary>
    /// Asks only when a placed piece would be lost. On a decided level this falls through to
    /// Restart, whose own check makes the click do nothing.
    /// </summary>
    void OnRestartClick()
    {
        if (MayRestart && game!.GameRecord.HasPlacedPiece)
            AskRestart();
        else
            Restart();
    }

    void AskRestart() =>
        UIManager.Instance.Show(
            UIType.RestartConfirm,
            new RestartConfirmArgs
            {
                ContentTextKey = RestartConfirmArgs.dcKey,
                CloseDlgWithNo = CloseQuestion,
                CloseDlgWithYes = () =>
                {
                    // The question goes first. Restart then checks MayRestart again, because the
                    // level may have been decided while the dialog was open.
                    CloseQuestion();
                    Restart();
                },
            },
            UISourceType.ActivityMain,
            UIActiveType.UserClick,
            GameAudioType.AudioDlgShow
        );

    static void CloseQuestion() => UIManager.Instance.Close(UIType.RestartConfirm);

    void Restart()
    {
        // MayRestart is false while game is null, because the pattern excludes null, so the
        // null-forgiving access below holds.
        if (MayRestart)
            game!.Restart();
    }

    public void UpdatePage(GameRecord gameRecord)
    {
        UI.FadeContentIn();
        UpdateWidgetState();
        UpdatePageContent(gameRecord);
    }

    void UpdateWidgetState()
    {
        // The toggle is lit only in rotate mode with at least one item; with a count of 0 it is
        // off whatever the manager's mode says.
        UI.RotateWidget.SetState()
            .SetCount(Rotate.ItemCount)
            .SetToggleSate(Rotate.InRotateMode && Rotate.ItemCount > 0);
        UI.HolderWidget.SetState(isUnlocked: true)
            .SetHolderActive(true)
            .SetKeyActive(!GameABTest.IsStarPot())
            .SetKeyCount(HolderManager.Instance.GetKeyCount());
    }

    /// <summary>
    /// Chooses the panel's Init method by level type. Collect, DynamicCollect and Clear share the
    /// target list; a type without a case leaves the panel as it was.
    /// </summary>
    void UpdatePageContent(GameRecord record)
    {
        UI.LevelName.Value = GetLevelTitle($"{record.LevelId}");
        var attempt = record.GameData;
        switch (record.LevelType)
        {
            case EActivityLevelType.Score:
                scorePanel!.InitScoreMode(attempt.Score, record.TargetScore);
                break;
            case EActivityLevelType.Catcher:
                scorePanel!.InitCatcherScoreMode(attempt.CatchScore, attempt.Score, record.TargetScore);
                break;
            case EActivityLevelType.Collect or EActivityLevelType.DynamicCollect or EActivityLevelType.Clear:
                scorePanel!.InitCollectMode(attempt.Collections);
                break;
        }
    }

    public static string GetLevelTitle(string id) => LevelTexts.Title(id);

    /// <summary>
    /// The bars measure against the target that the panel's Init method stored, so
    /// UpdatePageContent has to run first. A panel that does not override UpdateCatcherScore
    /// ignores the catcher.
    /// </summary>
    public void UpdateScore(int catcher, int current, int target)
    {
        scorePanel!.UpdateScore(current);
        scorePanel.UpdateCatcherScore(catcher);
    }

    public void CollectionItem(int id) => scorePanel!.CollectItem(id);

    public Vector2 GetCollectTargetPos(int targetId) => scorePanel!.GetCollectTargetPos(targetId);

    public void PlayLeafComboAnim() => UI.ShakeLeaves();

    /// <summary>
    /// The root and the path are joined without a separator, so one of them has to bring it.
    /// </summary>
    public Template? LoadFromPack(string path) =>
        ActivityHelper.LoadScriptObject<Template>(activity.ResRoot + path, activity.Variant);
}
