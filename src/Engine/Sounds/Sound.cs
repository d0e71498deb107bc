using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine.Sounds;

/// <summary>Decoded 16-bit samples, mono or interleaved stereo, at the output's sample rate.</summary>
public sealed class Sound(short[] samples, int channels)
{
    /// <summary>The sample rate of all audio, in Hz.</summary>
    public const int SampleRate = 48000;

    /// <summary>The length in sample frames.</summary>
    public int Length { get; } = samples.Length / channels;

    /// <summary>A sample from -1 to 1; side 0 is left and 1 is right. A mono sound is the same on both sides.</summary>
    public float this[int frame, int side] => samples[frame * channels + side * (channels - 1)] / 32768f;

    /// <summary>
    /// Reads a 16-bit mono or stereo WAV file at <see cref="SampleRate"/>. Throws <see cref="InvalidDataException"/>
    /// for another format.
    /// </summary>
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
        for (var offset = 12; offset + 8 <= file.Length; )
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(file[(offset + 4)..]);
            if (length <= 0 || length > file.Length - offset - 8)
                break;
            if (file.Slice(offset, 4).SequenceEqual(name))
                return file.Slice(offset + 8, length);
            offset += 8 + length + length % 2;
        }
        throw new InvalidDataException("This is no complete WAV file");
    }
}
