/*
 * Gives access by index to the fields of one encoded record. The first getter call makes Parse
 * walk the record once and fill infoArray, and later calls only look up their entry there. Small
 * numbers sit in the entry itself, while strings, arrays and nested records are kept as a range
 * and decoded when asked for. Nested decoders share a Root, which lends them out again after
 * Recycle. Once recycled, a decoder throws until the pool attaches it to another window.
 */
using System.Text;
using static Game.Foundation.Config.Codec.TagFormat;

namespace Game.Foundation.Config.Codec;

/// <summary>Makes a record from its fields.</summary>
public delegate T PackCreator<out T>(PackDecoder decoder);

/// <summary>
/// Reads the fields of a record in any order; a missing field gives the default. Damaged data throws, and nothing
/// outside the record's own bytes is ever read.
/// </summary>
public sealed partial class PackDecoder
{
    /// <summary>
    /// Marks a missing field. No real entry equals it: a 64-bit number with its top bit set, such
    /// as -1, is stored as an offset instead.
    /// </summary>
    const ulong NULL_FLAG = ulong.MaxValue;
    /// <summary>
    /// The top bit of an entry. When set, the low 32 bits are the offset of an eight-byte number
    /// rather than the number itself.
    /// </summary>
    const ulong INT_64_MIN_VALUE = 1UL << 63;

    readonly Root root;
    /// <summary>
    /// Only nested decoders go back to the pool; the outermost one is simply dropped.
    /// </summary>
    readonly bool nested;
    /// <summary>
    /// Null while the decoder is recycled.
    /// </summary>
    PackBuffer? buffer;
    /// <summary>
    /// Where the record begins in the array. Offsets in infoArray count from here, since parsing
    /// moves the buffer's own position to the end.
    /// </summary>
    int start;

    // One entry per field: its value, or the offset and length of its payload.
    ulong[]? infoArray;

    PackDecoder(Root root, bool nested)
    {
        this.root = root;
        this.nested = nested;
    }

    /// <summary>
    /// The null check sits inside the argument so that it runs before Length is read.
    /// </summary>
    public static PackDecoder NewInstance(byte[] bytes) =>
        NewInstance(bytes, 0, (bytes ?? throw new ArgumentNullException(null, "bytes is null")).Length);

    public static PackDecoder NewInstance(byte[] bytes, int offset, int length)
    {
        if (bytes == null)
            throw new ArgumentNullException(null, "bytes is null");
        if (bytes.Length > PackConfig.MAX_BUFFER_SIZE)
            throw new ArgumentOutOfRangeException(null, "buffer size over limit");
        // Both numbers are known to be non-negative here, so the subtraction cannot overflow as
        // offset + length could.
        if (offset < 0 || length < 0 || offset > bytes.Length - length)
            throw new ArgumentOutOfRangeException(
                null,
                $"out of range, size:{bytes.Length} offset:{offset} length:{length}"
            );
        return new PackDecoder(new(), nested: false).Attach(new(bytes, offset, length));
    }

    /// <summary>
    /// The decoder is recycled before the record is returned, so the creator must not store it for
    /// later reading.
    /// </summary>
    public static T Unmarshal<T>(byte[] bytes, PackCreator<T> creator)
    {
        var decoder = NewInstance(bytes);
        var record = creator(decoder);
        decoder.Recycle();
        return record;
    }

    PackDecoder Attach(PackBuffer window)
    {
        buffer = window;
        start = window.position;
        return this;
    }

    /// <summary>
    /// Returns the table, and a nested decoder itself, to their pools. The null check keeps a
    /// second call from pushing the decoder onto the stack twice. Drop the reference afterwards:
    /// once the decoder is lent out again, a late call would end its new use.
    /// </summary>
    public void Recycle()
    {
        if (buffer == null)
            return;
        if (infoArray != null)
            LongArrayPool.RecycleArray(infoArray);
        infoArray = null;
        buffer = null;
        if (nested)
            root.RecycleDecoder(this);
    }

