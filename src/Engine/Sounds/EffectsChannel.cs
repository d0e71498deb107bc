namespace Engine.Sounds;

/// <summary>Plays short sounds, which may overlap.</summary>
public sealed class EffectsChannel : SoundChannel
{
    /// <summary>
    /// A voice belongs to the audio thread while it holds a sound, and otherwise to the game's thread.
    /// </summary>
    sealed class Voice
    {
        public Sound? Sound;
        public int Position;
    }

    /// <summary>Repeated sooner, a sound is not heard twice but louder and hollow.</summary>
    const int SoonestRepeat = Sound.SampleRate * 40 / 1000;

    readonly Voice[] voices = [.. Enumerable.Range(0, 64).Select(static _ => new Voice())];

    /// <summary>
    /// Plays the sound once. It is dropped if all voices are busy or the same sound has only just started.
    /// </summary>
    public void Play(Sound sound)
    {
        Voice? free = null;
        foreach (var voice in voices)
        {
            var playing = Volatile.Read(ref voice.Sound);
            if (playing == null)
                free = voice;
            // Ten bricks breaking at once would otherwise play one sound ten times as loud.
            else if (playing == sound && voice.Position < SoonestRepeat)
                return;
        }
        if (free == null)
            return;
        free.Position = 0;
        Volatile.Write(ref free.Sound, sound);
    }

    private protected override void Render(Span<float> output)
    {
        foreach (var voice in voices)
        {
            if (Volatile.Read(ref voice.Sound) is not { } sound)
                continue;
            var length = Math.Min(output.Length / 2, sound.Length - voice.Position);
            for (var i = 0; i < length; i++)
            {
                output[2 * i] += sound[voice.Position + i, 0];
                output[2 * i + 1] += sound[voice.Position + i, 1];
            }
            voice.Position += length;
            if (voice.Position == sound.Length)
                Volatile.Write(ref voice.Sound, null);
        }
    }
}
