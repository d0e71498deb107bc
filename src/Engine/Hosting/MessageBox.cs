using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The system's message box, for what must be said without the game's window.</summary>
public static unsafe class MessageBox
{
    /// <summary>Blocks until the player closes the box. Does nothing where there is no display.</summary>
    public static void Show(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_WARNING, title, message, null);
}
