/*
 * Packs arrays into few bytes and reads them back, with an empty array as an empty payload.
 * Booleans take one bit, enums a common width for the whole array, and numbers a width of their
 * own, named by a flag. Each unpack method mirrors its pack method, so a change of layout must be
 * made in both.
 */
namespace Game.Foundation.Config.Codec;

/// <summary>Bit-packs arrays of booleans, of small enum values and of mostly small numbers.</summary>
static class CompactCoder
{
    // Up to five booleans share a byte with their count. Longer arrays start with the number of bits used in the last
    // byte.
    public static byte[] Pack(bool[] values)
    {
        if (values.Length == 0)
            return [];
        var few = values.Length <= 5;
        var bytes = new byte[few ? 1 : 1 + (values.Length + 7) / 8];
        // Three values true, false, true give 3 << 5 | 5 = 101 in one byte. Ten values give a
        // first byte of 2 and two bytes of bits.
        bytes[0] = (byte)(few ? values.Length << 5 : values.Length % 8);
        for (var i = 0; i < values.Length; i++)
            if (values[i])
                bytes[few ? 0 : 1 + i / 8] |= (byte)(1 << i % 8);
        return bytes;
    }

    public static bool[] UnpackBooleans(PackBuffer payload)
    {
        if (!payload.HasRemaining())
            return [];
        var first = payload.ReadByte();
        // A single byte means the short form, since six or more values take at least two.
        if (!payload.HasRemaining())
            return UnpackBits(payload.hb.AsSpan(payload.position - 1, 1), first >> 5);
        if (first > 7)
            throw new InvalidDataException("remain overflow");
        var bytes = payload.Take(payload.Remaining);
        // A first byte of 0 means that the last byte is full. With 2 and two bytes, 16 - 6 = 10
        // values.
        return UnpackBits(bytes, bytes.Length * 8 - (first == 0 ? 0 : 8 - first));
    }

    static bool[] UnpackBits(ReadOnlySpan<byte> bytes, int count)
    {
        var bits = new bool[count];
        for (var i = 0; i < count; i++)
            bits[i] = (bytes[i / 8] >> i % 8 & 1) != 0;
        return bits;
    }

    // An element takes 1, 2, 4 or 8 bits: 1 << width.
    public static byte[] PackEnums(int[] values)
    {
        if (values.Length == 0)
            return [];
        var all = 0;
        foreach (var value in values)
            all |= value;
        // The OR of the values is negative or above 255 exactly when one of them is, and its
        // highest bit decides the common width.
        if (all is < 0 or > 255)
            throw new ArgumentOutOfRangeException(null, "only accept values less than 255");
        var width =
            all < 2 ? 0
            : all < 4 ? 1
            : all < 16 ? 2
            : 3;
        var bits = values.Length << width;
        var bytes = new byte[1 + (bits + 7) / 8];
        // For 1, 3, 2 the width is 1, so 6 bits are used: the header is 8 | 6 = 14 and the data
        // byte 1 | 12 | 32 = 45.
        bytes[0] = (byte)(width << 3 | bits % 8);
        for (var i = 0; i < values.Length; i++)
            bytes[1 + (i << width) / 8] |= (byte)(values[i] << (i << width) % 8);
        return bytes;
    }

    public static int[] UnpackEnums(PackBuffer payload)
    {
        if (!payload.HasRemaining())
            return [];
        var (width, rest) = Math.DivRem((int)payload.ReadByte(), 8);
        if (width > 3)
            throw new InvalidOperationException("bit info overflow");
        var bytes = payload.Take(payload.Remaining);
        // Counts the empty slots of the last byte: 6 used bits of width 1 leave (8 - 6) >> 1 = 1,
        // so one byte holds 4 - 1 = 3 values.
        var unused = rest == 0 || width == 3 ? 0 : 8 - rest >> width;
        var values = new int[Math.Max(0, (bytes.Length * 8 >> width) - unused)];
        for (var i = 0; i < values.Length; i++)
            values[i] = bytes[(i << width) / 8] >> (i << width) % 8 & (1 << (1 << width)) - 1;
        return values;
    }

    public enum NumberType
    {
        INT,
        LONG,
        DOUBLE,
    }

    // A two-bit flag per number selects one of these byte counts.
    static readonly int[][] widths =
    [
        [0, 1, 2, 4],
        [0, 1, 2, 8],
        [0, 2, 4, 8],
    ];

    /// <summary>The upper bound of the packed size, in bytes.</summary>
    public static int MaxPackedSize(int count, NumberType type) =>
        count == 0 ? 0 : PackBuffer.GetVarint32Size(count) + FlagBytes(count) + count * widths[(int)type][3];

    static int FlagBytes(int count) => (count + 3) / 4;

    public static byte[] Pack(ulong[] values, NumberType type)
    {
        if (values.Length == 0)
            return [];
        var payload = new PackBuffer(new byte[MaxPackedSize(values.Length, type)]);
        payload.WriteVarint32(values.Length);
        var flags = payload.Take(FlagBytes(values.Length));
        for (var i = 0; i < values.Length; i++)
        {
            var flag = 0;
            // Takes the first width that loses nothing. The last is taken untested, so an INT
            // keeps only its low 32 bits.
            while (flag < 3 && !Fits(values[i], widths[(int)type][flag], type))
                flag++;
            flags[i / 4] |= (byte)(flag << i % 4 * 2);
            var bytes = payload.Take(widths[(int)type][flag]);
            // Low byte first: an INT of 300 becomes 2C 01, and the double 1.0 keeps only its top
            // two bytes, F0 3F. Zero takes no bytes beyond its flag.
            for (var b = 0; b < bytes.Length; b++)
                bytes[b] = (byte)(values[i] >> Shift(bytes.Length, type) + b * 8);
        }
        return payload.hb[..payload.position];
    }

    public static ulong[] UnpackNumbers(PackBuffer payload, NumberType type)
    {
        if (!payload.HasRemaining())
            return [];
        var count = payload.ReadVarint32();
        // Zeros cost only their two flag bits, so a byte can stand for four numbers. Checking this
        // first keeps a bad count from allocating a huge array.
        if (count < 0 || count > payload.Remaining * 4L)
            throw new InvalidOperationException("invalid array size");
        var flags = payload.Take(FlagBytes(count));
        var values = new ulong[count];
        for (var i = 0; i < count; i++)
        {
            var bytes = payload.Take(widths[(int)type][flags[i / 4] >> i % 4 * 2 & 3]);
            for (var b = 0; b < bytes.Length; b++)
                values[i] |= (ulong)bytes[b] << Shift(bytes.Length, type) + b * 8;
        }
        return values;
    }

    // A double keeps its high bytes, an integer its low bytes.
    static int Shift(int bytes, NumberType type) => type == NumberType.DOUBLE ? 64 - bytes * 8 : 0;

    /// <summary>
    /// With 0 bytes only zero fits. Don't ask about 8: C# takes a 64-bit shift count modulo 64, so
    /// nothing would be shifted.
    /// </summary>
    static bool Fits(ulong value, int bytes, NumberType type) =>
        (type == NumberType.DOUBLE ? value << bytes * 8 : value >> bytes * 8) == 0;
}
