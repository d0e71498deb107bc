using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Owns an SDL window, created hidden, and provides the canvas that draws into it.</summary>
abstract unsafe class Renderer(SDL_Window* window) : IDisposable
{
    public SDL_Window* Window => window;

    /// <summary>Whether <see cref="Present"/> waits for the monitor's refresh.</summary>
    public virtual bool VSync => false;

    /// <summary>
    /// Returns this frame's canvas for a window of that size in pixels. The renderer owns the canvas.
    /// </summary>
    public abstract SKCanvas BeginFrame(int width, int height);
    public abstract void Present();

    public virtual void Dispose() => SDL_DestroyWindow(window);

    /// <summary>Opens the GPU renderer if possible, otherwise the software renderer.</summary>
    public static Renderer Open(string title, int width, int height) =>
        GpuRenderer.TryOpen(title, width, height) ?? (Renderer)new SoftwareRenderer(title, width, height);

    protected static SDL_Window* NewWindow(string title, int width, int height, SDL_WindowFlags flags = 0) =>
        SDL_CreateWindow(
            title,
            width,
            height,
            flags
                | SDL_WindowFlags.SDL_WINDOW_HIDDEN
                | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
                | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
        );
}
