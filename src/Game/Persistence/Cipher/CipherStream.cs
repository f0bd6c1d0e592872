using System.Runtime.InteropServices;

namespace Zuvivi.Persistence;

/// <summary>The endless row of bytes that RC4 makes from a key, from its beginning, as far as it was needed yet.</summary>
internal sealed class CipherStream
{
    private readonly System.Threading.Lock growing = new();
    private readonly byte[] table = new byte[256];
    private byte[] made = [];
    private byte i;
    private byte j;

    public CipherStream(ReadOnlySpan<byte> key)
    {
        for (int n = 0; n < 256; n++)
            table[n] = (byte)n;
        byte at = 0;
        for (int n = 0; n < 256; n++)
        {
            at += (byte)(table[n] + key[n % key.Length]);
            (table[n], table[at]) = (table[at], table[n]);
        }
    }

    /// <summary>Enciphers or deciphers the data into a target of the same length.</summary>
    public void Apply(ReadOnlySpan<byte> data, Span<byte> target)
    {
        var key = Take(data.Length).AsSpan(0, data.Length);
        int whole = data.Length - data.Length % Vector<byte>.Count;
        var dataBlocks = MemoryMarshal.Cast<byte, Vector<byte>>(data[..whole]);
        var keyBlocks = MemoryMarshal.Cast<byte, Vector<byte>>(key[..whole]);
        var targetBlocks = MemoryMarshal.Cast<byte, Vector<byte>>(target[..whole]);
        for (int n = 0; n < dataBlocks.Length; n++)
            targetBlocks[n] = dataBlocks[n] ^ keyBlocks[n];
        for (int n = whole; n < data.Length; n++)
            target[n] = (byte)(data[n] ^ key[n]);
    }

    private byte[] Take(int length)
    {
        byte[] current = System.Threading.Volatile.Read(ref made);
        if (current.Length >= length)
            return current;
        lock (growing)
        {
            if (made.Length >= length)
                return made;
            // Bytes once made never change, so whoever still reads the old array reads the same.
            byte[] longer = new byte[Math.Max(length, Math.Min(made.Length * 2L, Array.MaxLength))];
            made.CopyTo(longer, 0);
            for (int n = made.Length; n < longer.Length; n++)
            {
                i++;
                j += table[i];
                (table[i], table[j]) = (table[j], table[i]);
                longer[n] = table[(byte)(table[i] + table[j])];
            }
            System.Threading.Volatile.Write(ref made, longer);
            return longer;
        }
    }
}
