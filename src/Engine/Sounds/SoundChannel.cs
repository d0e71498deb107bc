namespace Engine.Sounds;

/// <summary>A group of sounds that share volume, mute and pause.</summary>
public abstract class SoundChannel
{
    readonly float[] buffer = new float[2 * 512];
    Fader fader = new(.003f, 1);

    /// <summary>The linear gain, from 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>While muted, sounds keep advancing unheard.</summary>
    public bool Muted { get; set; }

    /// <summary>While paused, sounds keep their position.</summary>
    public bool Paused { get; set; }

    internal void AddTo(Span<float> mix, bool paused)
    {
        paused |= Paused;
        var target = paused || Muted ? 0 : Volume;
        while (!mix.IsEmpty && !(paused && fader.Level == 0))
        {
            var chunk = buffer.AsSpan(0, Math.Min(buffer.Length, mix.Length));
            chunk.Clear();
            Render(chunk);
            for (var i = 0; i < chunk.Length; i += 2)
            {
                var level = fader.Toward(target);
                mix[i] += level * chunk[i];
                mix[i + 1] += level * chunk[i + 1];
            }
            mix = mix[chunk.Length..];
        }
    }

    /// <summary>
    /// Adds the next interleaved stereo samples. It runs on the audio thread, so it must not block or allocate.
    /// </summary>
    private protected abstract void Render(Span<float> output);
}
