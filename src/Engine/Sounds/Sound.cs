using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine.Sounds;

/// <summary>Sound held as interleaved samples from -1 to 1.</summary>
public sealed record Sound(float[] Samples, int Channels, int Rate)
{
    /// <summary>Reads a WAV file of 16 bits a sample.</summary>
    public static Sound FromWav(ReadOnlySpan<byte> file)
    {
        var format = Chunk(file, "fmt "u8);
        if (BinaryPrimitives.ReadInt16LittleEndian(format[14..]) != 16) throw new InvalidDataException("Only samples of 16 bits are read");
        var data = MemoryMarshal.Cast<byte, short>(Chunk(file, "data"u8));
        var samples = new float[data.Length];
        for (var i = 0; i < samples.Length; i++) samples[i] = data[i] / 32768f;
        return new(samples, BinaryPrimitives.ReadInt16LittleEndian(format[2..]), BinaryPrimitives.ReadInt32LittleEndian(format[4..]));
    }

    static ReadOnlySpan<byte> Chunk(ReadOnlySpan<byte> file, ReadOnlySpan<byte> name)
    {
        for (var at = 12; at + 8 <= file.Length;)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(file[(at + 4)..]);
            if (length < 0 || length > file.Length - at - 8) break;
            if (file.Slice(at, 4).SequenceEqual(name)) return file.Slice(at + 8, length);
            at += 8 + length + length % 2;
        }
        throw new InvalidDataException("This is no complete WAV file");
    }
}
