using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The graphics card draws.</summary>
sealed unsafe class GpuRenderer : Renderer
{
    const int GlRgba8 = 0x8058;
    const int GlRendererName = 0x1f01; // as OpenGL calls them

    /// <summary>Drivers that play the card on the processor, at a third of the speed of drawing without them.</summary>
    static readonly string[] softwareDrivers = ["llvmpipe", "softpipe", "swiftshader", "software"];

    readonly SDL_GLContextState* gl;
    readonly GRContext gpu;
    SKSurface? surface;
    (int, int) size;

    GpuRenderer(SDL_Window* window, SDL_GLContextState* gl, GRContext gpu)
        : base(window)
    {
        this.gl = gl;
        this.gpu = gpu;
        VSync = SDL_GL_SetSwapInterval(1);
    }

    public override bool VSync { get; }

    /// <summary>Nothing where there is no card.</summary>
    public static GpuRenderer? TryOpen(string title, int width, int height)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var window = NewWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var gl = window == null ? null : SDL_GL_CreateContext(window);
        if (gl != null && IsHardwareAccelerated() && CreateSkiaContext() is { } gpu)
            return new(window, gl, gpu);
        if (gl != null)
            SDL_GL_DestroyContext(gl);
        if (window != null)
            SDL_DestroyWindow(window);
        return null;
    }

    static bool IsHardwareAccelerated()
    {
        var ask = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        var name = ask == null ? "" : Marshal.PtrToStringUTF8((nint)ask(GlRendererName)) ?? "";
        return !Array.Exists(
            softwareDrivers,
            pretender => name.Contains(pretender, StringComparison.OrdinalIgnoreCase)
        );
    }

    static GRContext? CreateSkiaContext()
    {
        // GLX answers for names it does not know, and Skia then calls eglQueryString into nowhere: hide the egl names.
        using var api = GRGlInterface.Create(name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name)
        );
        return GRContext.CreateGl(api);
    }

    public override SKCanvas BeginFrame(int width, int height)
    {
        if (surface != null && size == (width, height))
            return surface.Canvas;
        size = (width, height);
        surface?.Dispose();
        using var target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, GlRgba8));
        surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface.Canvas;
    }

    public override void Present()
    {
        gpu.Flush();
        SDL_GL_SwapWindow(Window);
    }

    public override void Dispose() // in this order, or the driver is called after it has gone
    {
        surface?.Dispose();
        gpu.Dispose();
        SDL_GL_DestroyContext(gl);
        base.Dispose();
    }
}
