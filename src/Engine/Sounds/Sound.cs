using System.Runtime.InteropServices;

namespace Engine.Sounds;

/// <summary>16-bit samples, mono or interleaved stereo, at the output's sample rate.</summary>
public class Sound(short[] samples, int channels)
{
    /// <summary>The sample rate of all audio, in Hz.</summary>
    public const int SampleRate = 48000;

    const int LongestInMemory = 10 * SampleRate;

    /// <summary>The length in sample frames.</summary>
    public virtual int Length { get; } = samples.Length / channels;

    private protected Span<byte> Bytes => MemoryMarshal.AsBytes(samples.AsSpan());

    /// <summary>A sample from -1 to 1; side 0 is left and 1 is right. A mono sound is the same on both sides.</summary>
    public virtual float this[int frame, int side] => samples[frame * channels + side * (channels - 1)] / 32768f;

    /// <summary>
    /// Reads a 16-bit mono or stereo WAV file at <see cref="SampleRate"/>. Throws <see cref="InvalidDataException"/>
    /// for another format. The sound owns the stream: music stays in it, and is read while it plays.
    /// </summary>
    public static Sound FromWav(Stream file)
    {
        var header = WavHeader.Read(file);
        if (header.Length > LongestInMemory)
            return new StreamedSound(file, header);
        var sound = new Sound(new short[header.Length * header.Channels], header.Channels);
        using (file)
            file.ReadExactly(sound.Bytes);
        return sound;
    }
}
