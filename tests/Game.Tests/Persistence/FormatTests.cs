/*
 * Pins down the lowest layer of storage: the binary writer and reader, the JSON text, the
 * QVSyncObject tree and the cipher. The expected bytes and texts are written out, because a round
 * trip alone would still pass if writer and reader changed together, while data stored earlier
 * would no longer be readable. Further tests feed in damaged or cut input and fix which kind gives
 * an empty result and which throws.
 */
using System.Text;

namespace Zuvivi.Tests.Persistence;

/// <summary>The bytes, texts and cipher that everything stored hangs on.</summary>
public class FormatTests : GameTest
{
    /// <summary>
    /// Numbers are stored with the low byte first: -300 is FED4 in hex and is written as D4FE. A
    /// text is its length in UTF-8 bytes and then those bytes, so ñ has length 2; null is written
    /// as length 0. A list is a zero byte, a count of four bytes and then its items. The casts
    /// matter, since the type of the argument picks the overload and with it the width.
    /// </summary>
    private static readonly (Action<QVBinaryWriter> Write, string Bytes)[] layouts =
    [
        (w => w.Write(1), "01000000"),
        (w => w.Write((short)-300), "D4FE"),
        (w => w.Write(ushort.MaxValue), "FFFF"),
        (w => w.Write(true), "01"),
        (w => w.Write((sbyte)-1), "FF"),
        (w => w.Write(-2L), "FEFFFFFFFFFFFFFF"),
        (w => w.Write((string?)null), "00"),
        (w => w.Write("abc"), "03616263"),
        (w => w.Write("ñ"), "02C3B1"),
        (w => w.Write(new Vector3(1, 2, -2)), "0000803F00000040000000C0"),
        (w => w.Write(["a", "b"]), "000200000001610162"),
        (w => w.Write(new List<sbyte> { 5, -5 }), "000200000005FB"),
    ];

    [Test]
    public void EachTypeHasAFixedByteForm()
    {
        foreach (var (write, bytes) in layouts)
        {
            using var writer = new QVBinaryWriter();
            write(writer);
            Assert.That(Convert.ToHexString(writer.ToArray()), Is.EqualTo(bytes));
        }
    }

    [Test]
    public void WhatIsWrittenIsRead()
    {
        string longText = new('x', 200);
        using var writer = new QVBinaryWriter();
        writer.Write(longText);
        writer.Write(ulong.MaxValue);
        writer.Write(new Vector2(0.5f, -7));
        writer.Write(["", "ñ"]);
        byte[] bytes = writer.ToArray();
        using var reader = new QVBinaryReader(bytes);

        // Each byte of a length carries seven bits, and its high bit says that more follow: 200 is
        // 72 plus 128, so the first byte is 72 with the high bit set, C8, and the second is 1.
        Assert.That(bytes[..2], Is.EqualTo(new byte[] { 0xC8, 0x01 }), "a length of 200 takes two bytes");
        Assert.That(reader.Read<string>(), Is.EqualTo(longText));
        Assert.That(reader.Read<ulong>(), Is.EqualTo(ulong.MaxValue));
        Assert.That(reader.Read<Vector2>(), Is.EqualTo(new Vector2(0.5f, -7)));
        Assert.That(reader.ReadList<string>(), Is.EqualTo(new[] { "", "ñ" }));
        // All the data has been read by now, so a further read must throw and not give a default
        // value.
        Assert.That(() => reader.Read<byte>(), Throws.InstanceOf<EndOfStreamException>());
        // The reader is at its end here too, yet the answer is about the type: an unsupported type
        // is refused before any byte is asked for.
        Assert.That(
            () => reader.Read<uint>(),
            Throws.InstanceOf<NotImplementedException>().With.Message.EqualTo("Cannot read type UInt32. It's not yet implemented.")
        );
    }

    /// <summary>
    /// After the leading byte come four bytes of count: FFFFFFFF is -1 and gives an empty list,
    /// FFFFFF7F is 2147483647 with nothing behind it. The last two cases have a count of 1. In one
    /// the text length runs on into a sixth byte, though five are enough for 32 bits; in the other
    /// a length of 5 has no text after it.
    /// </summary>
    [TestCase("07FFFFFFFF", TestName = "negative count", ExpectedResult = 0)]
    [TestCase("00FFFFFF7F", TestName = "count beyond the data", ExpectedResult = -1)]
    [TestCase("0001000000FFFFFFFFFF01", TestName = "text length of six bytes", ExpectedResult = -1)]
    [TestCase("000100000005", TestName = "text beyond the data", ExpectedResult = -1)]
    public int DamagedListsAreRefusedBeforeAnythingIsAllocated(string bytes)
    {
        using var reader = new QVBinaryReader(Convert.FromHexString(bytes));
        // The result -1 stands for a refusal. InvalidDataException doesn't derive from
        // IOException, so both are caught; anything else, such as running out of memory, fails the
        // test.
        try
        {
            return reader.ReadList<string>().Count;
        }
        catch (IOException)
        {
            return -1;
        }
        catch (InvalidDataException)
        {
            return -1;
        }
    }

