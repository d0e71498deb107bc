using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Passes the window's mouse and touch events to the game, and shows a hand over what can be pressed.</summary>
sealed unsafe class WindowPointer : IDisposable
{
    const float WheelNotch = 120;

    readonly App app;
    readonly SDL_Window* window;
    readonly SDL_Cursor* hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
    bool showsHand;

    public WindowPointer(App app, SDL_Window* window)
    {
        this.app = app;
        this.window = window;
        app.Pointer.Kind = PointerKind.Mouse;
    }

    public void Handle(in SDL_Event e)
    {
        var pointer = app.Pointer;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                NoteDevice(e.motion.which);
                pointer.Move(ToCanvas(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                NoteDevice(e.button.which);
                pointer.Press(ToCanvas(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                pointer.Release(ToCanvas(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                pointer.Wheel(new Vector2(e.wheel.x, e.wheel.y) * WheelNotch);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                pointer.Leave();
                break;
        }
    }

    // SDL reports a finger as a mouse with a special id. A drag keeps the kind that it began with.
    void NoteDevice(SDL_MouseID id)
    {
        if (!app.Pointer.Down)
            app.Pointer.Kind = id == SDL_TOUCH_MOUSEID ? PointerKind.Touch : PointerKind.Mouse;
    }

    Vector2 ToCanvas(float x, float y) =>
        app.Stage.Viewport.ToCanvas(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    public void SyncCursor()
    {
        if (showsHand == (app.Pointer.Pressable != null))
            return;
        showsHand = !showsHand;
        SDL_SetCursor(showsHand ? hand : SDL_GetDefaultCursor());
    }

    public void Dispose() => SDL_DestroyCursor(hand);
}
