namespace Engine.Input;

// A listener may be a node or any part of one. Each event looks for its own kind of listener, from the touched graphic upwards,
// so a button in a list gets the click and the list gets the drag.

public interface IPress
{
    void OnDown(Pointer pointer);

    /// <summary>Wherever the finger is by then.</summary>
    void OnUp(Pointer pointer) { }
}

/// <summary>Only when the finger goes up on the element that it went down on, and did not drag something in between.</summary>
public interface IClick
{
    void OnClick(Pointer pointer);
}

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

/// <summary>The mouse wheel, in canvas units.</summary>
public interface IWheel
{
    void OnWheel(Vector2 by);
}
