using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Keeps the screen awake while the window has the focus, and only then.</summary>
static unsafe class ScreenSaver
{
    public static void Follow(SDL_Window* window, bool focused)
    {
        if (focused)
            SDL_DisableScreenSaver();
        else
        {
            SDL_EnableScreenSaver();
            ResumeOnX11(window);
        }
    }

    // Without a desktop's service for it, SDL has the X server keep the screen awake, and never takes that back.
    static void ResumeOnX11(SDL_Window* window)
    {
        var display = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (
            display != 0
            && NativeLibrary.TryLoad("libXss.so.1", out var library)
            && NativeLibrary.TryGetExport(library, "XScreenSaverSuspend", out var suspend)
        )
            ((delegate* unmanaged[Cdecl]<nint, int, void>)suspend)(display, 0);
    }
}
