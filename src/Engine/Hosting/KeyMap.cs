/*
 * Translates an SDL key event into an editing key through one ordered switch; Window calls it for
 * presses other than Escape.
 */
using SDL;

namespace Engine.Hosting;

/// <summary>Maps SDL key events to text-editing keys.</summary>
static class KeyMap
{
    const SDL_Keymod Command = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI;

    /// <summary>
    /// The order of the arms matters: named keys match whatever the modifiers, then the guard turns
    /// away the rest unless Ctrl or GUI is held. Plain V gives null, Ctrl+V gives Paste.
    /// </summary>
    public static Key? Find(SDL_KeyboardEvent e) =>
        e.key switch
        {
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            _ when (e.mod & Command) == 0 => null,
            SDL_Keycode.SDLK_V => Key.Paste,
            SDL_Keycode.SDLK_C => Key.Copy,
            SDL_Keycode.SDLK_X => Key.Cut,
            SDL_Keycode.SDLK_A => Key.SelectAll,
            _ => null,
        };
}
