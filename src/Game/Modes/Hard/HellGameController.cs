/*
 * Runs a hard game on top of the shared score-game controller. CreateSetup hands the base class
 * the hard page, save, block tables and generator, and the overrides adjust entry, scoring, set
 * generation, failure and results. HellManager builds the controller from the save it has loaded,
 * shows the page and then enters the mode, which leads either into the lesson or into resuming the
 * saved game. Both paths depend on HellManager.IsGuided: while it is false, points are dropped and
 * a failure is not reported.
 */
using Game.Board;
using Game.Board.Generation;
using Game.Board.Grid;
using Game.Modes.Puzzle;
using Game.Modes.Results;
using Game.Modes.ScoreGame;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.Hard;

/// <summary>
/// The hard game: its own pieces, save and best score, without period records and markers. Until its lesson is complete
/// it neither scores nor ends.
/// </summary>
public sealed class HellGameController(ProtoGameData game) : ScoreGameController(CreateSetup(game))
{
    static HellManager Hell => HellManager.Instance;

    static ScoreGameSetup CreateSetup(ProtoGameData game) =>
        new(
            EGameMode.Hell,
            UIType.HellPlayPage,
            ScreenName: "hard_main_scr",
            new HellGameSessionInfo(),
            new HellGameDataManager(GameDataHandler.GRID_SIZE, GameConst.Hell.GameDataPath, game),
            new BlockGenerateDataManager(
                Config<HellBlockTypeConfig>.Instance.GetDataList(),
                Config<BlockTypeExtendConfig>.Instance.GetDataList(),
                Config<CheatHellBlockTypeExtendConfig>.Instance.GetDataList()
            ),
            Config<HellBlockConfig>.Instance.GetDataList(),
            static (slots, solver) => new HellBlockGenerator(slots, solver)
        );

    protected override void OnEnterMode()
    {
        // Comes before the tutorial check, so the stored flag that GameMode.ScoreMode reads is set
        // even when a running tutorial cuts the entry short.
        Hell.StartHellGame();
        if (GameTutorial.IsPlayingTutorial)
            return;
        WithCurrentScore(View.EnterMode);
        if (!Hell.IsGuided)
        {
            // The lesson's board goes on as the first game, which needs a session that can be saved.
            Saved.LoadSession();
            // The lesson reports back to HellManager, which then sets IsGuided. Returning here
            // skips the normal deal and resume, because the lesson lays out its own board and
            // piece.
            Hell.StartGuide(this);
            return;
        }
        Saved.Load();
        Dealer.OnRoundStepStart();
        Dealer.FillSlot();
        Rotation.RefreshRotateState();
        ResumeOrRestart();
        Magnet.CheckMagnetGuide();
    }

    internal override void UpdateScore(int points, FillScore score)
    {
        if (!Hell.IsGuided)
            return;
        // The points go in before the comparison with the best score, and the report goes last,
        // after a new best has been raised.
        Scores.Add(points, score);
        if (Scores.IsAboveBest)
            Scores.RaiseBest(score, isRecord: true);
        Scores.Report(score);
    }

    internal override void OnPlacementEnd(bool lost)
    {
        // Skipped after a losing move, so the puzzle guide does not compete with the end of the
        // game.
        if (!lost)
            PuzzleManager.Instance.ShowGuideForDailyAdd();
    }

    /// <summary>Every set ends the round before it, also a game's first and a revival's.</summary>
    internal override void GenNewBlocks(bool forceRevival = false, bool isNextRound = false) =>
        base.GenNewBlocks(forceRevival, isNextRound: true);

    /// <summary>
    /// The checks run from left to right: during the lesson, or with all slots empty, the answer is
    /// false and the base check is not run. Empty slots mean there is no piece that could fail to
    /// fit.
    /// </summary>
    protected override bool CheckFailure() =>
        Hell.IsGuided && !GetBlockSlotHandler().IsAllSlotsEmpty() && base.CheckFailure();

    internal override IEnumerable<Wait> PlayNoMoreMoveAnim()
    {
        // As an iterator, this raises the event when the caller takes the first step, not when it
        // calls the method.
        EventBus.Call(EventDef.NoMoreMove);
        yield return Wait.Frame;
    }

    internal override void ShowResultOrRate(ResultInfo result) =>
        UIManager.Instance.Show(UIType.ResultHell, result, audioType: GameAudioType.AudioDlgShow);

    protected override void OnCheatScore(FillScore score) => Scores.AdvanceRewards(score, includePuzzles: true);

    public override void DebugOnSlotDataUpdate(bool gen) => Dealer.ShowSlots();
}
