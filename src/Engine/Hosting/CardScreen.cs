using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The graphics card draws.</summary>
sealed unsafe class CardScreen : IScreen
{
    const int Rgba8 = 0x8058, Renderer = 0x1f01;                             // as OpenGL calls them
    /// <summary>Drivers without a card. They take three times as long as drawing without them.</summary>
    static readonly string[] pretenders = ["llvmpipe", "softpipe", "swiftshader", "software"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRContext gpu;
    SKSurface? surface;
    (int, int) size;

    CardScreen(SDL_Window* window, SDL_GLContextState* gl, GRContext gpu)
    {
        this.window = window;
        this.gl = gl;
        this.gpu = gpu;
        Paced = SDL_GL_SetSwapInterval(1);
    }

    public bool Paced { get; }

    /// <summary>Asks for what a window needs that a card is to draw in.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
    }

    /// <summary>Nothing where there is no card.</summary>
    public static CardScreen? Open(SDL_Window* window)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null) return null;
        // GLX answers for names it does not know, and Skia then calls eglQueryString into nowhere: hide the egl names.
        using var api = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (IsCard() && GRContext.CreateGl(api) is { } gpu) return new(window, gl, gpu);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    static bool IsCard()
    {
        var ask = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        var name = ask == null ? "" : Marshal.PtrToStringUTF8((nint)ask(Renderer)) ?? "";
        return !Array.Exists(pretenders, pretender => name.Contains(pretender, StringComparison.OrdinalIgnoreCase));
    }

    public SKCanvas Canvas(int width, int height)
    {
        if (surface == null || size != (width, height))
        {
            size = (width, height);
            surface?.Dispose();
            using var target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }
        return surface.Canvas;
    }

    public void Show()
    {
        gpu.Flush();
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()                                                    // in this order, or the driver is called after it has gone
    {
        surface?.Dispose();
        gpu.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
