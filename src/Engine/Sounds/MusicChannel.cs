namespace Engine.Sounds;

/// <summary>Loops one piece of music, and cross-fades to the next.</summary>
public sealed class MusicChannel : SoundChannel
{
    const float FadeSeconds = 1;

    struct Player(Sound? sound)
    {
        public readonly Sound? Sound = sound;
        Fader fader = new(FadeSeconds, 0);
        int position;

        public readonly bool Silent => Sound == null || fader.Level == 0;

        public void AddTo(Span<float> output, float target)
        {
            if (Sound == null || (target == 0 && Silent))
                return;
            for (var i = 0; i < output.Length; i += 2)
            {
                var level = fader.Toward(target);
                level *= 2 - level; // keeps the loudness even during a cross-fade
                output[i] += level * Sound[position, 0];
                output[i + 1] += level * Sound[position, 1];
                position = (position + 1) % Sound.Length;
            }
        }
    }

    volatile Sound? requested;
    Player current;
    Player previous;

    /// <summary>Fades the music in from its beginning, unless it is playing already.</summary>
    public void Play(Sound sound) => requested = sound;

    /// <summary>Fades the music out.</summary>
    public void Stop() => requested = null;

    private protected override void Render(Span<float> output)
    {
        var next = requested;
        if (current.Sound != next && previous.Silent)
            (current, previous) = (new(next), current);
        previous.AddTo(output, 0);
        current.AddTo(output, current.Sound == next ? 1 : 0);
    }
}
