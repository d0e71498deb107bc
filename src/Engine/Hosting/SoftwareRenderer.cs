using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Draws on the CPU, straight into the window's pixel buffer.</summary>
sealed unsafe class SoftwareRenderer(string title, int width, int height) : Renderer(NewWindow(title, width, height))
{
    SKSurface? surface;
    nint pixels;

    public override SKCanvas BeginFrame(int width, int height)
    {
        if (surface == null && SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8); // or SDL would present through OpenGL
        var target = SDL_GetWindowSurface(Window);
        if (target == null)
            throw new NoDisplayException(SDL_GetError() ?? "");
        if (surface != null && pixels == target->pixels)
            return surface.Canvas;
        pixels = target->pixels;
        surface?.Dispose();
        surface = SKSurface.Create(
            new SKImageInfo(target->w, target->h, SKColorType.Bgra8888, SKAlphaType.Opaque),
            pixels,
            target->pitch
        );
        return surface.Canvas;
    }

    public override void Present() => SDL_UpdateWindowSurface(Window);

    public override void Dispose()
    {
        surface?.Dispose();
        base.Dispose();
    }
}
