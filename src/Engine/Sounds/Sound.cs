using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine.Sounds;

/// <summary>A sound held decoded, at the speaker's own rate: nothing is left to do when it plays.</summary>
public sealed class Sound(short[] samples, int channels)
{
    /// <summary>Samples a second in each channel.</summary>
    public const int SampleRate = 48000;

    public int Length { get; } = samples.Length / channels;

    /// <summary>From -1 to 1; one channel leaves from both sides.</summary>
    public float this[int frame, int side] => samples[frame * channels + side * (channels - 1)] / 32768f;

    /// <summary>Reads a WAV file of 16 bits a sample with one or two channels.</summary>
    public static Sound FromWav(ReadOnlySpan<byte> file)
    {
        var format = Chunk(file, "fmt "u8);
        var channels = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bits = BinaryPrimitives.ReadInt16LittleEndian(format[14..]);
        if (channels is not (1 or 2) || rate != SampleRate || bits != 16)
            throw new InvalidDataException(
                $"{channels} channels of {bits} bits at {rate} Hz are not played: sounds have one or two of 16 bits at {SampleRate} Hz"
            );
        return new(MemoryMarshal.Cast<byte, short>(Chunk(file, "data"u8)).ToArray(), channels);
    }

    static ReadOnlySpan<byte> Chunk(ReadOnlySpan<byte> file, ReadOnlySpan<byte> name)
    {
        for (var at = 12; at + 8 <= file.Length; )
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(file[(at + 4)..]);
            if (length <= 0 || length > file.Length - at - 8)
                break;
            if (file.Slice(at, 4).SequenceEqual(name))
                return file.Slice(at + 8, length);
            at += 8 + length + length % 2;
        }
        throw new InvalidDataException("This is no complete WAV file");
    }
}