    /// <summary>
    /// Characters beyond ASCII are escaped, the emoji as its two UTF-16 halves, while a slash stays
    /// as it is. A float takes the fewest digits that read back to the same value, so 1.00000012
    /// keeps them all, and very small or large ones get an exponent. JSON has no NaN, so it becomes
    /// 0.
    /// </summary>
    private static readonly (object? Value, string Json)[] texts =
    [
        (null, "null"),
        (true, "true"),
        (
            "a\t\"\\/ñ😀",
            """
            "a\t\"\\/\u00f1\ud83d\ude00"
            """
        ),
        (7, "7"),
        (long.MinValue, "-9223372036854775808"),
        (3.14159f, "3.14159"),
        (2f, "2"),
        (0.1, "0.1"),
        (0.0001f, "0.0001"),
        (0.00001f, "1E-05"),
        (1e7f, "1E+07"),
        (1.00000012f, "1.00000012"),
        (float.NaN, "0"),
        (new List<object?> { 1, "x", false }, """[1,"x",false]"""),
        (DayOfWeek.Monday, "\"Monday\""),
    ];

    [Test]
    public void EachValueHasAFixedJsonForm()
    {
        foreach (var (value, json) in texts)
            Assert.That(SyncJson.Write(value), Is.EqualTo(json));
        // An unsupported type is reported in the log but still written, as a quoted text and not
        // as a number.
        Session.Log.Expect("Json unsupported value type: UInt64");
        Assert.That(SyncJson.Write(5ul), Is.EqualTo("\"5\""));
    }

    [Test]
    public void ATreeIsOneLineInItsOrder()
    {
        var nested = new QVSyncObject();
        nested.SetValue(0, 345);
        nested.SetValue(1, 7.89f);
        nested.SetValue(2, true);
        var tree = new QVSyncObject();
        tree.SetValue(0, 3);
        tree.SetValue(1, 3.14159f);
        // A key given as a text and one given as a number are the same kind of name; this one
        // falls in line between its neighbours.
        tree.SetValue("2", true);
        tree.SetValue(3, nested);

        const string json = """{"0":3,"1":3.14159,"2":true,"3":{"0":345,"1":7.89,"2":true}}""";
        Assert.That(tree.WriteToJson(), Is.EqualTo(json));
        // Reading and writing again must give the same text, so the order of the keys and the form
        // of the numbers survive in the tree.
        Assert.That(new QVSyncObject(json).WriteToJson(), Is.EqualTo(json));
    }

    /// <summary>
    /// The word is put into a tree with a space behind it and a stray x after the closing brace,
    /// which must not disturb the reading. A word that isn't a number, such as 12x, reads as 0 and
    /// doesn't throw.
    /// </summary>
    [TestCase("1E-05", 0.00001f)]
    [TestCase("1E+07", 1e7f)]
    [TestCase("2.5", 2.5f)]
    [TestCase("2", 2f)]
    [TestCase("12x", 0f)]
    public void NumbersReadBackAsTheyWereWritten(string word, float value) =>
        Assert.That(new QVSyncObject($"{{\"0\": {word} }}  x").GetFloat(0), Is.EqualTo(value));

    /// <summary>
    /// Two kinds of bad text are told apart. Text of the wrong shape, such as a list at the top or
    /// a name without quotes, gives an empty tree; text that ends too early, the empty one
    /// included, throws FormatException, shown here as -1.
    /// </summary>
    [TestCase("[1]", ExpectedResult = 0)]
    [TestCase("{a:1}", ExpectedResult = 0)]
    [TestCase("{\"a\":1}  ", ExpectedResult = 1)]
    [TestCase("", ExpectedResult = -1)]
    [TestCase("{\"a\":1", ExpectedResult = -1)]
    [TestCase("{\"a\":\"b", ExpectedResult = -1)]
    public int MalformedTextGivesAnEmptyTreeAndACutOneFails(string json)
    {
        try
        {
            return new QVSyncObject(json).Count;
        }
        catch (FormatException)
        {
            return -1;
        }
    }

    [Test]
    public void EndlessNestingIsRefused()
    {
        // A reader that calls itself for every bracket would overflow the stack here, and .NET
        // ends the process then, as that can't be caught. TryRead has to stop earlier and return
        // false.
        string deep = new('[', 1_000_000);
        Assert.That(QVSyncObject.TryRead("{\"0\":" + deep, out _), Is.False);
    }

