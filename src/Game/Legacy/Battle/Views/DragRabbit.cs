namespace Game.Legacy.Battle.Views;

/// <summary>The razor: a collected rabbit that is dragged onto the board to cut a row and a column.</summary>
public sealed class DragRabbit : Node, IPress, IDrag
{
    const float HeldScale = 1.5f;
    const float GrowSeconds = .12f;
    const float ReturnSeconds = .2f;

    readonly Image razor = new(Sprites.Razor) { Size = new(Theme.TouchSize), Active = false };
    Action<Vector2>? onDrag;
    Action<Vector2>? onDragEnd;

    /// <summary>Lasts after the drop, until the battle has answered it.</summary>
    bool isDragged;

    public DragRabbit() => Add(razor);

    public bool CanBeGrabbed => ActiveInTree && razor.Active;

    /// <param name="shown">Only the battle for rabbits has a razor.</param>
    public void Init(bool shown, Action<Vector2> dragged, Action<Vector2> dropped)
    {
        Active = shown;
        onDrag = dragged;
        onDragEnd = dropped;
        RewindTween();
    }

    /// <summary>A razor that is flying back from a miss flies on.</summary>
    public void SetState(bool canBeGrabbed)
    {
        razor.Active = canBeGrabbed;
        if (isDragged || !canBeGrabbed)
            RewindTween();
    }

    public void PlayDragTween() => razor.ScaleTo(HeldScale, GrowSeconds);

    public void PlayBackTween() => Return(ReturnSeconds);

    public void RewindTween() => Return(ReturnSeconds).Finish();

    Tween Return(float seconds)
    {
        isDragged = false;
        return new Sequence(razor).Append(razor.MoveTo(Vector2.Zero, seconds)).Join(razor.ScaleTo(1, seconds));
    }

    // A held razor goes back, so that the end of its drag cuts nothing.
    protected override void OnInputLost()
    {
        if (!isDragged)
            return;
        RewindTween();
        onDrag?.Invoke(WorldPosition); // away from the board, which then shows no cut
    }

    void IPress.OnDown(Pointer pointer) => PlayDragTween();

    void IPress.OnUp(Pointer pointer)
    {
        if (!isDragged)
            PlayBackTween();
    }

    void IDrag.OnBeginDrag(Pointer pointer)
    {
        isDragged = true;
        PlayDragTween();
    }

    void IDrag.OnDrag(Pointer pointer) => Follow(pointer, onDrag);

    void IDrag.OnEndDrag(Pointer pointer) => Follow(pointer, onDragEnd);

    void Follow(Pointer pointer, Action<Vector2>? report)
    {
        if (!isDragged)
            return;
        razor.Position = ToLocal(pointer.Position);
        report?.Invoke(pointer.Position);
    }
}
