using System.Buffers.Binary;
using System.Text;

namespace Zuvivi.Foundation;

/// <summary>
/// Reads back what <see cref="QVBinaryWriter"/> wrote. The bytes may come from a damaged file or from another player,
/// so nothing is allocated before it is known that the bytes left could fill it.
/// </summary>
public sealed class QVBinaryReader(byte[] bytes) : IDisposable
{
    /// <summary>The maximum nesting depth of records, such as loot in an item in the loot of an item.</summary>
    public const int DeepestNesting = 32;

    private int position;
    private int depth;

    public int BytesLeft => bytes.Length - position;

    /// <summary>One value; the type must be one that the writer writes.</summary>
    public T Read<T>()
    {
        if (typeof(T) == typeof(sbyte))
            return (T)(object)(sbyte)Take(1)[0];
        if (typeof(T) == typeof(byte))
            return (T)(object)Take(1)[0];
        if (typeof(T) == typeof(short))
            return (T)(object)BinaryPrimitives.ReadInt16LittleEndian(Take(2));
        if (typeof(T) == typeof(ushort))
            return (T)(object)BinaryPrimitives.ReadUInt16LittleEndian(Take(2));
        if (typeof(T) == typeof(int))
            return (T)(object)BinaryPrimitives.ReadInt32LittleEndian(Take(4));
        if (typeof(T) == typeof(long))
            return (T)(object)BinaryPrimitives.ReadInt64LittleEndian(Take(8));
        if (typeof(T) == typeof(ulong))
            return (T)(object)BinaryPrimitives.ReadUInt64LittleEndian(Take(8));
        if (typeof(T) == typeof(float))
            return (T)(object)BinaryPrimitives.ReadSingleLittleEndian(Take(4));
        if (typeof(T) == typeof(string))
            return (T)(object)ReadText();
        if (typeof(T) == typeof(bool))
            return (T)(object)(Take(1)[0] != 0);
        if (typeof(T) == typeof(Vector3))
            return (T)(object)new Vector3(Read<float>(), Read<float>(), Read<float>());
        if (typeof(T) == typeof(Vector2))
            return (T)(object)new Vector2(Read<float>(), Read<float>());
        throw new NotImplementedException($"Cannot read type {typeof(T).Name}. It's not yet implemented.");
    }

    public List<T> ReadList<T>()
    {
        Take(1);
        int count = ReadCount();
        var list = new List<T>(count);
        for (int i = 0; i < count; i++)
            list.Add(Read<T>());
        return list;
    }

    /// <summary>Reads an element count, validated against the minimum bytes per element. A negative one reads as 0.</summary>
    public int ReadCount(int bytesEach = 1) => CheckCount(Read<int>(), bytesEach);

    /// <summary>Returns the count when the remaining bytes can hold that many elements; throws otherwise.</summary>
    public int CheckCount(int count, int bytesEach = 1)
    {
        if (count > BytesLeft / bytesEach)
            throw new InvalidDataException($"{count} elements are announced, but only {BytesLeft} bytes are left.");
        return Math.Max(count, 0);
    }

    /// <summary>Begins a record that can hold records of its own kind; it ends with <see cref="Leave"/>.</summary>
    public void Enter()
    {
        if (++depth > DeepestNesting)
            throw new InvalidDataException("Records lie too deep in each other.");
    }

    public void Leave() => depth--;

    public void Dispose() => position = bytes.Length;

    private ReadOnlySpan<byte> Take(int count)
    {
        if (count > BytesLeft)
            throw new EndOfStreamException();
        position += count;
        return bytes.AsSpan(position - count, count);
    }

    private string ReadText()
    {
        uint length = 0;
        for (int shift = 0; ; shift += 7)
        {
            if (shift > 28)
                throw new InvalidDataException("The length of a text has more than 5 bytes.");
            byte group = Take(1)[0];
            length |= (uint)(group & 0x7F) << shift;
            if (group < 0x80)
                break;
        }
        return length <= (uint)BytesLeft ? Encoding.UTF8.GetString(Take((int)length)) : throw new EndOfStreamException();
    }
}
