/*
 * Pins the binary format of PackEncoder and PackDecoder byte by byte and checks that damaged input
 * is refused. Tables of cases hold the exact bytes and error messages, while Everything writes one
 * record with many kinds of field and Read turns it into JSON for comparison. Those two methods
 * have to keep the same indexes and kinds of value. The random test damages that record and
 * compares its reading alone with its reading amid other bytes, through Outcome.
 */
using Game.Foundation.Config.Codec;

namespace Tests.Foundation.Config;

public sealed class PackCodecTests
{
    /// <summary>
    /// The low four bits of a field's first byte are its index, the next three its payload: 0 for
    /// none, 1 to 4 for 1, 2, 4 or 8 bytes, 5 to 7 for a length of 1, 2 or 4 bytes. The top bit
    /// moves the index to a byte of its own, so index 20 gives 90 14. Numbers are little-endian:
    /// 256 at index 15 is 2F 0001. Zero, false and empty values have no payload, and a null string
    /// writes no field. PutSInt and PutSLong use zigzag, so -1 becomes 1 and 1 becomes 2.
    /// </summary>
    static readonly (Func<PackEncoder, PackEncoder> Put, string Bytes)[] cases =
    [
        (to => to.PutInt(1, 0), "01"),
        (to => to.PutInt(3, -1), "33 FFFFFFFF"),
        (to => to.PutInt(20, 255), "90 14 FF"),
        (to => to.PutInt(15, 256), "2F 0001"),
        (to => to.PutInt(0, 65536), "30 00000100"),
        (to => to.PutBoolean(0, true).PutBoolean(1, false), "10 01 01"),
        (to => to.PutByte(0, 200).PutShort(1, -2), "10 C8 21 FEFF"),
        (to => to.PutSInt(0, -1).PutSLong(1, 1), "10 01 11 02"),
        (to => to.PutLong(0, -1).PutLong(1, 7), "40 FFFFFFFFFFFFFFFF 11 07"),
        (to => to.PutFloat(0, 1).PutFloat(1, -0f), "30 0000803F 01"),
        (to => to.PutDouble(0, 1).PutDouble(1, 0), "40 000000000000F03F 01"),
        (to => to.PutCDouble(0, 1).PutCDouble(1, 0.1), "30 0000F03F 41 9999B93F 9A999999"),
        (to => to.PutString(0, null).PutString(1, "").PutString(2, "né"), "01 52 03 6EC3A9"),
        (
            to => to.PutByteArray(0, [7]).PutIntArray(1, []).PutIntArray(2, [1, -1]),
            "50 01 07 01 52 08 01000000 FFFFFFFF"
        ),
        (to => to.PutLongArray(0, [2]).PutFloatArray(1, [1]), "50 08 0200000000000000 51 04 0000803F"),
        (to => to.PutBooleanArray(0, [true, false, true, false, true]), "50 01 B5"),
        (to => to.PutBooleanArray(0, [.. Enumerable.Repeat(true, 8)]), "50 02 00 FF"),
        (to => to.PutBooleanList(0, [.. Enumerable.Repeat(true, 9)]), "50 03 01 FF 01"),
        (to => to.PutEnumArray(0, [0, 3, 1]).PutEnumArray(1, [1, 255]), "50 02 0E 1C 51 03 18 01FF"),
        (to => to.PutCompactIntArray(0, [0, 300, 70000, 5]), "50 09 04 78 2C01 70110100 05"),
        (to => to.putCompactLongArray(0, [-1, 1]), "50 0B 02 07 FFFFFFFFFFFFFFFF 01"),
        (to => to.PutCompactDoubleArray(0, [0, 1, 0.1]), "50 0C 03 34 F03F 9A9999999999B93F"),
        (to => to.PutStringArray(0, ["a", null, ""]).PutStringArray(1, []), "50 09 03 01 61 FFFFFFFF0F 00 01"),
        (
            to => to.PutPackable(2, "five", (_, inner) => inner.PutInt(0, 5)).PutPackable(3, "", (_, _) => { }),
            "52 02 10 05 03"
        ),
        (to => to.PutPackableArray(0, ["five", null], (_, inner) => inner.PutInt(0, 5)), "50 07 02 0200 1005 FFFF"),
        (to => to.PutStr2Int(0, new Dictionary<string, int> { ["a"] = 1 }), "50 07 01 01 61 01000000"),
        (
            to => to.PutStr2ByteArray(0, new Dictionary<string, byte[]?> { ["a"] = [9], ["b"] = null }),
            "50 0C 02 01 61 01 09 01 62 FFFFFFFF0F"
        ),
    ];

