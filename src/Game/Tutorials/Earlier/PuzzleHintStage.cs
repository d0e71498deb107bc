using Game.Modes.Puzzle;
using Game.Tutorials.Nodes;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Earlier;

/// <summary>The first sketch of a puzzle's hint: it suggests the top left corner for the first piece.</summary>
public sealed class PuzzleHintStage(PuzzleData data) : AbstractLinerStage($"puzzle_hint_{data.cfg_id}")
{
    protected override void BeforeStart()
    {
        D.Info("before start");
        AddNode(new DragBlockHintNode(0, new(0, 0), static (_, _, _) => D.Info("on drag end")));
    }

    protected override void OnStateFinish() { }
}
