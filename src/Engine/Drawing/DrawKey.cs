namespace Zuvivi.Engine;

/// <summary>A place in the drawing order: sorting layer, order in it, queue number, then depth, far first.</summary>
public readonly record struct DrawKey(int SortingLayer, int Order, int Queue, float Z) : IComparable<DrawKey>
{
    public int CompareTo(DrawKey other) => Packed.CompareTo(other.Packed);

    // 6 bits layer, 16 bits order, 17 bits queue, 25 bits depth.
    internal ulong Packed
    {
        get
        {
            uint z = BitConverter.SingleToUInt32Bits(Z + 0f);
            z = (z & 0x80000000) != 0 ? ~z : z | 0x80000000;
            return (ulong)Math.Clamp(SortingLayer, 0, 63) << 58
                | (ulong)Math.Clamp(Order + 32768, 0, 65535) << 42
                | (ulong)Math.Clamp(Queue + 32768, 0, 131071) << 25
                | ~z >> 7;
        }
    }
}