    [Test]
    public void TypedReads()
    {
        var tree = new QVSyncObject();
        tree.SetValue(1, "12");
        tree.SetValue(2, true);
        tree.SetValue(3, 3.5f);
        tree.SetValue(4, "9000000000");
        tree.SetValue(5, (object?)null);

        // GetInt parses a text, but it turns neither true into 1 nor 3.5 into 3: both give 0, as
        // does a key that isn't there.
        Assert.That((tree.GetInt(1), tree.GetInt(2), tree.GetInt(3), tree.GetInt(9)), Is.EqualTo((12, 0, 0, 0)));
        Assert.That((tree.GetLong(4), tree.GetULong(4)), Is.EqualTo((9000000000L, 9000000000ul)));
        Assert.That((tree.GetString(2), tree.GetString(3), tree.GetString(9)), Is.EqualTo(("True", "3.5", (string?)null)));
        Assert.That((tree.GetBool(2), tree.GetBool(5), tree.GetBool(9)), Is.EqualTo((true, false, false)));
        // GetBool and GetValue don't convert. A stored value of another type throws, while null or
        // a missing key gave false above.
        Assert.That(() => tree.GetBool(1), Throws.InstanceOf<InvalidCastException>());
        Assert.That(() => tree.GetValue<long>(1), Throws.InstanceOf<InvalidCastException>());
        Session.Log.Expect("QVSyncObject tried to get an invalid nested object! key=1 type=String value=12");
        Assert.That(tree.GetSyncObject(1).IsEmpty());
    }

    [Test]
    public void APatchMergesAndAnEmptyOneClears()
    {
        var tree = new QVSyncObject("""{"1":5,"3":{"0":1,"1":2},"4":{"0":1}}""");
        // Four rules in one patch: null is stored as null and doesn't remove the key, a nested
        // tree is merged so that "3" keeps its "0", an empty nested tree clears "4", and an
        // unknown key is added. The empty patch below applies the third rule to the whole tree.
        tree.ApplyPatch(new QVSyncObject("""{"1":null,"3":{"1":7},"4":{},"5":{"a":"b"}}"""));
        Assert.That(tree.WriteToJson(), Is.EqualTo("""{"1":null,"3":{"0":1,"1":7},"4":{},"5":{"a":"b"}}"""));
        tree.ApplyPatch(new QVSyncObject());
        Assert.That(tree.IsEmpty());
    }

    [Test]
    public void CopiesAreIndependentAndReferencesAreShared()
    {
        var tree = new QVSyncObject("""{"0":{"1":{"2":3}}}""");
        // GetSyncObject hands out a copy, and the copy constructor goes all the way down, so
        // neither 9 may appear in the tree.
        tree.GetSyncObject(0).SetValue(9, 9);
        new QVSyncObject(tree).GetSyncObjectReference(0).GetSyncObjectReference(1).SetValue(9, 9);
        // The value comes first and then the path to it; key 5 doesn't exist yet and is made on
        // the way.
        tree.InsertValue("x", 0, 5, 6);
        Assert.That(tree.WriteToJson(), Is.EqualTo("""{"0":{"1":{"2":3},"5":{"6":"x"}}}"""));
        // The reference is the nested tree itself, so this write does show in the outer one.
        tree.GetSyncObjectReference(0).SetValue(1, 1);
        Assert.That(tree.WriteToJson(), Is.EqualTo("""{"0":{"1":1,"5":{"6":"x"}}}"""));
    }

    [Test]
    public void ListsReadByPosition()
    {
        var tree = new QVSyncObject("""{"7":{"0":"a","2":"c"}}""");
        // The number of entries, 2, sets the length, and then positions 0 and 1 are read: position
        // 1 is missing and gives null, and the "c" at 2 is left out.
        Assert.That(QVSyncUtils.TryDeserializeList<string>(tree, 7), Is.EqualTo(new[] { "a", null }));
        Assert.That(QVSyncUtils.TryDeserializeList<string>(tree, 8), Is.Empty);
        Assert.That(QVSyncUtils.SerializeList(["a", "b"]).WriteToJson(), Is.EqualTo("""{"0":"a","1":"b"}"""));
    }

    // The values published with the cipher.
    [TestCase("Key", "Plaintext", "BBF316E8D940AF0AD3")]
    [TestCase("Wiki", "pedia", "1021BF0420")]
    [TestCase("Secret", "Attack at dawn", "459448701A190F4FA514250A38D4")]
    public void TheCipherGivesThePublishedValues(string key, string text, string bytes) =>
        Assert.That(
            Convert.ToHexString(UEncryptionUtil.Encrypt(Encoding.ASCII.GetBytes(key), Encoding.ASCII.GetBytes(text))),
            Is.EqualTo(bytes)
        );

    [Test]
    public void TextsAreEncipheredAndBack()
    {
        // Covers the empty text, characters beyond ASCII and a long text of odd length.
        foreach (string text in (string[])["", "a", "{\"0\":\"ñ😀\"}", new string('x', 100_001)])
            Assert.That(UEncryptionUtil.Decrypt(UEncryptionUtil.Encrypt(text)), Is.EqualTo(text));
        // Every stored row and every built table hangs on this value: it never changes.
        Assert.That(UEncryptionUtil.Encrypt("Zuvivi"), Is.EqualTo("4klWRr2EUy/3WjcM"));
        // Text that was never enciphered ends in an exception and not in garbage, so a caller can
        // tell the two apart.
        Assert.That(() => UEncryptionUtil.Decrypt("{}"), Throws.InstanceOf<FormatException>());
    }
}
