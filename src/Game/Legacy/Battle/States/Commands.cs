using Game.BrickBoard.Control;

namespace Game.Legacy.Battle.States;

public enum EBattleCommand
{
    FillSlot = 0,
    Rotate = 1,
    Drag = 2,
    SkipPlayer = 3,
    Razor = 4,
    RazorFill = 5,
}

/// <summary>What a player did at their seat. Points are in world units.</summary>
public abstract class AbstractBattleCommand(EBattleCommand type) : QueuedCommand
{
    public EBattleCommand Type => type;
}

/// <summary>A piece was dropped.</summary>
public sealed class FillCommand(int playerId, int slotIndex, Vector2 pos, Vector2 geoPos)
    : AbstractBattleCommand(EBattleCommand.FillSlot)
{
    public int PlayerId => playerId;
    public int SlotIndex => slotIndex;
    public Vector2 Pos => pos;
    public Vector2 GeoPos => geoPos;
}

/// <summary>A piece was moved, or let go without a drop. Pooled, because a drag sends one every frame.</summary>
public sealed class DragCommand() : AbstractBattleCommand(EBattleCommand.Drag)
{
    public int PlayerId { get; private set; }
    public int SlotIndex { get; private set; }
    public Vector2 Pos { get; private set; }
    public Vector2 GeoPos { get; private set; }
    public bool IsDragEnd { get; private set; }

    public static DragCommand OnDrag(int playerId, int slotIndex, Vector2 pos, Vector2 geoPos)
    {
        var command = ObjectPool<DragCommand>.Get();
        command.PlayerId = playerId;
        command.SlotIndex = slotIndex;
        command.Pos = pos;
        command.GeoPos = geoPos;
        command.IsDragEnd = false;
        return command;
    }

    public static DragCommand DragEnd()
    {
        var command = ObjectPool<DragCommand>.Get();
        command.IsDragEnd = true;
        return command;
    }

    public override void Release() => ObjectPool<DragCommand>.Release(this);
}

/// <summary>A player passes.</summary>
public sealed class SkipCommand(int playerId) : AbstractBattleCommand(EBattleCommand.SkipPlayer)
{
    public int PlayerId => playerId;
}

/// <summary>The razor was moved.</summary>
public sealed class RazorCommand(int playerId, Vector2 pos, bool isEnd) : AbstractBattleCommand(EBattleCommand.Razor)
{
    public int PlayerId => playerId;
    public Vector2 Pos => pos;
    public bool IsEnd => isEnd;
}

/// <summary>The razor was dropped.</summary>
public sealed class RazorFillCommand(int playerId, Vector2 pos) : AbstractBattleCommand(EBattleCommand.RazorFill)
{
    public int PlayerId => playerId;
    public Vector2 Pos => pos;
}
