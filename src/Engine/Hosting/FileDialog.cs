using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Platform;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The system's dialog for choosing a picture.</summary>
static unsafe class FileDialog
{
    // The dialog reads its filter while it is open, so the filter must never move.
    static readonly SDL_DialogFileFilter* pictures = NewFilter("PNG, JPEG", "png;jpg;jpeg");

    /// <summary>Returns at once. The answer may come on any thread.</summary>
    public static void ChoosePicture(SDL_Window* window, Action<FileChoice> answer)
    {
        var handle = GCHandle.ToIntPtr(GCHandle.Alloc(answer));
        SDL_ShowOpenFileDialog(&OnClosed, handle, window, pictures, 1, (byte*)null, false);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnClosed(nint userData, byte** files, int filter)
    {
        var handle = GCHandle.FromIntPtr(userData);
        var answer = (Action<FileChoice>)handle.Target!;
        handle.Free();
        answer(files == null ? FileChoice.NoDialog : new(Marshal.PtrToStringUTF8((nint)files[0])));
    }

    static SDL_DialogFileFilter* NewFilter(string name, string pattern)
    {
        var filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        filter->name = (byte*)Marshal.StringToCoTaskMemUTF8(name);
        filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(pattern);
        return filter;
    }
}
