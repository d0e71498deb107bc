/*
 * Answers the board's questions and passes its events on to the singletons that own the matching
 * state, keeping none itself. GameInit connects it before those managers are created. A few
 * members therefore check that a manager exists, while the others need theirs to be there by the
 * time the board calls them.
 */
using System.Globalization;
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Growth;
using Game.Analytics.Senders;
using Game.Board;
using Game.Board.Generation;
using Game.Modes;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game;

/// <summary>Connects the board's rules to the modes, the props, deferred saving and analytics.</summary>
sealed class GameBoardHost : IBoardHost
{
    /// <summary>
    /// Gives None until GameMode has been created, so the board can ask for the mode that early.
    /// </summary>
    public EGameMode Mode => GameMode.Exists ? GameMode.Instance.CurGameMode : EGameMode.None;
    public bool IsHolderAvailable => HolderManager.Instance.IsHolderAvailable;
    public bool InRotateMode => RotateManager.Instance.InRotateMode;
    public bool CanAffordRotation => RotateManager.Instance.IsItemEnoughToRotate;
    public bool ReportsRoundSteps => GameABTest.IsRoundEndEvent();

    public bool TryPayForRotation() => RotateManager.Instance.CostRotateItem(RotateManager.Instance.RotateCost);

    public void OnSlotRotate(int fromBlockId) => RotateManager.Instance.OnSlotRotate(fromBlockId);

    public void OnMovedToHolder(int blockId)
    {
        // Moves made while a tutorial runs stay out of the holder analytics.
        if (!GuideManager.Instance.IsTutorialRunning)
            AnalyticsHolder.Put2Holder(blockId.ToString(CultureInfo.InvariantCulture));
    }

    public void OnSolverUpdated()
    {
        if (SerializeDataManager.Exists)
            SerializeDataManager.Instance.RecordHighCostFrame();
    }

    public void CountSetKind(int kind)
    {
        // Only these three kinds have a counter. Another kind throws before anything is reported,
        // so a new kind that the board counts needs an arm here.
        var counter = kind switch
        {
            BlockGenerateDefine.LAST_GEN_TYPE_AHA_PLUS_1_1 => DataKind.AHA_PLUS_1_1_TIMES,
            BlockGenerateDefine.LAST_GEN_TYPE_AHA_PLUS_1_2 => DataKind.AHA_PLUS_1_2_TIMES,
            BlockGenerateDefine.LAST_GEN_TYPE_BLANK_AHA => DataKind.BLANK_AHA_TIMES,
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, "This kind of set has no counter."),
        };
        GameStatistics.Instance.Report(counter, 1, -1);
    }

    public void OnAhaDealt() => Analyze.Get<GlobalAnalyze>().OnAhaHappy();
}
