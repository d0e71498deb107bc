using Engine.Drawing.Repainting;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Owns an SDL window, created hidden, and shows the stage in it.</summary>
abstract unsafe class Renderer(SDL_Window* window) : IDisposable
{
    public SDL_Window* Window => window;

    /// <summary>Whether <see cref="Present"/> waits for the monitor's refresh.</summary>
    public virtual bool VSync => false;

    /// <summary>Draws a frame that has changed, and hands it to the window.</summary>
    public abstract void Present(Stage stage, Repainter repainter, Damage damage);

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
