/*
 * Walks a WAV file's chunks to the sample data, checking on the way that the game can play it.
 * Read leaves the stream at the first sample, where Sound and StreamedSound go on reading. The
 * stream must be able to tell its length and position.
 */
using System.Buffers.Binary;

namespace Engine.Sounds;

/// <summary>What a WAV file says about its samples.</summary>
/// <param name="Length">The length in sample frames.</param>
readonly record struct WavHeader(int Channels, int Length)
{
    const int RiffHeaderBytes = 12;

    /// <summary>Reads up to the first sample. Throws <see cref="InvalidDataException"/> if the game cannot play them.</summary>
    public static WavHeader Read(Stream file)
    {
        ReadBytes(file, RiffHeaderBytes);
        var format = ReadBytes(file, SkipToChunk(file, "fmt "u8));
        var channels = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bits = BinaryPrimitives.ReadInt16LittleEndian(format[14..]);
        if (channels is not (1 or 2) || rate != Sound.SampleRate || bits != 16)
            throw new InvalidDataException(
                $"{channels} channels of {bits} bits at {rate} Hz are not played: sounds have one or two of 16 bits at {Sound.SampleRate} Hz"
            );
        // Comes last, as it moves the stream to the samples. In stereo, 192000 bytes are 96000
        // samples, or 48000 frames.
        return new(channels, SkipToChunk(file, "data"u8) / sizeof(short) / channels);
    }

    /// <summary>Returns the chunk's length in bytes.</summary>
    static int SkipToChunk(Stream file, ReadOnlySpan<byte> name)
    {
        while (true)
        {
            var head = ReadBytes(file, 8);
            var length = BinaryPrimitives.ReadInt32LittleEndian(head[4..]);
            // Rejecting a false length here keeps ReadBytes from allocating an array far larger
            // than the file.
            if (length <= 0 || length > file.Length - file.Position)
                throw Incomplete();
            if (head.StartsWith(name))
                return length;
            // Chunks are padded to an even size: one of 5 bytes takes up 6.
            ReadBytes(file, length + length % 2);
        }
    }

    static ReadOnlySpan<byte> ReadBytes(Stream file, int count)
    {
        var bytes = new byte[count];
        return file.ReadAtLeast(bytes, count, throwOnEndOfStream: false) == count ? bytes : throw Incomplete();
    }

    static InvalidDataException Incomplete() => new("This is no complete WAV file");
}
