using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>A window that an app plays in: it brings the events in and the picture out.</summary>
public sealed unsafe class Window : IDisposable
{
    const uint Rgba8 = 0x8058;                                    // GL_RGBA8
    readonly App app;
    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRContext gpu;
    SKSurface? surface;
    int width, height;

    public Window(App app, string title, int width, int height)
    {
        this.app = app;
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw Failure();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);

        // Where window sizes are pixels (Windows, X11) the display's scale is ours to apply; then shrink to fit the screen.
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect room;
        var scale = OperatingSystem.IsMacOS() ? 1 : Math.Max(1, SDL_GetDisplayContentScale(display));
        if (SDL_GetDisplayUsableBounds(display, &room)) scale = Math.Min(scale, Math.Min(room.w / (float)width, (room.h - 40) / (float)height));
        window = SDL_CreateWindow(title, (int)(width * scale), (int)(height * scale),
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window == null) throw Failure();
        gl = SDL_GL_CreateContext(window);
        if (gl == null) throw Failure();

        // GLX answers for names it does not know, and Skia then calls eglQueryString into nowhere: hide the egl names.
        using var api = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        gpu = GRContext.CreateGl(api) ?? throw new InvalidOperationException("OpenGL 3.2 is needed.");
        SDL_GL_SetSwapInterval(1);
    }

    static InvalidOperationException Failure() => new(SDL_GetError());

    /// <summary>Until the window is closed or the game wants to leave.</summary>
    public void Run()
    {
        var last = SDL_GetTicksNS();
        while (Pump() && !app.WantsToQuit)
        {
            var now = SDL_GetTicksNS();
            app.Frame(Math.Min(.1f, (now - last) / 1e9f));
            last = now;
            Draw();
        }
        app.Close();
    }

    bool Pump()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT: return false;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION: app.Pointer.Move(Place(e.motion.x, e.motion.y)); break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN: app.Pointer.Press(Place(e.button.x, e.button.y)); break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: app.Pointer.Release(Place(e.button.x, e.button.y)); break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_ESCAPE && !e.key.repeat: app.Pointer.BackKey = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: app.Pause(true); break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED: app.Pause(false); break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: app.Focus(false); break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: app.Focus(true); break;
            }
        return true;
    }

    Vector2 Place(float x, float y) => app.Stage.View.ToCanvas(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    void Draw()
    {
        int w, h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        if (surface == null || (w, h) != (width, height))
        {
            (width, height) = (w, h);
            surface?.Dispose();
            using var target = new GRBackendRenderTarget(w, h, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
            app.Resize(w, h);
        }
        app.Stage.Draw(surface.Canvas);
        gpu.Flush();
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()                                         // in this order, or the driver is called after it has gone
    {
        surface?.Dispose();
        gpu.Dispose();
        SDL_GL_DestroyContext(gl);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
