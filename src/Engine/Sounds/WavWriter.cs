namespace Engine.Sounds;

/// <summary>Streams 16-bit samples to a WAV file, which is valid only once this is disposed.</summary>
public sealed class WavWriter : IDisposable
{
    const int HeaderBytes = 44;

    readonly BinaryWriter file;

    public WavWriter(string path, int channels)
    {
        file = new(File.Create(path));
        file.Write("RIFF\0\0\0\0WAVEfmt "u8);
        file.Write(16); // length of the format chunk
        file.Write((short)1); // PCM
        file.Write((short)channels);
        file.Write(Sound.SampleRate);
        file.Write(Sound.SampleRate * channels * sizeof(short)); // bytes per second
        file.Write((short)(channels * sizeof(short))); // bytes per frame
        file.Write((short)16); // bits per sample
        file.Write("data\0\0\0\0"u8);
    }

    /// <summary>Writes interleaved samples from -1 to 1.</summary>
    public void Write(ReadOnlySpan<float> samples)
    {
        foreach (var sample in samples)
            file.Write((short)MathF.Round(sample * short.MaxValue));
    }

    /// <summary>Fills in the header's lengths and closes the file.</summary>
    public void Dispose()
    {
        var length = (int)file.BaseStream.Length;
        file.Seek(4, SeekOrigin.Begin);
        file.Write(length - 8);
        file.Seek(HeaderBytes - 4, SeekOrigin.Begin);
        file.Write(length - HeaderBytes);
        file.Dispose();
    }
}
