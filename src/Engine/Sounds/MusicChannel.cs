namespace Engine.Sounds;

/// <summary>One piece of music that goes round and round. The next one rises while the last one fades.</summary>
public sealed class MusicChannel : SoundChannel
{
    const float FadeSeconds = 1;

    struct Player(Sound? sound)
    {
        public readonly Sound? Sound = sound;
        Fader fader = new(FadeSeconds, 0);
        int at;

        public readonly bool Silent => Sound == null || fader.Level == 0;

        public void AddTo(Span<float> own, float goal)
        {
            if (Sound == null || (goal == 0 && Silent))
                return;
            for (var i = 0; i < own.Length; i += 2)
            {
                var level = fader.Toward(goal);
                level *= 2 - level; // two halves of a change sound as loud as a whole
                own[i] += level * Sound[at, 0];
                own[i + 1] += level * Sound[at, 1];
                at = (at + 1) % Sound.Length;
            }
        }
    }

    volatile Sound? requested;
    Player current;
    Player previous;

    /// <summary>From its beginning, unless it is playing already.</summary>
    public void Play(Sound sound) => requested = sound;

    public void Stop() => requested = null;

    private protected override void Render(Span<float> own)
    {
        var next = requested;
        if (current.Sound != next && previous.Silent)
            (current, previous) = (new(next), current);
        previous.AddTo(own, 0);
        current.AddTo(own, current.Sound == next ? 1 : 0);
    }
}