    /// <summary>
    /// Packed arrays have a head of their own. Five booleans fit into B5: the low five bits are the
    /// flags, first one lowest, and the top three the count. Nine take 01 FF 01, where the first
    /// byte is the remainder of 9 by 8. Compact arrays give each element two bits for its size: for
    /// 0, 300, 70000 and 5 these are 0, 2, 3 and 1, which make 78. PutCDouble writes the upper half
    /// first and leaves out a lower half of zeros, so 1 takes four bytes and 0.1 eight.
    /// </summary>
    [Fact]
    public void Every_kind_of_value_has_its_bytes() =>
        Assert.All(cases, c => Assert.Equal(c.Bytes.Replace(" ", ""), Convert.ToHexString(c.Put(new()).GetBytes())));

    /// <summary>
    /// Strings of 300 and 65536 bytes need lengths of two and four bytes. A nested record has one
    /// byte up to 127 and four from 128 on.
    /// </summary>
    [Fact]
    public void A_length_takes_the_room_that_it_needs()
    {
        static string Start(int bytes, PackEncoder encoder) => Convert.ToHexString(encoder.GetBytes()[..bytes]);
        // The inner byte array has two bytes of head, so the nested record is exactly as long as
        // asked, for the lengths used here.
        static PackEncoder Record(int length) =>
            new PackEncoder().PutPackable(0, "", (_, inner) => inner.PutByteArray(0, new byte[length - 2]));

        Assert.Equal("602C01", Start(3, new PackEncoder().PutString(0, new('x', 300))));
        Assert.Equal("7000000100", Start(5, new PackEncoder().PutString(0, new('x', 65536))));
        Assert.Equal("507F507D", Start(4, Record(127)));
        Assert.Equal("7080000000507E", Start(7, Record(128)));
        // The inner head takes three bytes, so the element has 40000. That is too long for a plain
        // two-byte length: 0080 carries the mark in its top bit, and 409C is 40000. With the count
        // and these four bytes the whole payload is 40005, or 459C0000.
        Assert.Equal(
            "70459C000001" + "0080409C",
            Start(
                10,
                new PackEncoder().PutPackableArray(0, [""], (_, inner) => inner.PutByteArray(0, new byte[40000 - 3]))
            )
        );
    }

    /// <summary>
    /// The line breaks only fold the expected JSON and are removed before comparing. The last four
    /// values are reads of absent fields and sizes: a given default of -1, null for a string, 3
    /// elements in field 23, and -1 as the size of a missing field.
    /// </summary>
    [Fact]
    public void What_was_written_is_read() =>
        Assert.Equal(
            $$"""
            [true,200,-2,-3,-2147483648,-9223372036854775808,-6,0.7,-0.8,0.9,"né","AQI=",[1,-2],[1,-9223372036854775808],[1.5],[-1.5],
            [true,false,true,true,false,false,true],[9,0,15],[40000,-1,0],[40000,-1,0],[0,1,0.1,1E+300],["a",null,""],
            "abc",["abc",null,"{{new string(
                'x',
                200
            )}}"],{"a":"b","c":null},{"a":-1},{"a":-1},{"a":0.1},{"a":0.1},{"a":"AQ==","b":null},{"a":"abc","b":null},
            -1,null,3,-1]
            """.Replace(
                "\n",
                ""
            ),
            PackDecoder.Unmarshal(Everything(), Read)
        );

