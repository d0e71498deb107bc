using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>
/// Waits between frames: 60 a second or the monitor's rate in play, 30 while the player only looks on, and 12 while the
/// picture stands still in a window without the focus.
/// </summary>
sealed unsafe class FramePacer
{
    const ulong Millisecond = 1_000_000;
    const ulong FullRateFrame = 1000 * Millisecond / 60;
    const ulong CalmFrame = 2 * FullRateFrame;
    const ulong AsleepFrame = 5 * FullRateFrame;
    const ulong CalmAfter = 2000 * Millisecond;

    ulong due;
    ulong lastInput;

    public void NoteInput() => lastInput = SDL_GetTicksNS();

    /// <param name="animating">Whether more than ambient motion is playing.</param>
    /// <param name="asleep">Whether the window has no focus and this frame changed nothing.</param>
    /// <param name="synced">Whether showing this frame has already waited for the monitor.</param>
    public void Wait(bool animating, bool asleep, bool synced)
    {
        var now = SDL_GetTicksNS();
        if (!animating && now - lastInput > CalmAfter)
        {
            due = Math.Max(due + (asleep ? AsleepFrame : CalmFrame), now);
            if (SDL_WaitEventTimeout(null, (int)((due - now) / Millisecond)))
                due = SDL_GetTicksNS(); // input does not wait for a slow frame
            return;
        }
        // Some drivers ignore vsync, for example while the window is covered, so the rate is capped then too.
        due = Math.Max(due + (synced ? FullRateFrame / 4 : FullRateFrame), now);
        SDL_DelayNS(due - now);
    }
}
