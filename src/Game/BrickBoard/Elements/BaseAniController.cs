using Game.BrickBoard.Control;
using Game.BrickBoard.Rules.Entities;
using Game.Modes.Boards.Clearing;

namespace Game.BrickBoard.Elements;

/// <summary>What all entity views share: the queue of tasks, delays along cleared lines, flights and greying.</summary>
public abstract class BaseAniController : Node, ICubeAniController
{
    public const float FlightSeconds = .8f;

    /// <summary>The canvas units in one unit of a collect path.</summary>
    public const float PathUnit = 10;
    const float GreySeconds = .2f;

    readonly Queue<CubeAniTask> waiting = [];
    readonly Greyscale grey = new(0);
    bool isAttachment;

    protected BaseAniController()
    {
        Touchable = false;
        Add(grey);
    }

    protected IBoardView BoardView { get; private set; } = null!;
    protected BlockEntityCfg Cfg { get; private set; } = null!;

    /// <summary>The task being played; null while idle.</summary>
    protected CubeAniTask? Current { get; private set; }

    public void Init(Block block, IBoardView boardView)
    {
        BoardView = boardView;
        Cfg = block.Cfg;
        isAttachment = block is BrickAttach;
        Alpha = 1;
        Show(block);
    }

    public void SetState(CubeAniTask aniTask)
    {
        if (Current != null)
        {
            waiting.Enqueue(aniTask);
            return;
        }
        Current = aniTask;
        aniTask.FinishCallBack += DoNextTask;
        if (aniTask.BehaviorRet is CubeAniRideData ride)
            Ride(ride).Then(() => Finish(aniTask));
        else
            StartAni(aniTask);
    }

    public virtual bool CheckHasAnim() => Current != null || waiting.Count > 0;

    public virtual void Clear()
    {
        App.Tweens.Kill(this);
        Current = null;
        waiting.Clear();
        SetGray(false, 0);
    }

    public void SetGray(bool isShowGray, float delayTime)
    {
        App.Tweens.Kill(grey);
        if (isShowGray)
            grey.TweenFloat(grey.Amount, 1, GreySeconds, amount => grey.Amount = amount).After(delayTime);
        else if (delayTime > 0)
            new Sequence(grey).AppendDelay(delayTime).Then(() => grey.Amount = 0);
        else
            grey.Amount = 0;
    }

    /// <summary>A collected item first swings down and away from its target, then arcs over to it.</summary>
    public static Vector2[] GetCollectPath(Vector2 startPos, Vector2 endPos)
    {
        var away = startPos.X < endPos.X ? -1 : 1;
        return [startPos + new Vector2(5 * away, -5), (startPos + endPos) / 2 + new Vector2(10 * away, 0), endPos];
    }

    /// <summary>Runs the action after a time, at once for 0, and never once the view is cleared.</summary>
    public void After(float seconds, Action action)
    {
        if (seconds > 0)
            new Sequence(this).AppendDelay(seconds).Then(action);
        else
            action();
    }

    /// <summary>Takes on the entity's look, whatever the pooled view showed before.</summary>
    protected abstract void Show(Block block);

    /// <summary>Plays the task, and calls its finish callback exactly once.</summary>
    protected abstract void StartAni(CubeAniTask task);

    protected static void Finish(CubeAniTask task) => task.FinishCallBack?.Invoke();

    protected static void CollectAndFinish(CubeAniTask task)
    {
        task.CollectCallBack?.Invoke();
        Finish(task);
    }

    protected static bool IsOnClearedLine(CubeAniTask task, IntVector2 cell) =>
        task.ClearLineX.Contains(cell.x) || task.ClearLineY.Contains(cell.y);

    protected IntVector2 GetBasePos(int id) => BoardView.GetCubeBasePos(id);

    protected Vector2 GetCollectTargetPos(int targetId) => BoardView.GetCollectTargetPos(targetId);

    /// <summary>The earliest place of the entity's cells along the cleared lines; 0 when none lies on one.</summary>
    protected int GetMinDelayCount(CubeAniTask task, IntVector2 basePos)
    {
        var least = int.MaxValue;
        for (var i = 0; i < Cfg.sizeX; i++)
        for (var j = 0; j < Cfg.sizeY; j++)
        {
            var cell = basePos + new IntVector2(i, j);
            if (IsOnClearedLine(task, cell))
                least = Math.Min(least, BlocksAniTool.GetDelayCount(cell, task.ClearLineX, task.ClearLineY));
        }
        return least == int.MaxValue ? 0 : least;
    }

    /// <summary>Runs the action when the hit, which runs along its line cell by cell, reaches the entity.</summary>
    protected void WhenHitArrives(CubeAniTask task, Action action)
    {
        var batch = GetMinDelayCount(task, GetBasePos(task.HurtRet!.BlockId));
        After(ClearAnimationHelper.GetStartTimeForBatch(batch), action);
    }

    protected Tween DoCollectAni(Vector2 endPos, Action? callBack)
    {
        MoveToFront();
        var path = GetCollectPath(WorldPosition / PathUnit, endPos / PathUnit);
        var flight = this.MoveAlong([.. path.Select(p => p * PathUnit)], FlightSeconds, Ease.InOutSine, world: true);
        return callBack == null ? flight : flight.Then(callBack);
    }

    /// <summary>Flies to the task's target, and reports the collect and then the end of the task.</summary>
    protected void FlyToTarget(CubeAniTask task) =>
        DoCollectAni(GetCollectTargetPos(task.HurtRet!.CollectId), () => CollectAndFinish(task));

    /// <summary>Comes in front of the other views, but stays under its own attachment.</summary>
    protected void Raise()
    {
        var attachment = Parent
            ?.Children.OfType<BaseAniController>()
            .FirstOrDefault(other => other.isAttachment && Vector2.Distance(other.Position, Position) < 1);
        MoveToFront();
        if (!isAttachment)
            attachment?.MoveToFront();
    }

    Tween Ride(CubeAniRideData ride)
    {
        MoveToFront();
        BoardView.UpdateBlockPos(ride.Id, ride.To);
        var end = BoardView.GetLocalPositionInBoard(ride.To);
        return ride.Gait == Gait.Jump ? Gaits.DOLocalJump(this, end) : this.MoveTo(end, Gaits.GlideSeconds);
    }

    void DoNextTask()
    {
        Current = null;
        if (waiting.TryDequeue(out var next))
            SetState(next);
    }
}
