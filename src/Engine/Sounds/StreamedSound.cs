namespace Engine.Sounds;

/// <summary>
/// A long sound, of which only the block being played is in memory. Played in order, it does not wait for the disk,
/// because the system reads ahead. It is for one thread.
/// </summary>
/// <param name="file">Positioned at the first sample.</param>
sealed class StreamedSound(Stream file, WavHeader header)
    : Sound(new short[BlockLength * header.Channels], header.Channels)
{
    const int BlockLength = 4096;

    readonly long start = file.Position;
    int block = -1;

    public override int Length => header.Length;

    public override float this[int frame, int side]
    {
        get
        {
            if (frame / BlockLength != block)
                ReadBlock(frame / BlockLength);
            return base[frame % BlockLength, side];
        }
    }

    void ReadBlock(int number)
    {
        block = number;
        int read;
        try
        {
            file.Position = start + (long)block * Bytes.Length;
            read = file.ReadAtLeast(Bytes, Bytes.Length, throwOnEndOfStream: false);
        }
        catch (IOException)
        {
            read = 0; // a gap in the music, where an exception on the audio thread would end the program
        }
        Bytes[read..].Clear();
    }
}
