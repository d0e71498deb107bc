namespace Engine.Sounds;

/// <summary>Short sounds over one another.</summary>
public sealed class EffectsChannel : SoundChannel
{
    /// <summary>While it holds a sound it is the speaker's, otherwise the game's.</summary>
    sealed class Voice
    {
        public Sound? Sound;
        public int At;
    }

    readonly Voice[] voices = [.. Enumerable.Range(0, 64).Select(static _ => new Voice())];

    public void Play(Sound sound)
    {
        Voice? free = null;
        foreach (var shot in voices)
        {
            var playing = Volatile.Read(ref shot.Sound);
            if (playing == null)
                free = shot;
            // Ten bricks that break in the same moment would be one sound, ten times as loud.
            else if (playing == sound && shot.At == 0)
                return;
        }
        if (free == null)
            return;
        free.At = 0;
        Volatile.Write(ref free.Sound, sound);
    }

    private protected override void Render(Span<float> own)
    {
        foreach (var shot in voices)
        {
            if (Volatile.Read(ref shot.Sound) is not { } sound)
                continue;
            var length = Math.Min(own.Length / 2, sound.Length - shot.At);
            for (var i = 0; i < length; i++)
            {
                own[2 * i] += sound[shot.At + i, 0];
                own[2 * i + 1] += sound[shot.At + i, 1];
            }
            shot.At += length;
            if (shot.At == sound.Length)
                Volatile.Write(ref shot.Sound, null);
        }
    }
}
