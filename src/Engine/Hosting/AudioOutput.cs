using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>
/// Feeds the mixer to the default audio device, on SDL's audio thread. Without a device the game is silent.
/// </summary>
sealed unsafe class AudioOutput : IDisposable
{
    readonly Mixer mixer;
    readonly float[] buffer = new float[2 * 1024];
    readonly SDL_AudioStream* stream;
    GCHandle self;

    public AudioOutput(App app)
    {
        mixer = app.Sounds;
        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = Sound.SampleRate,
        };
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "1024"u8); // with 512 a busy machine crackles
        SilenceAlsa();
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(
                SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK,
                &format,
                &Feed,
                GCHandle.ToIntPtr(self)
            );
        if (stream == null)
            app.Log.Warn($"[Speaker] The game stays silent: {SDL_GetError()}");
        else
            SDL_ResumeAudioStreamDevice(stream);
    }

    // Without a sound card ALSA prints a dozen lines on the terminal. The log has the failure in one.
    static void SilenceAlsa()
    {
        if (
            OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler)
        )
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&IgnoreAlsaError);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void IgnoreAlsaError() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint self, SDL_AudioStream* stream, int bytes, int total)
    {
        var output = (AudioOutput)GCHandle.FromIntPtr(self).Target!;
        for (var missing = bytes / sizeof(float); missing > 0; missing -= output.buffer.Length)
        {
            var next = output.buffer.AsSpan(0, Math.Min(missing, output.buffer.Length));
            output.mixer.Mix(next);
            fixed (float* samples = next)
                SDL_PutAudioStreamData(stream, (nint)samples, next.Length * sizeof(float));
        }
    }

    public void Dispose()
    {
        if (stream != null)
            SDL_DestroyAudioStream(stream); // waits for a running Feed to return
        self.Free();
    }
}
