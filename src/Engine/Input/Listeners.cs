namespace Engine.Input;

// A listener is a node or one of its components. Each kind of event goes to the nearest listener of that kind at or
// above the touched graphic, so a button in a list gets the click and the list gets the drag.

/// <summary>Under the mouse, a listener for presses or clicks brightens and gets the hand cursor.</summary>
public interface IPressable
{
    /// <summary>False while pressing it would do nothing.</summary>
    bool Interactable => true;
}

public interface IPress : IPressable
{
    void OnDown(Pointer pointer);

    /// <summary>Called on release or cancel, wherever the pointer is by then.</summary>
    void OnUp(Pointer pointer) { }
}

/// <summary>
/// Gets a click when the pointer is released on the element it was pressed on, unless it dragged something.
/// </summary>
public interface IClick : IPressable
{
    void OnClick(Pointer pointer);
}

/// <summary>
/// A drag begins once the pressed pointer has moved 16 canvas units. A cancelled drag also gets its end.
/// </summary>
public interface IDrag
{
    void OnBeginDrag(Pointer pointer) { }
    void OnDrag(Pointer pointer);
    void OnEndDrag(Pointer pointer) { }
}

public interface IHover
{
    void OnEnter(Pointer pointer);
    void OnExit(Pointer pointer);
}

/// <summary>Gets mouse wheel movement in canvas units: 120 a notch, positive y away from the player.</summary>
public interface IWheel
{
    void OnWheel(Vector2 by);
}
