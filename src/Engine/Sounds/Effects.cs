namespace Engine.Sounds;

/// <summary>Short sounds over one another.</summary>
public sealed class Effects : Channel
{
    /// <summary>While it holds a sound it is the speaker's, otherwise the game's.</summary>
    sealed class Shot
    {
        public Sound? Sound;
        public int At;
    }

    readonly Shot[] shots = [.. Enumerable.Range(0, 64).Select(static _ => new Shot())];

    public void Play(Sound sound)
    {
        Shot? free = null;
        foreach (var shot in shots)
        {
            var playing = Volatile.Read(ref shot.Sound);
            if (playing == null) free = shot;
            // Ten bricks that break in the same moment would be one sound, ten times as loud.
            else if (playing == sound && shot.At == 0) return;
        }
        if (free == null) return;
        free.At = 0;
        Volatile.Write(ref free.Sound, sound);
    }

    private protected override void Draw(Span<float> own)
    {
        foreach (var shot in shots)
        {
            if (Volatile.Read(ref shot.Sound) is not { } sound) continue;
            var length = Math.Min(own.Length / 2, sound.Length - shot.At);
            for (var i = 0; i < length; i++)
            {
                own[2 * i] += sound[shot.At + i, 0];
                own[2 * i + 1] += sound[shot.At + i, 1];
            }
            shot.At += length;
            if (shot.At == sound.Length) Volatile.Write(ref shot.Sound, null);
        }
    }
}
