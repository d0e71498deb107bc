using System.Buffers;

namespace Game.Foundation.Config.Codec;

/// <summary>Working arrays for encoders: 4096 bytes, or that doubled as often as needed.</summary>
public static class ByteArrayPool
{
    public const int DEFAULT_ARRAY_SIZE = 4096;

    public static byte[] GetArray(int length) =>
        length <= PackConfig.MAX_BUFFER_SIZE
            ? ArrayPool<byte>.Shared.Rent(Math.Max(length, DEFAULT_ARRAY_SIZE))
            : throw new ArgumentOutOfRangeException(null, $"desire capacity over limit, len:{length}");

    public static void RecycleArray(byte[] array) => ArrayPool<byte>.Shared.Return(array);
}

/// <summary>Field tables for decoders, of 32 to 256 entries. A rented array is not cleared.</summary>
public static class LongArrayPool
{
    public const int DEFAULT_SIZE = 32;
    const int MaxSize = 256;

    public static ulong[] GetArray(int size) =>
        size <= MaxSize
            ? ArrayPool<ulong>.Shared.Rent(Math.Max(size, DEFAULT_SIZE))
            : throw new ArgumentOutOfRangeException(null, $"request size must less than:{MaxSize}");

    public static void RecycleArray(ulong[] array) => ArrayPool<ulong>.Shared.Return(array);
}
