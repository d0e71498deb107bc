/*
 * Opens the SDL window, connects the app's clipboard, browser, file dialog and similar hooks to
 * it, and drives the game from Run. Each turn of the loop empties SDL's event queue, advances the
 * app by the elapsed time, updates pointer and text input, presents what changed and lets the
 * pacer wait. A minimised app gets slower frames and no drawing. ConnectToDisplay can run before
 * the constructor to bring SDL up early, and Dispose shuts SDL down at the end.
 */
using System.Runtime.InteropServices;
using Engine.Drawing.Repainting;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The native window and main loop: it passes input to the game, runs its frames and presents them.</summary>
public sealed unsafe class Window : IDisposable
{
    /// <summary>
    /// One non-empty variable is enough to go on, so naming a driver in SDL_VIDEO_DRIVER passes the
    /// check without an X11 or Wayland display.
    /// </summary>
    static readonly string[] displayVariables = ["DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEO_DRIVER"];

    readonly App app;
    readonly SDL_Window* window;
    readonly Renderer renderer;
    readonly FramePacer pacer = new();
    readonly Repainter repainter;
    readonly IdleSheets idleSheets;
    readonly WindowPointer pointer;
    AudioOutput? audio;
    /// <summary>
    /// The pixel size last given to the app. Both start at zero, so the first SyncSize in the
    /// constructor goes through.
    /// </summary>
    int width;
    int height;
    /// <summary>
    /// Whether SDL text input is switched on, as SyncTextInput last left it.
    /// </summary>
    bool typing;

    public Window(App app, string title, Sprite icon, int width, int height)
    {
        this.app = app;
        if (LacksDisplay)
            throw new NoDisplayException("neither DISPLAY nor WAYLAND_DISPLAY is set");
        SDL_SetAppMetadata(title, null, title);
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8); // the press that brings the focus counts too
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"u8); // the game may ask first
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw Failure();

