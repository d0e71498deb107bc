namespace Game.BrickBoard.Control.States;

public enum ECommand
{
    FillSlot = 0,
    Rotate = 1,
    Drag = 2,
    PutToHolder = 3,
    RotateStateChange = 4,
}

public abstract class AbstractCommand(ECommand type) : QueuedCommand
{
    public ECommand Type => type;
}

/// <summary>A piece was dropped.</summary>
public sealed class FillCommand(int slotIndex, Vector2 pos, Vector2 geoPos) : AbstractCommand(ECommand.FillSlot)
{
    public int SlotIndex => slotIndex;
    public Vector2 Pos => pos;
    public Vector2 GeoPos => geoPos;
}

/// <summary>A piece was moved, or let go without a drop. Pooled, because a drag sends one every frame.</summary>
public sealed class DragCommand() : AbstractCommand(ECommand.Drag)
{
    public bool IsDragEnd { get; private set; }
    public int SlotIndex { get; private set; }
    public Vector2 Pos { get; private set; }
    public Vector2 GeoPos { get; private set; }

    public static DragCommand OnDrag(int slotIndex, Vector2 pos, Vector2 geoPos)
    {
        var command = ObjectPool<DragCommand>.Get();
        command.IsDragEnd = false;
        command.SlotIndex = slotIndex;
        command.Pos = pos;
        command.GeoPos = geoPos;
        return command;
    }

    public static DragCommand DragEnd(int slotIndex)
    {
        var command = OnDrag(slotIndex, default, default);
        command.IsDragEnd = true;
        return command;
    }

    public override void Release() => ObjectPool<DragCommand>.Release(this);
}

public sealed class RotateStateChangeCommand() : AbstractCommand(ECommand.RotateStateChange);

/// <summary>Has no effect: a tapped piece is turned at once, without the queue.</summary>
public sealed class RotateCommand(int slotIndex, int targetId, bool isHolder) : AbstractCommand(ECommand.Rotate)
{
    public int SlotIndex => slotIndex;
    public int TargetId => targetId;
    public bool IsHolder => isHolder;
}
