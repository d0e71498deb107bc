/*
 * Presents frames through SDL's window surface, with a Skia surface laid over the same pixels.
 * Present first syncs the two: a new buffer gets the whole stage, a kept one only the repainter's
 * repairs and the damaged rectangles.
 */
using Engine.Drawing.Repainting;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Draws on the CPU, straight into the window's pixel buffer, and only where the frame has changed.</summary>
sealed unsafe class SoftwareRenderer(string title, int width, int height) : Renderer(NewWindow(title, width, height))
{
    SKSurface? surface;
    (nint Pixels, int Width, int Height) buffer;
    /// <summary>
    /// Kept between frames to avoid allocating; it may be longer than the damage, so the count is
    /// passed separately. Five rectangles grow an empty array to ten, and SDL reads the first five.
    /// </summary>
    SDL_Rect[] changed = [];

    public override void Present(Stage stage, Repainter repainter, Damage damage)
    {
        if (SyncSurface())
        {
            stage.Draw(surface!.Canvas);
            SDL_UpdateWindowSurface(Window);
            return;
        }
        repainter.Repair(surface!.Canvas);
        var rects = damage.Rects;
        if (changed.Length < rects.Length)
            changed = new SDL_Rect[2 * rects.Length];
        for (var i = 0; i < rects.Length; i++)
            changed[i] = new()
            {
                x = rects[i].Left,
                y = rects[i].Top,
                w = rects[i].Width,
                h = rects[i].Height,
            };
        fixed (SDL_Rect* first = changed)
            SDL_UpdateWindowSurfaceRects(Window, first, rects.Length);
    }

    /// <summary>Returns true if the window has a new buffer, which holds no picture yet.</summary>
    bool SyncSurface()
    {
        // Surface is null only before the first buffer is fetched, which is when the hint must
        // already be set.
        if (surface == null && SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8); // or SDL would present through OpenGL
        var target = SDL_GetWindowSurface(Window);
        if (target == null)
            throw new NoDisplayException(SDL_GetError() ?? "");
        if (buffer == (target->pixels, target->w, target->h))
            return false;
        buffer = (target->pixels, target->w, target->h);
        surface?.Dispose();
        surface = SKSurface.Create(
            new SKImageInfo(target->w, target->h, SKColorType.Bgra8888, SKAlphaType.Opaque),
            target->pixels,
            target->pitch
        );
        return true;
    }

    public override void Dispose()
    {
        // The Skia surface points into the window's pixels, so it goes before the base destroys
        // the window.
        surface?.Dispose();
        base.Dispose();
    }
}