    [Fact]
    public void A_later_field_of_the_same_index_counts() =>
        Assert.Equal(
            2,
            PackDecoder.Unmarshal(new PackEncoder().PutInt(0, 1).PutInt(0, 2).GetBytes(), from => from.GetInt(0))
        );

    /// <summary>
    /// The other decoder is taken after the iterator has run out. Asking the iterator once more
    /// must not disturb it, so it still reads "abc".
    /// </summary>
    [Fact]
    public void An_iterator_asked_again_at_its_end_leaves_the_decoders_of_others_alone()
    {
        var record = PackDecoder.NewInstance(Everything());
        var elements = record.GetDecoderArray(23)!;
        while (elements.HasNext())
            elements.Next();
        var other = record.GetDecoder(22)!;
        Assert.False(elements.HasNext());
        Assert.Equal("abc", Text(other));
    }

    /// <summary>
    /// Each entry breaks one rule. 80 announces an index byte that is not there, and 3001 has one
    /// of four value bytes. 5003010203 gives an int array three bytes, not a multiple of four.
    /// 50020561 claims five strings with one byte left, and FFFFFFFF07 is a count of 2147483647. In
    /// 50020161 the string's length is 97 with nothing behind it. The boolean remainder 8 is above
    /// 7, and 20 in the enum head is width code 4, where the highest is 3.
    /// </summary>
    static readonly (string Bytes, Func<PackDecoder, object?> Get, string Error)[] damaged =
    [
        ("80", from => from.GetInt(0), "invalid pack data"),
        ("3001", from => from.GetInt(0), "invalid pack data"),
        ("500201", from => from.GetString(0), "invalid pack data"),
        ("70FFFFFFFF00", from => from.GetString(0), "invalid pack data"),
        ("5003010203", from => from.GetIntArray(0), "invalid array length"),
        ("50020561", from => from.GetStringArray(0), "invalid size of object array"),
        ("5005FFFFFFFF07", from => from.GetStringArray(0), "invalid size of object array"),
        ("50020161", from => from.GetStringArray(0), "buffer out of bound"),
        ("5003010500", from => from.GetPackableArray(0, Text), "buffer out of bound"),
        ("50020800", from => from.GetBooleanArray(0), "remain overflow"),
        ("50022000", from => from.GetEnumArray(0), "bit info overflow"),
        ("5005FFFFFFFF07", from => from.GetCompactIntArray(0), "invalid array size"),
    ];

    [Fact]
    public void Damaged_data_is_refused_with_its_reason() =>
        Assert.All(
            damaged,
            d =>
                Assert.Equal(
                    d.Error,
                    Assert
                        .ThrowsAny<Exception>(() =>
                            PackDecoder.Unmarshal<object?>(Convert.FromHexString(d.Bytes), new(d.Get))
                        )
                        .Message
                )
        );

    /// <summary>
    /// Makes 10,000 damaged records from a fixed seed, so a failure can be repeated.
    /// </summary>
    [Fact]
    public void Damaged_data_never_causes_a_read_outside_its_range()
    {
        var chance = new Random(1);
        for (var i = 0; i < 10_000; i++)
        {
            var bytes = Everything();
            // One to three bytes are overwritten, each with a value that may happen to be the old
            // one.
            for (var faults = chance.Next(1, 4); faults > 0; faults--)
                bytes[chance.Next(bytes.Length)] = (byte)chance.Next(256);
            // Every fourth record is also cut short, possibly to nothing.
            if (i % 4 == 0)
                bytes = bytes[..chance.Next(bytes.Length)];
            // The same bytes in the midst of others must read the same.
            Assert.Equal(
                Outcome(bytes, 0, bytes.Length),
                Outcome([.. "zzzzzzzz"u8, .. bytes, .. Everything()], 8, bytes.Length)
            );
        }
    }

    /// <summary>
    /// Gives the JSON that was read or the message of an expected refusal, so both kinds of outcome
    /// can be compared as text. Other exceptions, such as an IndexOutOfRangeException, pass through
    /// and fail the test. A read past the end would meet nothing in the lone array but foreign
    /// bytes in the embedded one, and the two texts would differ.
    /// </summary>
    static string Outcome(byte[] bytes, int offset, int length)
    {
        try
        {
            return Read(PackDecoder.NewInstance(bytes, offset, length));
        }
        catch (Exception e)
            when (damaged.Any(d => d.Error == e.Message) || e is ArgumentException or InvalidDataException)
        {
            return e.Message;
        }
    }

