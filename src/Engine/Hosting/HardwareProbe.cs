/*
 * Collects facts about display, sound and graphics into one HardwareInfo record. Read asks SDL for
 * the window's display and the default playback device, and adds the OpenGL strings only if a
 * context is current. GpuName can also be read by itself, under the same condition.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Asks SDL and OpenGL about the machine.</summary>
static unsafe class HardwareProbe
{
    const uint GlVendor = 0x1F00;
    const uint GlRenderer = 0x1F01;
    const uint GlVersion = 0x1F02;

    /// <summary>Needs a current OpenGL context.</summary>
    public static string GpuName => GlString(GlRenderer);

    public static HardwareInfo Read(SDL_Window* window)
    {
        var display = SDL_GetDisplayForWindow(window);
        var current = SDL_GetCurrentDisplayMode(display);
        SDL_AudioSpec speakers;
        var hasSound = SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &speakers, null);
        var hardware = new HardwareInfo
        {
            Screen = current == null ? null : ModeOf(current),
            ScreenModes = ModesOf(display),
            SpeakerChannels = hasSound ? speakers.channels : 0,
        };
        // Without a context the record keeps its defaults, so GraphicsApi stays "software".
        if (SDL_GL_GetCurrentContext() == null)
            return hardware;
        return hardware with { Gpu = GpuName, GpuVendor = GlString(GlVendor), GraphicsApi = GlString(GlVersion) };
    }

    static ScreenMode ModeOf(SDL_DisplayMode* mode) => new(mode->w, mode->h, mode->refresh_rate);

    static ScreenMode[] ModesOf(SDL_DisplayID display)
    {
        var count = 0;
        // SDL returns one block that the caller must free, here once the modes are copied. On
        // failure count is 0, so the loop is skipped, and freeing null does nothing.
        var found = SDL_GetFullscreenDisplayModes(display, &count);
        var modes = new ScreenMode[count];
        for (var i = 0; i < count; i++)
            modes[i] = ModeOf(found[i]);
        SDL_free(found);
        return modes;
    }

    /// <summary>
    /// A missing glGetString and a null answer both become an empty string.
    /// </summary>
    static string GlString(uint name)
    {
        var glGetString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return glGetString == null ? "" : Marshal.PtrToStringUTF8(glGetString(name)) ?? "";
    }
}
