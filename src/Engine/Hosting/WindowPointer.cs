using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Passes the window's mouse and touch events to the game, and shows a hand over what can be pressed.</summary>
sealed unsafe class WindowPointer : IDisposable
{
    const float WheelNotch = 120;

    /// <summary>Under X11 a very short click, such as a touchpad's tap, can arrive twice. No hand is this quick.</summary>
    const ulong EchoNanoseconds = 10_000_000;

    readonly App app;
    readonly SDL_Window* window;
    readonly SDL_Cursor* hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
    bool showsHand;
    bool releaseLost;
    SDL_MouseButtonEvent lastRelease;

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
                if (IsEcho(e.button))
                    break;
                NoteDevice(e.button.which);
                releaseLost = false;
                pointer.Press(ToCanvas(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                lastRelease = e.button;
                if (releaseLost)
                    ReplaceDroppedPress(e.button.x, e.button.y);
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

    // Clicks made during a stall arrive just as close together, but only an echo has the position of the release.
    bool IsEcho(in SDL_MouseButtonEvent press) =>
        press.timestamp - lastRelease.timestamp < EchoNanoseconds
        && (press.x, press.y) == (lastRelease.x, lastRelease.y);

    // SDL reports a finger as a mouse with a special id. A drag keeps the kind that it began with.
    void NoteDevice(SDL_MouseID id)
    {
        if (!app.Pointer.Down)
            app.Pointer.Kind = id == SDL_TOUCH_MOUSEID ? PointerKind.Touch : PointerKind.Mouse;
    }

    Vector2 ToCanvas(float x, float y) =>
        app.Stage.Viewport.ToCanvas(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    /// <summary>
    /// A button that is let go while the window is minimised stays down for SDL, which then drops the next press. Until
    /// that press, the button is polled.
    /// </summary>
    public void OnRestored() => releaseLost = IsLeft(SDL_GetMouseState(null, null)) && !IsReallyDown;

    static bool IsReallyDown => IsLeft(SDL_GetGlobalMouseState(null, null));

    static bool IsLeft(SDL_MouseButtonFlags buttons) => (buttons & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    void ReplaceDroppedPress(float x, float y)
    {
        releaseLost = false;
        app.Pointer.Press(ToCanvas(x, y));
    }

    /// <summary>Called after every frame.</summary>
    public void Update()
    {
        if (releaseLost && SDL_GetMouseFocus() == window && IsReallyDown)
        {
            float x;
            float y;
            SDL_GetMouseState(&x, &y);
            ReplaceDroppedPress(x, y);
        }
        SyncCursor();
    }

    void SyncCursor()
    {
        if (showsHand == (app.Pointer.Pressable != null))
            return;
        showsHand = !showsHand;
        SDL_SetCursor(showsHand ? hand : SDL_GetDefaultCursor());
    }

    public void Dispose() => SDL_DestroyCursor(hand);
}
