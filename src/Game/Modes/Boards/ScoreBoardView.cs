/*
 * Turns the events of a score game into calls on the board panel and the HUD. EnterMode prepares
 * both and must come before the moves, and ExitMode unbinds the HUD. A move arrives through
 * OnFill, which updates the board first, then the score, then the effects of cleared lines.
 * Subclasses hook in through OnNewGameEndCall and OnFloatWindow.
 */
using Game.Ads.Offers;
using Game.Board.Grid;
using Game.Modes.Hud;
using Game.Props.Effects;

namespace Game.Modes.Boards;

/// <summary>
/// The view of a classic or hard game. It passes each game event to the board panel and the HUD in a fixed order.
/// </summary>
public abstract class ScoreBoardView(BoardPanel panel, BlockBoardNormal hud) : BoardView(panel)
{
    protected BlockBoardNormal Hud { get; } = hud;

    /// <summary>The last move has broken a record, or won a trophy or the first gift, and that is still being shown.</summary>
    public bool IsCelebrating =>
        BoardEffectManager.Instance.IsPlayingBreakRecord
        || UIManager.Instance.IsUIOpened(UIType.Trophy)
        || Hud.IsPresentingFirstGift;

    /// <summary>
    /// Attaches the panel and the HUD to this node.
    /// </summary>
    protected override void OnWake() => this.With(Panel, Hud);

    public override IBlockBoard GetBlockBoardUI() => Hud;

    public override Node? GetExposedTrans(UIExposeTransType type) => Hud.GetExportUiItem(type);

    public void EnterMode(FillScore fillScore)
    {
        Panel.Apply();
        Panel.SetBoardImageEnable(true);
        Hud.Init(fillScore);
        // The targets are asked for after Hud.Init, so that collected keys and rotate items fall
        // towards an initialised HUD.
        Panel.CollectPanel.KeyTarget = Hud.GetKeyFallTarget();
        Panel.CollectPanel.RotateTarget = Hud.GetRotateFallTarget();
    }

    /// <summary>Unbinds the HUD. Effects already playing on the board run to their end.</summary>
    public void ExitMode()
    {
        Hud.Clear();
        StopRoutines();
    }

    public virtual void OnNewGameEndCall(FillScore fillScore)
    {
        Hud.OnNewGameEndCall(fillScore);
        Panel.HideNoMovesGrayAnim();
    }

    public void OnNoMoreMove()
    {
        Panel.PlayNoMovesGrayAnim();
        Hud.OnNoMoreMove();
    }

    /// <summary>Called when play goes on after the game had run out of moves.</summary>
    public void OnEndCancelled() => Hud.OnEndCancelled();

    public void OnGameOver() => Hud.OnGameOver();

    public void RefreshGameGrid(int[,] gridData) => Panel.RefreshBoardPanel(gridData);

    /// <summary>
    /// The landing is started before the refresh draws the new grid. A move without a cleared line
    /// skips the clear effect but still reaches Hud.OnFillEnd.
    /// </summary>
    public void OnFill(FillResult fillResult)
    {
        Panel.Land(fillResult);
        Panel.RefreshBoardPanel(fillResult.GridData);
        AddScore(fillResult.FillScore);
        PlayScoreEffect(fillResult.FillScore);
        PlayAudio(GameAudioType.AudioBlockPutDown);
        if (fillResult.ClearCount > 0)
            PlayClearEffect(fillResult);
        Hud.OnFillEnd();
    }

    public void AddScore(FillScore fillScore)
    {
        Hud.OnScoreAdded(fillScore);
        Hud.OnScoreActionEnd(fillScore);
    }

    public void PlayScoreEffect(FillScore fillScore)
    {
        // A new trophy suppresses the record effect, so the two are not played for the same score.
        // A trophy change that is not a new trophy can still play along with it.
        if (fillScore is { IsNewTrophy: false, IsPlayBestRecordEffect: true })
            Hud.PlayNewRecordEffect();
        if (fillScore.IsChangeTrophy)
            Hud.PlayTrophyEffect(fillScore.CurStep, fillScore.IsNewTrophy, null);
    }

    void PlayClearEffect(FillResult result)
    {
        Panel.PlayClearEffect(
            result.Efx,
            result.Efy,
            result.BlockItemDict,
            result.IsBoardClear,
            result.HasObstacle,
            result.GridData
        );
        // Two cleared lines play just the clear effect; from three on the floating reward is
        // offered too, if an ad can be shown.
        if (result.ClearCount > 2 && FloatWindowRewardManager.Instance.CanShowRewardAd())
        {
            EventBus.Call(EventDef.Show_Float_Window_Reward);
            // Called after the event and before the HUD's clear effect, so a subclass can note the
            // offer on the result.
            OnFloatWindow(result);
        }
        Hud.PlayClearEffect(result.ClearCount, result.Efx, result.Efy);
    }

    protected virtual void OnFloatWindow(FillResult result) { }

    public void OnUseMagnet(MagnetResult result, int[,] gridData)
    {
        Panel.PlayFallEffect(result);
        Panel.RefreshBoardPanel(gridData);
        Hud.OnUseMagnet();
    }

    public void ClearTutorialBlock() => Panel.ClearTutorialBlock();

    public void ShowOnlyPossible(IntVector2 pos, Vector2[] offsets) => Panel.ShowOnlyPossible(pos, offsets);

    public void OnRotateModeChange(bool state) => Hud.OnRotateModeChange(state);

    public void StartDragToHolderTutorial(bool useHint) => Hud.StartDragToHolderTutorial(useHint, out _);

    public void OnStartMagnetGuide() => Hud.OnStartMagnetGuide();

    public void OnPutToHolder() => Hud.OnPutToHolder();

    public void OnGenNewBlocks() => Hud.OnGenNewBlocks();

    /// <summary>
    /// Shows the danger hint and is separate from Hud.OnFillEnd, which OnFill calls itself.
    /// </summary>
    public void OnFillEnd() => Hud.TryShowDangerHint();
}
