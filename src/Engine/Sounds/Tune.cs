namespace Engine.Sounds;

/// <summary>One piece of music that goes round and round. The next one rises while the last one fades.</summary>
public sealed class Tune : Channel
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
            if (Sound == null || (goal == 0 && Silent)) return;
            for (var i = 0; i < own.Length; i += 2)
            {
                var level = fader.Toward(goal);
                level *= 2 - level;                                          // two halves of a change sound as loud as a whole
                own[i] += level * Sound[at, 0];
                own[i + 1] += level * Sound[at, 1];
                at = (at + 1) % Sound.Length;
            }
        }
    }

    volatile Sound? wanted;
    Player now;
Player last;

    /// <summary>From its beginning, unless it is playing already.</summary>
    public void Play(Sound sound) => wanted = sound;
    public void Stop() => wanted = null;

    private protected override void Draw(Span<float> own)
    {
        var next = wanted;
        if (now.Sound != next && last.Silent) (now, last) = (new(next), now);
        last.AddTo(own, 0);
        now.AddTo(own, now.Sound == next ? 1 : 0);
    }
}