    /// <summary>A field of every kind.</summary>
    static byte[] Everything() =>
        new PackEncoder()
            .PutBoolean(0, true)
            .PutByte(1, 200)
            .PutShort(2, -2)
            .PutInt(3, -3)
            .PutSInt(4, int.MinValue)
            .PutLong(5, long.MinValue)
            .PutSLong(6, -6)
            .PutFloat(7, 0.7f)
            .PutDouble(8, -0.8)
            .PutCDouble(9, 0.9)
            .PutString(10, "né")
            .PutByteArray(11, [1, 2])
            .PutIntList(12, [1, -2])
            .PutLongArray(13, [1, long.MinValue])
            .PutFloatList(14, [1.5f])
            .PutDoubleArray(15, [-1.5])
            .PutBooleanList(16, [true, false, true, true, false, false, true])
            .PutEnumArray(17, [9, 0, 15])
            .PutCompactIntArray(18, [40000, -1, 0])
            .putCompactLongArray(19, [40000, -1, 0])
            .PutCompactDoubleArray(20, [0, 1, 0.1, 1e300])
            .PutStringArray(21, ["a", null, ""])
            .PutPackable(22, "abc", Text)
            .PutPackableArray(23, ["abc", null, new('x', 200)], Text)
            .PutStr2Str(24, new Dictionary<string, string?> { ["a"] = "b", ["c"] = null })
            .PutStr2Int(25, new Dictionary<string, int> { ["a"] = -1 })
            .PutStr2Long(26, new Dictionary<string, long> { ["a"] = -1 })
            .PutStr2Float(27, new Dictionary<string, float> { ["a"] = 0.1f })
            .PutStr2Double(28, new Dictionary<string, double> { ["a"] = 0.1 })
            .PutStr2ByteArray(29, new Dictionary<string, byte[]?> { ["a"] = [1], ["b"] = null })
            .PutStr2Pack(200, new Dictionary<string, string?> { ["a"] = "abc", ["b"] = null }, Text)
            .GetBytes();

    /// <summary>
    /// Writer and reader of the nested records in fields 22, 23 and 200; both have to use index 3.
    /// </summary>
    static void Text(string text, PackEncoder to) => to.PutString(3, text);

    static string? Text(PackDecoder from) => from.GetString(3);

    /// <summary>
    /// Asks for the fields in the order in which Everything writes them, then for absent fields and
    /// sizes. A changed index or kind there needs the same change here and in the expected JSON.
    /// </summary>
    static string Read(PackDecoder from) =>
        Json.Text(
            new object?[]
            {
                from.GetBoolean(0),
                from.GetByte(1),
                from.GetShort(2),
                from.GetInt(3),
                from.GetSInt(4),
                from.GetLong(5),
                from.GetSLong(6),
                from.GetFloat(7),
                from.GetDouble(8),
                from.GetCDouble(9),
                from.GetString(10),
                from.GetByteArray(11),
                from.GetIntList(12),
                from.GetLongArray(13),
                from.GetFloatList(14),
                from.GetDoubleArray(15),
                from.GetBooleanList(16),
                from.GetEnumArray(17),
                from.GetCompactIntArray(18),
                from.GetCompactLongArray(19),
                from.GetCompactDoubleArray(20),
                from.GetStringArray(21),
                from.GetPackable(22, Text),
                from.GetPackableArray(23, Text),
                from.GetStr2Str(24),
                from.GetStr2Int(25),
                from.GetStr2Long(26),
                from.GetStr2Float(27),
                from.GetStr2Double(28),
                from.GetStr2ByteArray(29),
                from.GetStr2Pack(200, Text),
                from.GetInt(100, -1),
                from.GetString(201),
                from.GetSize(23),
                from.GetSize(100),
            }
        );
}
