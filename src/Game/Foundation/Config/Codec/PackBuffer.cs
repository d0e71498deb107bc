using System.Buffers.Binary;
using System.Text;

namespace Game.Foundation.Config.Codec;

/// <summary>A range of a byte array that is read or written sequentially. All numbers are little-endian.</summary>
public sealed class PackBuffer(byte[] hb, int offset, int length)
{
    public byte[] hb = hb;

    /// <summary>The next byte to read or write.</summary>
    public int position = offset;
    public int limit = offset + length;

    public PackBuffer(byte[] hb)
        : this(hb, 0, hb.Length) { }

    public int Remaining => limit - position;

    public bool HasRemaining() => position < limit;

    /// <summary>Throws unless the range lies within the array and ends before the limit.</summary>
    public void CheckBound(int offset, int length)
    {
        if (offset < 0 || length < 0 || offset > limit - length)
            throw new IndexOutOfRangeException("buffer out of bound");
    }

    /// <summary>Returns the next bytes for reading or writing and advances the position past them.</summary>
    public Span<byte> Take(int length)
    {
        CheckBound(position, length);
        position += length;
        return hb.AsSpan(position - length, length);
    }

    public byte ReadByte() => Take(1)[0];

    public short ReadShort() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));

    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public long ReadLong() => BinaryPrimitives.ReadInt64LittleEndian(Take(8));

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Take(8));

    public void ReadBytes(byte[] into) => Take(into.Length).CopyTo(into);

    public long ReadLong(int i)
    {
        if (i < 0 || i > limit - 8)
            throw new IndexOutOfRangeException("reading out of range");
        return BinaryPrimitives.ReadInt64LittleEndian(hb.AsSpan(i));
    }

    public void WriteByte(byte x) => Take(1)[0] = x;

    public void WriteShort(short x) => BinaryPrimitives.WriteInt16LittleEndian(Take(2), x);

    public void WriteInt(int x) => BinaryPrimitives.WriteInt32LittleEndian(Take(4), x);

    public void WriteLong(long x) => BinaryPrimitives.WriteInt64LittleEndian(Take(8), x);

    public void WriteFloat(float x) => BinaryPrimitives.WriteSingleLittleEndian(Take(4), x);

    public void WriteDouble(double x) => BinaryPrimitives.WriteDoubleLittleEndian(Take(8), x);

    public void WriteBytes(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Take(bytes.Length));

    public void WriteShort(int i, short x) => BinaryPrimitives.WriteInt16LittleEndian(hb.AsSpan(i), x);

    public void WriteInt(int i, int x) => BinaryPrimitives.WriteInt32LittleEndian(hb.AsSpan(i), x);

    /// <summary>The size of the value as a varint, in bytes; a negative value takes five.</summary>
    public static int GetVarint32Size(int value) => (BitOperations.Log2((uint)value | 1) + 7) / 7;

    public void WriteVarint32(int value)
    {
        var rest = (uint)value;
        for (; rest > 0x7F; rest >>= 7)
            WriteByte((byte)(rest | 0x80));
        WriteByte((byte)rest);
    }

    public int ReadVarint32()
    {
        var value = 0;
        for (var shift = 0; shift < 35; shift += 7)
        {
            var next = ReadByte();
            value |= (next & 0x7F) << shift;
            if (next < 0x80)
                break;
        }
        return value;
    }

    /// <summary>Reads a length-prefixed string, as arrays and maps store them. A length of -1 means null.</summary>
    public string? ReadString() =>
        ReadVarint32() is var length && length == -1 ? null : Encoding.UTF8.GetString(Take(length));
}
