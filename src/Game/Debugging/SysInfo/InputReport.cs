/*
 * Builds a multi-line report from the keyboard and pointer state at the moment of the call.
 * Positions are turned from canvas units into window pixels first. Several lines are fixed text
 * and do not follow the state.
 */
namespace Game.Debugging.SysInfo;

/// <summary>Describes this frame's input in rich text.</summary>
static class InputReport
{
    public static string Write(App app)
    {
        var keyboard = app.Keyboard;
        var pointer = ScreenPixels.FromCanvas(app.Pointer.Position);
        var wheel = app.Pointer.WheelDelta;
        // The minimum corner of the focused field stands in for the cursor position; without focus
        // it is zero.
        var composition = keyboard.Focus is { } field ? ScreenPixels.FromCanvas(field.WorldBounds.Min) : default;
        // A square window counts as portrait, since the width must be strictly greater.
        var orientation = ScreenPixels.Size.X > ScreenPixels.Size.Y ? "Landscape" : "Portrait";
        return "\t<b>Input Consume:</b> "
            + $"\n\t<b>Device Orientation:</b> {orientation}"
            + $"\n\t<b>Mouse Present:</b> {app.Pointer.Position != Vector2.Zero}"
            + $"\n\t<b>Mouse Position:</b> ({pointer.X:0.0}, {pointer.Y:0.0}, 0.0)"
            + $"\n\t<b>Mouse Scroll Delta:</b> ({wheel.X:0.0}, {wheel.Y:0.0})"
            + $"\n\t<b>Any Key:</b> {keyboard.AnyKeyHeld}"
            + $"\n\t<b>Any Key Down:</b> {keyboard.AnyKeyWentDown}"
            + $"\n\t<b>Input String:</b> {keyboard.Typed}"
            + $"\n\t<b>IME Is Selected:</b> {keyboard.Focus != null}"
            + "\n\t<b>IME Composition Mode:</b> Auto"
            + "\n\t<b>Compensate Sensors:</b> False"
            + $"\n\t<b>Composition Cursor Position:</b> ({composition.X:0.0}, {composition.Y:0.0})"
            + "\n\t<b>Composition String:</b> \n";
    }
}
