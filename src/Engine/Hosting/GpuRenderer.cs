using Engine.Drawing.Repainting;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Draws with OpenGL on the GPU.</summary>
sealed unsafe class GpuRenderer : Renderer
{
    const int GlRgba8 = 0x8058;

    /// <summary>
    /// Drivers that emulate a GPU on the CPU. <see cref="SoftwareRenderer"/> is three times as fast as they are.
    /// </summary>
    static readonly string[] softwareDrivers = ["llvmpipe", "softpipe", "swiftshader", "software"];

    /// <summary>Where Linux shows a GPU: the kernel's own drivers, two makers' drivers, and a Windows host's.</summary>
    static readonly string[] linuxDevices = ["/dev/dri", "/dev/nvidiactl", "/dev/mali0", "/dev/dxg"];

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

    /// <summary>Whether SDL_FRAMEBUFFER_ACCELERATION=opengl asks for this renderer on a machine without a GPU, too.</summary>
    static bool TakesEmulation => SDL_GetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION) == "opengl";

    /// <summary>Returns null if there is no usable GPU.</summary>
    public static GpuRenderer? TryOpen(string title, int width, int height)
    {
        // Without a GPU, asking for OpenGL would load an emulation of 70 MB that cannot be unloaded.
        if (OperatingSystem.IsLinux() && !TakesEmulation && !Array.Exists(linuxDevices, Path.Exists))
            return null;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var window = NewWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var gl = window == null ? null : SDL_GL_CreateContext(window);
        if (gl != null && (TakesEmulation || IsHardwareAccelerated()) && CreateSkiaContext() is { } gpu)
            return new(window, gl, gpu);
        if (gl != null)
            SDL_GL_DestroyContext(gl);
        if (window != null)
            SDL_DestroyWindow(window);
        return null;
    }

    static bool IsHardwareAccelerated()
    {
        var name = HardwareProbe.GpuName;
        return !Array.Exists(softwareDrivers, driver => name.Contains(driver, StringComparison.OrdinalIgnoreCase));
    }

    static GRContext? CreateSkiaContext()
    {
        // GLX returns an address even for unknown functions, and Skia would crash in eglQueryString: hide EGL.
        using var api = GRGlInterface.Create(name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name)
        );
        return GRContext.CreateGl(api);
    }

    SKCanvas CanvasFor(int width, int height)
    {
        if (surface != null && size == (width, height))
            return surface.Canvas;
        size = (width, height);
        surface?.Dispose();
        using var target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, GlRgba8));
        surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface.Canvas;
    }

    // Swapping loses the previous picture, so the whole frame is drawn.
    public override void Present(Stage stage, Repainter repainter, Damage damage)
    {
        stage.Draw(CanvasFor(damage.Size.Width, damage.Size.Height));
        gpu.Flush();
        SDL_GL_SwapWindow(Window);
    }

    public override void Dispose()
    {
        // Skia calls the driver while it disposes, so the GL context must outlive it.
        surface?.Dispose();
        gpu.Dispose();
        SDL_GL_DestroyContext(gl);
        base.Dispose();
    }
}
