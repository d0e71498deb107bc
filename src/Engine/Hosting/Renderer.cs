using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>A window to draw in, unseen until it is shown.</summary>
abstract unsafe class Renderer(SDL_Window* window) : IDisposable
{
    public SDL_Window* Window => window;

    /// <summary>Presenting waits for the monitor.</summary>
    public virtual bool VSync => false;

    /// <summary>For a window of so many pixels.</summary>
    public abstract SKCanvas BeginFrame(int width, int height);
    public abstract void Present();

    public virtual void Dispose() => SDL_DestroyWindow(window);

    public static Renderer Open(string title, int width, int height) =>
        GpuRenderer.TryOpen(title, width, height) ?? (Renderer)new SoftwareRenderer(title, width, height);

    protected static SDL_Window* NewWindow(string title, int width, int height, SDL_WindowFlags kind = 0) =>
        SDL_CreateWindow(
            title,
            width,
            height,
            kind
                | SDL_WindowFlags.SDL_WINDOW_HIDDEN
                | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
                | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
        );
}
