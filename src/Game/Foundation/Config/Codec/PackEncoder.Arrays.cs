/*
 * Writes the fields that hold many values or a nested record into the encoder's single growing
 * buffer. Plain and packed number arrays know their size beforehand and go through Payload in one
 * copy. Nested records, strings and maps do not, so BeginField leaves room for a length, the
 * content is written behind it, and EndField fills the length in. Nested content uses the same
 * encoder, so every inner field must be finished before the outer one is closed. Growth can
 * replace the array at any write, so the code keeps positions and fetches the array anew.
 */
using System.Runtime.InteropServices;
using System.Text;
using static Game.Foundation.Config.Codec.CompactCoder;
using static Game.Foundation.Config.Codec.TagFormat;

namespace Game.Foundation.Config.Codec;

public sealed partial class PackEncoder
{
    public PackEncoder PutByteArray(int index, byte[]? value) => PutNumbers(index, value);

    public PackEncoder PutIntArray(int index, int[]? value) => PutNumbers(index, value);

    public PackEncoder PutLongArray(int index, long[]? value) => PutNumbers(index, value);

    public PackEncoder PutFloatArray(int index, float[]? value) => PutNumbers(index, value);

    public PackEncoder PutDoubleArray(int index, double[]? value) => PutNumbers(index, value);

    public PackEncoder PutIntList(int index, ICollection<int>? value) => PutNumbers(index, value?.ToArray());

    public PackEncoder PutLongList(int index, ICollection<long>? value) => PutNumbers(index, value?.ToArray());

    public PackEncoder PutFloatList(int index, ICollection<float>? value) => PutNumbers(index, value?.ToArray());

    public PackEncoder PutDoubleList(int index, ICollection<double>? value) => PutNumbers(index, value?.ToArray());

    /// <summary>
    /// The packed bits are stored as a plain byte payload. Null is passed on without packing, so
    /// that the field is left out.
    /// </summary>
    public PackEncoder PutBooleanArray(int index, bool[]? value) =>
        PutNumbers(index, value == null ? null : CompactCoder.Pack(value));

    public PackEncoder PutBooleanList(int index, ICollection<bool>? value) => PutBooleanArray(index, value?.ToArray());

    /// <summary>Packs values from 0 to 255 into as few bits as the largest one needs.</summary>
    public PackEncoder PutEnumArray(int index, int[]? value) =>
        PutNumbers(index, value == null ? null : CompactCoder.PackEnums(value));

    /// <summary>More compact than <see cref="PutIntArray"/> when most values are small.</summary>
    public PackEncoder PutCompactIntArray(int index, int[]? value) =>
        PutCompact(index, value, NumberType.INT, static x => (ulong)x);

    public PackEncoder putCompactLongArray(int index, long[]? value) =>
        PutCompact(index, value, NumberType.LONG, static x => (ulong)x);

    /// <summary>
    /// Negative zero equals zero, so it is stored as plain zero and loses its sign.
    /// </summary>
    public PackEncoder PutCompactDoubleArray(int index, double[]? value) =>
        PutCompact(index, value, NumberType.DOUBLE, static x => x == 0 ? 0 : BitConverter.DoubleToUInt64Bits(x));

    public PackEncoder PutStringArray(int index, string?[]? value) => PutElements(index, value, PutText);

    public PackEncoder PutStringList(int index, ICollection<string?>? value) => PutElements(index, value, PutText);

    /// <summary>Writes a nested record.</summary>
    public PackEncoder PutPackable<T>(int index, T? value, Action<T, PackEncoder> encode)
        where T : class
    {
        // A null record leaves no tag, and GetPackable then gives its default.
        if (value == null)
            return this;
        var tag = BeginField(index, out var start);
        encode(value, this);
        // A record without fields gives back the four reserved length bytes. The bare tag that
        // remains still marks the field as present, which the decoder reads as an empty record.
        if (GetBuffer().position == start)
            GetBuffer().position -= 4;
        else
            EndField(tag, start);
        return this;
    }

    public PackEncoder PutPackableArray<T>(int index, T?[]? value, Action<T, PackEncoder> encode)
        where T : class => PutElements(index, value, record => PutRecord(record, encode));

    public PackEncoder PutPackableList<T>(int index, ICollection<T?>? value, Action<T, PackEncoder> encode)
        where T : class => PutElements(index, value, record => PutRecord(record, encode));

    public PackEncoder PutStr2Str(int index, IDictionary<string, string?>? value) => PutMap(index, value, PutText);

    /// <summary>
    /// Map values of fixed size are written in full, without tag or prefix, so the width must match
    /// what GetStr2Int reads.
    /// </summary>
    public PackEncoder PutStr2Int(int index, IDictionary<string, int>? value) =>
        PutMap(index, value, x => Reserve(4).WriteInt(x));

    public PackEncoder PutStr2Long(int index, IDictionary<string, long>? value) =>
        PutMap(index, value, x => Reserve(8).WriteLong(x));

    public PackEncoder PutStr2Float(int index, IDictionary<string, float>? value) =>
        PutMap(index, value, x => Reserve(4).WriteFloat(x));

    public PackEncoder PutStr2Double(int index, IDictionary<string, double>? value) =>
        PutMap(index, value, x => Reserve(8).WriteDouble(x));

    public PackEncoder PutStr2ByteArray(int index, IDictionary<string, byte[]?>? value) =>
        PutMap(index, value, PutBytes);

    public PackEncoder PutStr2Pack<T>(int index, IDictionary<string, T?>? value, Action<T, PackEncoder> encode)
        where T : class => PutMap(index, value, record => PutRecord(record, encode));

