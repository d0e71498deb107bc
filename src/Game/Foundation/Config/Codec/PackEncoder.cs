using System.Text;
using static Game.Foundation.Config.Codec.TagFormat;

namespace Game.Foundation.Config.Codec;

/// <summary>
/// Writes a record as a run of fields. A field that is null leaves no trace.
/// <code>new PackEncoder().PutInt(0, 5).PutString(1, "gap").GetBytes()</code>
/// </summary>
public sealed partial class PackEncoder(int budgetSize = ByteArrayPool.DEFAULT_ARRAY_SIZE)
{
    /// <summary>The encoder's working array, of which the first bytes are used.</summary>
    public readonly record struct Result(byte[] bytes, int length);

    PackBuffer? buffer = new(ByteArrayPool.GetArray(budgetSize));

    public static byte[] Marshal<T>(T record, Action<T, PackEncoder> encode) =>
        ToByteArray(record, ByteArrayPool.DEFAULT_ARRAY_SIZE, encode);

    public static byte[] ToByteArray<T>(T record, int budgetSize, Action<T, PackEncoder> encode)
    {
        var encoder = new PackEncoder(budgetSize);
        encode(record, encoder);
        return encoder.GetBytes();
    }

    public PackBuffer GetBuffer() => buffer ?? throw new InvalidOperationException("Encoder had been recycled");

    /// <summary>Returns the encoded bytes and recycles the encoder, which cannot be used afterwards.</summary>
    public byte[] GetBytes()
    {
        var bytes = GetBuffer().hb[..GetBuffer().position];
        Recycle();
        return bytes;
    }

    public Result GetResult() => new(GetBuffer().hb, GetBuffer().position);

    public void Clear() => GetBuffer().position = 0;

    public void Recycle()
    {
        if (buffer != null)
            ByteArrayPool.RecycleArray(buffer.hb);
        buffer = null;
    }

    public PackEncoder PutBoolean(int index, bool value) => PutNumber(index, value ? 1u : 0);

    public PackEncoder PutByte(int index, byte value) => PutNumber(index, value);

    public PackEncoder PutShort(int index, short value) => PutNumber(index, (ushort)value);

    public PackEncoder PutInt(int index, int value) => PutNumber(index, (uint)value);

    public PackEncoder PutSInt(int index, int value) => PutInt(index, value << 1 ^ value >> 31);

    public PackEncoder PutLong(int index, long value) => PutNumber(index, (ulong)value);

    public PackEncoder PutSLong(int index, long value) => PutLong(index, value << 1 ^ value >> 63);

    public PackEncoder PutFloat(int index, float value) =>
        value == 0 ? PutNumber(index, 0) : Put32(index, BitConverter.SingleToInt32Bits(value));

    public PackEncoder PutDouble(int index, double value) =>
        value == 0 ? PutNumber(index, 0) : Put64(index, BitConverter.DoubleToInt64Bits(value));

    /// <summary>Takes four bytes instead of eight when the low 32 bits of the double are zero.</summary>
    public PackEncoder PutCDouble(int index, double value)
    {
        var bits = BitConverter.DoubleToInt64Bits(value);
        return value == 0 ? PutNumber(index, 0)
            : (int)bits == 0 ? Put32(index, (int)(bits >> 32))
            : Put64(index, (long)ulong.RotateLeft((ulong)bits, 32));
    }

    public PackEncoder PutString(int index, string? value)
    {
        if (value != null)
            Encoding.UTF8.GetBytes(value, Payload(index, Encoding.UTF8.GetByteCount(value)));
        return this;
    }

    /// <summary>Writes the tag and the length; the caller writes as many bytes into the buffer.</summary>
    public PackBuffer PutCustom(int index, int length)
    {
        Payload(index, length);
        GetBuffer().position -= length;
        return GetBuffer();
    }

    // A number takes as few bytes as hold it, and 0 takes none.
    PackEncoder PutNumber(int index, ulong value)
    {
        switch (value)
        {
            case 0:
                WriteTag(index, TYPE_0);
                break;
            case <= byte.MaxValue:
                WriteTag(index, TYPE_NUM_8).WriteByte((byte)value);
                break;
            case <= ushort.MaxValue:
                WriteTag(index, TYPE_NUM_16).WriteShort((short)value);
                break;
            case <= uint.MaxValue:
                Put32(index, (int)value);
                break;
            default:
                Put64(index, (long)value);
                break;
        }
        return this;
    }

    PackEncoder Put32(int index, int bits)
    {
        WriteTag(index, TYPE_NUM_32).WriteInt(bits);
        return this;
    }

    PackEncoder Put64(int index, long bits)
    {
        WriteTag(index, TYPE_NUM_64).WriteLong(bits);
        return this;
    }

    // Also reserves room for the length or number that follows the tag.
    PackBuffer WriteTag(int index, byte type)
    {
        if (index is < 0 or >= MAX_INDEX_BOUND)
            throw new ArgumentOutOfRangeException(null, "index must between 0 to 255");
        CheckCapacity(10);
        if (index >= LITTLE_INDEX_BOUND)
            GetBuffer().WriteByte((byte)(BIG_INDEX_MASK | type));
        GetBuffer().WriteByte((byte)(index < LITTLE_INDEX_BOUND ? index | type : index));
        return GetBuffer();
    }

    /// <summary>Writes a field's tag and length and returns its payload for the caller to fill.</summary>
    Span<byte> Payload(int index, int length) => Payload(index, length, length);

    // The width of the length prefix follows from the largest size that the payload could have had.
    Span<byte> Payload(int index, int length, int maxLength)
    {
        switch (maxLength)
        {
            case 0:
                WriteTag(index, TYPE_0);
                break;
            case <= byte.MaxValue:
                WriteTag(index, TYPE_VAR_8).WriteByte((byte)length);
                break;
            case <= ushort.MaxValue:
                WriteTag(index, TYPE_VAR_16).WriteShort((short)length);
                break;
            default:
                WriteTag(index, TYPE_VAR_32).WriteInt(length);
                break;
        }
        CheckCapacity(length);
        return GetBuffer().Take(length);
    }

    void CheckCapacity(int expandSize)
    {
        var buffer = GetBuffer();
        var desired = buffer.position + expandSize;
        if (desired < 0)
            throw new OutOfMemoryException("desire capacity overflow");
        if (desired <= buffer.limit)
            return;
        if (desired > PackConfig.MAX_BUFFER_SIZE)
            throw new OutOfMemoryException("desire capacity over limit");
        var larger = ByteArrayPool.GetArray(Math.Max(desired, buffer.limit * 2));
        buffer.hb.AsSpan(0, buffer.position).CopyTo(larger);
        ByteArrayPool.RecycleArray(buffer.hb);
        buffer.hb = larger;
        buffer.limit = larger.Length;
    }
}