    /// <summary>
    /// A field written as zero or empty counts as present.
    /// </summary>
    public bool Contains(int index) => GetInfo(index) != NULL_FLAG;

    public bool GetBoolean(int index, bool defValue = false) =>
        GetInfo(index) is var info && info == NULL_FLAG ? defValue : info == 1;

    public byte GetByte(int index, byte defValue = 0) =>
        GetInfo(index) is var info && info == NULL_FLAG ? defValue : (byte)info;

    public short GetShort(int index, short defValue = 0) =>
        GetInfo(index) is var info && info == NULL_FLAG ? defValue : (short)info;

    /// <summary>
    /// The cast restores the sign: -1 is stored as 0xFFFFFFFF and comes back as -1.
    /// </summary>
    public int GetInt(int index, int defValue = 0) =>
        GetInfo(index) is var info && info == NULL_FLAG ? defValue : (int)info;

    public float GetFloat(int index, float defValue = 0) =>
        Contains(index) ? BitConverter.Int32BitsToSingle(GetInt(index)) : defValue;

    public double GetDouble(int index, double defValue = 0) =>
        Contains(index) ? BitConverter.Int64BitsToDouble(GetLong(index)) : defValue;

    /// <summary>
    /// Undoes the zigzag coding of PutSInt, which keeps small negative numbers short. -3 is stored
    /// as 5; 5 &gt;&gt; 1 is 2, and 2 ^ -1 is -3. The unsigned shift keeps the top bit from being
    /// copied downwards.
    /// </summary>
    public int GetSInt(int index, int defValue = 0)
    {
        if (!Contains(index))
            return defValue;
        var value = GetInt(index);
        return (int)((uint)value >> 1) ^ -(value & 1);
    }

    public long GetLong(int index, long defValue = 0)
    {
        var info = GetInfo(index);
        if (info == NULL_FLAG)
            return defValue;
        // A number with its top bit set is read from the record again. If it follows a one-byte
        // tag at the start, its offset is 1.
        return (info & INT_64_MIN_VALUE) == 0 ? (long)info : Buffer.ReadLong(start + (int)info);
    }

    public long GetSLong(int index, long defValue = 0)
    {
        if (!Contains(index))
            return defValue;
        var value = GetLong(index);
        return (long)((ulong)value >> 1) ^ -(value & 1);
    }

    /// <summary>
    /// Swaps the halves that PutCDouble swapped. 1.5 has the bits 0x3FF8000000000000 and is stored
    /// as the four bytes of 0x3FF80000; the rotation moves them back to the top and fills the rest
    /// with zeros.
    /// </summary>
    public double GetCDouble(int index, double defValue = 0) =>
        Contains(index) ? BitConverter.UInt64BitsToDouble(ulong.RotateLeft((ulong)GetLong(index), 32)) : defValue;

    /// <summary>
    /// An empty field gives an empty string; the default is for a missing field only.
    /// </summary>
    public string? GetString(int index, string? defValue = null) =>
        Payload(index) is { } payload ? Encoding.UTF8.GetString(payload.Take(payload.Remaining)) : defValue;

    public string GetNotNullString(int index) => GetString(index) ?? "";

    /// <summary>Returns the field's raw bytes.</summary>
    public PackBuffer? GetCustom(int index) => Payload(index);

    /// <summary>
    /// Returns a decoder for the nested record in this field. Call <see cref="Recycle"/> on it afterwards.
    /// </summary>
    public PackDecoder? GetDecoder(int index) => Payload(index) is { } payload ? root.GetDecoder(payload) : null;

    /// <summary>Pools the decoders for nested records, which all read the same byte array.</summary>
    sealed class Root
    {
        readonly Stack<PackDecoder> spare = [];

        public PackDecoder GetDecoder(PackBuffer window) =>
            (spare.TryPop(out var decoder) ? decoder : new(this, nested: true)).Attach(window);

        public void RecycleDecoder(PackDecoder decoder)
        {
            // At most 24 idle decoders are kept; further ones are left to the garbage collector.
            if (spare.Count < 24)
                spare.Push(decoder);
        }
    }