    /// <summary>
    /// Treats the map as a collection of entries, each a key followed at once by its value. GetMap
    /// relies on that order.
    /// </summary>
    PackEncoder PutMap<T>(int index, IDictionary<string, T>? map, Action<T> put) =>
        PutElements(
            index,
            map,
            entry =>
            {
                PutText(entry.Key);
                put(entry.Value);
            }
        );

    /// <summary>
    /// Copies the values as they lie in memory, without a count, since the reader derives it from
    /// the byte length. An empty array becomes a bare tag.
    /// </summary>
    PackEncoder PutNumbers<T>(int index, T[]? values)
        where T : unmanaged
    {
        if (values == null)
            return this;
        var bytes = MemoryMarshal.AsBytes(values.AsSpan());
        bytes.CopyTo(Payload(index, bytes.Length));
        return this;
    }

    PackEncoder PutCompact<T>(int index, T[]? values, NumberType type, Converter<T, ulong> bits)
    {
        if (values == null)
            return this;
        var bytes = CompactCoder.Pack(Array.ConvertAll(values, bits), type);
        // The width of the length prefix follows from the largest possible size, not the actual
        // one. With a bound of 300 bytes, a payload of 40 still gets a two-byte length; the tag
        // tells the decoder which width to read.
        bytes.CopyTo(Payload(index, bytes.Length, CompactCoder.MaxPackedSize(values.Length, type)));
        return this;
    }

    /// <summary>
    /// Writes the count and then each element through put, which must write exactly what the
    /// matching reader consumes. The size check comes first, so a collection that is too large
    /// leaves nothing in the buffer.
    /// </summary>
    PackEncoder PutElements<T>(int index, ICollection<T>? elements, Action<T> put)
    {
        if (elements == null)
            return this;
        if (elements.Count > PackConfig.MAX_OBJECT_ARRAY_SIZE)
            throw new OutOfMemoryException("object array size out of limit");
        // Stored as a bare tag with no count, which Elements recognises by its zero entry.
        if (elements.Count == 0)
            return PutNumber(index, 0);
        var tag = BeginField(index, out var start);
        Reserve(5).WriteVarint32(elements.Count);
        foreach (var element in elements)
            put(element);
        EndField(tag, start);
        return this;
    }

    void PutText(string? text) => PutBytes(text == null ? null : Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Null is a length of -1 with no bytes after it, whereas an empty array has length 0. Five
    /// bytes cover the longest varint, which -1 needs, so both writes fit the one reservation.
    /// </summary>
    void PutBytes(byte[]? bytes)
    {
        Reserve(5 + (bytes?.Length ?? 0)).WriteVarint32(bytes?.Length ?? -1);
        GetBuffer().WriteBytes(bytes);
    }

    // Two bytes of length, or four with the top bit set.
    void PutRecord<T>(T? record, Action<T, PackEncoder> encode)
        where T : class
    {
        // Writes 0xFFFF, which stands as the null marker if there is no record and is otherwise
        // overwritten with the length.
        Reserve(2).WriteShort(-1);
        if (record == null)
            return;
        var start = GetBuffer().position;
        encode(record, this);
        var length = GetBuffer().position - start;
        if (length <= short.MaxValue)
        {
            GetBuffer().WriteShort(start - 2, (short)length);
            return;
        }
        // A length above 32767 needs two more bytes, so the payload moves up by two. Reserve may
        // replace the array, hence hb is read only after it. CopyTo handles the overlap.
        Reserve(2).Take(2);
        GetBuffer().hb.AsSpan(start, length).CopyTo(GetBuffer().hb.AsSpan(start + 2));
        // The top bit announces the long form, and the rest is the high part: 70000 gives 0x8001
        // here and 0x1170 in the next two bytes. The buffer limit of 1 << 30 keeps this from
        // reaching 0xFFFF.
        GetBuffer().WriteShort(start - 2, (short)(0x8000 | length >> 16));
        GetBuffer().WriteShort(start, (short)length);
    }

    /// <summary>
    /// Must precede direct writes to the buffer, which throw at its limit instead of growing it.
    /// </summary>
    PackBuffer Reserve(int length)
    {
        CheckCapacity(length);
        return GetBuffer();
    }

    // Reserves four bytes for the length, which EndField fills in once the payload is written.
    int BeginField(int index, out int start)
    {
        // The position of the tag's first byte, which holds the type even when the index takes a
        // second byte.
        var tag = GetBuffer().position;
        WriteTag(index, TYPE_0).Take(4);
        start = GetBuffer().position;
        return tag;
    }

    /// <summary>
    /// Measures the payload and adds the type to the tag, which relies on TYPE_0 having left those
    /// bits clear.
    /// </summary>
    void EndField(int tag, int start)
    {
        var buffer = GetBuffer();
        var length = buffer.position - start;
        if (length > PackConfig.TRIM_SIZE_LIMIT)
        {
            buffer.hb[tag] |= TYPE_VAR_32;
            buffer.WriteInt(start - 4, length);
            return;
        }
        // A payload of up to 127 bytes gets a one-byte length and moves down over the three spare
        // bytes. With 20 bytes, the length goes to start - 4, the payload to start - 3, and the
        // position drops by 3, so an enclosing field measures the shortened size.
        buffer.hb[tag] |= TYPE_VAR_8;
        buffer.hb[start - 4] = (byte)length;
        buffer.hb.AsSpan(start, length).CopyTo(buffer.hb.AsSpan(start - 3));
        buffer.position -= 3;
    }
}
