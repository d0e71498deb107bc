namespace Engine.Sounds;

/// <summary>Sounds that are set louder, muted or halted together.</summary>
public abstract class SoundChannel
{
    readonly float[] buffer = new float[2 * 512];
    Fader fader = new(.003f, 1);

    public float Volume { get; set; } = 1;

    /// <summary>Goes on unheard.</summary>
    public bool Muted { get; set; }

    /// <summary>Stands still and goes on from there.</summary>
    public bool Paused { get; set; }

    internal void AddTo(Span<float> mix, bool paused)
    {
        paused |= Paused;
        var goal = paused || Muted ? 0 : Volume;
        while (!mix.IsEmpty && !(paused && fader.Level == 0))
        {
            var part = buffer.AsSpan(0, Math.Min(buffer.Length, mix.Length));
            part.Clear();
            Render(part);
            for (var i = 0; i < part.Length; i += 2)
            {
                var level = fader.Toward(goal);
                mix[i] += level * part[i];
                mix[i + 1] += level * part[i + 1];
            }
            mix = mix[part.Length..];
        }
    }

    /// <summary>Adds what sounds next, left and right in turn. This is the speaker's thread: it must not wait or allocate.</summary>
    private protected abstract void Render(Span<float> own);
}
