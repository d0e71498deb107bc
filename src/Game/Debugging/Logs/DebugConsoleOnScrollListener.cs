/*
 * Turns input on the list and on its scroll bar into the page's follow flag, with one listener on
 * each. Touching the bar or dragging stops following; letting go or turning the wheel compares the
 * offset with its maximum.
 */
namespace Game.Debugging.Logs;

/// <summary>Lets the log follow its newest line exactly when the list was left at the bottom.</summary>
public sealed class DebugConsoleOnScrollListener(DebugConsoleLogPage page) : Component, IPress, IDrag, IWheel
{
    public void OnDown(Pointer pointer)
    {
        if (pointer.Touched == page.List.Bar)
            page.SetSnapToBottom(false);
    }

    public void OnUp(Pointer pointer)
    {
        if (Node == page.List.Bar)
            FollowIfAtBottom();
    }

    public void OnDrag(Pointer pointer) => page.SetSnapToBottom(false);

    public void OnEndDrag(Pointer pointer) => FollowIfAtBottom();

    public void OnWheel(Vector2 by)
    {
        // The wheel over the bar is passed on to the list before the offset is compared.
        if (Node == page.List.Bar)
            page.List.OnWheel(by);
        FollowIfAtBottom();
    }

    void FollowIfAtBottom() => page.SetSnapToBottom(page.List.Offset >= page.List.MaxOffset);
}
