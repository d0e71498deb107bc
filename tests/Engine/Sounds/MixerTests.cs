/*
 * Checks the mixer by its output alone: sounds of constant level go in, and the samples mixed are
 * compared with the sum expected. Mixing is also what moves time on, so a call of Listen both
 * reads the output and advances effects, music and fades. The mixer is shared by the steps of a
 * test, which therefore depend on their order.
 */
namespace Tests.Sounds;

public sealed class MixerTests
{
    readonly Mixer mixer = new();

    /// <summary>
    /// A constant level makes the mix easy to predict, as any change in the output comes from the
    /// mixer and not from the sound.
    /// </summary>
    static Sound Level(double level, float seconds = 1) =>
        new([.. Enumerable.Repeat((short)(level * 32768), (int)(seconds * Sound.SampleRate))], 1);

    /// <summary>
    /// Mixes that many seconds and returns the left side, after checking that the right side equals it.
    /// </summary>
    float[] Listen(float seconds)
    {
        // Left and right samples alternate, hence two floats for each moment.
        var both = new float[2 * (int)(seconds * Sound.SampleRate)];
        mixer.Mix(both);
        Assert.All(both.Chunk(2), static frame => Assert.Equal(frame[0], frame[1]));
        return [.. both.Where(static (_, i) => i % 2 == 0)];
    }

    /// <summary>
    /// Neighbouring samples may differ by .01 at most; a hard cut from .5 to .4 would fail.
    /// </summary>
    static void IsSmooth(float[] samples) =>
        Assert.All(samples.Zip(samples.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, -.01f, .01f));

    [Theory]
    [InlineData(new[] { .25, .5 }, .75, .75)]
    [InlineData(new[] { .5, -.25 }, .25, .25)]
    [InlineData(new[] { .5, .6, .3 }, .9, .999)]
    [InlineData(new[] { -.9, -.8, -.7, -.6 }, -.999, -.9)]
    public void Sounds_add_up_and_never_exceed_full_scale(double[] levels, double low, double high)
    {
        foreach (var level in levels)
            mixer.Effects.Play(Level(level, seconds: .1f));
        var heard = Listen(.2f);
        Assert.All(heard[..4800], sample => Assert.InRange(sample, low - 1e-4, high + 1e-4));
        // The sounds last .1 seconds, or 4800 samples, and leave no tail behind.
        Assert.All(heard[4800..], static sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void The_same_sound_many_times_in_one_moment_is_heard_once()
    {
        var brick = Level(.25);
        for (var i = 0; i < 100; i++)
            mixer.Effects.Play(brick);
        Assert.Equal(.25f, Listen(.1f)[^1]);
        mixer.Effects.Play(brick);
        // A tenth of a second later the same sound may start again. The first one lasts a second
        // and is still heard, so the two add up to .5.
        Assert.Equal(.5f, Listen(.1f)[^1]);
    }

    [Theory]
    [InlineData(.005f, .25f)]
    [InlineData(.039f, .25f)]
    [InlineData(.04f, .5f)]
    public void A_sound_that_has_only_just_started_is_not_started_again(float seconds, float heard)
    {
        var brick = Level(.25);
        mixer.Effects.Play(brick);
        // Called just to let time pass.
        Listen(seconds);
        mixer.Effects.Play(brick);
        Assert.Equal(heard, Listen(.1f)[^1]);
    }

    [Fact]
    public void Music_cross_fades_and_the_latest_request_wins()
    {
        mixer.Music.Play(Level(.5, seconds: .3f));
        var heard = Listen(2);
        IsSmooth(heard);
        // The music lasts .3 seconds but is still at full level up to the end of the second
        // second, so it repeats.
        Assert.All(heard[Sound.SampleRate..], static sample => Assert.Equal(.5f, sample, 1e-4f));

        mixer.Music.Play(Level(.4));
        heard = Listen(.5f);
        // The fade passes between .5 and .4 without a dip, and stays well below the .9 of both at
        // full level.
        Assert.All(heard, static sample => Assert.InRange(sample, .39f, .7f));
        mixer.Music.Play(Level(.1));
        mixer.Music.Play(Level(.2));
        var later = Listen(3);
        // Joined, so that the seam where the new requests cut into a running fade is checked as
        // well.
        IsSmooth([.. heard, .. later]);
        Assert.Equal(.2f, later[^1], 1e-4f);
        mixer.Music.Stop();
        Assert.Equal(0, Listen(1.1f)[^1]);
    }

    [Fact]
    public void Muted_sounds_keep_advancing_and_paused_ones_wait()
    {
        mixer.Effects.Play(Level(.5, seconds: .5f));
        mixer.Effects.Muted = true;
        Assert.Equal(0, Listen(.1f)[^1]);
        mixer.Effects.Paused = true;
        // Nine seconds would use up the sound many times over if pausing did not hold it.
        Assert.Equal(0, Listen(9)[^1]);
        mixer.Effects.Paused = false;
        mixer.Effects.Muted = false;
        mixer.Effects.Volume = .5f;
        var heard = Listen(.5f);
        // The return from mute to half volume has to be a fade, finished within 9600 samples, or
        // .2 seconds.
        IsSmooth(heard[..9600]);
        Assert.Equal(.25f, heard[9600], 1e-4f);
        Assert.InRange(
            Array.FindIndex(heard, 4800, static sample => sample == 0),
            .39 * Sound.SampleRate,
            .4 * Sound.SampleRate
        );
    }

    [Fact]
    public void Mixing_allocates_nothing()
    {
        var sounds = Enumerable.Range(1, 20).Select(static i => Level(.01 * i, .1f)).ToArray();
        var buffer = new float[1600];
        void Play()
        {
            for (var i = 0; i < 100; i++)
            {
                // i / 50 changes the music once, halfway through, so a cross-fade is measured too.
                mixer.Music.Play(sounds[i / 50]);
                mixer.Effects.Play(sounds[i % 20]);
                mixer.Mix(buffer);
            }
        }
        // An unmeasured round first, so that what is set up on first use does not count.
        Play();
        Assert.Equal(0, Allocations.Measure(Play));
    }
}
