/*
 * Wraps the window's own SDL pixel buffer in a Skia surface, so drawing on the canvas fills the
 * memory that Show presents.
 */
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The processor draws, and the window is handed the finished picture.</summary>
sealed unsafe class PlainScreen(SDL_Window* window) : IScreen
{
    SKSurface? surface;
    /// <summary>
    /// The address that surface was built on; when SDL reports another, Canvas rebuilds the
    /// surface.
    /// </summary>
    nint pixels;

    public bool Paced => false;

    public SKCanvas Canvas(int width, int height)
    {
        var target = SDL_GetWindowSurface(window);
        if (target == null) throw Window.Failure();
        if (surface == null || pixels != target->pixels)
        {
            pixels = target->pixels;
            surface?.Dispose();
            surface = SKSurface.Create(new SKImageInfo(target->w, target->h, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels, target->pitch);
        }
        return surface.Canvas;
    }

    public void Show() => SDL_UpdateWindowSurface(window);

    /// <summary>
    /// Frees the Skia wrapper only; the window is not destroyed here.
    /// </summary>
    public void Dispose() => surface?.Dispose();
}