        // On Windows and X11 window sizes are pixels, so apply the display's scale; then shrink to fit.
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect bounds;
        // With a display scale of 1.5, a 400 by 800 window and usable bounds of 1920 by 1040, the
        // height allows (1040 - 40) / 800 = 1.25, so the window opens at 500 by 1000. The scale
        // can fall below 1 on a small display.
        var scale = OperatingSystem.IsMacOS() ? 1 : Math.Max(1, SDL_GetDisplayContentScale(display));
        if (SDL_GetDisplayUsableBounds(display, &bounds))
            scale = Math.Min(scale, Math.Min(bounds.w / (float)width, (bounds.h - 40) / (float)height));
        renderer = Renderer.Open(title, (int)(width * scale), (int)(height * scale));
        app.Log.Info($"[Window] The {renderer.GetType().Name} draws it.");
        repainter = new(app.Stage, software: renderer is SoftwareRenderer);
        app.Stage.WaitsForPictures = false;
        idleSheets = new(app);
        window = renderer.Window;
        if (window == null)
            throw Failure();
        SDL_SetWindowMinimumSize(window, 270, 480);
        SetIcon(icon);
        SDL_ShowWindow(window);
        app.SystemLayer.FlashWindow = () => SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
        pointer = new(app, window);
        app.ReadHardware = () => HardwareProbe.Read(window);
        app.Keyboard.ReadClipboard = static () => SDL_GetClipboardText() ?? "";
        app.Keyboard.WriteClipboard = static text => SDL_SetClipboardText(text);
        app.Phone.OpenInBrowser = static address => SDL_OpenURL(address);
        app.Phone.ChoosePicture = answer => FileDialog.ChoosePicture(window, answer);
        // Sizes and arranges the stage now, so that the first frame in Run already has a layout.
        SyncSize();
    }

    static bool LacksDisplay => OperatingSystem.IsLinux() && Array.TrueForAll(displayVariables, IsUnset);

    /// <summary>
    /// Does the slowest part of opening a window ahead, while other threads read the game's content. A failure is told
    /// when the window opens.
    /// </summary>
    public static void ConnectToDisplay()
    {
        // The result is dropped because the constructor calls SDL_Init again for the same
        // subsystem and throws if that fails.
        if (!LacksDisplay)
            SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Opens the audio device, which takes several frames' time. Until then the game is silent.</summary>
    public void StartSound() => audio ??= new(app);

    static bool IsUnset(string variable) => string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    /// <summary>
    /// Scales the sprite's part of its sheet to 256 by 256 pixels. The SDL surface borrows the
    /// bitmap's memory, so it must be destroyed before the bitmap is disposed at the end of the
    /// method; the window keeps its own copy of the icon.
    /// </summary>
    void SetIcon(Sprite icon)
    {
        using var bitmap = new SKBitmap(256, 256, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var picture = icon.Sheet.ImageAt(1).Subset(SKRectI.Round(icon.SourceInPixels(1)));
        using var pixels = bitmap.PeekPixels();
        picture.ScalePixels(pixels, Painter.Sampling);
        var surface = SDL_CreateSurfaceFrom(
            bitmap.Width,
            bitmap.Height,
            SDL_PIXELFORMAT_RGBA32,
            bitmap.GetPixels(),
            bitmap.RowBytes
        );
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>
    /// Reads SDL's last error, so call it right after the call that failed, before another SDL call
    /// can replace the message.
    /// </summary>
    static NoDisplayException Failure() => new(SDL_GetError() ?? "");

    /// <summary>
    /// Runs the game until the window is closed, a signal arrives or the game quits; then closes the game.
    /// </summary>
    public void Run()
    {
        using var end = QuitOn(PosixSignal.SIGTERM);
        using var interrupt = QuitOn(PosixSignal.SIGINT);
        using var hangUp = QuitOn(PosixSignal.SIGHUP);
        var last = SDL_GetTicksNS();
        while (PumpEvents() && !app.WantsToQuit)
        {
            if (app.Minimised)
            {
                // The null leaves the event in the queue for PumpEvents. Without events the wait
                // ends after half a second, so the app still gets frames.
                SDL_WaitEventTimeout(null, 500); // minimised: sleep until the next event
                var woken = SDL_GetTicksNS();
                // The whole time asleep is passed on, without the cap that visible frames have.
                app.Frame((woken - last) / 1e9f);
                last = woken;
                continue;
            }
            var now = SDL_GetTicksNS();
            // Nanoseconds become seconds, capped at a tenth: after a stall of 3 s the game moves
            // on by 0.1 s instead of jumping.
            app.Frame(Math.Min(.1f, (now - last) / 1e9f));
            last = now;
            pointer.Update();
            SyncTextInput();
            var drawn = DrawChanges();
            // Only a frame that was presented with VSync has already waited for the monitor. The
            // loop counts as asleep when nothing was drawn and the app lacks the focus.
            pacer.Wait(app.Tweens.Animating, asleep: !drawn && !app.Focused, synced: drawn && renderer.VSync);
        }
        app.Close();
    }

    /// <summary>
    /// The handler does not run on the main loop's thread, so it only asks the app to quit, and Run
    /// notices at its next check. Run disposes the registrations when it returns.
    /// </summary>
    PosixSignalRegistration QuitOn(PosixSignal signal) =>
        PosixSignalRegistration.Create(
            signal,
            context =>
            {
                context.Cancel = true; // the main loop saves and then exits
                app.Quit();
            }
        );

    /// <summary>
    /// Handles everything queued since the last turn. False ends the main loop at once, leaving
    /// later events unread.
    /// </summary>
    bool PumpEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            pacer.NoteInput();
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                    return false;
                // Closing the window is only a request to the app, since the constructor's hint
                // stops SDL from turning it into a quit event.
                case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    app.RequestClose();
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN:
                    // Every key is reported here, including repeats, for held and released
                    // tracking; KeyDown then picks out Escape and the editing keys.
                    app.Keyboard.SetKey((int)e.key.key, down: true);
                    KeyDown(e.key);
                    break;
                case SDL_EventType.SDL_EVENT_KEY_UP:
                    app.Keyboard.SetKey((int)e.key.key, down: false);
                    break;
                case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                    app.Keyboard.Type(e.text.GetText() ?? "");
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                    app.Pause(true);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                    app.Pause(false);
                    pointer.OnRestored();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                    var focused = e.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED;
                    app.Focus(focused);
                    ScreenSaver.Follow(window, focused);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                    // The window may need its picture again although the stage is unchanged, and
                    // an unchanged stage would otherwise give no damage.
                    repainter.Invalidate();
                    break;
                default:
                    pointer.Handle(e);
                    break;
            }
        }
        return true;
    }

    void KeyDown(SDL_KeyboardEvent e)
    {
        if (e.key == SDL_Keycode.SDLK_ESCAPE)
            app.Pointer.BackKey |= !e.repeat;
        else if (KeyMap.Find(e) is { } key)
            app.Keyboard.Press(key, selects: (e.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0);
    }

    // The system's IME and on-screen keyboard are enabled only while a text field has the focus.
    void SyncTextInput()
    {
        // Does nothing while the state matches, so SDL is called only when a focus appears or
        // disappears.
        if (typing == (app.Keyboard.Focus != null))
            return;
        typing = !typing;
        if (typing)
        {
            var bounds = app.Keyboard.Focus!.WorldBounds;
            var density = SDL_GetWindowPixelDensity(window);
            // Canvas y grows upwards, so the top left corner is Min.X with Max.Y. SDL expects
            // window units, not pixels: at a density of 2, pixel 300 becomes 150.
            var corner = app.Stage.Viewport.ToPixel(new(bounds.Min.X, bounds.Max.Y)) / density;
            var size = bounds.Size * app.Stage.Viewport.Scale / density;
            var area = new SDL_Rect
            {
                x = (int)corner.X,
                y = (int)corner.Y,
                w = (int)size.X,
                h = (int)size.Y,
            };
            SDL_SetTextInputArea(window, &area, 0);
            SDL_StartTextInput(window);
        }
        else
            SDL_StopTextInput(window);
    }

    void SyncSize()
    {
        int w;
        int h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        if ((w, h) == (width, height))
            return;
        width = w;
        height = h;
        // The app must know the new size before the stage is arranged for it.
        app.Resize(w, h);
        app.Stage.Arrange(app.Root);
    }

    /// <summary>Returns false if the frame looks like the last one, so that nothing was drawn.</summary>
    bool DrawChanges()
    {
        // The size comes first, so that the damage is sought in a stage already arranged for the
        // current window.
        SyncSize();
        var damage = repainter.FindDamage();
        if (!damage.IsEmpty)
            renderer.Present(app.Stage, repainter, damage);
        // Runs on frames without damage too.
        idleSheets.Free();
        return !damage.IsEmpty;
    }

    /// <summary>
    /// SDL_Quit comes last, because the cursor and the window are released through SDL. Audio is
    /// null if StartSound was not called.
    /// </summary>
    public void Dispose()
    {
        audio?.Dispose();
        pointer.Dispose();
        renderer.Dispose();
        SDL_Quit();
    }
}