    PackBuffer Buffer => buffer ?? throw new InvalidOperationException("Decoder had been recycled");

    /// <summary>
    /// Returns a fresh window on each call, so reading one does not move another.
    /// </summary>
    PackBuffer? Payload(int index)
    {
        var info = GetInfo(index);
        if (info == NULL_FLAG)
            return null;
        if (info == 0)
            return new(Buffer.hb, Buffer.limit, 0);
        var offset = start + (int)(info >> 32);
        var length = (int)info;
        // The entry may come from a number field, whose bits form an arbitrary range, so it is
        // checked before use.
        Buffer.CheckBound(offset, length);
        return new(Buffer.hb, offset, length);
    }

    /// <summary>
    /// Parses on first use. An index beyond the table is a missing field, and a negative one
    /// throws.
    /// </summary>
    ulong GetInfo(int index)
    {
        infoArray ??= Parse(Buffer);
        return index < infoArray.Length ? infoArray[index] : NULL_FLAG;
    }

    /// <summary>
    /// If an index occurs twice, the later field wins.
    /// </summary>
    ulong[] Parse(PackBuffer buffer)
    {
        var table = RentInfoArray(LongArrayPool.DEFAULT_SIZE);
        while (buffer.HasRemaining())
        {
            var tag = buffer.ReadByte();
            var index = (tag & BIG_INDEX_MASK) == 0 ? tag & INDEX_MASK : (int)ReadNumber(buffer, 1);
            if (index >= table.Length)
            {
                var larger = RentInfoArray(index + 1);
                table.CopyTo(larger, 0);
                LongArrayPool.RecycleArray(table);
                table = larger;
            }
            // A range packs its offset above its length: three bytes that start four bytes into
            // the record give 4 << 32 | 3.
            table[index] = (tag & TYPE_MASK) switch
            {
                TYPE_0 => 0,
                TYPE_NUM_8 => ReadNumber(buffer, 1),
                TYPE_NUM_16 => ReadNumber(buffer, 2),
                TYPE_NUM_32 => ReadNumber(buffer, 4),
                TYPE_NUM_64 => ReadNumber(buffer, 8) is var value && (value & INT_64_MIN_VALUE) == 0
                    ? value
                    : INT_64_MIN_VALUE | (uint)(buffer.position - 8 - start),
                TYPE_VAR_8 => ReadRange(buffer, ReadNumber(buffer, 1)),
                TYPE_VAR_16 => ReadRange(buffer, ReadNumber(buffer, 2)),
                _ => ReadRange(buffer, ReadNumber(buffer, 4)),
            };
        }
        return table;
    }

    /// <summary>
    /// A pooled array may hold old entries, and a zero would read as a present field, so all of it
    /// is filled.
    /// </summary>
    static ulong[] RentInfoArray(int size)
    {
        var table = LongArrayPool.GetArray(size);
        Array.Fill(table, NULL_FLAG);
        return table;
    }

    /// <summary>
    /// Goes from the last byte to the first because the lowest comes first: 0x34, 0x12 gives
    /// 0x1234.
    /// </summary>
    static ulong ReadNumber(PackBuffer buffer, int size)
    {
        var value = 0UL;
        var bytes = ReadBytes(buffer, (ulong)size);
        for (var i = size - 1; i >= 0; i--)
            value = value << 8 | bytes[i];
        return value;
    }

    /// <summary>
    /// Notes where the payload begins, then skips it without decoding.
    /// </summary>
    ulong ReadRange(PackBuffer buffer, ulong length)
    {
        var offset = (ulong)(buffer.position - start);
        ReadBytes(buffer, length);
        return offset << 32 | length;
    }

    /// <summary>
    /// Compares before narrowing; a damaged length of 0xFFFFFFFF would turn into -1 as an int.
    /// </summary>
    static ReadOnlySpan<byte> ReadBytes(PackBuffer buffer, ulong length) =>
        length <= (ulong)buffer.Remaining
            ? buffer.Take((int)length)
            : throw new IndexOutOfRangeException("invalid pack data");
}
