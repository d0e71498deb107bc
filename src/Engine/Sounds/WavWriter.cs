namespace Engine.Sounds;

/// <summary>Writes sound of 16 bits a sample, as long as it comes.</summary>
public sealed class WavWriter : IDisposable
{
    const int HeaderBytes = 44;

    readonly BinaryWriter file;

    public WavWriter(string path, int channels)
    {
        file = new(File.Create(path));
        file.Write("RIFF\0\0\0\0WAVEfmt "u8);
        // Each number holds two fields of 16 bits or one of 32.
        foreach (
            var field in (ReadOnlySpan<int>)
                [16, 1 | channels << 16, Sound.SampleRate, Sound.SampleRate * channels * 2, channels * 2 | 16 << 16]
        )
            file.Write(field);
        file.Write("data\0\0\0\0"u8);
    }

    /// <summary>From -1 to 1, the channels in turn.</summary>
    public void Write(ReadOnlySpan<float> samples)
    {
        foreach (var sample in samples)
            file.Write((short)MathF.Round(sample * short.MaxValue));
    }

    /// <summary>The lengths at the head are known only now.</summary>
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
