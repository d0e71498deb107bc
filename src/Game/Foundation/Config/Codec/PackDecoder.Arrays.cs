/*
 * Decodes the fields of a record that hold many values or a nested record: number arrays, packed
 * booleans and enums, strings, records and maps. Plain number arrays are copied straight out of
 * the payload, and compact ones are unpacked by CompactCoder. Strings, records and maps go through
 * Elements, which reads the count, and then a loop that reads one element after another. The
 * payload's position is the only cursor in that loop, so each reader must consume exactly the
 * bytes of its element. A missing collection gives null and an empty one gives an empty
 * collection.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Game.Foundation.Config.Codec.CompactCoder;

namespace Game.Foundation.Config.Codec;

public sealed partial class PackDecoder
{
    public byte[]? GetByteArray(int index) => GetNumbers<byte>(index);

    public int[]? GetIntArray(int index) => GetNumbers<int>(index);

    public long[]? GetLongArray(int index) => GetNumbers<long>(index);

    public float[]? GetFloatArray(int index) => GetNumbers<float>(index);

    public double[]? GetDoubleArray(int index) => GetNumbers<double>(index);

    public bool[]? GetBooleanArray(int index) => Payload(index) is { } payload ? UnpackBooleans(payload) : null;

    public int[]? GetEnumArray(int index) => Payload(index) is { } payload ? UnpackEnums(payload) : null;

    public int[]? GetCompactIntArray(int index) => GetCompact(index, NumberType.INT, static bits => (int)bits);

    public long[]? GetCompactLongArray(int index) => GetCompact(index, NumberType.LONG, static bits => (long)bits);

    public double[]? GetCompactDoubleArray(int index) =>
        GetCompact(index, NumberType.DOUBLE, BitConverter.UInt64BitsToDouble);

    public string?[]? GetStringArray(int index) => GetElements(index, static from => from.ReadString());

    /// <summary>
    /// The creator runs on each record before the next is read, and the decoder passed to it is
    /// recycled once it returns, so it must not be kept. A null record gives the default of T.
    /// </summary>
    public T?[]? GetPackableArray<T>(int index, PackCreator<T> creator) =>
        GetElements(index, from => Create(NextRecord(from), creator));

    public List<int>? GetIntList(int index) => ToList(GetIntArray(index));

    public List<long>? GetLongList(int index) => ToList(GetLongArray(index));

    public List<float>? GetFloatList(int index) => ToList(GetFloatArray(index));

    public List<double>? GetDoubleList(int index) => ToList(GetDoubleArray(index));

    public List<bool>? GetBooleanList(int index) => ToList(GetBooleanArray(index));

    public List<string?>? GetStringList(int index) => ToList(GetStringArray(index));

    public List<T?>? GetPackableList<T>(int index, PackCreator<T> creator) => ToList(GetPackableArray(index, creator));

    /// <summary>
    /// Decodes the nested record in this field. An empty record has all its fields at their defaults.
    /// </summary>
    public T? GetPackable<T>(int index, PackCreator<T> creator, T? defValue = default) =>
        GetDecoder(index) is { } decoder ? Create(decoder, creator) : defValue;

    /// <summary>The element count of a string array, record array or map; -1 when the field is missing.</summary>
    public int GetSize(int index) => Elements(index, out var count) == null ? -1 : count;

    /// <summary>Returns an iterator over the records of an array.</summary>
    public DecoderArray? GetDecoderArray(int index) =>
        Elements(index, out var count) is { } elements ? new(this, elements, count) : null;

    public Dictionary<string, string?>? GetStr2Str(int index) =>
        GetMap(index, ReadKey, static from => from.ReadString());

    public Dictionary<string, int>? GetStr2Int(int index) => GetMap(index, ReadKey, static from => from.ReadInt());

    public Dictionary<string, long>? GetStr2Long(int index) => GetMap(index, ReadKey, static from => from.ReadLong());

    public Dictionary<string, float>? GetStr2Float(int index) =>
        GetMap(index, ReadKey, static from => from.ReadFloat());

    public Dictionary<string, double>? GetStr2Double(int index) =>
        GetMap(index, ReadKey, static from => from.ReadDouble());

    /// <summary>
    /// The prefix of each value tells null (-1) from empty (0); any other negative length fails the
    /// bound check in Take. ToArray copies, so the result does not share memory with the input.
    /// </summary>
    public Dictionary<string, byte[]?>? GetStr2ByteArray(int index) =>
        GetMap(
            index,
            ReadKey,
            static from => from.ReadVarint32() is var length && length == -1 ? null : from.Take(length).ToArray()
        );

    public Dictionary<string, T?>? GetStr2Pack<T>(int index, PackCreator<T> creator) =>
        GetMap(index, ReadKey, from => Create(NextRecord(from), creator));

    public Dictionary<int, int>? GetInt2Int(int index) =>
        GetMap(index, static from => from.ReadInt(), static from => from.ReadInt());

    public Dictionary<int, string?>? GetInt2Str(int index) =>
        GetMap(index, static from => from.ReadInt(), static from => from.ReadString());

    /// <summary>
    /// Iterates over an array of records. Each decoder is valid only until the next one is requested.
    /// </summary>
    public sealed class DecoderArray(PackDecoder parent, PackBuffer elements, int count)
    {
        /// <summary>
        /// The decoder handed out last, kept so that the following call can return it to the pool.
        /// </summary>
        PackDecoder? decoder;
        /// <summary>
        /// Counts the records handed out, null ones included.
        /// </summary>
        int index;

        public int GetCount() => count;

        public bool HasNext()
        {
            if (index < count)
                return true;
            decoder?.Recycle();
            decoder = null; // the pool may already have lent it to somebody else when this is called again
            return false;
        }

        /// <summary>Returns null for a null record.</summary>
        public PackDecoder? Next()
        {
            // Recycling comes before NextRecord so that the pool can lend the same object again; a
            // loop over many records then needs just one decoder at a time.
            decoder?.Recycle();
            index++;
            return decoder = parent.NextRecord(elements);
        }
    }

    /// <summary>
    /// A dictionary accepts no null key, so a key length of -1 is reported as damaged data.
    /// </summary>
    static string ReadKey(PackBuffer from) => from.ReadString() ?? throw new InvalidDataException("a key is null");

    /// <summary>
    /// Null stays null, so a missing list can still be told from an empty one.
    /// </summary>
    static List<T>? ToList<T>(T[]? values) => values == null ? null : [.. values];

    /// <summary>
    /// Reinterprets the whole payload as values in memory order, the way PutNumbers wrote them, and
    /// copies them out. No count is stored: 12 bytes make three ints, 10 bytes throw because 10 % 4
    /// is 2, and an empty payload makes an empty array.
    /// </summary>
    T[]? GetNumbers<T>(int index)
        where T : unmanaged
    {
        if (Payload(index) is not { } payload)
            return null;
        var bytes = payload.Take(payload.Remaining);
        return bytes.Length % Unsafe.SizeOf<T>() == 0
            ? MemoryMarshal.Cast<byte, T>(bytes).ToArray()
            : throw new InvalidDataException("invalid array length");
    }

    T[]? GetCompact<T>(int index, NumberType type, Converter<ulong, T> value) =>
        Payload(index) is { } payload ? Array.ConvertAll(UnpackNumbers(payload, type), value) : null;

    /// <summary>
    /// Reads the elements in stored order. The array is allocated only after Elements has checked
    /// the count.
    /// </summary>
    T[]? GetElements<T>(int index, Func<PackBuffer, T> read)
    {
        if (Elements(index, out var count) is not { } elements)
            return null;
        var values = new T[count];
        for (var i = 0; i < count; i++)
            values[i] = read(elements);
        return values;
    }

    /// <summary>
    /// Each entry is a key followed by its value, with no separator. A key that occurs twice makes
    /// Add throw an ArgumentException.
    /// </summary>
    Dictionary<TKey, TValue>? GetMap<TKey, TValue>(
        int index,
        Func<PackBuffer, TKey> key,
        Func<PackBuffer, TValue> value
    )
        where TKey : notnull
    {
        if (Elements(index, out var count) is not { } elements)
            return null;
        var map = new Dictionary<TKey, TValue>(count);
        // Arguments are evaluated from left to right, so the key is read before the value, which
        // is the order PutMap writes.
        for (var i = 0; i < count; i++)
            map.Add(key(elements), value(elements));
        return map;
    }

    /// <summary>
    /// Returns the payload positioned at the first element, or null when the field is missing.
    /// </summary>
    PackBuffer? Elements(int index, out int count)
    {
        count = 0;
        var payload = Payload(index);
        // An empty collection is written as a bare tag without a count, so reading a count here
        // would run past the empty payload.
        if (payload == null || GetInfo(index) == 0)
            return payload;
        count = payload.ReadVarint32();
        // Every element takes a byte at least, so a damaged count cannot ask for more memory than the file is long.
        if (count < 0 || count > Math.Min(payload.Remaining, PackConfig.MAX_OBJECT_ARRAY_SIZE))
            throw new IndexOutOfRangeException("invalid size of object array");
        return payload;
    }

    // Two bytes of length, or four with the top bit set; 0xFFFF is null.
    PackDecoder? NextRecord(PackBuffer from)
    {
        int length = (ushort)from.ReadShort();
        if (length == 0xFFFF)
            return null;
        // The first two bytes carry the high part of a long length. For 70000 they are 0x8001 and
        // the next two are 0x1170: 1 << 16 | 4464 gives 70000.
        if (length > short.MaxValue)
            length = (length & short.MaxValue) << 16 | (ushort)from.ReadShort();
        // Checks that the record lies within the payload and moves on to the next element; the
        // window is then measured back from the new position.
        from.Take(length);
        return root.GetDecoder(new(from.hb, from.position - length, length));
    }

    /// <summary>
    /// Runs the creator and returns the decoder to the pool. The creator must read all it needs
    /// before it returns.
    /// </summary>
    static T? Create<T>(PackDecoder? decoder, PackCreator<T> creator)
    {
        if (decoder == null)
            return default;
        var record = creator(decoder);
        decoder.Recycle();
        return record;
    }
}
